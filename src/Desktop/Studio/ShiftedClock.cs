namespace GreyBastion.Desktop;

/// <summary>A device clock that runs ahead of another.</summary>
internal sealed class ShiftedClock(TimeProvider clock, TimeSpan ahead) : TimeProvider
{
    /// <inheritdoc/>
    public override DateTimeOffset GetUtcNow() => clock.GetUtcNow() + ahead;
}
