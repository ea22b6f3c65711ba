namespace GreyBastion.Fight;

/// <summary>Reach the boss room, open its door, and defeat the bosses of all its stages.</summary>
public sealed class BattleKillBossModeHandler : BattleBase
{
    private const int DoorOpened = 1,
        SuccessIcon = 1;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.KillBoss;

    /// <summary>What the player has to reach next; null once the fight has started.</summary>
    public static SceneObject? NextGoal =>
        BossGameAreaManager.instance is { hasInit: false } area
            ? area.hasOpen
                ? area.playerStartPoint
                : area.Owner
            : null;

    /// <inheritdoc/>
    public override SceneObject ReturnPoint => bossGameArea.onBattle ? bossGameArea.playerStartPoint : base.ReturnPoint;

    /// <inheritdoc/>
    public override bool IsDecided => bossGameArea.isWin;

    private static BossGameAreaManager bossGameArea => BossGameAreaManager.instance!;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        if (BossGameAreaManager.instance == null)
            yield break;
        yield return Wait.For(StartRoutine(bossGameArea.Init()));
        yield return Wait.For(StartRoutine(Spawner.InitEnemy()));
        hasInit = bossGameArea.Bosses.Count > 0;
    }

    /// <inheritdoc/>
    public override void RefreshMissionProgress(QuestType in_type, int in_value)
    {
        if (in_type == questType && in_value == DoorOpened)
            RefreshInstruction();
    }

    /// <inheritdoc/>
    public override void RefreshInstruction()
    {
        if (NextGoal is not { } goal)
            return;
        var text =
            bossGameArea.isShowAtBeginning ? BossTexts.FindTarget
            : bossGameArea.hasOpen ? BossTexts.EnterRoom
            : BossTexts.ReachDoor;
        ShowObjective(GameLanguageManager.GetStringById(text), goal);
    }

    /// <inheritdoc/>
    protected override void OnMissionStart() => BattleKillBossStory.RunIfHasPreStory(bossGameArea);

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (!bossGameArea.isWin)
            return;
        if (!IsWon)
            NoteWin();
        // The ending must not play behind the pause menu or its dialogs.
        if (Battle.isPauseBattle && PageStack.Top != null)
            return;
        onMission = false;
        foreach (var enemy in LivingEnemies.Where(static enemy => enemy.roleType != RoleType.Enemy_Boss).ToArray())
            Dismiss(enemy);
        RunPostBossStory();
    }

    /// <summary>Ends a remaining enemy with its boss, without rewards.</summary>
    private static void Dismiss(DetectorHandler enemy)
    {
        enemy.Stats.currentHp = 0;
        enemy.GoToDie();
        enemy.Controller?.StartDead();
        enemy.BecomeCorpse();
    }

    private void RunPostBossStory()
    {
        if (BattleKillBossStory.EndingCutscene is { } cutscene)
            Cutscene.Play(cutscene, EndGameByStory);
        else if (BattleKillBossStory.HasStoryEnding)
            FinishedMission();
        else
            BossCutscenes.PlayDefeat(bossGameArea.LastKilled!, EndGameByStory);
    }

    private void EndGameByStory()
    {
        FinishedMission();
        UISpeechManager.instance?.ShowSharpNotice(GameLanguageManager.GetStringById(BossTexts.StageComplete), SuccessIcon);
        SoundHandler.Play("SoundEffect/Stage_Complete");
    }

    [MissionMode(QuestType.KillBoss)]
    private static BattleKillBossModeHandler For(MissionRoom room) => new();
}
