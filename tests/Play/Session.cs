using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>A headless play session: the game starts as it does for a player and is driven through its interface.</summary>
internal sealed class Session : IDisposable
{
    private readonly HeadlessHost host;

    /// <param name="folder">The save folder; null keeps the files in memory.</param>
    /// <param name="missionId">The first mission; 0 for the home base.</param>
    /// <param name="profile">The player; null for the saved one.</param>
    public Session(string? folder = null, int missionId = 0, UserProfile? profile = null, bool showsIntros = false)
        : this(new HeadlessHost(() => GameLauncher.Start(missionId, profile, showsIntros), folder)) =>
        Until(static () => SaveDataManager.HasProfile && (MapManager.Scene != 0 || MapManager.IsInHub) && !MapManager.onLoading);

    private Session(HeadlessHost host)
    {
        this.host = host;
        Screen = new(host.World);
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [Bot] });
    }

    /// <summary>Starts at the title screen, as a player does.</summary>
    public static Session AtTitle(string folder) => new(new HeadlessHost(ShowTitle, folder));

    public Screen Screen { get; }

    private Bot Bot { get; } = new() { IsEnabled = false };

    public static UserProfile Profile => SaveDataManager.GetProfile();

    public static DetectorHandler Player => BattleManager.instance!.player!;

    /// <summary>What the game does when its window opens.</summary>
    public static void ShowTitle()
    {
        LocalSaveManager.InitSave();
        StaticGameSettingHandler.InitSettingValue();
        StartFlow.ShowTitle();
    }

    public void Run(float seconds) => host.Run(seconds);

    /// <summary>Runs until a condition holds, or fails the test.</summary>
    public void Until(
        Func<bool> condition,
        float timeout = 30,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = ""
    ) => Assert.True(host.RunUntil(condition, timeout), $"{what} never came. On the screen: {string.Join(" | ", Screen.Words)}");

    /// <summary>Waits until a button is ready, sees it, and clicks it twice, as impatient players do.</summary>
    public void Press(string words)
    {
        Until(() => Screen.Words.Contains(words) && Screen.Button(words).IsInteractable, what: words);
        Run(0.4f);
        Press(Screen.Button(words));
    }

    /// <inheritdoc cref="Press(string)"/>
    public void Press(Button button)
    {
        Screen.Click(button);
        if (!button.IsDestroyed)
            Screen.Click(button);
        Run(0.5f);
    }

    /// <summary>Closes the pages that opened by themselves, down to the scene or a page.</summary>
    public void CloseOffers(Page? until = null)
    {
        Run(1);
        for (var presses = 0; presses < 10 && PageStack.Top is not ScenePage && PageStack.Top != until; presses++)
        {
            Screen.Tap(Key.Escape);
            Run(1.5f);
        }
    }

    /// <summary>Lets the bot play until a condition holds.</summary>
    public void FightUntil(Func<bool> condition)
    {
        Bot.IsEnabled = true;
        Until(condition, 120);
        Bot.IsEnabled = false;
    }

    /// <summary>Walks to the lift of the home base, and skips the follower who speaks up there once.</summary>
    public void WalkToLift()
    {
        (Bot.IsEnabled, Bot.Goal) = (true, BasementStage.StandPoint(BasementSpot.Lift));
        Until(static () => CharacterJoystickHandler.instance!.currentActionMode == ActionButtonMode.Mission);
        (Bot.IsEnabled, Bot.Goal) = (false, null);
        if (!QP_FollowerIntro.CheckIfNeedFollowerIntro())
            return;
        Screen.Tap(Key.E);
        Until(static () => Cutscene.IsPlaying);
        Cutscene.SkipAll();
        Run(1);
    }

    /// <summary>Walks to the lift of the home base and picks the next mission on the tower map.</summary>
    public void OpenNextMission()
    {
        WalkToLift();
        Screen.Tap(Key.E);
        Press(MissionLabels.Number(TowerProgress.Next(Profile)));
    }

    /// <summary>Rides the lift up to the next mission.</summary>
    public void TakeLift()
    {
        OpenNextMission();
        Press("Start");
        Until(static () => BattleBase.instance is { onMission: true });
    }

    /// <summary>Lets the bot play until the mission is won, with at most three attempts.</summary>
    public void Win()
    {
        const int maxAttempts = 3;
        for (var attempt = 1; ; attempt++)
        {
            Bot.IsEnabled = true;
            Until(static () => BattleBase.instance is { isFinishedMission: true } || UIDeadHandler.instance != null, 300);
            Bot.IsEnabled = false;
            if (UIDeadHandler.instance == null)
                return;
            Assert.True(attempt < maxAttempts, $"The bot died {attempt} times in mission {BattleManager.instance!.missionId}.");
            TryAgain();
        }
    }

    /// <summary>Restarts the mission from the death screen.</summary>
    public void TryAgain()
    {
        Press("Restart mission");
        Until(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true });
    }

    /// <summary>Kills the player and waits for the death screen.</summary>
    public void Die()
    {
        Until(static () => InterfaceManager.instance!.IsInControl);
        Player.TakeDamage(null, Player.Owner.Position, new(1_000_000, DamageType.Normal), default);
        Until(static () => UIDeadHandler.instance != null);
    }

    public void Dispose()
    {
        host.World.Quit();
        host.Dispose();
    }
}
