using System.Diagnostics;
using GreyBastion.Game;

namespace GreyBastion.Desktop;

/// <summary>How much faster than real time a crowd of zombies fights the player, without a picture, on one core.</summary>
internal static class CrowdBench
{
    private const int Runs = 5;
    private const float Entering = 40, Seconds = 10;

    /// <summary>Prints the median of several runs.</summary>
    public static void Run()
    {
        using var host = new HeadlessHost(static () =>
        {
            PageServices.Connect();
            Chance.Shared.Seed(1);
            World.Current.Scenes.Load("crowd");
        });
        host.RunUntil(static () => BattleManager.instance is { enemys.Count: Crowd.Size }, Entering);
        host.Run(Seconds);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Clock.Now;
        var rates = Enumerable.Range(0, Runs).Select(_ => Measure(host)).Order().ToArray();
        var ticks = (Clock.Now - start) / Clock.Delta;
        Console.WriteLine(FormattableString.Invariant(
            $"{BattleManager.instance!.enemys.Count} zombies and the player   {rates[Runs / 2]:0.0} times real time on one core (10 wanted), {(GC.GetAllocatedBytesForCurrentThread() - bytes) / ticks:0} bytes a tick"));
    }

    /// <summary>Counts the work of all threads, so that other programs don't matter and helpers don't flatter.</summary>
    private static double Measure(HeadlessHost host)
    {
        using var self = Process.GetCurrentProcess();
        var before = self.TotalProcessorTime;
        host.Run(Seconds);
        self.Refresh();
        return Seconds / (self.TotalProcessorTime - before).TotalSeconds;
    }
}
