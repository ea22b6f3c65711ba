using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Measures one headless minute in which thirty enemies find paths to the player and attack.</summary>
public static class PathfindingBench
{
    private const int Runs = 5,
        Ticks = 60 * Clock.Rate;

    /// <summary>Warm-up minutes, in which the enemies spawn and nearly every sound, effect and pool of the fight is created.</summary>
    private const int WarmUp = 8;

    /// <summary>Prints the median of several minutes.</summary>
    public static void Run()
    {
        var minutes = Measure();
        var (times, bytes) = (Sorted(static minute => minute.Seconds), Sorted(static minute => minute.BytesPerTick));
        Console.WriteLine(
            FormattableString.Invariant(
                $"{times[Runs / 2]:0.00} s for one simulated minute with {minutes[0].Fighters} animated, path-finding fighters, headless, with {Sorted(static minute => minute.Searches)[Runs / 2]} searches for a way round something (from {times[0]:0.00} to {times[^1]:0.00}; under 3 wanted)"
            )
        );
        Console.WriteLine(
            FormattableString.Invariant(
                $"0 bytes allocated in {Sorted(static minute => minute.CleanTicks)[Runs / 2]} of the {Ticks} ticks of such a minute, {bytes[Runs / 2]:0.0} per tick over all of them, by engine, libraries and game together (from {bytes[0]:0.0} to {bytes[^1]:0.0}; 0 wanted of the engine)"
            )
        );

        double[] Sorted(Func<Minute, double> figure) => [.. minutes.Select(figure).Order()];
    }

    /// <summary>Measures several minutes of one fight, after the warm-up.</summary>
    public static Minute[] Measure()
    {
        using var host = new HeadlessHost(static () =>
        {
            SeededRandom.Shared.Seed(1);
            World.Current.Add(ChaseScene.Make());
        });
        host.Run(WarmUp * 60);
        return [.. Enumerable.Range(0, Runs).Select(_ => Play(host.World))];
    }

    private static Minute Play(World world)
    {
        var (searches, start, bytes, clean) = (world.WalkMap.Searches, Stopwatch.GetTimestamp(), 0L, 0);
        for (var tick = 0; tick < Ticks; tick++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            world.Tick();
            var more = GC.GetAllocatedBytesForCurrentThread() - before;
            bytes += more;
            clean += more == 0 ? 1 : 0;
        }
        var fighters = BattleManager.instance!.enemys.Count(static enemy => enemy.Controller is EnemyAIController { isInBattle: true });
        return new(Stopwatch.GetElapsedTime(start).TotalSeconds, fighters, world.WalkMap.Searches - searches, bytes / (double)Ticks, clean);
    }

    /// <summary>The measurements of one simulated minute.</summary>
    /// <param name="Seconds">Wall-clock time.</param>
    /// <param name="Fighters">Enemies that were chasing the player at the end.</param>
    /// <param name="Searches">Path searches, made whenever the straight line was blocked.</param>
    /// <param name="BytesPerTick">Bytes allocated on the game thread.</param>
    /// <param name="CleanTicks">Ticks without any allocation.</param>
    public readonly record struct Minute(double Seconds, int Fighters, int Searches, double BytesPerTick, int CleanTicks);
}
