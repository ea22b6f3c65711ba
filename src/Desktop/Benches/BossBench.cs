/*
 * Plays a few boss missions in a window of their own and prints how long their frames take. For
 * each mission, Time waits until it has started, runs a short script of steps to get the fight
 * going, and then times each host step until the mission is finished, the dead screen appears or
 * the time is up.
 */
using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Times every frame of some boss fights at the lowest graphics level, to find those that stutter.</summary>
internal static class BossBench
{
    /// <summary>
    /// Limits only the measured part of a fight, not the start and the script before it.
    /// </summary>
    private const int MostSeconds = 30;

    /// <summary>Boss missions from the bottom of the tower to its top.</summary>
    private static readonly int[] missions = [100105, 100605, 101005, 101505];

    public static void Run()
    {
        foreach (var mission in missions)
            Time(mission);
    }

    private static void Time(int mission)
    {
        using var host = new WindowHost(
            "Bench",
            () =>
            {
                GameStartUpManager.StartOnce();
                GameLauncher.Start(mission, ProgressedProfile.ReadyFor(mission));
            },
            null,
            1280,
            720,
            isSilent: true
        );
        // Without a window there is nothing to measure, so the mission is left out without a line
        // of output.
        if (!host.IsOpen)
            return;
        (host.World.Stage.FrameRate, host.World.Stage.Level) = (0, 0);
        PlayShot.WaitForStart(host, static () => BattleBase.instance is { onMission: true });
        // Each step is followed by its number of ticks, so that it can take effect before the
        // next: 200 pass between +W and -W.
        foreach (var (step, ticks) in new[] { ("boss", 60), ("E", 60), ("+W", 200), ("-W", 100), ("fight", 60) })
        {
            PlayScript.Do(host.World, step);
            host.Run(ticks);
        }
        var frames = new List<(double Time, double At)>();
        var start = Stopwatch.StartNew();
        while (
            start.Elapsed.TotalSeconds < MostSeconds
            && BattleBase.instance is { isFinishedMission: false }
            && UIDeadHandler.instance == null
        )
        {
            var from = start.Elapsed;
            host.Step();
            frames.Add(((start.Elapsed - from).TotalMilliseconds, from.TotalSeconds));
        }
        var times = frames.ConvertAll(static frame => frame.Time);
        times.Sort();
        // Tuples compare by their first item, so the maximum is the longest frame, together with
        // the second at which it began.
        var (median, slowest) = (times[times.Count / 2], frames.Max());
        Console.WriteLine(
            FormattableString.Invariant(
                $"boss of {mission}: a frame takes {median:0.0} ms, one in a hundred {times[times.Count * 99 / 100]:0.0} or more, the slowest {slowest.Time:0.0} after {slowest.At:0.0} s; {times.Count(time => time > 3 * median)} of {times.Count} longer than three times the median"
            )
        );
    }
}
