/*
 * Defines the item lists of the warrior's bags as filters instead of stored collections. A tab
 * keeps only a function from a warrior to items, so its contents are worked out afresh from the
 * bags each time List or HasNew runs it for the current warrior. The fixed tabs mostly come from
 * two helpers, one over the gear bag and one over the stacks, while the slot-specific ones build
 * their own functions. List copies the result into a new list, sorted by worn state if asked, then
 * by the chosen order. Rarity has no key of its own there, so the closing comparison by rarity,
 * id, quality and level decides.
 */
using static GreyBastion.Domain.ItemType;

namespace GreyBastion.Domain;

/// <summary>A named selection of the warrior's items.</summary>
/// <param name="Name">The text id of its name.</param>
/// <param name="Source">Finds its items.</param>
public sealed record ItemTab(int Name, Func<UserWarrior, IEnumerable<GameItem>> Source)
{
    public static readonly ItemTab Weapons = Gear(BagTexts.Weapons, static item => item is GameWeapon);
    public static readonly ItemTab Jewellery = Gear(BagTexts.Jewellery, IsJewellery);
    public static readonly ItemTab Skins = Gear(BagTexts.Skins, IsSkin);
    /// <summary>
    /// The widest armour choice: it tests only the class, so jewellery and skins are listed here as
    /// well as in their own tabs.
    /// </summary>
    public static readonly ItemTab Equipment = Gear(BagTexts.Armour, static item => item is GameEquip);
    /// <summary>
    /// Cosmetic pieces other than skins stay in, which is the difference from the narrower choice
    /// below.
    /// </summary>
    public static readonly ItemTab ArmourAndCloaks = Gear(
        BagTexts.Armour,
        static item => item is GameEquip && !IsJewellery(item) && !IsSkin(item)
    );
    public static readonly ItemTab Armour = Gear(
        BagTexts.Armour,
        static item => item is GameEquip && !IsJewellery(item) && !item.IsCosmetic
    );
    public static readonly ItemTab Runes = Stacks(BagTexts.Runes, static item => item.itemType == EquipRune);
    public static readonly ItemTab Materials = Stacks(BagTexts.Materials, IsMaterial);
    /// <summary>
    /// The complement of the two tabs above, so a stack falls into exactly one of the three. A new
    /// item type lands here unless IsMaterial names it.
    /// </summary>
    public static readonly ItemTab Items = Stacks(BagTexts.Items, static item => item.itemType != EquipRune && !IsMaterial(item));

    /// <summary>The materials together with what the basement stores are upgraded and paid with.</summary>
    public static readonly ItemTab AllMaterials = Stacks(BagTexts.Materials, IsAnyMaterial);
    /// <summary>
    /// Pairs with AllMaterials as Items does with Materials: a ForgeStone stack is listed under
    /// Items, but not here.
    /// </summary>
    public static readonly ItemTab Supplies = Stacks(BagTexts.Items, static item => item.itemType != EquipRune && !IsAnyMaterial(item));
    public static readonly ItemTab Accessories = new(BagTexts.Accessories, static warrior => warrior.warriorAccessoryBag.Values);
    /// <summary>
    /// Puzzle pieces lie in a bag of their own, which Stacks doesn't read.
    /// </summary>
    public static readonly ItemTab Puzzles = new(BagTexts.Puzzles, static warrior => warrior.warriorPuzzleBag.Values);

    /// <summary>Whether equipped pieces come before all others, in every order.</summary>
    public bool ListsWornFirst { get; init; }

    /// <summary>The pieces that fit a slot and aren't equipped.</summary>
    public static ItemTab SparesFor(GearSlot slot) =>
        new(
            slot.Name,
            warrior => warrior.warriorGearSlot.Values.Where(item => slot.Fits(item) && !InventoryDataManager.CheckIfEquip(item, warrior))
        );

    /// <summary>The runes that suit a slot.</summary>
    public static ItemTab RunesFor(GearSlot slot) =>
        new(BagTexts.Runes, warrior => Runes.Source(warrior).Where(rune => slot.TakesRune(rune, warrior)));

    /// <summary>The player's items of this tab, the best first.</summary>
    public List<GameItem> List(ItemOrder order) =>
        [
            .. Source(StaticHelper.GetCurrentWarrior())
                .OrderByDescending(item => ListsWornFirst && InventoryDataManager.CheckIfEquip(item, StaticHelper.GetCurrentWarrior()))
                .ThenByDescending(item =>
                    order switch
                    {
                        ItemOrder.Level => item.itemMainLevel,
                        ItemOrder.Power => (item as GameEquip)?.getEquipDef() ?? item.getEquipFinalValue(),
                        ItemOrder.Stars => item.quality,
                        _ => 0,
                    }
                )
                .ThenByDescending(static item => (item.itemRarity, item.itemId, item.quality, item.itemMainLevel)),
        ];

    /// <summary>Whether it lists something that the player hasn't looked at.</summary>
    public bool HasNew() => Source(StaticHelper.GetCurrentWarrior()).Any(InventoryDataManager.IsNew);

    private static ItemTab Gear(int name, Func<GameItem, bool> lists) => new(name, warrior => warrior.warriorGearSlot.Values.Where(lists));

    /// <summary>
    /// Where is lazy and reads the live bag, so the bag mustn't gain entries while a caller is
    /// still enumerating Source.
    /// </summary>
    private static ItemTab Stacks(int name, Func<GameItem, bool> lists) =>
        new(name, warrior => warrior.warriorItemSlot.Values.Where(lists));

    private static bool IsJewellery(GameItem item) => item is GameEquip { equipType: EquipmentType.Necklace or EquipmentType.Ring };

    private static bool IsSkin(GameItem item) => item is GameEquip { equipType: EquipmentType.Skin };

    private static bool IsMaterial(GameItem item) => item.itemType is WeaponMaterial or EquipMaterial or MaxLevelMaterial;

    /// <summary>
    /// Builds on IsMaterial, so AllMaterials contains whatever Materials lists.
    /// </summary>
    private static bool IsAnyMaterial(GameItem item) =>
        IsMaterial(item) || item.itemType is ForgeStone or SewingGear or EnergyStone or WovenFiber or MetalPlate;
}
