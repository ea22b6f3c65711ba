namespace GreyBastion.Game;

/// <summary>The lift in the basement, which opens the tower map.</summary>
public sealed class BasementLift : ContextTrigger
{
    /// <inheritdoc/>
    protected override ActionButtonMode Mode => ActionButtonMode.Mission;

    /// <inheritdoc/>
    protected override Text Subject => default;

    /// <summary>Points the objective arrow at the lift.</summary>
    public void ShowObjective()
    {
        var next = TowerProgress.NextClimb(SaveDataManager.GetProfile());
        var place = TowerProgress.IsHard(next.floorId)
            ? MissionLabels.NumberAndMode(next)
            : GameLanguageManager.GetAreaNameByFloorNumber(next.floorId, next.sessionId);
        UISpeechManager.instance?.EnterTopInstruction($"{(Text)HintTexts.TakeTheLift}  ·  {place}", Owner);
    }

    /// <inheritdoc/>
    protected override void Use()
    {
        if (IntroBlocker.IsClosed)
            UIMessageManager.StartMessage((Text)HintTexts.LiftLocked);
        else if (!BagSpace.ReportOverfullBag())
            SpotMenu.TryOpen(BasementSpot.Lift, BattleTexts.Mission);
    }
}
