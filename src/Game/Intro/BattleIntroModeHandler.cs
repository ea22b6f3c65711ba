namespace GreyBastion.Game;

/// <summary>The street before the tower. Its own scripts run it, so it is never won or lost here.</summary>
public sealed class BattleIntroModeHandler : BattleBase
{
    /// <inheritdoc/>
    public override QuestType questType => QuestType.Intro;

    /// <inheritdoc/>
    public override SceneObject ReturnPoint => IntroStepPortal.instance?.GetCurrentReachTarget() ?? playerStartPoint;

    /// <inheritdoc/>
    public override int GiveUpWarning =>
        IntroStepPortal.instance is { currentReachTarget: > 0, IsOver: false } ? StreetTexts.BeginsAgain : 0;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        IntroStepPortal.instance!.PlaceEnemies();
        yield return Wait.Tick;
    }

    /// <inheritdoc/>
    public override void StartMission() { }

    /// <inheritdoc/>
    public override void WinNow() { }

    /// <inheritdoc/>
    public override void GiveUp() => IntroStepPortal.instance!.MoveToBasement();

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        base.OnCreate();
        onMission = true;
    }

    /// <inheritdoc/>
    protected override void CheckMissionResult() { }

    /// <summary>Whoever closes the game in the last talk goes on in the basement.</summary>
    protected override void OnQuit()
    {
        base.OnQuit();
        if (IntroStepPortal.instance is not { IsOver: true })
            return;
        IntroStepPortal.Complete();
        SaveDataManager.SaveNow();
    }
}
