/*
 * Turns catalogue rows into item templates and sorts them into lists by rarity for draws to pick
 * from. There is one Fill for each sort of row: stackable items, weapons and gear. Each builds its
 * template, adds it to the lists that its type, kind or slot calls for, and returns it. The weapon
 * and gear versions also record an element, if the row has one, in a dictionary they share. The
 * lists start empty and hold only what has gone through Fill, so fill them before drawing, with
 * one call for each row.
 */
namespace GreyBastion.Game;

/// <content>The lists that draws pick from, and which of them a template joins.</content>
public sealed partial class StaticWeaponData
{
    /// <summary>
    /// Keyed by item id, with weapons and gear together, so their ids must not overlap. Items
    /// without an element have no entry, so look them up with TryGetValue.
    /// </summary>
    private readonly Dictionary<int, EffectType> elements = [];

    /// <summary>The element that a weapon adds to its attack or a piece of armor to its defence. Most have none.</summary>
    public IReadOnlyDictionary<int, EffectType> effectTypeByEquipId => elements;

    /// <summary>
    /// Takes every weapon that goes through Fill, whatever its kind; the two lists below are
    /// narrower choices from the same templates.
    /// </summary>
    public RarityLists<GameWeapon> weaponByRank { get; } = new();

    /// <summary>What armed enemies carry: everything but the heavy tools.</summary>
    public RarityLists<GameWeapon> enemyWeaponByRank { get; } = new();

    /// <summary>Everything but firearms.</summary>
    public RarityLists<GameWeapon> meleeWeaponOnlyByRank { get; } = new();

    /// <summary>All gear that draws hand out: no cloaks and no skins.</summary>
    public RarityLists<GameEquip> equipByRank { get; } = new();

    /// <summary>The same without necklaces and rings.</summary>
    public RarityLists<GameEquip> equipExAccessoryByRank { get; } = new();

    /// <summary>
    /// Necklaces and rings alone. Together with equipExAccessoryByRank it makes up equipByRank,
    /// with no template in both.
    /// </summary>
    public RarityLists<GameEquip> nicklaceAndRingByRank { get; } = new();

    /// <summary>Glasses, gloves, shoes, necklaces and rings.</summary>
    public RarityLists<GameEquip> otherEquip { get; } = new();

    /// <summary>
    /// This and the other slot lists are filled through ListOf, which pairs a slot with its list.
    /// </summary>
    public RarityLists<GameEquip> helmetByRank { get; } = new();
    public RarityLists<GameEquip> chestByRank { get; } = new();
    public RarityLists<GameEquip> legByRank { get; } = new();
    /// <summary>
    /// Cloaks go on this list alone, so a draw from equipByRank cannot give one.
    /// </summary>
    public RarityLists<GameEquip> cloakByRank { get; } = new();
    public RarityLists<GameEquip> glassesByRank { get; } = new();
    public RarityLists<GameEquip> glovesByRank { get; } = new();
    public RarityLists<GameEquip> shoesByRank { get; } = new();
    public RarityLists<GameEquip> necklaceByRank { get; } = new();
    public RarityLists<GameEquip> ringByRank { get; } = new();
    /// <summary>
    /// Like cloaks, skins are found here and on no general list.
    /// </summary>
    public RarityLists<GameEquip> skinByRank { get; } = new();

    /// <summary>
    /// Holds stackable items of type Accessory. Necklaces and rings are gear and go to
    /// nicklaceAndRingByRank instead.
    /// </summary>
    public RarityLists<GameItem> accessoryByRank { get; } = new();

    /// <summary>What the supply draw gives: the materials that raise weapons and armor.</summary>
    public RarityLists<GameItem> randomSupply { get; } = new();

    /// <summary>The gear of one slot, or all gear for a slot that has no list.</summary>
    public RarityLists<GameEquip> EquipOf(EquipmentType slot) => ListOf(slot) ?? equipByRank;

