namespace GreyBastion.LocalServer;

/// <summary>Training, choosing and recruiting followers.</summary>
internal static class FollowerRules
{
    [Rule(ActionType.UpgradeFollower)]
    private static Reply Upgrade(Request request)
    {
        var (order, profile) = (request.Read<SendFollowerData>(), request.Profile);
        foreach (var (id, changes) in order.data)
            if (Apply(profile, id, changes) is { } refusal)
                return refusal;
        foreach (var (slot, id) in order.usingFollower.Index().Where(static choice => choice.Item != 0))
        {
            if (!profile.followerData.ContainsKey(id))
                return Refusal.Failed;
            profile.followerUsings[slot] = id;
        }
        return Reply.With(new ReturnFollowerData { followerData = profile.followerData, usingFollower = profile.followerUsings });
    }

    [Rule(ActionType.UnlockFollower)]
    private static Reply Unlock(Request request)
    {
        var id = request.Read<IntD123>().int1;
        if (StaticFollowerData.GetFollowerData(id) is not { } row || request.Profile.followerData.ContainsKey(id))
            return Refusal.Failed;
        return Payment.Take(request.Profile, Cost.Gems(row.unlockValue))
            ?? Reply.With(new IntD123 { int1 = id, int2 = (int)request.Profile.userGem });
    }

    private static Refusal? Apply(UserProfile profile, int id, SubFollowerUpgradeData changes)
    {
        if (!profile.followerData.TryGetValue(id, out var save))
            return Refusal.Failed;

        // The request doesn't tell in which order the items were given, so the limits are those from before the first.
        var warriorLevel = CommonUtil.HighestLevelOf(profile.userWarriorMap[1]);
        var refusal =
            changes.upgradeData.Select(item => FollowerGrowth.WhyNot(save, item.int1, warriorLevel)).OfType<Refusal>().FirstOrDefault()
            ?? Payment.Take(profile, changes.upgradeData.ConvertAll(static item => Cost.Item(item.int1, item.int2)));
        if (refusal != null)
            return refusal;
        foreach (var item in changes.upgradeData)
            FollowerGrowth.Give(save, item.int1, item.int2);
        return changes.changeStyle.Values.Where(static style => style != 0).All(style => FollowerHelper.TryWear(profile, id, style))
            ? null
            : Refusal.Failed;
    }
}
