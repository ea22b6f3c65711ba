using System.Diagnostics;
using System.Runtime.Loader;

namespace GreyBastion.Desktop;

/// <summary>Measures how long all design tables take to build when the game starts.</summary>
public static class TableBench
{
    private const int Runs = 9;

    /// <summary>Prints the median of several builds, each with freshly loaded code, as at a start.</summary>
    public static void Run()
    {
        var times = Enumerable.Range(0, Runs).Select(_ => Build()).Order().ToArray();
        Console.WriteLine(FormattableString.Invariant($"tables: {times[Runs / 2]:0.0} ms (from {times[0]:0.0} to {times[^1]:0.0})"));
    }

    private static double Build()
    {
        var start = new AssemblyLoadContext("tables");
        var build = start
            .LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, "GreyBastion.Domain.dll"))
            .GetType(typeof(GameTables).FullName!)!
            .GetMethod(nameof(GameTables.Build))!
            .CreateDelegate<Action>();
        var watch = Stopwatch.StartNew();
        build();
        watch.Stop();
        return watch.Elapsed.TotalMilliseconds;
    }
}
