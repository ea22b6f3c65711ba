using System.Diagnostics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>How long it takes to make a body, from its recipe to a mesh that can be drawn.</summary>
internal static class BodyBench
{
    private const int Rounds = 5, Floors = 15, FirstDead = 30001, DeadKinds = 14;

    /// <summary>Prints the median of several runs, for the rough body that is seen first and for the fine one that follows where the graphics level shows it.</summary>
    public static void Run()
    {
        using var host = new HeadlessHost(static () => Chance.Shared.Seed(1));
        Measure("first body of a zombie (20 allowed)", Dead, static shape => shape.Rough);
        Measure("first body of an armed enemy (20 allowed)", Armed, static shape => shape.Rough);
        Measure("fine body of either", static () => Dead().Concat(Armed()).Where(static (_, i) => i % 3 == 0), static shape => shape.Finished);
    }

    private static IEnumerable<Figure> Dead() => Enumerable.Range(FirstDead, DeadKinds).Select(Figures.Anew);

    // One of each floor, dressed as they are there.
    private static IEnumerable<Figure> Armed() => Enumerable.Range(1, Floors).Select(static floor => Figures.Fresh(new()
    {
        Female = floor % 2 == 0,
        Hair = MorphDataLibrary.RandomHairId(),
        Helmet = StaticFloorPlanData.RandomEnemyEquipByFloor(floor, EquipmentType.Helmet).itemId,
        Chest = StaticFloorPlanData.RandomEnemyEquipByFloor(floor, EquipmentType.Chest).itemId,
        Legs = StaticFloorPlanData.RandomEnemyEquipByFloor(floor, EquipmentType.Legs).itemId,
    }));

    private static void Measure(string name, Func<IEnumerable<Figure>> figures, Func<MeshOrder, MeshData> make)
    {
        var times = new List<double>();
        for (var round = 0; round <= Rounds; round++)
            foreach (var figure in figures())
            {
                var watch = Stopwatch.StartNew();
                make(figure.Shape);
                if (round > 0)
                    times.Add(watch.Elapsed.TotalMilliseconds);
            }
        times.Sort();
        Console.WriteLine(FormattableString.Invariant($"{times[times.Count / 2]:0.0} ms for the {name}, beside the game (from {times[0]:0.0} to {times[^1]:0.0})"));
    }
}
