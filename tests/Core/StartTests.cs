namespace GreyBastion.Tests;

public sealed class StartTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private HeadlessHost host = null!;
    private Screen screen = null!;

    public StartTests() => Launch();

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_first_start_asks_for_graphics_and_settings_survive_a_restart()
    {
        screen.Tap(Gamepad.Start);
        screen.Tap(Gamepad.Start);
        Until(static () => UIFirstTimeQuality.instance is { Opacity: 1 });
        screen.Click("Low");
        screen.Click("Confirm");
        ReachHub();
        screen.Tap(Key.Escape);
        screen.Wait(1);
        screen.Click("30");
        screen.Click("Sound");
        screen.Click("On");
        screen.Tap(Key.Escape);
        var playerId = Session.Profile.userGameID;

        host.World.Quit();
        host.Dispose();
        Launch();

        Assert.Equal((1, 30, false), (host.World.Stage.Level, host.World.Stage.FrameRate, SoundHandler.onSound));
        screen.Click("Start");
        ReachHub();
        Assert.Equal(playerId, Session.Profile.userGameID);
    }

    [Fact]
    public void A_warrior_made_by_gamepad_alone_stands_in_the_hub_after_a_restart()
    {
        host.World.Preferences.Set("FirstTimeQuality", 1);
        host.World.Input.ConnectPad(true);
        screen.Tap(Gamepad.Start);
        screen.Tap(Gamepad.Start);
        Until(static () => UICustomizationCharacterManager.instance is { Opacity: 1 });
        screen.Push(0, 1);
        screen.Push(1, 0);
        // Gender, four more steps, and then the look, the class and a random name, each with its question.
        const int a = Gamepad.Lower,
            next = Gamepad.Start;
        foreach (var button in new[] { a, Gamepad.Right, next, next, next, next, next, a, next, a, a, next, a })
        {
            screen.Tap(button);
            screen.Wait(1);
        }
        Until(static () => MapManager.IsInHub && !MapManager.onLoading);
        var (name, figure) = (Session.Profile.userDisplayName, Session.Player.bodyNode!.Figure);

        host.World.Quit();
        host.Dispose();
        Launch();
        screen.Click("Start");
        Until(static () => MapManager.IsInHub && !MapManager.onLoading);

        Assert.Equal((1, name), (StaticHelper.GetCurrentWarrior().gender, StaticHelper.GetCurrentWarrior().warriorName));
        Assert.Same(figure, Session.Player.bodyNode!.Figure);
    }

    [Fact]
    public void Logging_out_and_deleting_the_save_starts_a_new_player()
    {
        host.World.Preferences.Set("FirstTimeQuality", 1);
        screen.Click("Start");
        ReachHub();
        Session.Profile.userCoin = 777;

        foreach (var deletes in new[] { false, true })
        {
            screen.Tap(Key.Escape);
            Press("Log out");
            if (deletes)
            {
                Press("Settings");
                Press("Delete");
                Press("Yes");
                Press("Back");
            }
            Press("Start");
            ReachHub();
            Assert.Equal(deletes ? 0 : 777, Session.Profile.userCoin);
        }
        Assert.Same(StaticHelper.GetCurrentWarrior(), Session.Player.warrior);
    }

    [Fact]
    public void A_damaged_save_is_reported_before_the_game_goes_on()
    {
        host.World.Preferences.Set("FirstTimeQuality", 1);
        host.World.Files.Write("savedGames", [1, 2, 3]);
        screen.Click("Start");
        screen.Wait(5);
        Press("Continue");
        ReachHub();
    }

    private void Launch()
    {
        host = new(
            static () =>
            {
                LocalSaveManager.InitSave();
                StaticGameSettingHandler.InitSettingValue();
                StartFlow.ShowTitle();
            },
            folder
        );
        screen = new(host.World);
        screen.Wait(1);
    }

    private void Press(string words)
    {
        screen.Wait(1);
        screen.Click(words);
    }

    /// <summary>Skips the making of a warrior, which has tests of its own.</summary>
    private void ReachHub() =>
        Until(static () =>
        {
            if (PageStack.Top is { IsDismissible: false } and not YesNoDialog and var creator)
                creator.Close();
            return MapManager.IsInHub && !MapManager.onLoading;
        });

    private void Until(Func<bool> condition) => Assert.True(host.RunUntil(condition, seconds: 15), string.Join(" | ", screen.Words));
}
