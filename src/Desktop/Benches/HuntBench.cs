using System.Diagnostics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>What a minute costs in which thirty fighters find their ways to the player and strike at him, without a picture.</summary>
public static class HuntBench
{
    private const int Runs = 5, Ticks = 60 * Clock.Rate;

    /// <summary>Minutes in which they come in, and nearly every sound, effect and pool is made that the fight needs.</summary>
    private const int WarmUp = 8;

    /// <summary>Prints the median of several minutes.</summary>
    public static void Run()
    {
        var minutes = Measure();
        var (times, bytes) = (Sorted(static minute => minute.Seconds), Sorted(static minute => minute.BytesATick));
        Console.WriteLine(FormattableString.Invariant(
            $"{times[Runs / 2]:0.00} s for one simulated minute with {minutes[0].Fighters} animated, path-finding fighters, headless, with {Sorted(static minute => minute.Searches)[Runs / 2]} searches for a way round something (from {times[0]:0.00} to {times[^1]:0.00}; under 3 wanted)"));
        Console.WriteLine(FormattableString.Invariant(
            $"0 bytes allocated in {Sorted(static minute => minute.CleanTicks)[Runs / 2]} of the {Ticks} ticks of such a minute, {bytes[Runs / 2]:0.0} per tick over all of them, by engine, libraries and game together (from {bytes[0]:0.0} to {bytes[^1]:0.0}; 0 wanted of the engine)"));

        double[] Sorted(Func<Minute, double> figure) => [.. minutes.Select(figure).Order()];
    }

    /// <summary>Several minutes of one fight, after it has settled.</summary>
    public static Minute[] Measure()
    {
        ArtProviders.Install();
        using var host = new HeadlessHost(static () =>
        {
            PageServices.Connect();
            Chance.Shared.Seed(1);
            World.Current.Add(Hunt.Make());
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
        var fighters = BattleManager.instance!.enemys.Count(static enemy => enemy.Mind is EnemyAIController { isInBattle: true });
        return new(Stopwatch.GetElapsedTime(start).TotalSeconds, fighters, world.WalkMap.Searches - searches, bytes / (double)Ticks, clean);
    }

    /// <summary>One minute of the fight.</summary>
    /// <param name="Seconds">How long it took, by the clock on the wall.</param>
    /// <param name="Fighters">How many were after the player at its end.</param>
    /// <param name="Searches">How often somebody had to search for a way, since the straight one was not free.</param>
    /// <param name="BytesATick">All that the game's thread allocated.</param>
    /// <param name="CleanTicks">Ticks in which it allocated nothing.</param>
    public readonly record struct Minute(double Seconds, int Fighters, int Searches, double BytesATick, int CleanTicks);
}
