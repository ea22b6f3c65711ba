namespace GreyBastion.Tests;

/// <summary>The device clock of every world in a test: it starts at a fixed date and follows game time.</summary>
internal sealed class TestClock(World world) : TimeProvider
{
    /// <summary>A Wednesday noon.</summary>
    private static readonly DateTimeOffset start = new(2026, 8, 12, 12, 0, 0, TimeSpan.Zero);

    private static readonly AsyncLocal<TimeSpan> skipped = new();

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>Skips time without playing, for the device clock and the trusted one, and for the worlds that this test starts later.</summary>
    public static void Advance(TimeSpan time)
    {
        if (World.IsRunning)
            _ = VL_TimeUtils.Now;
        skipped.Value += time;
    }

    public override long GetTimestamp() => GetUtcNow().Ticks;

    public override DateTimeOffset GetUtcNow() =>
        start + skipped.Value + TimeSpan.FromTicks(world.Ticks * TimeSpan.TicksPerSecond / Clock.Rate);
}
