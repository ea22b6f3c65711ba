namespace GreyBastion.Domain;

/// <summary>The gifts in the player's mail.</summary>
public static class MailBox
{
    /// <summary>A month card's gift waits for its time; any other gift expires at it.</summary>
    public static bool IsClaimable(MailingGift gift) =>
        gift.t == GiftType.MonthCard ? gift.ab <= VL_TimeUtils.Now.Ticks : gift.ab > VL_TimeUtils.Now.Ticks;

    /// <summary>The gifts that can be claimed now or later.</summary>
    public static IEnumerable<MailingGift> Listed(UserProfile profile) =>
        profile.mailingGifts.Where(static gift => gift.t == GiftType.MonthCard || IsClaimable(gift));

    /// <summary>The number of gifts and items that can be claimed now.</summary>
    public static int CountReady(UserProfile profile) =>
        profile.mailingGifts.Count(IsClaimable)
        + profile.userItemInMail.Values.Count(item => InventoryDataManager.RoomFor(profile, item) > 0);
}
