namespace GreyBastion.Domain;

/// <summary>One row of the supply shop.</summary>
/// <param name="ItemId">What it sells.</param>
/// <param name="Count">How many come in one pack.</param>
/// <param name="Facility">The facility that it raises, and whose next level sets its price.</param>
public sealed record SupplyOffer(int ItemId, int Count = 1, FacilityType Facility = FacilityType.None)
{
    private const int EnergyPerBar = 10;

    /// <summary>The catalogue's item.</summary>
    public GameItem Item => StaticWeaponData.instance.GetItemById(ItemId)!;

    /// <summary>Whether it is bought one at a time.</summary>
    public bool IsSingle => Facility != FacilityType.None || IsBackpack;

    /// <summary>Whether the shop shows it. A bag that can't grow any more needs no backpack.</summary>
    public bool IsUseful(UserProfile profile) => !IsBackpack || BagExpansion.WhyNot(profile.userWarriorMap[1]) == null;

    private bool IsBackpack => Item.itemType == ItemType.ExtraBackpack;

    /// <summary>How many of the item the player holds.</summary>
    public int Held(UserProfile profile) => (int)Currency.Item(ItemId).BalanceOf(profile);

    /// <summary>The most packs that can be bought now; never below 0.</summary>
    public int CheckMaxBuyValue(UserProfile profile)
    {
        if (!IsUseful(profile))
            return 0;
        var packs = Rounding.Up((float)Room(profile) / Count);
        if (Item.itemType != ItemType.EnergyBar)
            return packs;
        return Math.Clamp(Rounding.Up((float)(profile.getPlayerEnergyMax() - profile.playerEnergy) / EnergyPerBar), 0, packs);
    }

    /// <summary>The packs that a refill buys. Energy bars in the bag count for the energy that they will give.</summary>
    public int MissingPacks(UserProfile profile)
    {
        var most = CheckMaxBuyValue(profile);
        if (Item.itemType != ItemType.EnergyBar)
            return most;
        var missing = (float)(profile.getPlayerEnergyMax() - profile.playerEnergy);
        return Math.Clamp(Rounding.Up(missing / InventoryUseManager.GainOf(Item)) - Held(profile), 0, most);
    }

    /// <summary>How many items some packs give. The last pack is cut to what fits, and so is its price.</summary>
    public int Units(UserProfile profile, int packs) => Math.Min(packs * Count, Room(profile));

    /// <summary>The price of some items, followed by the material that a facility needs.</summary>
    public IReadOnlyList<Cost> Costs(UserProfile profile, int units)
    {
        if (Facility == FacilityType.None)
            return [IsBackpack ? BagExpansion.Price : Cost.Coins(units * (int)Item.itemPurchaseCost)];
        var material = GearUpgradeHelper.CalculateRequireItemForFacility(profile, Facility, out var count, out var coins);
        return [Cost.Coins(coins), Cost.Item(material, count)];
    }

    /// <summary>Takes the price of some packs and hands them over, or refuses and changes nothing.</summary>
    public Refusal? Buy(UserProfile profile, int packs)
    {
        if (packs < 1 || packs > (IsSingle ? Math.Min(1, CheckMaxBuyValue(profile)) : CheckMaxBuyValue(profile)))
            return Refusal.Failed;
        var units = Units(profile, packs);
        if (Payment.Take(profile, Costs(profile, units)) is { } refusal)
            return refusal;
        InventoryDataManager.AddItemToInventory(profile, ItemId, units);
        if (Facility != FacilityType.None)
            profile.userFacilityLevel[Facility] = profile.userFacilityLevel.GetValueOrDefault(Facility, 1) + 1;
        if (IsBackpack)
            profile.userWarriorMap[1].warriorMaxItemSlot += BagExpansion.Places;
        return null;
    }

    private int Room(UserProfile profile) => InventoryDataManager.RoomFor(profile, Item);
}
