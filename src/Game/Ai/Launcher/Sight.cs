namespace GreyBastion.Game;

/// <summary>Something to see at the muzzle, and nothing else.</summary>
/// <param name="Effect">What.</param>
public sealed record Sight(string Effect) : Shot
{
    /// <inheritdoc/>
    protected override void Go(Launch launch) => PSEffectManager.PSEffectWithPositionOnly(Effect, launch.Muzzle.Position, launch.Sender.Owner.Rotation);
}
