namespace GreyBastion.Domain;

/// <content>The lists that draws pick from.</content>
public sealed partial class StaticWeaponData
{
    private readonly Dictionary<int, EffectType> elements = [];

    /// <summary>The element that a weapon adds to its attack or a piece of armor to its defence. Most have none.</summary>
    public IReadOnlyDictionary<int, EffectType> effectTypeByEquipId => elements;

    public RarityLists<GameWeapon> weaponByRank { get; } = new();

    /// <summary>What armed enemies carry: everything but the heavy tools.</summary>
    public RarityLists<GameWeapon> enemyWeaponByRank { get; } = new();

    /// <summary>Everything but firearms.</summary>
    public RarityLists<GameWeapon> meleeWeaponOnlyByRank { get; } = new();

    /// <summary>All gear that draws hand out: no cloaks and no skins.</summary>
    public RarityLists<GameEquip> equipByRank { get; } = new();

    /// <summary>The same without necklaces and rings.</summary>
    public RarityLists<GameEquip> equipExAccessoryByRank { get; } = new();

    public RarityLists<GameEquip> necklaceAndRingByRank { get; } = new();

    /// <summary>Glasses, gloves, shoes, necklaces and rings.</summary>
    public RarityLists<GameEquip> otherEquip { get; } = new();

    public RarityLists<GameEquip> helmetByRank { get; } = new();
    public RarityLists<GameEquip> chestByRank { get; } = new();
    public RarityLists<GameEquip> legByRank { get; } = new();
    public RarityLists<GameEquip> cloakByRank { get; } = new();
    public RarityLists<GameEquip> glassesByRank { get; } = new();
    public RarityLists<GameEquip> glovesByRank { get; } = new();
    public RarityLists<GameEquip> shoesByRank { get; } = new();
    public RarityLists<GameEquip> necklaceByRank { get; } = new();
    public RarityLists<GameEquip> ringByRank { get; } = new();
    public RarityLists<GameEquip> skinByRank { get; } = new();

    public RarityLists<GameItem> accessoryByRank { get; } = new();

    /// <summary>The gear of one slot, or all gear for a slot that has no list.</summary>
    public RarityLists<GameEquip> EquipOf(EquipmentType slot) => ListOf(slot) ?? equipByRank;

    internal RarityLists<GameEquip>? ListOf(EquipmentType slot) =>
        slot switch
        {
            EquipmentType.Helmet => helmetByRank,
            EquipmentType.Chest => chestByRank,
            EquipmentType.Legs => legByRank,
            EquipmentType.Cloak => cloakByRank,
            EquipmentType.Glasses => glassesByRank,
            EquipmentType.Gloves => glovesByRank,
            EquipmentType.Shoes => shoesByRank,
            EquipmentType.Necklace => necklaceByRank,
            EquipmentType.Ring => ringByRank,
            EquipmentType.Skin => skinByRank,
            _ => null,
        };
}
