namespace GreyBastion.Game;

/// <summary>A gift or an item as the mail box lists it.</summary>
/// <param name="Source">The gift or item in the profile.</param>
/// <param name="Title">Its name.</param>
/// <param name="Message">Who sent it and why.</param>
/// <param name="Items">What it holds.</param>
internal sealed record MailEntry(object Source, Text Title, Text Message, IReadOnlyList<GameItem> Items)
{
    public bool IsClaimable => WhyNot.IsEmpty;

    /// <summary>Why it can't be claimed now.</summary>
    public Text WhyNot =>
        Source switch
        {
            MailingGift gift when !MailBox.IsClaimable(gift) => QuestTexts.NotYet,
            GameItem item when InventoryDataManager.RoomFor(SaveDataManager.GetProfile(), item) == 0 => BagTexts.StaysInMail,
            _ => default(Text),
        };

    public static MailEntry Of(MailingGift gift)
    {
        if (gift.from > 0)
            return new(gift, gift.from, QuestTexts.UnclaimedInTime, gift.items);
        var items = gift.gid > 0 ? RewardDisplay.ItemsOf(gift.gid) : [];
        return gift is MailingFriendGift friend
            ? new(gift, friend.n, friend.d, items)
            : new(
                gift,
                GiftStaticData.GetThisGiftDescription(gift.gid).name,
                gift.t == GiftType.MonthCard ? QuestTexts.CardGift : QuestTexts.SystemGift,
                items
            );
    }

    public static MailEntry Of(GameItem item) => new(item, ItemLabels.Name(item), QuestTexts.ItemInMail, [item]);

    /// <summary>The countdown to its arrival or expiry, or else its message.</summary>
    public Label Status() =>
        Source switch
        {
            MailingGift gift when !IsClaimable => new TimeLeftLabel(QuestTexts.ArrivesIn, () => new(gift.ab)),
            MailingGift { t: not GiftType.MonthCard, from: 0 } gift => new TimeLeftLabel(QuestTexts.EndsIn, () => new(gift.ab)),
            _ => new Note(Message),
        };
}
