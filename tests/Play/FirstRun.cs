using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>
/// A new player's way from the title screen to the basement, headless. A test that begins with an empty profile creates one, calls
/// <see cref="ReachBasement"/> and plays on with the same <see cref="Host"/>.
/// </summary>
internal sealed class FirstRun : IDisposable
{
    /// <param name="folder">The save folder; null keeps the files in memory.</param>
    public FirstRun(string? folder = null)
    {
        Host = new(Session.ShowTitle, folder);
        Screen = new(Host.World);
        // The questions about graphics and the gamepad have tests of their own.
        foreach (var asked in new[] { "FirstTimeQuality", "Ctrl_SetupOffered" })
            Host.World.Preferences.Set(asked, 1);
        Host.World.Input.ConnectPad(true);
        Host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [Bot] });
        Screen.Wait(1);
    }

    /// <summary>The running game.</summary>
    public HeadlessHost Host { get; }

    /// <summary>What is on its screen.</summary>
    public Screen Screen { get; }

    /// <summary>The bot, which is off except in the street.</summary>
    public Bot Bot { get; } = new() { IsEnabled = false };

    /// <summary>Plays from the title to the basement, wherever the profile stands.</summary>
    public void ReachBasement()
    {
        PressStart();
        if (Session.Profile.userIntroStep < -1)
            MakeWarrior();
        PlayStreet();
    }

    /// <summary>Starts the game at the title, and waits for the first room.</summary>
    public void PressStart()
    {
        Screen.Tap(Gamepad.Start);
        Screen.Tap(Gamepad.Start);
        Until(static () => MapManager.Scene > 0 || MapManager.IsInHub, 30);
        Until(static () => !MapManager.onLoading, 30);
    }

    /// <summary>Skips the opening and makes a woman of the first class with a random name, by gamepad alone.</summary>
    public void MakeWarrior()
    {
        const int yes = Gamepad.Lower,
            next = Gamepad.Start,
            agree = -1;
        Cutscene.SkipAll();
        Until(static () => UICustomizationCharacterManager.instance is { Opacity: 1 }, 5);
        Screen.Push(0, 1);
        Screen.Push(1, 0);
        foreach (var button in new[] { yes, Gamepad.Right, next, next, next, next, next, agree, next, agree, yes, next, agree })
        {
            if (button == agree)
                Screen.Push(1, 0);
            Screen.Tap(button == agree ? yes : button);
            Screen.Wait(1);
            // What a new warrior brings along isn't announced as a gain.
            Assert.DoesNotContain(GameLanguageManager.GetStringById(NoticeTexts.Power), Screen.Words);
        }
        Until(static () => UICustomizationCharacterManager.instance == null, 5);
    }

    /// <summary>Has the bot play the street until the player stands in the basement.</summary>
    public void PlayStreet()
    {
        Bot.IsEnabled = true;
        Until(static () => MapManager.Scene == MapManager.Basement && !MapManager.onLoading, 600);
        Bot.IsEnabled = false;
    }

    /// <summary>Runs until a condition holds, or fails the test.</summary>
    public void Until(Func<bool> condition, float seconds) =>
        Assert.True(
            Host.RunUntil(condition, seconds),
            $"Still in scene {World.Current.Scenes.Active} at {IntroStepPortal.instance?.Goal?.Name}: {string.Join(" | ", Screen.Words)}"
        );

    public void Dispose()
    {
        Host.World.Quit();
        Host.Dispose();
    }
}
