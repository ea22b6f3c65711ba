using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Keeps the frame rate at its limit without missing a refresh of the screen.</summary>
internal sealed class FramePacer
{
    /// <summary>The limit is only for screens whose driver doesn't wait for the refresh; where it does, two clocks would get in each other's way.</summary>
    private const double Leeway = 1.05;

    /// <summary>How much later than its refresh a frame may begin, and how late one may be without delaying those after it, in seconds.</summary>
    private const double Margin = 0.001,
        MaxLateness = 0.03;

    private readonly double refresh = 1.0 / (Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) is > 0 and var known ? known : 60);
    private double next;

    /// <summary>Waits until the next frame may begin. Call it when one has been shown.</summary>
    /// <param name="rate">The most frames in a second; 0 is unlimited.</param>
    public void Wait(int rate)
    {
        if (rate == 0)
            return;
        var now = Raylib.GetTime();
        next = Math.Max(next + 1 / (rate * Leeway), now - MaxLateness);
        // At half the screen's rate, a frame that begins just after a refresh appears with the next one, and so on.
        var skipped = Math.Round(1 / (rate * refresh)) - 1;
        var start = Math.Max(next, skipped > 0 ? now + skipped * refresh + Margin : 0);
        if (start > now)
            Raylib.WaitTime(start - now);
    }
}
