namespace GreyBastion.Game;

/// <summary>Something that flies straight: one bullet, a spray, a fan of knives.</summary>
/// <param name="Effect">What flies.</param>
/// <param name="Speed">Metres a second.</param>
public sealed record Bullets(string Effect, float Speed) : Shot
{
    private const string Flash = "MuzzleFlashes";

    /// <summary>Whereto; straight ahead if nothing else is said.</summary>
    public Func<Launch, Muzzle, Vector3> Aim { get; init; } = Aims.Ahead;

    /// <summary>How far beside its aim each of them flies, to the right.</summary>
    public float[] Fan { get; init; } = [0];

    /// <summary>How far chance may lead each of them astray, at most to the one side and to the other.</summary>
    public (Vector3 From, Vector3 To) Scatter { get; init; }

    /// <summary>The muzzles out of which each of them flies; none given means the slot's own.</summary>
    public int[]? Muzzles { get; init; }

    /// <summary>Whether it goes through whomever it hurts.</summary>
    public bool IsPenetrating { get; init; }

    /// <summary>Whether it hurts as gunfire does.</summary>
    public bool IsGunFire { get; init; }

    /// <summary>For how long the muzzle flashes; 0 for none.</summary>
    public float FlashTime { get; init; }

    /// <summary>Whether that is a great flash.</summary>
    public bool IsBig { get; init; }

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
        var aim = Aim(launch, muzzle);
        if (FlashTime > 0 && PSEffectManager.CreatePSEffect(IsBig ? Flash + "_Big" : Flash, muzzle.Position) is { } flash)
        {
            flash.Rotation = FormulaManager.getLookAtTargetRotationNonFixedY(aim, muzzle.Position);
            flash.IsActive = true;
            Tween.Delay(flash, FlashTime, () => flash.IsActive = false);
        }
        foreach (var aside in Fan)
        {
            var (low, high) = Scatter;
            var end = aim + muzzle.Right * aside + new Vector3(Chance.Shared.Range(low.X, high.X), Chance.Shared.Range(low.Y, high.Y), Chance.Shared.Range(low.Z, high.Z));
            PSEffectManager.CreatePSEffect(Effect, muzzle.Position)?.Get<FarDetectorHandler>()?.LaunchMissile(launch.Sender, IsPenetrating, Speed, end, IsGunFire);
        }
    }
}
