namespace GreyBastion.Fight;

/// <summary>Fires continuous lasers.</summary>
/// <param name="Seconds">The duration.</param>
/// <param name="Count">The number of lasers.</param>
public sealed record LaserShot(float Seconds, int Count = 1) : Shot
{
    /// <inheritdoc/>
    protected override void Execute(ShotContext context)
    {
        for (var i = 0; i < Count; i++)
            context.Launcher.LaserOf(i)?.LaunchLaser(context.Sender, Seconds);
    }
}
