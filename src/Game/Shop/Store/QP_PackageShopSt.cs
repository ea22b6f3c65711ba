namespace GreyBastion.Game;

/// <summary>The box of one pack: its goods, what it pays each day, and the button that buys it.</summary>
public sealed class QP_PackageShopSt : DialogPage
{
    private const float BoxWidth = 600,
        CellSize = 78;

    /// <summary>The box of a real-money pack. It closes once the pack is granted.</summary>
    public QP_PackageShopSt(PurchasePackByRealMoneyInformation pack)
        : base(pack.Name, BoxWidth)
    {
        var (offer, daily) = (StoreOffers.Of(pack), MonthCards.GetMonthCardDailyRes(pack.packID));
        if (daily.Count > 0)
            Content = [Caption(ShopTexts.AtOnce), Cells(pack.items), Caption(ShopTexts.EveryDay), Cells(daily)];
        else
            Content = [new OfferPicture(offer) { Height = 170 }, Cells(pack.items), Caption(offer.Detail?.Invoke() ?? default)];
        Buttons = [new PurchaseButton(pack, Close)];
    }

    /// <summary>The box of a pack that costs gems.</summary>
    public QP_PackageShopSt(GemShopItem item)
        : base(item.Name, BoxWidth)
    {
        Content = [Cells(item.Contents), Caption(ShopNotices.Describe(item.Contents))];
        Buttons =
        [
            new PriceButton(CommonTexts.Buy, item.Cost)
            {
                IsMain = true,
                Height = 48,
                Clicked = Buy,
            },
        ];

        void Buy()
        {
            if (PurchaseManager.BuyNonGemItemInShop(item))
                Close();
        }
    }

    private static Note Caption(Text text) => new(text, Style.Body) { Align = Align.Centre };

    private static RewardRow Cells(IReadOnlyList<RewardsItemClass> goods) =>
        new(goods, CellSize, Align.Centre) { IsActive = goods.Count > 0 };

    [PageSample]
    private static void Sample() => new QP_PackageShopSt(RealMoneyPacks.getPackageByProductID(PurchasePackData.DAILY_GEM)!).Open();
}
