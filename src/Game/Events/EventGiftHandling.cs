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

    /// <summary>Claims the next gift or goal of the running events, or else today's gift of the month; false when nothing waits.</summary>
    public static bool SendNextClaim(Action onEnd)
    {
        foreach (var entry in PlayerEvents.Running(Profile))
            if (TrySendClaim(entry, onEnd))
                return true;
        if (!MonthlyRewardList.IsReady(Profile))
            return false;
        MessageManager.GetData(ActionType.ClaimDailyLoginReward, onEnd: _ => onEnd());
        return true;
    }

    /// <summary>Fetches the counters that goals are measured by.</summary>
    public static void GetLatestEventData(Action onEnd) =>
        MessageManager.SendAction(new GameAction { actionType = ActionType.GetLatestEventData }, true, _ => onEnd());

    private static bool TrySendClaim(MyEvent entry, Action onEnd)
    {
        if (PlayerEvents.CountReady(entry, Profile, SoloPlay.IsOn) == 0)
            return false;
        if (entry is LoginEvent login)
            SendClaim(login.evid, EventClaimType.Undefined, login.NextDay, onEnd);
        else if (entry is SpecialEvent special)
        {
            var goals = new EventGoals(special, Profile, SoloPlay.IsOn);
            if (goals.Ready().FirstOrDefault() is { } goal)
                SendClaim(special.evid, EventClaimType.GoalType, goal.egid, onEnd);
            else
                SendClaim(
                    special.evid,
                    EventClaimType.ProgressType,
                    special.pgg.Keys.First(gift => goals.GiftState(gift) == RewardState.Ready),
                    onEnd
                );
        }
        return true;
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
