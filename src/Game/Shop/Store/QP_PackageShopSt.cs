namespace GreyBastion.Game;

/// <summary>The box of one pack: its goods, what it pays each day, and the button that buys it.</summary>
public sealed class QP_PackageShopSt : DialogPage
{
    private const float BoxWidth = 600,
        CellSize = 78,
        OwnedShowTime = 1;

    private readonly bool isOwned;

    /// <summary>The box of a real-money pack. It closes once the pack is granted, and after a second when the player has it already.</summary>
    public QP_PackageShopSt(PurchasePackByRealMoneyInformation pack)
        : base(pack.Name, BoxWidth)
    {
        var (offer, daily) = (StoreOffers.Of(pack), MonthCards.GetMonthCardDailyRes(pack.packID));
        if (daily.Count > 0)
            Content = [Caption(ShopTexts.AtOnce), Cells(pack.items), Caption(ShopTexts.EveryDay), Cells(daily)];
        else
            Content =
            [
                new OfferPicture(offer) { Height = 170 },
                Cells(StoreOffers.GoodsOf(pack)),
                Caption(offer.Detail?.Invoke() ?? default),
            ];
        if (pack.Kind == PackKind.First)
            Body.Add(new LiveLabel(static () => ShopNotices.EndsIn(CorvinUIScript.FirstShopLeft), 18) { Colour = Style.Price });
        FirstFocus = CloseButton;
        Buttons = [new PurchaseButton(pack, Close)];
        isOwned = pack.IsOwned(SaveDataManager.GetProfile());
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
                AsksFirst = PurchaseManager.NeedsQuestion(item),
                Height = 48,
                Clicked = () => PurchaseManager.Ask(item, item.Name, Close),
            },
        ];
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        if (isOwned && Age >= OwnedShowTime)
            Close();
    }

    private static Note Caption(Text text) => new(text, Style.Body) { Align = Align.Centre };

    private static RewardRow Cells(IReadOnlyList<RewardsItemClass> goods) => Cells(DisplayItems.Of(goods));

    private static RewardRow Cells(List<GameItem> goods) => new(goods, CellSize, Align.Centre) { IsActive = goods.Count > 0 };

    [PageSample]
    private static void MonthCard() => Show(PurchasePackData.DAILY_GEM);

    [PageSample]
    private static void FirstPack()
    {
        CorvinUIScript.OpenFirstShop();
        Show(PurchasePackData.FIRST_WELCOME_PACK);
    }

    private static void Show(string productID) => new QP_PackageShopSt(RealMoneyPacks.getPackageByProductID(productID)!).Open();
}
