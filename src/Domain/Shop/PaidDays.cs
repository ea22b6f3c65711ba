namespace GreyBastion.Domain;

/// <summary>Keeps the days of a wrong clock from counting against the cards that a player has bought.</summary>
public static class PaidDays
{
    /// <summary>
    /// A card that would begin in the future begins now: either the clock is behind, or it was ahead. When it jumps ahead again, the card
    /// moves along, at most to the date on which it was bought.
    /// </summary>
    public static void Follow(UserProfile profile)
    {
        var (now, seen) = (VL_TimeUtils.Now.Ticks, Math.Clamp(profile.lastSeenTime, 0, DateTime.MaxValue.Ticks));
        foreach (var card in profile.iapShop_MonthCard)
        {
            var bought = Math.Max(card.purchaseTime, profile.datesAhead.GetValueOrDefault(-card.listID));
            // Days on which the player was only away are few beside those that a clock is behind.
            var jump = now - seen >= (bought - card.purchaseTime) / 4 ? now - seen : 0;
            var start = Math.Clamp(Math.Min(card.purchaseTime, now) + jump, 0, Math.Min(bought, now));
            if (start == card.purchaseTime)
                continue;
            // The day's gift was claimed, whichever day it is.
            if (start < card.purchaseTime && card.lastClaimedTime == new DateTime(seen).DayOfYear)
                card.lastClaimedTime = new DateTime(now).DayOfYear;
            profile.datesAhead[-card.listID] = bought;
            Move(profile, card, start - card.purchaseTime);
        }
        // Whole hours are enough, and leave the profile as it is most of the time.
        profile.lastSeenTime = now - now % TimeSpan.TicksPerHour;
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
