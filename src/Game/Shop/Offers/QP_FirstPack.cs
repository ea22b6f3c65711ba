namespace GreyBastion.Game;

/// <summary>The three first packs side by side, for seven days.</summary>
public sealed class QP_FirstPack : DialogPage
{
    private readonly Row packs = new(14);

    /// <summary>The page with its countdown.</summary>
    public QP_FirstPack()
        : base(ShopTexts.FirstPacks, 1020)
    {
        FirstFocus = CloseButton;
        Content = [new LiveLabel(static () => ShopNotices.EndsIn(CorvinUIScript.FirstShopLeft), 18) { Colour = Style.Price }, packs];
    }

    /// <inheritdoc/>
    public override void Refresh() =>
        packs.SetChildren(RealMoneyPacks.All.Where(static pack => pack.Kind == PackKind.First).Select(PackPanel));

    [HubButton(HubSlot.FirstPack)]
    private static HubLink InHud() =>
        new(static () => new QP_FirstPack().Open())
        {
            IsShown = static () => CorvinUIScript.FirstShopLeft > TimeSpan.Zero,
            TimeLeft = static () => CorvinUIScript.FirstShopLeft,
        };

    [PageSample]
    private static void Sample()
    {
        CorvinUIScript.OpenFirstShop();
        InHud().Open();
    }

    private static Section PackPanel(PurchasePackByRealMoneyInformation pack)
    {
        var (weapon, isOwned) = (pack.items[^1], pack.IsOwned(SaveDataManager.GetProfile()));
        return new()
        {
            Grow = 1,
            Children =
            [
                new Heading(pack.Name) { Align = Align.Centre },
                new OfferPicture(StoreOffers.Of(pack) with { Contents = [weapon] }) { Height = 200, IsGrey = isOwned },
                new Label(weapon.ID) { Align = Align.Centre, IsBold = true },
                new RewardRow(StoreOffers.GoodsOf(pack), 76, Align.Centre),
                new PurchaseButton(pack)
                {
                    Text = isOwned ? (Text)ShopTexts.Purchased : ShopNotices.PriceOf(pack),
                    DisabledReason = () =>
                        isOwned ? ShopTexts.Purchased
                        : CorvinUIScript.FirstShopLeft > TimeSpan.Zero ? 0
                        : ShopTexts.Ended,
                },
            ],
        };
    }
}
