namespace GreyBastion.LocalServer;

/// <summary>Mails what the player has reached but not claimed before it ends. Rewards that take an ad each time are left out.</summary>
internal static class UnclaimedRewards
{
    /// <summary>Mails the daily tasks and milestones of the day on which the player was last here.</summary>
    public static void SendDaily(UserProfile profile)
    {
        var tasks = DailyTasks
            .Offered(isSolo: true)
            .Where(task => task.State(profile) == RewardState.Ready)
            .Select(static task => task.Reward);
        var milestones = Enumerable
            .Range(0, DailyMilestones.Count)
            .Where(index => DailyMilestones.State(profile, index, isSolo: true) == RewardState.Ready)
            .Select(index => DailyMilestones.GetRewardForMileStone(profile, index, isSolo: true));
        MailBox.SendUnclaimed(profile, HubTexts.DailyTasks, tasks.Concat(milestones));
    }

    /// <summary>Mails the goals and progress gifts of an event that is over.</summary>
    public static void Send(UserProfile profile, SpecialEvent ended)
    {
        var goals = new EventGoals(ended, profile, isSolo: true);
        var gifts = new List<GiftID>();
        foreach (var goal in goals.Ready().ToArray())
        {
            gifts.AddRange(goal.rw);
            (ended.glcb, ended.p) = (ended.glcb.AddBit(goal.egid), ended.p + goal.rwp);
        }
        foreach (var (index, gift) in ended.pgg.Where(gift => goals.GiftState(gift.Key) == RewardState.Ready))
        {
            gifts.Add(gift.gid);
            ended.pcb = ended.pcb.AddBit(index);
        }
        Send(profile, QuestTexts.NewcomerEvent, gifts);
    }

    /// <summary>Mails the last gift of a month's calendar.</summary>
    public static void Send(UserProfile profile, LoginEvent ended)
    {
        if (!ended.tc && ended.NextDay < ended.eventGiftList.Length)
            Send(profile, QuestTexts.LoginEvent, [ended.eventGiftList[ended.NextDay]]);
    }

    private static void Send(UserProfile profile, int source, IEnumerable<GiftID> gifts)
    {
        var (items, level) = (new List<GameItem>(), CommonUtil.HighestLevelOf(profile.userWarriorMap[1]));
        foreach (var gift in gifts)
            GiftStaticData.GetThisGiftGameItems(gift, items, level, SeededRandom.Shared);
        MailBox.SendUnclaimed(profile, source, items);
    }
}
