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

    /// <summary>The day of a card on which a gift is due, from 1; 0 or less for a gift of the card before it.</summary>
    public static int DayOf(ShopMonthCardClass card, long due) => (int)Math.Round((due - card.purchaseTime) / (double)TimeSpan.TicksPerDay);

    /// <summary>How long a card still runs.</summary>
    public static TimeSpan TimeLeft(ShopMonthCardClass card) =>
        new DateTime(card.purchaseTime).AddDays(PeriodOf(card.listID)) - VL_TimeUtils.Now;

    /// <summary>Starts a card anew. A daily card mails its first gift for tomorrow, after all that the card before it still owes.</summary>
    public static void Start(UserProfile profile, int listID)
    {
        var now = VL_TimeUtils.Now.Ticks;
        if (GiftOf(listID) is var gift && profile.iapShop_MonthCard.Find(card => card.listID == listID) is { } old)
            MailRest(profile, old, gift);
        profile.iapShop_MonthCard.RemoveAll(card => card.listID == listID);
        profile.iapShop_MonthCard.Add(new() { listID = listID, purchaseTime = now });
        profile.datesAhead.Remove(-listID);
        if (gift != 0)
            Mail(profile, gift, now - now % TimeSpan.TicksPerSecond + TimeSpan.TicksPerDay);
    }

    /// <summary>Each gift sends the next one when it is claimed, which ends with the card. So the rest of them is sent now.</summary>
    private static void MailRest(UserProfile profile, ShopMonthCardClass card, GiftID gift)
    {
        if (profile.mailingGifts.FindLast(mail => mail.t == GiftType.MonthCard && mail.gid == gift) is not { } last)
            return;
        for (var due = last.ab + TimeSpan.TicksPerDay; DayOf(card, due) <= Days; due += TimeSpan.TicksPerDay)
            Mail(profile, gift, due);
    }

    private static void Mail(UserProfile profile, GiftID gift, long due) =>
        profile.mailingGifts.Add(
            new()
            {
                id = ++profile.lastGiftId,
                ab = due,
                gid = gift,
                t = GiftType.MonthCard,
            }
        );

    private static int PeriodOf(int listID) =>
        listID == VipCard ? VipDays : ShopMonthCardList.GetMonthListByListID(listID)?.Gems.Count ?? Days;
}
