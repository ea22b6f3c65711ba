using GreyBastion.LocalServer;

namespace GreyBastion.Game;

/// <summary>
/// Starts the shared services once per run. Runs due daily resets when the window gains or loses focus, and saves on quit.
/// </summary>
public sealed class GameStartUpManager : Behaviour
{
    /// <summary>Seconds to wait for network time before the daily resets are checked.</summary>
    private const float TimeSyncTimeout = 1.5f;

    private static readonly WorldLocal<State> state = new(() => new State());

    /// <summary>The instance, available once the first scene has opened.</summary>
    public static GameStartUpManager? instance
    {
        get => state.Value.Instance.Alive();
        private set => state.Value.Instance = value;
    }

    /// <summary>Whether the next focus change is handled; clear it to ignore exactly one.</summary>
    public static bool NeedPause
    {
        get => state.Value.NeedPause;
        set => state.Value.NeedPause = value;
    }

    /// <summary>Creates the instance unless it already exists.</summary>
    public static void StartOnce()
    {
        if (instance == null)
            World.Current.Add(
                new SceneObject("StartUp") { SurvivesScenes = true, Components = [new GameStartUpManager(), new SaveNoticePresenter()] }
            );
    }

    /// <summary>Loads the saved profile or creates a new one, unless a server has sent it, then runs due daily resets.</summary>
    public static IEnumerator<Wait> LogIn()
    {
        yield return WaitForTimeSync();
        if (!MessageManager.inst.IsLogin)
            SaveDataManager.LoadUserProfile_Locally();
        var profile = SaveDataManager.GetProfile();
        // A new day clears the mark.
        var isInvasionLost = profile.defencedInv == Invasions.Started && profile.unpaidWin.survivors == 0;
        RunDueResets();
        GameMissionManager.PayUnpaidWin();
        FollowerRequests.SendUnsent();
        if (isInvasionLost)
            MessageManager.GetData(ActionType.InvasionBasementEnd, new IntD123());
    }

    /// <summary>Adds missing countdown keys and pulls dates that lie in the future back, which would block their rewards.</summary>
    public static void ProfileChecker()
    {
        var profile = SaveDataManager.GetProfile();
        foreach (var key in Enum.GetValues<VL_CountItem>())
            profile.userCountDown.TryAdd((int)key, 0);
        StoredDates.PullBack(profile);
        if (ServerCommon.GetUserSetting(profile, DailyLoginManager.OfferedSetting) > DayStamp.Today)
            ServerCommon.SetUserSetting(profile, DailyLoginManager.OfferedSetting, DayStamp.Today);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        instance = this;
        if (GameData.localGameLanguage == LanguageType.NoSetting)
            GameLanguageManager.DetectAndSetupLanguage();
        VL_TimeUtils.AdjustTime();
        GameTables.Build();
        MyMobileLocalNotification.Renew();
        MessageManager.Connect(new Responder());
        if (SoundHandler.instance == null)
            World.Current.Add(SoundHandler.Make()).Attach(new FightMusic());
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
            StartRoutine(ResumeAfterFocusChange());
    }

    /// <inheritdoc/>
    protected override void OnQuit() => SaveDataManager.SaveAll();

    private static IEnumerator<Wait> ResumeAfterFocusChange()
    {
        yield return WaitForTimeSync();
        RunDueResets();
    }

    private static void RunDueResets()
    {
        VL_DailyReset.CheckAllReset();
        ProfileChecker();
    }

    private static Wait WaitForTimeSync()
    {
        var deadline = Clock.Now + TimeSyncTimeout;
        return Wait.Until(() => !VL_TimeUtils.IsSyncing || Clock.Now >= deadline);
    }

    private sealed class State
    {
        public GameStartUpManager? Instance { get; set; }

        public bool NeedPause { get; set; } = true;
    }
}
