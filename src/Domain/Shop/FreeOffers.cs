namespace GreyBastion.Domain;

/// <summary>The gifts that return every day: the base's supply, and gems and energy for ads.</summary>
public static class FreeOffers
{
    /// <summary>The shop pack that an ad pays.</summary>
    public const int AdPack = 120001;

    /// <summary>How many ads of each kind pay in a day.</summary>
    public const int AdsPerDay = 5;

    /// <summary>The result code of an energy grant.</summary>
    public const int EnergyGranted = 1001;

    /// <summary>The bit of <see cref="UserProfile.commonBits"/> that marks today's supply as claimed.</summary>
    public const int SupplyClaimedBit = 40;

    private const int Tickets = 15;

    /// <summary>The daily supply, which grows with the base's reputation. Only with other players does it hold tickets to their matches.</summary>
    public static List<RewardsItemClass> DailySupply(int reputation, bool isSolo)
    {
        List<RewardsItemClass> supply =
        [
            Goods.Of(MissionRules.RaidTicket, reputation / 1500 + 5),
            Goods.Of(StaticWeaponData.COIN_ITEMID, reputation / 500 * 250 + 500),
            Goods.Of(StaticWeaponData.PVPTICKET, Tickets),
            Goods.Of(StaticWeaponData.COOPTICKET, Tickets),
        ];
        if (isSolo)
            supply.RemoveAll(static line => Goods.IsMatchTicket(line.ID));
        return supply;
    }
}
