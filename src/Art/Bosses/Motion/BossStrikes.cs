namespace GreyBastion.Art;

/// <summary>The strikes that bosses choose from. They land low, since their target is smaller than they are.</summary>
internal static class BossStrikes
{
    /// <summary>A wide swing from the right.</summary>
    public static readonly Slash Sweep = new(new(125, 22), new(-110, -22))
    {
        Power = 1.3f,
        Height = -0.3f,
        HitAim = new(4, -20),
        Step = 0.35f,
    };

    /// <summary>A wide swing from the left.</summary>
    public static readonly Slash Backhand = Sweep with { From = new(-125, 26), To = new(105, -18), RightLeads = true };

    /// <summary>A swing from over the right shoulder.</summary>
    public static readonly Slash Chop = new(new(60, 112), new(-45, -44))
    {
        Power = 1.3f,
        Height = -0.22f,
        HitAim = new(2, 0),
    };

    /// <summary>A swing from low behind, upward.</summary>
    public static readonly Slash Scoop = new(new(125, -28), new(-70, 45))
    {
        Power = 1.3f,
        Height = -0.34f,
        HitAim = new(4, -18),
        RightLeads = true,
    };

    /// <summary>A blow from overhead into the ground.</summary>
    public static readonly Slash Smash = new(new(12, 135), new(0, -48))
    {
        Power = 1.7f,
        Step = 0.45f,
        HitAim = new(0, 12),
    };

    public static readonly Stab Thrust = new()
    {
        Power = 1.4f,
        Step = 0.6f,
        Height = -0.22f,
        HitAim = new(-2, -14),
    };

    /// <summary>A straight punch with the right hand.</summary>
    public static readonly IAttackMove Jab = new WoundUp(new(false) { Power = 1.3f, Step = 0.45f }, Hand.At(0.36f, -0.12f, -0.2f, 35), new(15, 5));

    /// <summary>A hook with the right hand.</summary>
    public static readonly IAttackMove Haymaker = new WoundUp(
        new(false)
        {
            Power = 1.3f,
            Step = 0.45f,
            Hook = 1,
        },
        Hand.At(0.5f, 0.18f, -0.14f, 35),
        new(55, 45)
    );

    /// <summary>A front kick.</summary>
    public static readonly Kick Boot = new() { Step = 0.6f, Height = 0.8f };

    /// <summary>The same strike with the left hand.</summary>
    public static IAttackMove Left(IAttackMove strike) => new Mirrored(strike);

    /// <summary>A punch whose arm is drawn back far enough to be seen coming.</summary>
    private sealed record WoundUp(Punch Punch, Hand Hand, AimAngles Aim) : IAttackMove
    {
        public ClipEvent[] Events(FightingStyle style) => Punch.Events(style);

        public (List<(float At, Stance Stance)> Keys, Stance End) BuildKeys(FightingStyle style, Stance from, float length)
        {
            var (keys, end) = Punch.BuildKeys(style with { Guard = style.Guard with { Grip = 0 } }, from, length);
            keys[1] = (keys[1].At * 0.8f, keys[1].Stance with { RightHand = Hand, RightBlade = Aim, LeftHand = Hand.At(-0.24f, -0.16f, 0.44f, 15, 50) });
            return (keys, end);
        }
    }

    private sealed record Mirrored(IAttackMove Strike) : IAttackMove
    {
        public ClipEvent[] Events(FightingStyle style) =>
            [.. Strike.Events(style).Select(static call => call.OpensHitWindow() ? call with { Key = AnimationEvent.EnableLeftWeaponDetection } : call)];

        public (List<(float At, Stance Stance)> Keys, Stance End) BuildKeys(FightingStyle style, Stance from, float length)
        {
            var (keys, end) = Strike.BuildKeys(style with { Guard = style.Guard.Mirrored }, from.Mirrored, length);
            return ([.. keys.Select(static key => (key.At, key.Stance.Mirrored))], end.Mirrored);
        }
    }
}
