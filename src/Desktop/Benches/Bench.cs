using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Prints how fast the game is on this machine.</summary>
internal static class Bench
{
    private static readonly Dictionary<string, Action<Options>> benches = new()
    {
        ["frames"] = FrameBench.Run,
        ["tables"] = static _ => TableBench.Run(),
        ["profile"] = static _ => ProfileBench.Run(),
        ["rules"] = static _ => RulesBench.Run(),
        ["rooms"] = RoomBench.Run,
        ["motion"] = static _ => MotionBench.Run(),
        ["crowd"] = static _ => CrowdBench.Run(),
        ["hunt"] = static _ => PathfindingBench.Run(),
        ["start"] = static _ => StartBench.Run(),
        ["bodies"] = static _ => BodyBench.Run(),
    };

    /// <summary>Runs the named benchmarks, or all of them.</summary>
    public static int Run(string[] args)
    {
        var options = new Options(args);
        if (options.Arguments.FirstOrDefault(static word => !benches.ContainsKey(word)) is { } unknown)
        {
            Console.WriteLine($"Unknown benchmark {unknown}. Available: {string.Join(", ", benches.Keys)}");
            return 2;
        }
        Console.WriteLine($"{Environment.MachineName}, {Environment.ProcessorCount} processors, {DateTime.Today:yyyy-MM-dd}");
        foreach (var (name, bench) in benches)
            if (options.Arguments.Count == 0 || options.Arguments.Contains(name))
                bench(options);
        return 0;
    }
}
