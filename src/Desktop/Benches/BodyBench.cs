using System.Diagnostics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>How long it takes to sculpt the body of an ordinary enemy.</summary>
internal static class BodyBench
{
    private const int First = 30001, Bodies = 24;

    /// <summary>Prints the median of many different ones.</summary>
    public static void Run()
    {
        Figures.Enemy(First);
        var times = Enumerable.Range(First + 1, Bodies).Select(static template =>
        {
            var watch = Stopwatch.StartNew();
            Figures.Enemy(template);
            return watch.Elapsed.TotalMilliseconds;
        }).Order().ToArray();
        Console.WriteLine(FormattableString.Invariant($"an enemy's body: {times[Bodies / 2]:0} ms (from {times[0]:0} to {times[^1]:0}), built on other threads (20 ms wanted)"));
    }
}
