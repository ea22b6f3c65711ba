namespace GreyBastion.Domain;

/// <summary>The player's month cards: how long they run, and what starting one does.</summary>
public static class MonthCards
{
    /// <summary>How many days a daily card runs.</summary>
    public const int Days = 30;

    /// <summary>The card that makes a player VIP.</summary>
    public const int VipCard = 17005;

    private const int VipDays = 31;

    private static readonly Dictionary<int, (GiftID Gift, string Goods)> dailyGifts = new()
    {
        [17001] = (GiftID.DailyGemPack_Gem, "7003_100"),
        [17002] = (GiftID.DailyGoldPack_Gold, "7001_5000"),
        [17003] = (GiftID.DailySupportPack_PACK, "9915_2,9925_2,9914_2,9924_2,9913_2,9923_2"),
        [17004] = (GiftID.DailyTrainingPack_PACK, "9098_1,9099_1"),
    };

    /// <summary>The gift that a card mails each day; 0 for other packs.</summary>
    public static GiftID GiftOf(int listID) => dailyGifts.GetValueOrDefault(listID).Gift;

    /// <summary>What a card mails each day; nothing for other packs.</summary>
    public static List<RewardsItemClass> GetMonthCardDailyRes(int listID) =>
        dailyGifts.TryGetValue(listID, out var daily) ? Goods.Parse(daily.Goods) : [];

    /// <summary>A player's card of a kind while it runs; null otherwise.</summary>
    public static ShopMonthCardClass? Running(UserProfile profile, int listID) =>
        profile.iapShop_MonthCard.FindLast(card => card.listID == listID) is { } card
        && card.monthCardIsValid(PeriodOf(listID))
        && ShopMonthCardList.GetMonthListByListID(listID)?.IsUsedUp(card) != true
            ? card
            : null;

    /// <summary>How long a card still runs.</summary>
    public static TimeSpan TimeLeft(ShopMonthCardClass card) =>
        new DateTime(card.purchaseTime).AddDays(PeriodOf(card.listID)) - Clock.UtcNow;

    /// <summary>Starts a card anew. A daily card mails its first gift for tomorrow.</summary>
    public static void Start(UserProfile profile, int listID)
    {
        var now = Clock.UtcNow.Ticks;
        profile.iapShop_MonthCard.RemoveAll(card => card.listID == listID);
        profile.iapShop_MonthCard.Add(new() { listID = listID, purchaseTime = now });
        if (!dailyGifts.TryGetValue(listID, out var daily))
            return;
        profile.mailingGifts.Add(
            new()
            {
                id = ++profile.lastGiftId,
                ab = now - now % TimeSpan.TicksPerSecond + TimeSpan.TicksPerDay,
                gid = daily.Gift,
                t = GiftType.MonthCard,
            }
        );
    }

    private static int PeriodOf(int listID) =>
        listID == VipCard ? VipDays : ShopMonthCardList.GetMonthListByListID(listID)?.Gems.Count ?? Days;
}
