namespace GreyBastion.Game;

/// <summary>Takes a remote server's reward for sharing the game.</summary>
internal static class DailySharedClaimHandler
{
    /// <summary>The reply holds the item, its amount and the new share record.</summary>
    [ReplyHandler(ActionType.DailySharedRecord)]
    private static void DailySharedFeedBack(IntD123 reply)
    {
        SaveDataManager.GetProfile().dailySharedRecord = reply.int3;
        RewardDisplay.GrantAndShow(Rewards.Of(reply.int1, reply.int2));
    }
}
