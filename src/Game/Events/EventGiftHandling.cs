namespace GreyBastion.Game;

/// <summary>Claims the gifts of login events and goal events. Each callback runs when its request has ended.</summary>
public static class EventGiftHandling
{
    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Claims a day, a progress gift or a goal.</summary>
    public static void SendClaim(EventId id, EventClaimType kind, int index, Action onEnd) =>
        MessageManager.GetData(
            ActionType.ClaimThisEventGift,
            new ClaimEventGift
            {
                eid = id,
                t = kind,
                goid = index,
            },
            _ => onEnd()
        );

    /// <summary>Fetches the counters that goals are measured by.</summary>
    public static void GetLatestEventData(Action onEnd) =>
        MessageManager.SendAction(new GameAction { actionType = ActionType.GetLatestEventData }, true, _ => onEnd());

    [ReplyHandler(ActionType.ClaimThisEventGift)]
    private static void ClaimThisGiftHandling(ClaimedEventGift reply)
    {
        var index = reply.claim.goid;
        switch (PlayerEvents.GetTargetEvent(Profile, reply.claim.eid))
        {
            case LoginEvent login:
                (login.cb, login.tc) = (login.cb.AddBit(index), true);
                break;
            case SpecialEvent special when reply.claim.t == EventClaimType.ProgressType:
                special.pcb = special.pcb.AddBit(index);
                break;
            case SpecialEvent special:
                (special.glcb, special.p) = (special.glcb.AddBit(index), special.p + reply.points);
                break;
        }
        RewardDisplay.GrantAndShow(reply.items);
    }

    [ReplyHandler(ActionType.GetLatestEventData)]
    private static void LatestEventDataHandling(LatestEventData reply) =>
        (Profile.dailyCounter, Profile.overallCounter) = (reply.dc, reply.oc);
}
