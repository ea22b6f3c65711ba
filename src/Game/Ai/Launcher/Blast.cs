namespace GreyBastion.Game;

/// <summary>The ground, or the sky, strikes where the target stood.</summary>
/// <param name="Effect">What is seen.</param>
/// <param name="Delay">Seconds of warning.</param>
public sealed record Blast(string Effect, float Delay) : Shot
{
    /// <inheritdoc/>
    protected override void Go(Launch launch)
    {
        if (launch.Target is { } target)
            PSEffectManager.CreatePSEffect(Effect, target)?.Get<AreaDetectorHandler>()?.LaunchBoom(launch.Sender, target, Delay);
    }
}
