namespace GreyBastion.Game;

/// <summary>Lasers that burn for a while.</summary>
/// <param name="Seconds">How long.</param>
/// <param name="Count">One, or both.</param>
public sealed record Beams(float Seconds, int Count = 1) : Shot
{
    /// <inheritdoc/>
    protected override void Go(Launch launch)
    {
        for (var i = 0; i < Count; i++)
            launch.Launcher.LaserOf(i)?.LaunchLaser(launch.Sender, Seconds);
    }
}
