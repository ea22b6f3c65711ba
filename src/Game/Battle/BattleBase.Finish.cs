namespace GreyBastion.Game;

/// <content>The end of a mission: a countdown leads out, and the player may leave sooner.</content>
public abstract partial class BattleBase
{
    private const int LiftLeaves = 1333, CountFrom = 12;
    private const float CountTime = 13;

    private Action? _finishedMissionAction;

    /// <summary>Sets what leads out of the finished mission.</summary>
    public void AssignFinishAction(Action leave) => _finishedMissionAction = leave;

    /// <summary>Counts down until the way out is taken by itself.</summary>
    public void CountDown10SecondToExit()
    {
        var (speech, shown) = (UISpeechManager.instance, CountFrom);
        speech?.ShowExitButton(_finishedMissionAction != null);
        InterfaceManager.instance?.ShowStatus(false);
        speech?.EnterTopInstruction(Left(shown));
        Tween.Value(Owner, CountFrom, 0, CountTime, left =>
        {
            var whole = (int)MathF.Round(left);
            if (whole == shown || whole == 0)
                return;
            shown = whole;
            speech?.EnterInstructionDirect(Left(whole));
        }).Then(Leave);

        static string Left(int seconds) => GameLanguageManager.GetStringById(LiftLeaves).Replace("<VALUE>", $"{seconds}", StringComparison.Ordinal);
    }

    /// <summary>The player takes the way out.</summary>
    public void ExitMissionButton()
    {
        if (_finishedMissionAction == null)
            return;
        SoundHandler.Play("SoundEffect/CloseMenu");
        Tween.Cancel(Owner);
        Leave();
    }

    private void Leave()
    {
        UISpeechManager.instance?.ShowExitButton(false);
        if (_finishedMissionAction is not { } leave)
            return;
        _finishedMissionAction = null;
        UISpeechManager.instance?.ClearLastTopInstruction();
        InterfaceManager.instance?.ShowStatus(true);
        leave();
    }
}
