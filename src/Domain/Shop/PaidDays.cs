namespace GreyBastion.Domain;

/// <summary>Keeps the days of a wrong clock from counting against the cards that a player has bought.</summary>
public static class PaidDays
{
    /// <summary>
    /// Notes the present time. If the clock jumped back behind a purchase, the card moves along with it, and keeps the time that it had left.
    /// Once the clock jumps ahead again, the card moves back there. If it was a real absence instead, that counts for less.
    /// </summary>
    public static void Follow(UserProfile profile)
    {
        var now = VL_TimeUtils.Now.Ticks;
        var before = profile.lastSeenTime > 0 && profile.lastSeenTime < DateTime.MaxValue.Ticks ? profile.lastSeenTime : now;
        foreach (var card in profile.iapShop_MonthCard)
        {
            card.purchaseTime = Math.Clamp(card.purchaseTime, 0, Math.Max(before, now));
            Follow(profile, card, before, now);
        }
        profile.lastSeenTime = now;
    }

    private static void Follow(UserProfile profile, ShopMonthCardClass card, long before, long now)
    {
        var bought = Math.Max(card.purchaseTime, profile.datesAhead.GetValueOrDefault(-card.listID));
        var behind = bought - card.purchaseTime;
        if (now < before && card.purchaseTime > now)
        {
            Move(profile, card, now - before);
            profile.datesAhead[-card.listID] = bought;
            // The day's gift was claimed, whichever day it is.
            if (card.lastClaimedTime == new DateTime(before).DayOfYear)
                card.lastClaimedTime = new DateTime(now).DayOfYear;
        }
        else if (behind > 0 && now - before >= Math.Min(behind, TimeSpan.TicksPerDay) && MonthCards.TimeLeft(card, before) > TimeSpan.Zero)
            Move(profile, card, Math.Min(now - before, behind));
    }

    /// <summary>Moves a card together with its gifts.</summary>
    private static void Move(UserProfile profile, ShopMonthCardClass card, long by)
    {
        foreach (var gift in profile.mailingGifts)
            if (gift.t == GiftType.MonthCard && gift.gid == MonthCards.GiftOf(card.listID) && gift.ab > card.purchaseTime)
                gift.ab += by;
        card.purchaseTime += by;
    }
}
