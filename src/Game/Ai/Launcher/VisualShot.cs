namespace GreyBastion.Game;

/// <summary>Plays an effect at the muzzle, without damage.</summary>
/// <param name="Effect">The effect name.</param>
public sealed record VisualShot(string Effect) : Shot
{
    /// <inheritdoc/>
    protected override void Execute(ShotContext context) =>
        PSEffectManager.PSEffectWithPositionOnly(Effect, context.Muzzle.Position, context.Sender.Owner.Rotation);
}
