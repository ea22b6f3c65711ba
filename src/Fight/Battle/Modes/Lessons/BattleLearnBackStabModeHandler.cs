using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The lesson on backstabs, with a partner who stands still and a mark on the floor behind it.</summary>
public sealed class BattleLearnBackStabModeHandler()
    : BattleLessonModeHandler(PlayerAction.Attack, ModeTexts.AttackFromBehind, ModeTexts.Backstabbed)
{
    private const float BehindEnemy = 0.5f,
        SpotRadius = 0.8f,
        HomeRadius = 0.5f;

    /// <summary>The mark that shows where to stand.</summary>
    public SceneObject tipsArea { get; } = MissionObjects.FloorMark(SpotRadius * 0.6f);

    /// <inheritdoc/>
    public override QuestType questType => QuestType.LearnBackStab;

    /// <inheritdoc/>
    public override void AwakeMission()
    {
        base.AwakeMission();
        enemy.Owner.Rotation = playerStartPoint.Rotation;
        tipsArea.IsActive = false;
        Owner.Add(tipsArea);
    }

    /// <inheritdoc/>
    protected override void UpdateTip()
    {
        tipsArea.Position = enemy.Owner.Position - enemy.Owner.Forward * BehindEnemy;
        KeepBackFree();
        tipsArea.IsActive = enemy.Plays(States.Idle);
        var isInSpot = tipsArea.IsActive && Vector3.Distance(Battle.player!.Owner.Position, tipsArea.Position) <= SpotRadius;
        if (isInSpot != Prompt.IsHighlighted)
            Prompt.Highlight(isInSpot);
    }

    /// <inheritdoc/>
    protected override void OnLessonEnd() => tipsArea.IsActive = false;

    /// <summary>
    /// Has the partner look at nobody, whoever hits it, and walk back to its place once stabs have pushed it to where nobody gets behind it.
    /// </summary>
    private void KeepBackFree()
    {
        var controller = ControllerOf(enemy);
        if (enemy.Plays(States.Idle) && !World.Current.WalkMap.IsWalkable(tipsArea.Position))
            controller.status = AIStatus.BackToSpawnPoint;
        var isGoingHome = controller.status == AIStatus.BackToSpawnPoint;
        controller.onIgnoreReset = isGoingHome && controller.WalkHome(HomeRadius);
        if (controller.onIgnoreReset)
            return;
        controller.Stop();
        if (isGoingHome)
            controller.ResetToIdle();
    }

    [MissionMode(QuestType.LearnBackStab)]
    private static BattleLearnBackStabModeHandler For(MissionRoom room) => new();
}
