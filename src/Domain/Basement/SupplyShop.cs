namespace GreyBastion.Domain;

/// <summary>What the supply shop sells.</summary>
public static class SupplyShop
{
    /// <summary>The row with the potions that heal.</summary>
    public static SupplyOffer Potions { get; } = new(StaticWeaponData.POTION_ID);

    /// <summary>The rows of its pages: supplies, boosters and equipment.</summary>
    public static IReadOnlyList<IReadOnlyList<SupplyOffer>> Pages { get; } =
    [
        [Potions, new(9009, 5), new(9010, 10), new(9100)],
        [new(8301), new(8302), new(8303), new(8304), new(8305)],
        [
            new(9200),
            new(9201, Facility: FacilityType.DrinkCap),
            new(9202, Facility: FacilityType.AmmoCap),
            new(9203, Facility: FacilityType.RifleAmmoCap),
            new(9204, Facility: FacilityType.DrinkLevel),
        ],
    ];

    /// <summary>The materials that the next levels of the facilities take; only this shop has them.</summary>
    public static IReadOnlyList<SupplyOffer> Materials(UserProfile profile) =>
        [
            .. Pages
                .SelectMany(static page => page)
                .Where(static offer => offer.Facility != FacilityType.None)
                .Select(offer => GearUpgradeHelper.CalculateRequireItemForFacility(profile, offer.Facility, out _, out _))
                .Distinct()
                .Select(static material => new SupplyOffer(material)),
        ];

    /// <summary>The coins that the shop takes for one of an item; null when it doesn't sell it for coins.</summary>
    public static int? CoinPriceOf(int itemId) =>
        Pages.SelectMany(static page => page).FirstOrDefault(offer => offer.ItemId == itemId && !offer.IsSingle)?.Item.itemPurchaseCost;

    /// <summary>The packs that would fill up every supply.</summary>
    public static List<(SupplyOffer Offer, int Packs)> Missing(UserProfile profile) =>
        [.. Pages[0].Select(offer => (Offer: offer, Packs: offer.MissingPacks(profile))).Where(static row => row.Packs > 0)];

    /// <summary>The price of everything that is missing.</summary>
    public static Cost RefillPrice(UserProfile profile) =>
        Cost.Coins(Missing(profile).Sum(row => row.Offer.Costs(profile, row.Offer.Units(profile, row.Packs))[0].Amount));
}
