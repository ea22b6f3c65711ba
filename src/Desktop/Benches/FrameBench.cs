using System.Diagnostics;
using System.Globalization;

namespace GreyBastion.Desktop;

/// <summary>
/// Measures a picture as the player sees it, with his camera and the HUD while the bot fights: the processor time that it takes, drawing
/// threads included, and how many there could be in a second. On request it compares this build with another revision.
/// </summary>
/// <remarks>
/// Each build plays in a process of its own, and they take turns moment by moment, so that other programs disturb both alike. The other
/// revision gets this file in place of its own. That is why it uses little else and has to keep its name.
/// </remarks>
internal static class FrameBench
{
    private const int Moments = 6,
        TicksBetween = 120,
        PicturesOfMoment = 3,
        TicksOfPicture = 2;

    /// <summary>The environment variable that tells a process to play and wait for its turns.</summary>
    private const string TakesTurns = "BENCH_TAKES_TURNS";

    private static readonly int[] missions = [100305, 100601, 101003, 101401],
        levels = [0, 2, 4];

    /// <summary>Prints a line for each mission and graphics level.</summary>
    public static void Run(Options options) =>
        Run("frames", options.Has("floor") ? [MissionIds.MakeMissionId(1, options.Number("floor", 1), 1)] : missions, options);

    /// <summary>The same in the basement, with every keeper and the simulated players.</summary>
    public static void RunBasement(Options options) => Run("basement", [MapManager.Basement], options);

    private static void Run(string name, int[] places, Options options)
    {
        var wanted = options.Has("level") ? [options.Number("level", 0)] : levels;
        var fights = places.SelectMany(place => wanted.Select(level => (place, level)));
        if (Environment.GetEnvironmentVariable(TakesTurns) == null)
            Measure(name, fights, options);
        else
            foreach (var (place, level) in fights)
                Play(place, level);
    }

    private static void Measure(string name, IEnumerable<(int Place, int Level)> fights, Options options)
    {
        var other = options.Text("against", "");
        var ratios = new List<double>();
        string[] folders = other == "" ? ["."] : [".", Build(other)];
        var games = folders.Select(folder => Start(folder, name, options)).ToArray();
        foreach (var (place, level) in fights)
        {
            var moments = Enumerable.Range(0, Moments).Select(_ => games.Select(NextMoment).ToArray()).ToArray();
            Print(
                $"{(place == MapManager.Basement ? "basement" : $"mission {place}")}, level {level}: {Median(moments.Select(static game => game[0].Processor)), 6:0.0} ms of processor time a picture, {1000 / Median(moments.Select(static game => game[0].Time)), 5:0.0} pictures a second"
            );
            if (other == "")
                continue;
            ratios.Add(Median(moments.Select(static game => game[1].Processor / game[0].Processor)));
            Print($"  {other}: {Median(moments.Select(static game => game[1].Processor)), 6:0.0} ms; now {ratios[^1]:0.00} times as fast");
        }
        if (ratios.Count > 0)
            Print($"on average {ratios.Average():0.00} times as fast as {other}");
        Array.ForEach(games, static game => game.WaitForExit());
    }

    /// <summary>Checks out another revision and builds it.</summary>
    private static string Build(string revision)
    {
        const string bench = "src/Desktop/Benches/FrameBench.cs";
        var folder = Path.GetFullPath($"out/revisions/{revision}");
        if (!Directory.Exists(folder))
            Do("git", "worktree", "add", "--quiet", "--force", "--detach", folder, revision);
        Do("git", "-C", folder, "checkout", "--quiet", "--force", "--detach", revision);
        File.Copy(bench, Path.Combine(folder, bench), overwrite: true);
        Do("dotnet", "build", Path.Combine(folder, "src/Desktop"), "-c", "Release", "-v", "q", "--nologo");
        return folder;

        static void Do(string program, params string[] arguments)
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
            var said = process.StandardOutput.ReadToEnd();
            process.WaitForExit();
            if (process.ExitCode != 0)
                throw new InvalidOperationException($"{program} {string.Join(' ', arguments)} failed. {said}");
        }
    }

    private static Process Start(string folder, string name, Options options)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(folder, "src/Desktop/bin/Release/net10.0/GreyBastion.dll"), "bench", name])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            // Otherwise the first fights would run code that isn't optimised yet.
            Environment = { [TakesTurns] = "", ["DOTNET_TieredCompilation"] = "0" },
        };
        foreach (var option in (string[])["floor", "level"])
            if (options.Has(option))
                start.ArgumentList.Add($"--{option}={options.Number(option, 0)}");
        return Process.Start(start)!;
    }

    /// <summary>Lets a game go on to its next moment, and returns the milliseconds that a picture takes there.</summary>
    private static (double Processor, double Time) NextMoment(Process game)
    {
        game.StandardInput.WriteLine();
        while (game.StandardOutput.ReadLine() is { } line)
            if (line.Split(' ') is [nameof(NextMoment), var processor, var time])
                return (double.Parse(processor, CultureInfo.InvariantCulture), double.Parse(time, CultureInfo.InvariantCulture));
        throw new InvalidOperationException("The game has ended too early");
    }

    private static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToArray();
        return (sorted[sorted.Length / 2] + sorted[(sorted.Length - 1) / 2]) / 2;
    }

    private static void Print(FormattableString text) => Console.WriteLine(FormattableString.Invariant(text));

    private static void Play(int place, int level)
    {
        using var host = new WindowHost("Bench", Begin, null, 1280, 720, isSilent: true);
        if (!host.IsOpen)
            return;
        host.World.Stage.FrameRate = 0;
        while (MapManager.onLoading || !MapManager.IsAtHome && BattleBase.instance is not { onMission: true })
        {
            // Loading takes the same number of ticks and random numbers every time, so that it's the same fight.
            while (IsPreparing())
                Thread.Sleep(1);
            SeededRandom.Shared.Seed(1);
            host.World.Tick();
        }
        host.World.Add(new SceneObject("Bot") { Components = [new Bot()] });
        for (var moment = 0; moment < Moments; moment++)
        {
            Console.ReadLine();
            host.Run(TicksBetween);
            // Other programs can only make it slower.
            var pictures = Enumerable.Range(0, PicturesOfMoment).Select(_ => Draw(host)).ToArray();
            Print(
                $"{nameof(NextMoment)} {pictures.Min(static picture => picture.Processor)} {pictures.Min(static picture => picture.Time)}"
            );
        }

        void Begin()
        {
            World.Current.Stage.Level = level;
            GameLauncher.Start(place, place == MapManager.Basement ? SampleProfiles.Rich() : ProgressedProfile.ReadyFor(place));
        }
    }

    /// <summary>Whether other threads still build the room or the player's body.</summary>
    private static bool IsPreparing()
    {
        ThreadPool.GetMaxThreads(out var most, out _);
        ThreadPool.GetAvailableThreads(out var free, out _);
        return free < most || ThreadPool.PendingWorkItemCount > 0 || BattleManager.instance?.player?.bodyNode is { IsBuilt: false };
    }

    private static (double Processor, double Time) Draw(WindowHost host)
    {
        for (var tick = 0; tick < TicksOfPicture; tick++)
            host.World.Tick();
        var (processor, start) = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
        host.Run(0);
        return ((Environment.CpuUsage.TotalTime - processor).TotalMilliseconds, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}
