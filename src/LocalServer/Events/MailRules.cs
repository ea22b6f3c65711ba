namespace GreyBastion.LocalServer;

/// <summary>Pays the gifts in the mail, and sends each daily card's gift day after day.</summary>
internal static class MailRules
{
    private const int CardDays = 30;

    private static readonly Dictionary<GiftID, int> cardOfGift = new()
    {
        [GiftID.DailyGemPack_Gem] = 17001,
        [GiftID.DailyGoldPack_Gold] = 17002,
        [GiftID.DailySupportPack_PACK] = 17003,
        [GiftID.DailyTrainingPack_PACK] = 17004,
    };

    [Rule(ActionType.ClaimThisGift)]
    private static Reply ClaimOne(Request request) => Claim(request, gift => gift.id == request.Number());

    [Rule(ActionType.ClaimAllGift)]
    private static Reply ClaimAll(Request request) => Claim(request, static _ => true);

    /// <summary>A card that was bought again after its last gift starts sending again.</summary>
    [OnNewDay]
    private static void ResumeRenewedCards(UserProfile profile)
    {
        foreach (var gift in cardOfGift.Keys)
            if (BoughtAt(profile, gift) is { } bought && VL_TimeUtils.Now < bought.AddDays(CardDays - 1) && !profile.mailingGifts.Exists(mail => mail.gid == gift))
                profile.mailingGifts.Add(Mail(profile, gift, bought.AddDays(1)));
    }

    private static Reply Claim(Request request, Func<MailingGift, bool> isWanted)
    {
        var gifts = request.Profile.mailingGifts.FindAll(gift => MailBox.IsClaimable(gift) && isWanted(gift));
        if (gifts.Count == 0)
            return new Refusal(QuestTexts.NothingToClaim);
        var reply = new ClaimedMail { ids = gifts.ConvertAll(static gift => gift.id), queued = [.. gifts.Select(gift => After(request.Profile, gift)).OfType<MailingGift>()] };
        return Gifts.Unpack(request, gifts.Select(static gift => gift.gid).Where(static gift => gift > 0), reply.items) ?? Reply.With(reply);
    }

    /// <summary>The card's gift of the following day, so that days of absence aren't lost; null after its last.</summary>
    private static MailingGift? After(UserProfile profile, MailingGift claimed)
    {
        if (claimed.t != GiftType.MonthCard || BoughtAt(profile, claimed.gid) is not { } bought)
            return null;
        var next = new DateTime(Math.Max(claimed.ab, bought.Ticks)).AddDays(1);
        return next < bought.AddDays(CardDays + 0.5) ? Mail(profile, claimed.gid, next) : null;
    }

    private static DateTime? BoughtAt(UserProfile profile, GiftID gift) =>
        profile.iapShop_MonthCard.Find(card => card.listID == cardOfGift.GetValueOrDefault(gift)) is { } card ? new DateTime(card.purchaseTime) : null;

    private static MailingGift Mail(UserProfile profile, GiftID gift, DateTime from) =>
        new() { id = ++profile.lastGiftId, ab = from.Ticks, gid = gift, t = GiftType.MonthCard };
}
