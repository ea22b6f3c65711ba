namespace GreyBastion.Domain;

/// <summary>One of the three kinds of gear that are fused apart from each other, each with its own queue.</summary>
/// <param name="Queue">Its queue of timed fuses.</param>
/// <param name="Type">The item type that stands for it in requests and analytics.</param>
/// <param name="Tab">The player's pieces of this kind.</param>
/// <param name="Results">What a three-into-one fuse can be asked to make; a weapon is always random.</param>
public sealed record FuseKind(SavePreGameItemQueue Queue, ItemType Type, ItemTab Tab, params EquipmentType[] Results)
{
    public static readonly FuseKind Weapons = new(SavePreGameItemQueue.Weapon, ItemType.Weapon, ItemTab.Weapons, EquipmentType.Hands);
    public static readonly FuseKind Armour = new(
        SavePreGameItemQueue.Equip,
        ItemType.Equipment,
        ItemTab.Armour,
        EquipmentType.Helmet,
        EquipmentType.Chest,
        EquipmentType.Legs,
        EquipmentType.Cloak,
        EquipmentType.Gloves,
        EquipmentType.Glasses,
        EquipmentType.Shoes
    );
    public static readonly FuseKind Jewellery = new(
        SavePreGameItemQueue.Accessory,
        ItemType.Accessory,
        ItemTab.Jewellery,
        EquipmentType.Necklace,
        EquipmentType.Ring
    );

    /// <summary>All kinds, in the order of their queues.</summary>
    public static readonly IReadOnlyList<FuseKind> All = [Weapons, Armour, Jewellery];

    public static FuseKind Of(GameItem piece) =>
        piece is not GameEquip gear ? Weapons
        : Jewellery.Results.Contains(gear.equipType) ? Jewellery
        : Armour;

    /// <summary>Why a warrior's pieces can't be fused together; null when they can.</summary>
    public static Refusal? WhyNotFuse(IReadOnlyList<GameItem> pieces, int count, UserWarrior warrior) =>
        pieces.Count != count
        || pieces.Distinct().Count() != count
        || pieces.Any(piece =>
            warrior.warriorGearSlot.GetValueOrDefault(piece.bagId) != piece || piece.IsCosmetic || Of(piece) != Of(pieces[0])
        )
            ? new(RequestTexts.FuseFailed)
        : pieces.Any(piece => InventoryDataManager.CheckIfEquip(piece, warrior)) ? new(BagTexts.IsEquipped)
        : pieces.Any(InventoryDataManager.IsLocked) ? new(BagTexts.IsLocked)
        : null;
}
