namespace GreyBastion.Domain;

/// <summary>The eight special offers: sets of gear at a fixed level.</summary>
public static class QP_DailyOffer_Static
{
    private const int PackBase = 8000,
        Level = 30,
        Quality = 2,
        FirstSeed = 12345;

    public static PurchasePackByRealMoneyInformation PackOf(int offer) => RealMoneyPacks.GetTargetItemInfo(PackBase + offer)!;

    public static int OfferOf(int packID) => packID - PackBase;

    /// <summary>The seed of an offer's add-ons: the buyer gets those that the page shows.</summary>
    public static int SeedOf(int offer) => FirstSeed + offer;

    /// <summary>An offer's gear with add-ons rolled from a seed; one that isn't positive leaves them to chance.</summary>
    public static List<GameItem> ItemOffer(int offer, int seed)
    {
        var random = seed > 0 ? new SeededRandom(seed) : null;
        return [.. PackOf(offer).items.Select(line => Goods.MakeGear(line.ID, Level, Quality, random))];
    }
}
