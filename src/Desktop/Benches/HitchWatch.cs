/*
 * Steps a host frame by frame and charges a frame with its busy and blocked time, leaving out the
 * waiting that the host reports and the time queued for a processor. RunUntil repeats Step for one
 * phase. Step prints a slow frame and books it under its largest part, and Summarise reads those
 * totals, so it belongs after the last phase. The counts run on from phase to phase.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime;

namespace GreyBastion.Desktop;

/// <summary>Steps a game in its window and prints its slow frames.</summary>
internal sealed class HitchWatch(WindowHost host, double maxMilliseconds)
{
    private readonly List<(string Name, double Milliseconds)> parts = FrameParts.Measure();
    private readonly Dictionary<string, (int Count, double Milliseconds)> causes = [];
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private int frames,
        slow;

    public void RunUntil(string phase, Func<bool> isDone, double mostSeconds)
    {
        Console.WriteLine($"{phase}:");
        // The condition is checked before a step, so a phase that is already over plays no frame.
        // Running out of time or a closed window ends the loop without an error.
        for (var end = clock.Elapsed.TotalSeconds + mostSeconds; host.IsOpen && !isDone() && clock.Elapsed.TotalSeconds < end; )
            Step();
    }

    public void Summarise()
    {
        Console.WriteLine($"{slow} of {frames} frames took more than {maxMilliseconds} ms. Their main causes:");
        foreach (var (name, (count, milliseconds)) in causes.OrderByDescending(static cause => cause.Value.Milliseconds))
            Print($"{milliseconds, 7:0} ms in {count, 3} frames: {name}");
    }

    private void Step()
    {
        parts.Clear();
        var (start, busy, queued) = (Stopwatch.GetTimestamp(), FrameParts.Now, QueuedMilliseconds());
        var (compiled, stopped) = (JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
        host.Step();
        busy = FrameParts.Now - busy;
        // Other programs may have kept the processor.
        queued = QueuedMilliseconds() - queued;
        // Of 30 ms by the clock, with 5 waited, 2 queued and 15 busy, 8 were blocked, and the
        // frame counts as 23. The readings aren't taken at the same instant, so the difference
        // could fall just below zero.
        var blocked = Math.Max(0, Stopwatch.GetElapsedTime(start).TotalMilliseconds - host.WaitingMilliseconds - queued - busy);
        var time = busy + blocked;
        frames++;
        if (time <= maxMilliseconds)
            return;
        slow++;
        // Capped so that the rest, booked as waiting for another thread, can't become negative.
        var garbage = Math.Min(blocked, (GC.GetTotalPauseDuration() - stopped).TotalMilliseconds);
        parts.Add(("stopped by the garbage collector", garbage));
        parts.Add(("waiting for another thread", blocked - garbage));
        var named = parts
            .GroupBy(static part => part.Name, static part => part.Milliseconds)
            .Select(static part => (Name: part.Key, Milliseconds: part.Sum()))
            .Where(static part => part.Milliseconds >= 1)
            .OrderByDescending(static part => part.Milliseconds)
            .ToArray();
        // Parts under 1 ms are dropped, so the list may be empty even for a slow frame; then the
        // cause is "unknown".
        var main = named.FirstOrDefault((Name: "unknown", time)).Name;
        var (count, sum) = causes.GetValueOrDefault(main);
        // The cause is charged with the whole frame, not just with its own part.
        causes[main] = (count + 1, sum + time);
        Print(
            $"{clock.Elapsed.TotalSeconds, 7:0.0} s {time, 5:0} ms: {string.Join(", ", named.Take(4).Select(static part => $"{part.Name} {part.Milliseconds:0}"))}; {(JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds:0} of it compiling code"
        );
    }

    private static void Print(FormattableString text) => Console.WriteLine(FormattableString.Invariant(text));

    /// <summary>How long this thread has waited for a processor; only Linux tells.</summary>
    private static double QueuedMilliseconds() =>
        OperatingSystem.IsLinux()
            ? long.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[1], CultureInfo.InvariantCulture) / 1e6
            : 0;
}
