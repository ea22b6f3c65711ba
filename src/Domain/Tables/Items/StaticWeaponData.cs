namespace GreyBastion.Domain;

/// <summary>
/// The catalogue of all items. Look-ups return the shared template of an id, which must not be changed: copy it to own it or to set an
/// amount.
/// </summary>
public sealed partial class StaticWeaponData
{
    private static readonly Dictionary<int, GameItem> items = [];
    private static readonly Dictionary<int, GameItem> accessories = [];
    private static readonly Dictionary<int, GameWeapon> weapons = [];
    private static readonly Dictionary<int, GameEquip> gear = [];

    /// <summary>The catalogue, built on first use.</summary>
    public static StaticWeaponData instance { get; } = new();

    private StaticWeaponData()
    {
        foreach (var row in Sheet.Load("Materials"))
            AddItem(row);
        foreach (var kind in Sheet.Load("Accessories"))
            AddAccessories(kind);
        foreach (var row in Sheet.Load("Weapons"))
            AddWeapon(row);
        foreach (var row in Sheet.Load("Gear"))
            AddGear(row);
        foreach (var row in Sheet.Load("Supplies"))
            AddItem(row);
    }

    /// <summary>All stackable items, emotes included, without accessories, runes and cards.</summary>
    public static IReadOnlyDictionary<int, GameItem> itemMap => items;

    public static IReadOnlyDictionary<int, GameItem> accessoryMap => accessories;

    public static IReadOnlyDictionary<int, GameWeapon> weaponMap => weapons;

    /// <summary>All wearable gear, whole-body skins included.</summary>
    public static IReadOnlyDictionary<int, GameEquip> equipMap => gear;

    /// <summary>The template of any id, runes and cards included; null, with a logged error, for a missing id that should exist.</summary>
    public GameItem? GetItemById(int itemId)
    {
        var (found, expected) = itemId switch
        {
            >= 1 and <= 9999 => (items.GetValueOrDefault(itemId), true),
            >= 10000 and <= 10999 => (accessories.GetValueOrDefault(itemId), true),
            >= 11001 and <= 11999 => (weapons.GetValueOrDefault(itemId), true),
            >= 20000 and <= 21999 => (StaticRuneData.GetStone(itemId), false),
            (>= 12000 and <= 23999) or (>= 168001 and <= 169999) => (gear.GetValueOrDefault(itemId), true),
            >= 24000 and <= 24999 => (StaticCardData.GetCardById(itemId), true),
            >= 29000 and <= 29999 => (items.GetValueOrDefault(itemId), false),
            _ => (default(GameItem), false),
        };
        if (found == null && expected)
            Debug.LogError($"{itemId} is missed");
        return found;
    }

    /// <summary>
    /// A new item of the right class for an id. Runes come out as plain items: use <see cref="StaticRuneData.CloneItem"/> for those.
    /// </summary>
    public GameItem? CloneItem(int itemId) => GetItemById(itemId) is { } template ? Copy(template) : null;

    /// <summary>A new copy of a template.</summary>
    internal static GameItem Copy(GameItem template)
    {
        var copy = GameItem.OfKind(template.itemType);
        copy.copyFrom(template);
        return copy;
    }
}
