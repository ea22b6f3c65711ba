namespace GreyBastion.LocalServer;

/// <summary>Pays the gifts in the mail, and sends each daily card's gift day after day.</summary>
internal static class MailRules
{
    [Rule(ActionType.ClaimThisGift)]
    private static Reply ClaimOne(Request request) => Claim(request, gift => gift.id == request.Number());

    [Rule(ActionType.ClaimAllGift)]
    private static Reply ClaimAll(Request request) => Claim(request, static _ => true);

    private static Reply Claim(Request request, Func<MailingGift, bool> isWanted)
    {
        var mail = request.Profile.mailingGifts;
        var gifts = mail.FindAll(gift => MailBox.IsClaimable(gift) && isWanted(gift));
        if (gifts.Count == 0)
            return new Refusal(QuestTexts.NothingToClaim);

        // A card's gift is only sent after the one before, but who was away claims all that are due at once.
        var reply = new ClaimedMail();
        for (var index = 0; index < gifts.Count; index++)
            if (After(request.Profile, gifts[index]) is { } next)
            {
                mail.Add(next);
                (MailBox.IsClaimable(next) && isWanted(next) ? gifts : reply.queued).Add(next);
            }
        reply.ids = gifts.ConvertAll(static gift => gift.id);
        reply.items.AddRange(gifts.SelectMany(static gift => gift.items));
        return Gifts.Unpack(request, gifts.Select(static gift => gift.gid).Where(static gift => gift > 0), reply.items)
            ?? Reply.With(reply);
    }

    /// <summary>The card's gift of the following day, so that days of absence aren't lost; null after its last.</summary>
    private static MailingGift? After(UserProfile profile, MailingGift claimed)
    {
        if (
            claimed.t != GiftType.MonthCard
            || profile.iapShop_MonthCard.FindLast(card => MonthCards.GiftOf(card.listID) == claimed.gid) is not { } card
        )
            return null;

        // Only the newest gift sends a next one: those of an earlier card were all sent when the card was bought again.
        return
            MonthCards.DayOf(card, claimed.ab) is < 1 or >= MonthCards.Days
            || profile.mailingGifts.Exists(mail => mail.gid == claimed.gid && mail.t == claimed.t && mail.id > claimed.id)
            ? null
            : new()
            {
                id = ++profile.lastGiftId,
                ab = claimed.ab + TimeSpan.TicksPerDay,
                gid = claimed.gid,
                t = claimed.t,
            };
    }
}
