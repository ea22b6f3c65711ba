namespace GreyBastion.Engine;

/// <summary>Tells how many ticks each frame runs, and how far beyond the last one it is drawn.</summary>
/// <remarks>
/// On a screen of 60 Hz, frames are a tick apart, but the clock reads some of them late and the next ones early. As long as that cancels out,
/// a frame counts as whole ticks, so that everything moves as evenly as the screen refreshes.
/// </remarks>
public sealed class TickCounter
{
    /// <summary>A frame that took longer slows the game down instead. The half keeps the next ones off the border between two ticks.</summary>
    private const double MaxTicks = 6.5;

    /// <summary>Where a late frame can't be told from two ticks.</summary>
    private const double MaxLateness = 0.4;

    /// <summary>The game may run faster or slower than the clock by this share.</summary>
    private const double MaxDrift = 0.02;

    private double lag = 0.5;
    private double drift = 1;

    /// <summary>How far the frame is on its way from the last tick to the next, from 0 to 1.</summary>
    public float Fraction => (float)lag;

    /// <summary>Counts the time since the last frame, and returns how many ticks are due.</summary>
    public int Advance(double seconds)
    {
        var ticks = seconds * Clock.Rate;
        var whole = Math.Round(ticks);
        if (whole < 1 || Math.Abs(ticks - whole) > MaxLateness)
            drift = 1;
        else
        {
            drift += (ticks - whole - drift) * 0.05;
            if (Math.Abs(drift) < MaxDrift)
                ticks = whole;
        }
        lag = Math.Min(lag + ticks, MaxTicks);
        var due = (int)lag;
        lag -= due;
        return due;
    }
}
