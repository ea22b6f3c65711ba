namespace GreyBastion.Game;

/// <summary>The first map of a dark-zone area: kill enough zombies to open the exit, and reach it.</summary>
public sealed class BattleAdventureModeHandler() : BattleDarkZoneModeHandler(1)
{
    private const int Kills = 15;
    private const float LookDelay = 0.5f;

    private int totalKillEnemy;
    private double? timeToLook;
    private EnemyFinder? finder;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.Adventure;

    /// <inheritdoc/>
    public override bool IsWon => false;

    /// <inheritdoc/>
    public override SceneObject? NextGoal => IsExitOpen ? Room.exitPoint : null;

    [MissionMode(QuestType.Adventure)]
    private static BattleAdventureModeHandler For(MissionRoom room) => new();

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        yield return Wait.For(StartRoutine(SpawnZombies()));
        totalKillEnemy = Math.Min(Kills, Battle.enemys.Count);
        hasInit = totalKillEnemy > 0;
    }

    /// <inheritdoc/>
    public override void RefreshMissionProgress(QuestType in_type, int in_value)
    {
        if (in_type != questType || progressValue >= totalKillEnemy)
            return;
        progressValue += in_value;
        if (progressValue >= totalKillEnemy)
            timeToLook = Clock.Unpaused + LookDelay;
        RefreshInstruction();
    }

    /// <inheritdoc/>
    public override void RefreshInstruction() =>
        ShowObjective(IsExitOpen ? (Text)DarkZoneTexts.ReachExit : ProgressText(BattleTexts.DefeatEnemies, totalKillEnemy), NextGoal);

    /// <inheritdoc/>
    protected override void OnMissionStart()
    {
        base.OnMissionStart();
        finder = new(RefreshInstruction);
    }

    /// <inheritdoc/>
    protected override void CheckObjective()
    {
        if (onExitPoint)
        {
            FinishedAdventureMission();
            SoundHandler.StopBackgroundMusic(false);
            new AdventureResult().Open();
        }
        else if (Clock.Unpaused >= timeToLook && MotionCameraHandler.current?.onMotion != true)
        {
            timeToLook = null;
            OpenExit();
        }
        else if (progressValue < totalKillEnemy)
            finder!.Update(LivingEnemies);
    }
}
