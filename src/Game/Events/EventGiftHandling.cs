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

    /// <summary>The gifts and goals of the running events that wait, and today's gift of the month.</summary>
    public static IEnumerable<ReadyClaim> Ready()
    {
        var claims = PlayerEvents.Running(Profile).SelectMany(ReadyIn);
        return MonthlyRewardList.IsReady(Profile)
            ? claims.Append(new("month", static onEnd => MessageManager.GetData(ActionType.ClaimDailyLoginReward, onEnd: _ => onEnd())))
            : claims;
    }

    /// <summary>Fetches the counters that goals are measured by.</summary>
    public static void GetLatestEventData(Action onEnd) =>
        MessageManager.SendAction(new GameAction { actionType = ActionType.GetLatestEventData }, true, _ => onEnd());

    private static IEnumerable<ReadyClaim> ReadyIn(MyEvent entry)
    {
        if (entry is LoginEvent login && PlayerEvents.CountReady(login, Profile, SoloPlay.IsOn) > 0)
            return [Claim(EventClaimType.Undefined, login.NextDay)];
        if (entry is not SpecialEvent special)
            return [];
        var goals = new EventGoals(special, Profile, SoloPlay.IsOn);
        return
        [
            .. goals.Ready().Select(static goal => goal.egid).Select(goal => Claim(EventClaimType.GoalType, goal)),
            .. special
                .pgg.Keys.Where(gift => goals.GiftState(gift) == RewardState.Ready)
                .Select(gift => Claim(EventClaimType.ProgressType, gift)),
        ];

        ReadyClaim Claim(EventClaimType kind, int index) =>
            new((entry.evid, kind, index), onEnd => SendClaim(entry.evid, kind, index, onEnd));
    }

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
