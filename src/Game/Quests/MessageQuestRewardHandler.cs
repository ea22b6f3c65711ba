namespace GreyBastion.Game;

/// <summary>Claims the rewards of the main quest and the daily tasks. Each callback runs when its request has ended.</summary>
public static class MessageQuestRewardHandler
{
    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Claims a stage of the main quest; the callback tells whether it was paid.</summary>
    public static void SendGetMainQuestRewardRequet(int stage, Action<bool> onEnd) =>
        MessageManager.GetData(ActionType.RequestToGetMainQuestReward, $"{stage}", onEnd);

    /// <summary>Claims a daily task.</summary>
    public static void SendGetDailyRewardRequest(DailyMission kind, Action onEnd) =>
        MessageManager.GetData(ActionType.RequestToGetDailyReward, $"{(int)kind}", _ => onEnd());

    /// <summary>Claims a milestone of the day's score.</summary>
    public static void SendGetDailyMilestone(int index, Action onEnd) =>
        MessageManager.GetData(ActionType.RequestGetDailyMilestone, new CommonClassN1N2 { n1 = index }, _ => onEnd());

    /// <summary>Fetches the server's count of the daily tasks.</summary>
    public static void SendRequestDailyMissionProgress(Action onEnd) =>
        MessageManager.GetData(ActionType.RequestToGetDailyProgress, onEnd: _ => onEnd());

    [ReplyHandler(ActionType.RequestToGetMainQuestReward)]
    private static void HandleMainQuestRewardRequest(GameActionMultData reply)
    {
        var (progress, gems, gift, emote, souls) = (
            Number(reply.data),
            Number(reply.data2),
            Number(reply.data3),
            Number(reply.data4),
            Number(reply.data5)
        );
        (Profile.userSettingMap[MainQuest.mainMissionProgress], Profile.userGem, Profile.userSoul) = (progress, gems, souls);
        Profile.userPVPEmoji[(EmojiType)emote] = 1;
        Rewards.Grant(Rewards.Of(gift, 1));
    }

    [ReplyHandler(ActionType.RequestToGetDailyReward)]
    private static void HandleGetDailyReward(GameActionMultData reply)
    {
        Profile.userSettingMap[DailyTasks.SettingOf((DailyMission)Number(reply.data3))] = DailyTasks.Collected;
        RewardDisplay.GrantAndShow(Rewards.Of(Number(reply.data), Number(reply.data2)));
    }

    [ReplyHandler(ActionType.RequestGetDailyMilestone)]
    private static void SuccessfulGetDailyMilestone(IntD123 reply)
    {
        Profile.userSettingMap[DailyTasks.COLLECTEDDAILYMILESTONEID] = reply.int3;
        RewardDisplay.GrantAndShow(Rewards.Of(reply.int1, reply.int2));
    }

    /// <summary>A remote server may leave the data out when it has nothing to tell.</summary>
    [ReplyHandler(ActionType.RequestToGetDailyProgress)]
    private static void HandleDailyRequestMissionProgress(SocketIOEvent reply)
    {
        foreach (var pair in $"{reply.data?["data"]}".Split('#'))
            if (pair.Split('=') is [var key, var value])
                Profile.userSettingMap[Number(key)] = Number(value);
    }

    private static int Number(string text) => CommonFunctions.ParseIntString2Value(text);
}
