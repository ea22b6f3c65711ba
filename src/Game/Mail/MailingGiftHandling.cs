namespace GreyBastion.Game;

/// <summary>Claims the gifts in the mail. Each callback runs when its request has ended.</summary>
public static class MailingGiftHandling
{
    /// <summary>Claims one gift.</summary>
    public static void ClaimThisGift(int id, Action onEnd) => MessageManager.GetData(ActionType.ClaimThisGift, $"{id}", _ => onEnd());

    /// <summary>Claims all gifts that are due.</summary>
    public static void ClaimAllGifts(Action onEnd) =>
        MessageManager.SendAction(new GameAction { actionType = ActionType.ClaimAllGift }, true, _ => onEnd());

    [ReplyHandler(ActionType.ClaimThisGift)]
    private static void ClaimThisGiftHandling(ClaimedMail reply) => ClaimAllGiftHandling(reply);

    [ReplyHandler(ActionType.ClaimAllGift)]
    private static void ClaimAllGiftHandling(ClaimedMail reply)
    {
        var profile = SaveDataManager.GetProfile();
        profile.mailingGifts.RemoveAll(gift => reply.ids.Contains(gift.id));
        profile.mailingGifts.AddRange(reply.queued);
        profile.lastGiftId = reply.queued.Select(static gift => gift.id).Append(profile.lastGiftId).Max();
        RewardDisplay.GrantAndShow(reply.items);
    }
}
