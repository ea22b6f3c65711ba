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
        ["hunt"] = static _ => HuntBench.Run(),
        ["start"] = static _ => StartBench.Run(),
        ["bodies"] = static _ => BodyBench.Run(),
    };

    /// <summary>Runs those that were asked for, or all.</summary>
    public static int Run(string[] order)
    {
        var options = new Options(order);
        if (options.Words.FirstOrDefault(static word => !benches.ContainsKey(word)) is { } unknown)
        {
            Console.WriteLine($"There is no bench {unknown}. There are: {string.Join(", ", benches.Keys)}");
            return 2;
        }
        ArtProviders.Install();
        StudioScenes.Install();
        RoomFactory.Install();
        Console.WriteLine($"{Environment.MachineName}, {Environment.ProcessorCount} processors, {DateTime.Today:yyyy-MM-dd}");
        foreach (var (name, bench) in benches)
            if (options.Words.Count == 0 || options.Words.Contains(name))
                bench(options);
        return 0;
    }
}
