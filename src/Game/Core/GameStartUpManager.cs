namespace GreyBastion.Game;

/// <summary>
/// Starts the services that every page uses, once for each run, and keeps watch over the player's days and file:
/// a turn to the game or away from it begins what is due, and leaving the game saves.
/// </summary>
public sealed class GameStartUpManager : Behaviour
{
    /// <summary>The network gets this long to put the clock right before the player's days are looked at.</summary>
    private const float ClockPatience = 1.5f;

    private const int SaveWasDamaged = 80091, GoOn = 80113, Leave = 80092;

    private const string IntroScene = "200001", HubScene = "BaseUIPage";

    private static readonly WorldLocal<State> state = new(() => new State());

    /// <summary>The one of this run, once the first scene has opened.</summary>
    public static GameStartUpManager? instance
    {
        get => state.Value.Instance.Alive();
        private set => state.Value.Instance = value;
    }

    /// <summary>Whether the next turn to the game or away from it counts; cleared to let exactly one pass.</summary>
    public static bool NeedPause
    {
        get => state.Value.NeedPause;
        set => state.Value.NeedPause = value;
    }

    /// <summary>While a mission runs, leaving the game doesn't save.</summary>
    public static bool Global_Save_Lock_Use_Carefully
    {
        get => state.Value.IsSaveLocked;
        set => state.Value.IsSaveLocked = value;
    }

    /// <summary>Brings this into the world, unless the player came back to the first scene.</summary>
    public static void StartOnce()
    {
        if (instance == null)
            World.Current.Add(new SceneObject("StartUp") { SurvivesScenes = true, Components = [new GameStartUpManager()] });
    }

    /// <summary>Loads the player of this device, or begins a new one, and brings the days up to date.</summary>
    public static IEnumerator<Wait> LogIn()
    {
        yield return UntilClockIsRight();
        SaveDataManager.LoadUserProfile_Locally();
        BeginWhatIsDue();
        if (SaveDataManager.TakeDamageNotice())
            instance!.StartRoutine(TellOfDamage());
    }

    /// <summary>Completes the countdown store. Moments of it that lie in the future are wrong, and would hold back what they begin.</summary>
    public static void ProfileChecker()
    {
        foreach (var key in Enum.GetValues<VL_CountItem>())
            SaveDataManager.GetProfile().userCountDown.TryAdd((int)key, 0);

        var now = VL_TimeUtils.Now;
        PullBack(VL_CountItem.LastWeekOpen, VL_DailyReset.GetLastMondayTick());
        PullBack(VL_CountItem.LastLoginDay, now.Date.Ticks);
        PullBack(VL_CountItem.Offline_LastTakeTime, now.Ticks);
        PullBack(VL_CountItem.Campaign_StartDay, VL_DailyReset.GetLastMondayTick());

        void PullBack(VL_CountItem key, long latest)
        {
            if (CorvinUtils.GetCountDownValue(key) > now.Ticks)
                CorvinUtils.SetCountDownValue(key, latest);
        }
    }

    /// <summary>Loads what stays through all scenes, then the opening or, for those who have played it, the base.</summary>
    /// <param name="progress">Hears how far it is, from 0 to 1.</param>
    public static IEnumerator<Wait> EnterGame(Action<float>? progress = null)
    {
        yield return Wait.For(instance!.StartRoutine(GameResourceStartManager.StartInitPrefab(progress)));
        World.Current.Scenes.Load(SaveDataManager.GetProfile().userIntroStep < 0 ? IntroScene : HubScene);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        instance = this;
        World.Current.Interface.TextOf = GameLanguageManager.GetStringById;
        if (GameData.localGameLanguage == LanguageType.NoSetting)
            GameLanguageManager.DetectAndSetupLanguage();
        VL_TimeUtils.AdjustTime();
        GameTables.Build();
        if (SoundHandler.instance == null)
            World.Current.Add(SoundHandler.Make());
    }

    /// <inheritdoc/>
    protected override void OnFocus(bool hasFocus)
    {
        if (!NeedPause)
        {
            NeedPause = true;
            return;
        }
        VL_TimeUtils.AdjustTime();
        if (SaveDataManager.HasProfile)
            StartRoutine(ComeBack());
    }

    /// <inheritdoc/>
    protected override void OnQuit()
    {
        if (StaticHelper.HasWarrior && !Global_Save_Lock_Use_Carefully && SaveDataManager.GetProfile().userIntroStep > 2)
            SaveDataManager.SaveNow();
    }

    private static IEnumerator<Wait> ComeBack()
    {
        yield return UntilClockIsRight();
        BeginWhatIsDue();
    }

    /// <summary>Whoever would rather bring back a copy of his own can leave before he plays on.</summary>
    private static IEnumerator<Wait> TellOfDamage()
    {
        yield return Wait.Until(() => UIMessageManager.instance != null);
        UIMessageManager.instance!.MakeYesNoBox(
            GameLanguageManager.GetStringById(SaveWasDamaged), "", GameLanguageManager.GetStringById(GoOn), GameLanguageManager.GetStringById(Leave), null, World.Current.Quit);
    }

    private static void BeginWhatIsDue()
    {
        VL_DailyReset.CheckAllReset();
        ProfileChecker();
    }

    private static Wait UntilClockIsRight()
    {
        var patience = Clock.Now + ClockPatience;
        return Wait.Until(() => !VL_TimeUtils.IsAsking || Clock.Now >= patience);
    }

    private sealed class State
    {
        public GameStartUpManager? Instance { get; set; }

        public bool NeedPause { get; set; } = true;

        public bool IsSaveLocked { get; set; }
    }
}
