namespace GreyBastion.Domain;

/// <summary>Something that prices are paid in: coins, gems, PvP points, energy or a stackable item.</summary>
/// <param name="ItemId">The item id that stands for it; 0 for energy, which has none.</param>
public readonly record struct Currency(int ItemId)
{
    public static readonly Currency Coins = new(StaticWeaponData.COIN_ITEMID);
    public static readonly Currency Gems = new(StaticWeaponData.GEM_ITEMID);
    public static readonly Currency PvpPoints = new(StaticWeaponData.PVPPOINT_ITEMID);
    public static readonly Currency Energy = new(0);

    /// <summary>A stackable item used as a currency, such as a ticket or a material.</summary>
    public static Currency Item(int itemId) => new(itemId);

    /// <summary>How much of it a player holds.</summary>
    public long BalanceOf(UserProfile profile) =>
        ItemId switch
        {
            0 => profile.playerEnergy,
            StaticWeaponData.COIN_ITEMID => (long)profile.userCoin,
            StaticWeaponData.GEM_ITEMID => (long)profile.userGem,
            StaticWeaponData.PVPPOINT_ITEMID => profile.getUserPvpPoint(),
            _ => profile.userWarriorMap[1].warriorItemSlot.GetValueOrDefault(ItemId)?.carryNumber ?? 0,
        };
}
