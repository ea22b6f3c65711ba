using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>
/// Plays a scene, a mission (with a typical profile for it) or the home base by a script, and saves screenshots.
/// <see cref="PlayScript.Help"/> lists the steps.
/// </summary>
internal static class PlayShot
{
    private const int LoadTimeout = 300,
        LongestWait = 600 * Clock.Rate;

    public static void Draw(string[] name, string file, Options options)
    {
        var (mission, isHome) = (
            name[0] == "street" ? MapManager.Street
            : int.TryParse(name[0], out var id) && (StaticMapMissionData.HasMission(id) || Place.Of(id) != null) ? id
            : 0,
            name[0] is "home" or "hub"
        );
        using var host = Studio.Open(
            options,
            () =>
            {
                SeededRandom.Shared.Seed(options.Number("seed", 1));
                GameStartUpManager.StartOnce();
                if (options.Has("tools"))
                    ToolsSetup.Add();
                var profile =
                    options.Has("rich") ? SampleProfiles.Rich()
                    : mission > 0 && mission != MapManager.Street ? ProgressedProfile.ReadyFor(Place.Of(mission)?.StatsMission ?? mission)
                    : null;
                if (mission > 0 || isHome)
                    GameLauncher.Start(name[0] == "hub" ? MapManager.Hub : mission, profile, options.Has("intro"));
                else
                    World.Current.Scenes.Load(name[0]);
            }
        );
        WaitForStart(host, HasBegun);
        host.World.Input.IsPointerCaptured = PageStack.Top == null;
        RunScript(host, file, options, script: "600", frames: 12);

        bool HasBegun() =>
            isHome ? MapManager.IsAtHome && !MapManager.onLoading
            : mission > 0 ? BattleBase.instance is { onMission: true } || options.Has("intro") && Cutscene.IsPlaying
            : host.World.Scenes.Active == name[0];
    }

    /// <summary>Runs the game until it has loaded. A load that takes too long is a fault.</summary>
    public static void WaitForStart(WindowHost host, Func<bool> hasBegun)
    {
        var loadTime = Stopwatch.StartNew();
        // The loading screen is a 3D scene, and drawing it at every tick would take longer than the load.
        for (var tick = 0; host.IsOpen && !hasBegun() && loadTime.Elapsed.TotalSeconds < LoadTimeout; tick++)
            if (tick % 8 == 0)
                host.Run(1);
            else
                host.World.Tick();
        if (host.IsOpen && !hasBegun())
            Engine.Debug.LogFault($"The game was still loading after {LoadTimeout} seconds");
    }

    /// <summary>Runs the script of the options, or else the given one, and saves the last frame.</summary>
    public static void RunScript(WindowHost host, string file, Options options, string script, int frames)
    {
        var (from, every, left) = (options.Number("from", 0), options.Number("every", 6), options.Number("frames", frames));
        var (tick, shot) = (0, 0);
        foreach (var word in options.Text("script", script) is "-" ? ReadSteps() : Split(options.Text("script", script)))
        {
            if (!int.TryParse(word, out var ticks))
            {
                if (word == "shot")
                    Save();
                else if (word == "near")
                    TickUntil(host, static () => BattleManager.instance is { hasNearEnemy: true });
                else if (word.StartsWith("see:", StringComparison.Ordinal))
                    WaitFor(host, word[4..].Replace('_', ' '));
                else
                    PlayScript.Do(host.World, word);
                continue;
            }
            while (ticks > 0)
            {
                var toNext =
                    left <= 0 ? ticks
                    : tick < from ? from - tick
                    : every - (tick - from) % every;
                var step = Math.Min(ticks, toNext);
                host.Run(step);
                (tick, ticks) = (tick + step, ticks - step);
                if (step < toNext || left <= 0)
                    continue;
                Save();
                left--;
            }
        }
        do host.Run(1);
        while (host.IsPainting);
        host.Save(file);

        void Save() => SaveNow(Path.ChangeExtension(file, $"{shot++:00}.png"));

        void SaveNow(string name)
        {
            do host.Run(0);
            while (host.IsPainting);
            host.Save(name);
        }

        // The game stands still until the next line comes, so one can play by eye.
        IEnumerable<string> ReadSteps()
        {
            while (host.IsOpen && Console.ReadLine() is { } line)
            {
                foreach (var word in Split(line))
                    yield return word;
                SaveNow(file);
                Console.WriteLine($"Saved {file}");
            }
        }

        static string[] Split(string steps) => steps.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>Ticks without drawing until a text is visible.</summary>
    private static void WaitFor(WindowHost host, string words)
    {
        if (!TickUntil(host, () => PlayScript.Find<Label>(host.World, label => label.Shown == words) != null))
            Engine.Debug.LogFault($"The text {words} never came");
    }

    private static bool TickUntil(WindowHost host, Func<bool> condition)
    {
        for (var tick = 0; host.IsOpen && tick < LongestWait; tick++)
        {
            if (condition())
                return true;
            host.World.Tick();
        }
        return false;
    }
}
