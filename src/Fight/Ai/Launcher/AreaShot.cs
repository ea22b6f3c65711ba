namespace GreyBastion.Fight;

/// <summary>An area strike at the target's position.</summary>
/// <param name="Effect">The effect name.</param>
/// <param name="Delay">Seconds of warning.</param>
public sealed record AreaShot(string Effect, float Delay) : Shot
{
    /// <inheritdoc/>
    protected override void Execute(ShotContext context)
    {
        if (context.Target is { } target)
            PSEffectManager.CreatePSEffect(Effect, target)?.Get<AreaDetectorHandler>()?.LaunchBoom(context.Sender, target, Delay);
    }
}
