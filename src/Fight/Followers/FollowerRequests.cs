namespace GreyBastion.Fight;

/// <summary>Sends the follower page's requests and applies their replies.</summary>
public static class FollowerRequests
{
    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Sends a visit's changes. Its items stay in the bag until the reply is there.</summary>
    public static void SendUpgrade(SendFollowerData changes) =>
        MessageManager.GetData(ActionType.UpgradeFollower, changes, static _ => Profile.followerVisit = new());

    /// <summary>Sends the changes of a visit that the last game ended before it could.</summary>
    public static void SendUnsent()
    {
        if (Profile.followerVisit is var visit && (visit.data.Count > 0 || visit.usingFollower.Any(static id => id > 0)))
            SendUpgrade(visit);
    }

    /// <summary>Recruits a follower for gems.</summary>
    public static void SendUnlock(int followerId, Action<bool> onEnd) =>
        MessageManager.GetData(ActionType.UnlockFollower, new IntD123 { int1 = followerId }, onEnd);

    [ReplyHandler(ActionType.UpgradeFollower)]
    private static void SuccessfulUpdateFollower(ReturnFollowerData reply, GameActionWithData request)
    {
        if (!Profile.followerData.Keys.All(reply.followerData.ContainsKey) || reply.usingFollower is not [> 0, _])
            throw new InvalidDataException("The follower reply is incomplete");
        var given = MyJsonConverter.Read<SendFollowerData>(request.data);
        foreach (var item in given.data.Values.SelectMany(static changes => changes.upgradeData))
            InventoryDataManager.ConsumeItem(item.int1, item.int2);
        (Profile.followerData, Profile.followerUsings) = (reply.followerData, reply.usingFollower);
        QP_FollowerIntro.RenewFollowers();
    }

    [ReplyHandler(ActionType.UnlockFollower)]
    private static void SuccessfulUnlockFollower(IntD123 reply)
    {
        var row = StaticFollowerData.GetFollowerData(reply.int1) ?? throw new InvalidDataException($"No follower {reply.int1}");
        if (Profile.followerData.ContainsKey(reply.int1))
            return;
        FollowerHelper.CreateNewFollowerSaveData(Profile, reply.int1);
        // A reply without its total reads as 0 gems.
        Profile.SpendDownTo(Currency.Gems, (long)(reply.int2 > 0 ? reply.int2 : Math.Max(0, Profile.userGem - row.unlockValue)));
    }
}
