/*
 * Prints how long character meshes take to build, for zombies, armed enemies and warriors. Run
 * keeps a headless host open and hands Measure a function that yields the figures and one that
 * picks the rough or the fine mesh. Measure asks for the figures anew in each round, so that every
 * build starts from a new figure, and prints the median with the fastest and slowest.
 */
using System.Diagnostics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Measures how long it takes to build a character mesh from its recipe.</summary>
internal static class BodyBench
{
    /// <summary>
    /// Rounds counts those that are recorded; one more runs before them. The zombies' ids go from
    /// 30001 to 30014.
    /// </summary>
    private const int Rounds = 5,
        Floors = 15,
        FirstZombieId = 30001,
        ZombieKinds = 14;

    /// <summary>
    /// Prints the median of several runs, for the coarse mesh that is shown first and for the detailed one of higher graphics levels.
    /// </summary>
    public static void Run()
    {
        using var host = new HeadlessHost(static () => SeededRandom.Shared.Seed(1));
        Measure("first body of a zombie (20 allowed)", Zombies, static shape => shape.Rough);
        Measure("first body of an armed enemy (20 allowed)", ArmedEnemies, static shape => shape.Rough);
        // Every third of the 14 zombies and 15 armed enemies makes 10 figures, so 50 recorded
        // times.
        Measure(
            "fine body of either",
            static () => Zombies().Concat(ArmedEnemies()).Where(static (_, i) => i % 3 == 0),
            static shape => shape.Fine
        );
        Measure(
            "close-up body of a warrior",
            static () => Enumerable.Range(101, 6).Select(static hair => Figures.Uncached(new() { Hair = hair, Female = hair % 2 == 0 })),
            static shape => shape.Fine
        );
    }

    private static IEnumerable<Figure> Zombies() => Enumerable.Range(FirstZombieId, ZombieKinds).Select(Figures.EnemyUncached);

    // One enemy per floor, wearing that floor's gear.
    private static IEnumerable<Figure> ArmedEnemies() =>
        Enumerable
            .Range(1, Floors)
            .Select(static floor =>
                Figures.Uncached(
                    new()
                    {
                        Female = floor % 2 == 0,
                        IsRaider = true,
                        Hair = MorphDataLibrary.RandomHairId(),
                        Helmet = StaticFloorPlanData.RandomEnemyEquipByFloor(floor, EquipmentType.Helmet)!.itemId,
                        Chest = StaticFloorPlanData.RandomEnemyEquipByFloor(floor, EquipmentType.Chest)!.itemId,
                        Legs = StaticFloorPlanData.RandomEnemyEquipByFloor(floor, EquipmentType.Legs)!.itemId,
                    }
                )
            );

    private static void Measure(string name, Func<IEnumerable<Figure>> figures, Func<AsyncMesh, MeshData> make)
    {
        var times = new List<double>();
        // Round 0 runs but is not recorded, as it includes one-time costs such as compiling the
        // methods.
        for (var round = 0; round <= Rounds; round++)
            foreach (var figure in figures())
            {
                // The figure has been made by the loop before the watch starts; reading its Shape
                // and building the mesh count.
                var watch = Stopwatch.StartNew();
                make(figure.Shape);
                if (round > 0)
                    times.Add(watch.Elapsed.TotalMilliseconds);
            }
        // Sorting puts the fastest first, the slowest last and the median in the middle; of an
        // even count, the upper of the two middle ones is taken, such as index 35 of 70. There has
        // to be at least one figure.
        times.Sort();
        Console.WriteLine(
            FormattableString.Invariant(
                $"{times[times.Count / 2]:0.0} ms for the {name}, beside the game (from {times[0]:0.0} to {times[^1]:0.0})"
            )
        );
    }
}
