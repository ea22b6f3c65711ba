namespace GreyBastion.Fight;

/// <summary>Buys a reset of the battles used today in a mission or a dark-zone area.</summary>
public static class BattleCountReset
{
    /// <summary>Asks the player, then the server.</summary>
    /// <param name="id">The key of the battle count.</param>
    /// <param name="onDone">Runs after the count was reset.</param>
    public static void Ask(int id, Action onDone)
    {
        var price = GameMissionManager.getResetMissionGem(id);
        UIActionMessageManager.ActionMessage(
            GameLanguageManager.Format(MapTexts.ResetQuestion, ("<VALUE>", price)),
            Cost.Gems(price),
            Send
        );

        void Send() =>
            MessageManager.GetData(
                ActionType.ResetMissionBattleTimes,
                new SendEquipEmojiData { num = id },
                isDone =>
                {
                    if (isDone)
                        onDone();
                }
            );
    }

    [ReplyHandler(ActionType.ResetMissionBattleTimes)]
    private static void SuccessfulResetMission(IntD123 reply)
    {
        var profile = SaveDataManager.GetProfile();
        var spent = (int)profile.userGem - reply.int3;
        profile.userMissionBattleTimes[reply.int1] = new() { resetTimes = reply.int2 };
        profile.SpendDownTo(Currency.Gems, reply.int3);
        UIMessageManager.StartMessage((Text)MapTexts.AttemptsReset);
        SoundHandler.instance?.PlaySuccessGain();
        CloudAnalyticsManager.ResetMissionCount(reply.int1, spent);
    }
}
