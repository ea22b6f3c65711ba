using System.Diagnostics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>How long it takes to make a body, from its recipe to a mesh that can be drawn.</summary>
internal static class BodyBench
{
    private const int Rounds = 5;

    // The plain dead and armed people, who come in crowds.
    private static readonly int[] ordinary = [10001, .. Enumerable.Range(30001, 14)];

    /// <summary>Prints the median of several runs, for the rough body that is seen first and for the fine one that follows.</summary>
    public static void Run()
    {
        foreach (var (name, make) in ((string, Func<Figure, MeshData>)[])[("first body", static figure => figure.Shape.Rough), ("fine body", static figure => figure.Shape.Finished)])
        {
            var times = new List<double>();
            for (var round = 0; round <= Rounds; round++)
                foreach (var id in ordinary)
                {
                    var figure = Figures.Anew(id);
                    var watch = Stopwatch.StartNew();
                    make(figure);
                    if (round > 0)
                        times.Add(watch.Elapsed.TotalMilliseconds);
                }
            times.Sort();
            Console.WriteLine(FormattableString.Invariant($"{times[times.Count / 2]:0.0} ms for the {name} of an ordinary enemy, beside the game (from {times[0]:0.0} to {times[^1]:0.0})"));
        }
    }
}
