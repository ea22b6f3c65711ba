using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Measures the frame rate while 15 characters fight, and in the basement.</summary>
internal static class FrameBench
{
    private const int Runs = 5,
        WarmUp = 90;
    private const double Seconds = 2;

    /// <summary>Prints the median of several runs at each graphics level.</summary>
    public static void Run(Options options) => Run(options, static () => World.Current.Scenes.Load("brawl"), "with 15 fighters fighting");

    /// <summary>The same from the basement's entrance, with every keeper and the simulated players.</summary>
    public static void RunBasement(Options options) =>
        Run(
            options,
            static () =>
            {
                GameStartUpManager.StartOnce();
                GameLauncher.Start(0, SampleProfiles.Rich());
            },
            "in the basement"
        );

    private static void Run(Options options, Action start, string place)
    {
        using var host = new WindowHost("Bench", start, null, 1280, 720, isSilent: true);
        if (!host.IsOpen)
            return;
        (host.World.Stage.FrameRate, host.World.Stage.WaitsForMeshes) = (0, true);
        host.Run(240);
        PlayShot.WaitForStart(host, static () => !MapManager.onLoading);
        for (var level = options.Number("level", 0); level <= options.Number("level", Stage.HighestLevel); level++)
        {
            host.World.Stage.Level = level;
            for (var i = 0; i < WarmUp / (level + 1); i++)
                host.Step();
            var rates = Enumerable.Range(0, Runs).Select(_ => Measure(host)).Order().ToArray();
            Console.WriteLine(
                FormattableString.Invariant(
                    $"level {level}: {rates[Runs / 2]:0.0} frames a second {place} at 1280 x 720 (from {rates[0]:0.0} to {rates[^1]:0.0})"
                )
            );
        }
    }

    private static double Measure(WindowHost host)
    {
        var watch = Stopwatch.StartNew();
        var frames = 0;
        for (; watch.Elapsed.TotalSeconds < Seconds; frames++)
            host.Step();
        return frames / watch.Elapsed.TotalSeconds;
    }
}
