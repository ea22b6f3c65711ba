namespace GreyBastion.Desktop;

/// <summary>A device clock whose date runs ahead of another's.</summary>
internal sealed class ShiftedClock(TimeProvider clock, TimeSpan ahead) : TimeProvider
{
    /// <inheritdoc/>
    public override long TimestampFrequency => clock.TimestampFrequency;

    /// <inheritdoc/>
    public override TimeZoneInfo LocalTimeZone => clock.LocalTimeZone;

    /// <inheritdoc/>
    public override DateTimeOffset GetUtcNow() => clock.GetUtcNow() + ahead;

    /// <inheritdoc/>
    public override long GetTimestamp() => clock.GetTimestamp();
}
