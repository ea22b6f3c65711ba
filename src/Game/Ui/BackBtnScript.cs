namespace GreyBastion.Game;

/// <summary>
/// Gives Escape and the gamepad's right face button one meaning everywhere: close what was opened last.
/// Pages add a close action when they open and take it off when they close by themselves. Two actions are the same when
/// they name the same method of the same object, so pages hand in methods, not lambdas.
/// </summary>
public sealed class BackBtnScript : Behaviour
{
    private const int QuitQuestion = 44013;

    private static readonly Sole<BackBtnScript> one = new();
    private static readonly WorldLocal<Rules> rules = new(static () => new Rules());

    /// <summary>Scenes in which the back key is dead.</summary>
    private static readonly string[] deadScenes = ["000001", "300101", "300102", "300103", "300105"];

    /// <summary>The live one; null in scenes without it.</summary>
    public static BackBtnScript? instance
    {
        get => one.Value;
        private set => one.Value = value;
    }

    /// <summary>What can be closed, the newest last.</summary>
    public List<Action> exitList { get; } = [];

    /// <summary>Whether the key works, as far as pages decide.</summary>
    public bool canExit { get; private set; } = true;

    /// <summary>Whether the key works, as far as lessons decide.</summary>
    public static bool canExit_Tutor
    {
        get => rules.Value.IsAllowedByLesson;
        set => rules.Value.IsAllowedByLesson = value;
    }

    /// <summary>The live one; null in scenes without it.</summary>
    public static BackBtnScript? GetInstance() => instance;

    /// <summary>Adds a close action, unless it is there already.</summary>
    public static void StaticAddExit(Action close) => instance?.AddExit(close);

    /// <summary>Takes a close action off.</summary>
    public static void StaticRemoveExit(Action close) => instance?.RemoveExit(close);

    /// <summary>Writes the lessons' switch.</summary>
    public static void SetCanExit_Tutor(bool isAllowed) => canExit_Tutor = isAllowed;

    /// <summary>Adds a close action, unless it is there already.</summary>
    public void AddExit(Action close)
    {
        if (!exitList.Contains(close))
            exitList.Add(close);
    }

    /// <summary>Takes a close action off.</summary>
    public void RemoveExit(Action close) => exitList.Remove(close);

    /// <summary>Writes the pages' switch.</summary>
    public void SetCanExit(bool isAllowed) => canExit = isAllowed;

    /// <summary>Reads the pages' switch.</summary>
    public bool CheckCanExit() => canExit;

    /// <summary>Whether pages and lessons both allow it.</summary>
    public bool CheckExitFinal() => canExit && canExit_Tutor;

    /// <summary>Does what the key does.</summary>
    public void pressBack()
    {
        if (deadScenes.Contains(World.Current.Scenes.Active) || !CheckExitFinal() || IsCovered())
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

    /// <summary>Ends the game.</summary>
    public void exitTheGame() => World.Current.Quit();

    /// <inheritdoc/>
    protected override void OnCreate() => instance = this;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (World.Current.Interface.IsBackPressed && !IsBlow)
            pressBack();
    }

    /// <summary>Whether a cover holds all touches back, such as the one over a purchase.</summary>
    private static bool IsCovered()
    {
        var pages = World.Current.Interface;
        var top = pages.At(pages.Size / 2);
        while (top is { IsRoot: false })
            top = top.Container;
        return top?.Tier == Tier.Cover;
    }

    /// <summary>In a fight the gamepad's button belongs to the warrior.</summary>
    private static bool IsBlow => World.Current.Input.UsesPad && InterfaceManager.instance is { IsInControl: true };

    private void OfferToQuit()
    {
        if (InterfaceManager.instance is { IsInControl: true } hud)
        {
            hud.OnClickSetting();
            return;
        }
        if (BattleBase.instance == null)
            UIMessageManager.instance?.MakeYesNoBox(GameLanguageManager.GetStringById(QuitQuestion), "", exitTheGame);
    }

    private sealed class Rules
    {
        public bool IsAllowedByLesson { get; set; } = true;
    }
}
