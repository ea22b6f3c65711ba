using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Measures how much faster than real time a crowd of zombies fights the player, headless, on one core.</summary>
internal static class CrowdBench
{
    private const int Runs = 5;
    private const float SpawnTimeout = 40,
        WarmUp = 90,
        Seconds = 10;

    /// <summary>Prints the median of several runs.</summary>
    public static void Run()
    {
        using var host = new HeadlessHost(static () =>
        {
            SeededRandom.Shared.Seed(1);
            World.Current.Scenes.Load("crowd");
        });
        host.RunUntil(static () => BattleManager.instance is { enemys.Count: Crowd.Size }, SpawnTimeout);
        host.Run(WarmUp);
        var runs = Enumerable.Range(0, Runs).Select(_ => Measure(host)).ToArray();
        var (rate, bytes) = (
            runs.Select(static run => run.Rate).Order().ElementAt(Runs / 2),
            runs.Select(static run => run.Bytes).Order().ElementAt(Runs / 2)
        );
        Console.WriteLine(
            FormattableString.Invariant(
                $"{BattleManager.instance!.enemys.Count} zombies and the player   {rate:0.0} times real time on one core (10 wanted), {bytes:0} bytes a tick with all that the player does"
            )
        );
    }

    /// <summary>Uses the CPU time of all threads, so that neither other programs nor worker threads distort the result.</summary>
    private static (double Rate, double Bytes) Measure(HeadlessHost host)
    {
        using var self = Process.GetCurrentProcess();
        var before = self.TotalProcessorTime;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        host.Run(Seconds);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        self.Refresh();
        return (Seconds / (self.TotalProcessorTime - before).TotalSeconds, bytes / (Seconds * Clock.Rate));
    }
}
