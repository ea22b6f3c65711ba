namespace GreyBastion.Game;

/// <summary>Buys what makes the warrior stronger, and brings the fighter and the save up to date. Each purchase tells whether it worked.</summary>
public static class MessageUpgradeHandler
{
    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>Spends attribute points, given in the order of <see cref="WarriorAttribute"/>.</summary>
    public static bool SendUpgradeRequest(IReadOnlyList<int> added) =>
        Apply(GameUpgradeCenter.HandleUpgradeCenter(Profile, Warrior, added));

    /// <summary>Buys the next rank.</summary>
    public static bool SendRankUpRequest() => Apply(GameUpgradeCenter.HandleRankUp(Profile, Warrior));

    /// <summary>Buys the next potion level.</summary>
    public static bool SendPotionUpgradeRequest() => Apply(GameUpgradeCenter.HandleUpgradeHpPotion(Profile, Warrior));

    /// <summary>Asks to take all attribute points back; the callback runs only on success.</summary>
    public static void SendRequestResetAbilityPoint(Action onReset) =>
        MessageManager.GetData(
            ActionType.RequestResetAllAbilitiesPoint,
            onEnd: isDone =>
            {
                if (isDone)
                    onReset();
            }
        );

    /// <summary>Shows a rule's refusal, or else renews the fighter.</summary>
    internal static bool Apply(Refusal? refusal)
    {
        if (refusal == null)
            RefreshFighter();
        refusal?.Show();
        return refusal == null;
    }

    [ReplyHandler(ActionType.RequestResetAllAbilitiesPoint)]
    private static void HandleResetAbilityPoint(IntD12345 reply)
    {
        TutorMissionHelper.NoteReturnedPoints(Profile, Warrior.allocatedLevelPoint);
        (Profile.userGem, Profile.userSoul, Warrior.allocatedLevelPoint) = (reply.int1, reply.int3, reply.int4);
        StoryLadder.Reach(Profile, reply.int2);
        Profile.AddCounter(CounterType.GemUsedTotal, GameUpgradeCenter.ResetPrice.Amount);
        GameUpgradeCenter.ResetAttributes(Profile, Warrior);
        RefreshFighter();
    }

    private static void RefreshFighter()
    {
        Loadout.RefreshFromChange();
        InterfaceManager.instance?.RefreshExpBar(needUpgrade: false);
        if (!MapManager.IsAtHome || BattleManager.instance?.player is not { } player)
            return;
        player.RegenAllHp(in_hasEffect: false);
        player.Stats.RefillAllAmmo();
    }
}
