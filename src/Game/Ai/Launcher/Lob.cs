namespace GreyBastion.Game;

/// <summary>Something that flies in a bend and bursts where it lands.</summary>
/// <param name="Effect">What flies.</param>
/// <param name="Seconds">How long.</param>
/// <param name="End">What is seen where it lands.</param>
public sealed record Lob(string Effect, float Seconds, string End = "Explosion") : Shot
{
    /// <summary>Whereto; at the target if nothing else is said.</summary>
    public Func<Launch, Muzzle, Vector3> Aim { get; init; } = Aims.AtTarget;

    /// <summary>How high it flies, at least and at most; none given leaves the whole bend to chance.</summary>
    public (float Least, float Most)? Height { get; init; }

    /// <summary>The muzzles out of which it flies, one after another; none given means the slot's own.</summary>
    public int[]? Muzzles { get; init; }

    /// <inheritdoc/>
    protected override void Go(Launch launch)
    {
        if (Muzzles == null)
            FireFrom(launch, launch.Muzzle);
        foreach (var number in Muzzles ?? [])
            if (launch.MuzzleAt(number) is { } muzzle)
                FireFrom(launch, muzzle);
    }

    private void FireFrom(Launch launch, in Muzzle muzzle)
    {
        Vector3? bend = Height is { } height ? new(0, Chance.Shared.Range(height.Least, height.Most), 0) : null;
        PSEffectManager.CreatePSEffect(Effect, muzzle.Position)?.Get<AreaDetectorHandler>()?.LaunchParabolaMissile(launch.Sender, Seconds, Aim(launch, muzzle), bend, End);
    }
}
