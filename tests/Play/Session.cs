using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>Somebody sits down and plays: the game as it starts for everybody, without a window, seen and touched like through one.</summary>
internal sealed class Session : IDisposable
{
    private readonly HeadlessHost host;

    /// <param name="folder">Where his files are; null for somebody who leaves nothing behind.</param>
    /// <param name="missionId">The mission that he begins with; 0 for the home base.</param>
    public Session(string? folder = null, int missionId = 0)
    {
        ArtProviders.Install();
        RoomFactory.Install();
        host = new HeadlessHost(() =>
        {
            PageServices.Connect();
            Chance.Shared.Seed(1);
            GameStartUpManager.StartOnce();
            GameStartUpManager.instance!.StartRoutine(Journey.Begin(missionId));
        }, folder);
        Screen = new(host.World);
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [Bot] });
        Until(static () => SaveDataManager.HasProfile && MapManager.Scene != 0 && !MapManager.onLoading);
    }

    public Screen Screen { get; }

    private Bot Bot { get; } = new() { IsEnabled = false };

    public static UserProfile Profile => SaveDataManager.GetProfile();

    public static DetectorHandler Player => BattleManager.instance!.player!;

    public void Run(float seconds) => host.Run(seconds);

    /// <summary>Waits for something that has to come.</summary>
    public void Until(Func<bool> isThere, float patience = 30, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(isThere))] string what = "") =>
        Assert.True(host.RunUntil(isThere, patience), $"{what} never came. On the screen: {string.Join(" | ", Screen.Words)}");

    /// <summary>Presses something as soon as it can be pressed, and once more, as impatient people do.</summary>
    public void Press(string words)
    {
        Until(() => Screen.Words.Contains(words) && Screen.Button(words).IsReady, what: words);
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

    /// <summary>Walks to the lift of the home base.</summary>
    public void WalkToLift()
    {
        (Bot.IsEnabled, Bot.Goal) = (true, Screen.World.Find<MissionLift>()!.Owner.Position);
        Until(static () => CharacterJoystickHandler.instance!.currentActionMode == ActionButtonMode.Mission);
        (Bot.IsEnabled, Bot.Goal) = (false, null);
    }

    /// <summary>Walks to the lift of the home base and rides up.</summary>
    public void TakeLift()
    {
        WalkToLift();
        Screen.Tap(Key.E);
        Screen.Tap(Key.E);
        Until(static () => BattleBase.instance is { onMission: true });
    }

    /// <summary>Plays until the mission is won. Whoever dies on the way tries again.</summary>
    public void Win()
    {
        Bot.IsEnabled = true;
        Until(static () => BattleBase.instance is { isFinishedMission: true } || UIDeadHandler.instance != null, 300);
        Bot.IsEnabled = false;
        if (UIDeadHandler.instance == null)
            return;
        TryAgain();
        Win();
    }

    /// <summary>Begins the mission anew from the screen of the dead.</summary>
    public void TryAgain()
    {
        Press("Try again");
        Until(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true });
    }

    /// <summary>Something kills him, and the screen for that opens.</summary>
    public void Die()
    {
        Until(static () => InterfaceManager.instance!.IsInControl);
        Player.DoGetHit(null, Player.Owner.Position, new(1_000_000, DamageType.Normal), default);
        Until(static () => UIDeadHandler.instance != null);
    }

    public void Dispose()
    {
        host.World.Quit();
        host.Dispose();
    }
}
