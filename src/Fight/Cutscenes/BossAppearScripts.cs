namespace GreyBastion.Fight;

/// <summary>The two cues that every boss entrance has.</summary>
public static class BossAppearScripts
{
    private const float timeToMoveCamera = 1;
    private const int LastPatrol = 2400504,
        Keepers = 2401502,
        BurnedMan = 2410201,
        Pump = 2401103;

    /// <summary>Shows the name of the mission's boss.</summary>
    public static void OnAppearBossName()
    {
        if (BattleManager.instance is not { } battle)
            return;
        var name = (battle.missionFloorNumber % 100, battle.missionSessionId) switch
        {
            (15, _) => Keepers,
            (5, _) => LastPatrol,
            (9, 3) => BurnedMan,
            (11, 3) => Pump,
            var (floor, _) => StaticBossData.IdOnFloor(floor),
        };
        var isOfTower = BattleManager.questType is not (QuestType.AdventureBoss or QuestType.Arena or QuestType.Intro);
        UIMessageManager.ShowBossName(
            isOfTower && GameLanguageManager.HasThisLine(name)
                ? GameLanguageManager.GetStringById(name)
                : BossCutscenes.Bosses[0].warrior!.warriorName
        );
    }

    /// <summary>Hands the view back to the player's camera.</summary>
    public static Wait OnBossAppearEnd(Cutscene scene) => scene.ReturnToPlayer(timeToMoveCamera);
}
