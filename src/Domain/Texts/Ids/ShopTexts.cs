namespace GreyBastion.Domain;

/// <summary>Text ids of Shop.txt: stores, packs and ads.</summary>
public static class ShopTexts
{
    public const int Free = 3700;
    public const int Missing = 3708;
    public const int NotEnoughGems = 201561;
    public const int GoToStoreQuestion = 33006;
    public const int GoToStore = 33026;
    public const int NotNow = 33027;
    public const int AdsLeft = 62;
    public const int WatchAd = 3567;
    public const int AdLimitReached = 63;
}
