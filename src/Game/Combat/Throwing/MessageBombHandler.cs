namespace GreyBastion.Game;

/// <summary>Applies a server's reply to a bomb upgrade.</summary>
internal static class MessageBombHandler
{
    /// <summary>The reply borrows the fields of a mission result.</summary>
    [ReplyHandler(ActionType.RequestBombUpgrade)]
    private static void HandleBombUpgrade(MessageMissionEnd reply)
    {
        var profile = SaveDataManager.GetProfile();
        (profile.userCoin, profile.userGem) = (reply.addCoin, reply.addGem);
        profile.AddCounter(CounterType.CoinUsedTotal, reply.addExp);
        profile.AddCounter(CounterType.GemUsedTotal, reply.battleTimes);
        ServerCommon.SetUserSetting(profile, key: reply.missionId, value: reply.reachFloor);
    }
}
