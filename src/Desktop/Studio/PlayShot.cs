using System.Diagnostics;
using System.Numerics;
using Debug = GreyBastion.Engine.Debug;

namespace GreyBastion.Desktop;

/// <summary>
/// A scene, a mission (by somebody with the gear that one has by then) or the game from home, played by a script, as a row of pictures. The script is a list of words: a number lets so many
/// ticks pass, a key taps it, +W holds it, -W lets it go, look:40,0 moves the mouse, at:-7,1,270 puts the player there with his back to the
/// camera, fight and rest let somebody else play or not, win and die end it, see:Go_on waits for words, press:Go_on presses their button,
/// shot takes a picture, click:640,360 clicks, touch:200,500 puts a finger down or moves it, lift takes it away, pad:2,1 holds a gamepad
/// button, pad:2,0 lets it go.
/// </summary>
internal static class PlayShot
{
    private const int Patience = 60, LongestWait = 600 * Clock.Rate;

    public static void Draw(string[] name, string file, Options options)
    {
        var (mission, isHome) = (int.TryParse(name[0], out var id) && StaticMapMissionData.HasMission(id) ? id : 0, name[0] == "home");
        using var host = Studio.Open(options, () =>
        {
            Chance.Shared.Seed(options.Number("seed", 1));
            GameStartUpManager.StartOnce();
            if (mission > 0 || name[0] == "home")
                GameStartUpManager.instance!.StartRoutine(Journey.Begin(mission, mission > 0 ? Veteran.Before(mission) : null));
            else
                World.Current.Scenes.Load(name[0]);
        });
        var patience = Stopwatch.StartNew();
        while (host.IsOpen && !HasBegun() && patience.Elapsed.TotalSeconds < Patience)
            host.Run(1);
        host.World.Input.IsPointerCaptured = true;
        var (from, every, left) = (options.Number("from", 0), options.Number("every", 6), options.Number("frames", 12));
        var (tick, shot) = (0, 0);
        foreach (var word in options.Text("script", "600").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!int.TryParse(word, out var ticks))
            {
                if (word == "shot")
                    Save();
                else if (word.StartsWith("see:", StringComparison.Ordinal))
                    WaitFor(host, word[4..].Replace('_', ' '));
                else
                    PlayScript.Do(host.World, word);
                continue;
            }
            while (ticks > 0)
            {
                var toNext = left <= 0 ? ticks : tick < from ? from - tick : every - (tick - from) % every;
                var step = Math.Min(ticks, toNext);
                host.Run(step);
                (tick, ticks) = (tick + step, ticks - step);
                if (step < toNext || left <= 0)
                    continue;
                Save();
                left--;
            }
        }
        do
            host.Run(1);
        while (host.IsPainting);
        host.Save(file);

        bool HasBegun() => isHome ? BattleManager.IsAtHome && BattleManager.instance?.player != null : mission > 0 ? BattleBase.instance is { onMission: true } : name[0] == "home" ? BattleManager.IsAtHome && !MapManager.onLoading : host.World.Scenes.Active == name[0];

        void Save()
        {
            do
                host.Run(0);
            while (host.IsPainting);
            host.Save(Path.ChangeExtension(file, $"{shot++:00}.png"));
        }
    }

    /// <summary>Lets time pass, without drawing it, until words can be read.</summary>
    private static void WaitFor(WindowHost host, string words)
    {
        for (var tick = 0; host.IsOpen && tick < LongestWait && PlayScript.Find<Label>(host.World, label => label.Shown == words) == null; tick++)
            host.World.Tick();
    }
}