    /// <summary>
    /// Null means that a slot has no list of its own. EquipOf then falls back to all gear, while
    /// Fill leaves out the slot list, so a new slot needs a case here before it can be drawn by
    /// itself.
    /// </summary>
    private RarityLists<GameEquip>? ListOf(EquipmentType slot) => slot switch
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

    private GameItem Fill(ItemRow row)
    {
        var template = new GameItem
        {
            itemId = row.Id,
            itemType = row.Type,
            itemRarity = row.Rarity,
            itemPurchaseCost = row.Cost,
            itemEffect = row.Amount,
            maxCarryNumber = row.Carry,
            effectType = row.Acts,
        };
        if (row.Type == ItemType.Accessory)
            accessoryByRank.Add(template);
        // Both kinds of material share one supply list, in the order in which rows are passed in,
        // so the row order in MaterialRows can decide what a position yields.
        if (row.Type is ItemType.WeaponMaterial or ItemType.EquipMaterial)
            randomSupply.Add(template);
        return template;
    }

    /// <summary>
    /// The kind comes as an argument because the row is not asked for it; it decides which of the
    /// narrower lists the weapon joins.
    /// </summary>
    private GameWeapon Fill(WeaponRow row, WeaponType kind)
    {
        var template = new GameWeapon
        {
            itemId = row.Id,
            itemType = ItemType.Weapon,
            itemRarity = row.Rarity,
            itemMainLevel = 1,
            weaponType = kind,
        };
        weaponByRank.Add(template);
        if (kind != WeaponType.HeavyToolWeapon)
            enemyWeaponByRank.Add(template);
        // Guns and two-handed rifles are the kinds counted as firearms. A new kind of firearm has
        // to be named here, or it will be drawn as a melee weapon.
        if (kind is not (WeaponType.Gun or WeaponType.TwoHandRifle))
            meleeWeaponOnlyByRank.Add(template);
        // The distance from Fire is carried over to the effects: Fire itself gives AddFireAtk + 0,
        // and the element one after Fire gives the effect one after AddFireAtk. This holds only
        // while both enums keep their elements in the same order without gaps. A second call for
        // the same id throws, because Add refuses a duplicate key.
        if (row.Element != ElementType.None)
            elements.Add(row.Id, EffectType.AddFireAtk + (row.Element - ElementType.Fire));
        return template;
    }

    /// <summary>
    /// Builds the template of a piece of gear, which can join up to four lists: a ring goes to
    /// ringByRank, otherEquip, equipByRank and nicklaceAndRingByRank.
    /// </summary>
    private GameEquip Fill(GearRow row, EquipmentType slot)
    {
        var template = new GameEquip
        {
            itemId = row.Id,
            itemType = ItemType.Equipment,
            itemRarity = row.Rarity,
            itemMainLevel = 1,
            equipType = slot,
            equipDef = row.Defense,
            extraMorph = row.ExtraLook,
            effectType = row.GivesHealth ? EffectType.HpUp : EffectType.None,
        };
        ListOf(slot)?.Add(template);
        if (slot is EquipmentType.Glasses or EquipmentType.Gloves or EquipmentType.Shoes or EquipmentType.Necklace or EquipmentType.Ring)
            otherEquip.Add(template);
        // Cloaks and skins stop at their slot list, which keeps them out of general gear draws.
        if (slot is not (EquipmentType.Cloak or EquipmentType.Skin))
        {
            // All remaining gear goes on the full list and then on exactly one of its two halves,
            // accessories or the rest.
            equipByRank.Add(template);
            (slot is EquipmentType.Necklace or EquipmentType.Ring ? nicklaceAndRingByRank : equipExAccessoryByRank).Add(template);
        }
        // Works like the step for weapons, but counts from AddFireDef, so the defence effects must
        // follow the order of the elements too.
        if (row.Element != ElementType.None)
            elements.Add(row.Id, EffectType.AddFireDef + (row.Element - ElementType.Fire));
        return template;
    }
}
