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

    /// <summary>Mails rewards that the player had reached but not claimed when they ended. Those of one source come together.</summary>
    /// <param name="source">The text id of what they are from.</param>
    public static void SendUnclaimed(UserProfile profile, int source, IEnumerable<GameItem> rewards)
    {
        foreach (var reward in rewards)
        {
            if (profile.mailingGifts.Find(gift => gift.from == source) is not { } mail)
                profile.mailingGifts.Add(
                    mail = new()
                    {
                        id = ++profile.lastGiftId,
                        ab = DateTime.MaxValue.Ticks,
                        from = source,
                    }
                );
            if (!reward.IsGear && mail.items.Find(item => (item.itemId, item.itemType) == (reward.itemId, reward.itemType)) is { } stack)
                stack.carryNumber += reward.carryNumber;
            else
                mail.items.Add(reward);
        }
    }

    /// <inheritdoc cref="SendUnclaimed(UserProfile, int, IEnumerable{GameItem})"/>
    public static void SendUnclaimed(UserProfile profile, int source, IEnumerable<RewardsItemClass> rewards) =>
        SendUnclaimed(
            profile,
            source,
            rewards
                .Select(static reward => StaticWeaponData.instance.GetThisAllDeterminedGameItem(reward.ID, reward.Value))
                .OfType<GameItem>()
        );

    /// <summary>The number of gifts and items that can be claimed now.</summary>
    public static int CountReady(UserProfile profile) =>
        profile.mailingGifts.Count(IsClaimable)
        + profile.userItemInMail.Values.Count(item => InventoryDataManager.RoomFor(profile, item) > 0);
}
