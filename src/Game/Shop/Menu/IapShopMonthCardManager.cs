using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The calendar of a gem card: each day's gift, what was claimed, and how long the card still runs.</summary>
public sealed class IapShopMonthCardManager : Column
{
    private const int DaysInRow = 5;

    /// <summary>The calendar of a card, owned or not.</summary>
    public IapShopMonthCardManager(ShopMonthCardList card)
        : base(10, Align.Centre)
    {
        var profile = SaveDataManager.GetProfile();
        var owned = MonthCards.Running(profile, card.listID);
        var (next, isDue) = (owned == null ? 0 : ShopMonthCardList.NextDay(owned), card.WhyNoClaim(profile) == null);
        Children =
        [
            .. card
                .Gems.Select((gems, day) => DayBox(day, gems, day < next, isDue && day == next))
                .Chunk(DaysInRow)
                .Select(static days => new Row(6, Align.Centre) { Children = [.. days] }),
            new LiveLabel(() => owned == null ? (Text)ShopTexts.NoCardYet : ShopNotices.EndsIn(MonthCards.TimeLeft(owned))),
        ];
    }

    /// <summary>The offer of a card: its purchase, or the day's claim while it runs.</summary>
    public static Offer OfferOf(ShopMonthCardList card)
    {
        var (profile, pack) = (SaveDataManager.GetProfile(), RealMoneyPacks.GetTargetItemInfo(card.listID)!);
        var isOwned = MonthCards.Running(profile, card.listID) != null;
        return new(
            pack.Name,
            [Goods.Of(StaticWeaponData.GEM_ITEMID)],
            isOwned ? () => SendRequest_ClaimMonthCardGift(card.listID) : () => ZN_PurchaseCenter.BuyProductID(pack.productID)
        )
        {
            Terms = isOwned ? (Text)ShopTexts.Claim : ShopNotices.PriceOf(pack),
            IsForMoney = !isOwned,
            AsksFirst = !isOwned,
            Detail = () =>
                GameLanguageManager.Format(ShopTexts.AboutGemCard, ("<VALUE>", $"{card.Gems.Sum():n0}"), ("<NUM>", card.Gems.Count)),
            Blocked = () => isOwned && card.WhyNoClaim(profile) is { } refusal ? refusal.TextId : default(Text),
            IsMarked = () => card.WhyNoClaim(profile) == null,
            Heap = card.Gems.Count / DaysInRow,
            Icon = Icons.Ticket,
            Preview = () => new IapShopMonthCardManager(card),
        };
    }

    /// <summary>Claims today's gift of a card. The day counts as claimed only once the server has accepted.</summary>
    public static void SendRequest_ClaimMonthCardGift(int listID) => MessageManager.GetData(ActionType.ClaimMonthCardGift, listID);

    [ReplyHandler(ActionType.ClaimMonthCardGift)]
    private static void RequestReturn_ClaimMonthCardGift(MessageReturnContent reply, GameActionWithData request)
    {
        var (profile, listID) = (SaveDataManager.GetProfile(), request.data.ToInt());
        reply.TakeTotals();
        if (!reply.d1.IsTrue() || MonthCards.Running(profile, listID) is not { } owned)
        {
            UIMessageManager.StartMessage(ShopTexts.ClaimedToday);
            return;
        }
        var day = ShopMonthCardList.NextDay(owned);
        (owned.claimDays, owned.lastClaimedTime) = (owned.claimDays.AddBit(day), VL_TimeUtils.Now.DayOfYear);
        RewardDisplay.Show(Goods.Of(StaticWeaponData.GEM_ITEMID, ShopMonthCardList.GetMonthListByListID(listID)!.Gems[day]));
        if (!reply.d2.IsTrue())
            return;
        profile.iapShop_MonthCard.Remove(owned);
        UIMessageManager.StartMessage(ShopTexts.CardFinished);
    }

    private static Panel DayBox(int day, int gems, bool isClaimed, bool isToday) =>
        new()
        {
            Width = 56,
            Height = 56,
            Corner = Style.SmallCorner,
            Opacity = isClaimed ? Style.DisabledOpacity : 1,
            Colour = isToday ? Style.Accent * 0.4f : Style.Raised,
            Line = isToday ? Style.Accent : Colour.Clear,
            Layout = Layout.Column(0, Align.Centre, Align.Centre),
            Children =
            [
                new Note(isToday ? (Text)ShopTexts.Today : GameLanguageManager.Format(ShopTexts.Day, ("<NUM>", day + 1)), 11)
                {
                    Wraps = false,
                },
                isClaimed ? new Image(Icons.Tick, Style.Gain, 16) : new Image(Icons.Gem, Style.Accent, 16),
                new Label($"{gems:n0}", 13) { IsBold = true, Wraps = false },
            ],
        };
}
