namespace GreyBastion.Ui;

/// <summary>
/// Gives Escape and the gamepad's right face button one meaning everywhere: close what was opened last.
/// Pages add a close action when they open and take it off when they close by themselves. Two actions are the same when
/// they name the same method of the same object, so pages hand in methods, not lambdas.
/// </summary>
public sealed class BackBtnScript : Behaviour
{
    private static readonly Singleton<BackBtnScript> singleton = new();

    /// <summary>The arenas for several players (duel, survival, storm, attack and defence), where the back key does nothing.</summary>
    private static readonly string[] disabledScenes = ["300101", "300102", "300103", "300105"];

    /// <summary>The current instance; null in scenes without one.</summary>
    public static BackBtnScript? instance
    {
        get => singleton.Value;
        private set => singleton.Value = value;
    }

    /// <summary>What can be closed, the newest last.</summary>
    public List<Action> exitList { get; } = [];

    /// <summary>Adds a close action, unless it is there already.</summary>
    public static void StaticAddExit(Action close) => instance?.AddExit(close);

    /// <summary>Removes a close action.</summary>
    public static void StaticRemoveExit(Action close) => instance?.RemoveExit(close);

    /// <summary>Adds a close action, unless it is there already.</summary>
    public void AddExit(Action close)
    {
        if (!exitList.Contains(close))
            exitList.Add(close);
    }

    /// <summary>Removes a close action.</summary>
    public void RemoveExit(Action close) => exitList.Remove(close);

    /// <summary>Runs the newest close action; with none, opens the pause menu or offers to quit.</summary>
    public void pressBack()
    {
        if (disabledScenes.Contains(World.Current.Scenes.Active) || IsCovered())
            return;
        exitList.RemoveAll(static close => close.Target is Entity { IsDestroyed: true });
        if (exitList.Count == 0)
        {
            OfferToQuit();
            return;
        }
        var newest = exitList[^1];
        exitList.RemoveAt(exitList.Count - 1);
        newest();
    }

    /// <summary>Asks whether to end the game.</summary>
    public static void AskToQuit() => UIMessageManager.MakeYesNoBox(AccountTexts.QuitQuestion, "", PressCost.Loss, GameEnd.Quit);

    /// <inheritdoc/>
    protected override void OnCreate() => instance = this;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        // In a cut-scene the key skips, unless the player is being asked something.
        if (
            World.Current.Interface.IsBackPressed
            && !IsCombatButton
            && (Fight is not { IsInCutscene: true } || PageStack.Top is DialogPage)
        )
            pressBack();
    }

    /// <summary>Whether a blocking overlay is shown, such as the one during a purchase.</summary>
    private static bool IsCovered()
    {
        var pages = World.Current.Interface;
        var top = pages.At(pages.Size / 2);
        while (top is { IsRoot: false })
            top = top.Container;
        return top is { Tier: Tier.Cover } and not Page;
    }

    /// <summary>In combat the gamepad's back button is a combat action.</summary>
    private static bool IsCombatButton => World.Current.Input.UsesPad && Fight is { IsInControl: true };

    private static IFight? Fight => PageStack.Fight;

    private void OfferToQuit()
    {
        if (Fight is { IsInControl: true } fight)
            fight.OpenPauseMenu();
        else if (Fight is not { IsRunning: true })
            AskToQuit();
    }
}
