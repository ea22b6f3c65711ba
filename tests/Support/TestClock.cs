namespace GreyBastion.Tests;

/// <summary>The device clock of every world in a test: it starts at a fixed date and follows game time.</summary>
internal sealed class TestClock(World world) : TimeProvider
{
    /// <summary>A Wednesday noon.</summary>
    private static readonly DateTimeOffset start = new(2026, 8, 12, 12, 0, 0, TimeSpan.Zero);

    private static readonly AsyncLocal<TimeSpan> skipped = new();

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    /// <summary>Skips time without playing, for the device clock and the trusted one, and for the worlds that this test starts later.</summary>
    public static void Advance(TimeSpan time)
    {
        if (World.IsRunning)
            VL_TimeUtils.Set(VL_TimeUtils.Now + time);
        skipped.Value += time;
    }

    public override DateTimeOffset GetUtcNow() =>
        start + skipped.Value + TimeSpan.FromTicks(world.Ticks * TimeSpan.TicksPerSecond / Clock.Rate);
}
