namespace GreyBastion.Art;

/// <summary>The idle clip of each weapon: breathing, shifting weight and looking around.</summary>
internal static class IdleClips
{
    /// <summary>Standing at ease, without a weapon.</summary>
    public static readonly Stance Upright = Stance.Standing with
    {
        // The weight rests on the right leg: that hip rises, and the shoulders answer.
        HipOffset = new(0.055f, 0, 0),
        Hips = new(-5, 0, -6),
        Chest = new(-1, -1, 4),
        Head = new(0, 0, -2),
        RightFoot = new(0.075f, -0.03f, 12),
        LeftFoot = new(-0.155f, 0.1f, -26),
        // Both arms hang beside the thighs, the elbows a little bent.
        RightHand = Hand.At(0.25f, -0.525f, 0.02f, 6),
        LeftHand = Hand.At(-0.265f, -0.52f, 0.035f, 6),
    };

    /// <summary>What the state "Idle" plays.</summary>
    public static Motion Idle { get; } =
        new BlendTree(
            Parameters.WeaponType,
            [.. FightingStyles.All.Select(static style => Breathe($"Idle_{(int)style.Kind}", style.Guard, style.Right, style.Left))]
        )
        {
            IsChoice = true,
        };

    /// <summary>The same at ease: upright, the weapon lowered.</summary>
    public static Motion AtEase { get; } =
        new BlendTree(
            Parameters.WeaponType,
            [.. FightingStyles.All.Select(static style => Breathe($"AtEase_{(int)style.Kind}", Ease(style), style.Right, style.Left, 0.5f))]
        )
        {
            IsChoice = true,
        };

    /// <summary>A breathing loop around any stance.</summary>
    public static Clip Breathe(
        string name,
        Stance stance,
        HeldItem right = HeldItem.Nothing,
        HeldItem left = HeldItem.Nothing,
        float depth = 1,
        float length = 4
    ) => ClipBaker.Bake(name, length, true, [], right, left, () => time => AddBreathing(stance, time / length, depth));

    /// <summary>Adds two breaths and one weight shift per cycle.</summary>
    public static Stance AddBreathing(Stance stance, float phase, float depth = 1)
    {
        var breath = MathF.Sin(MathF.Tau * 2 * phase) * depth;
        var late = MathF.Sin(MathF.Tau * 2 * phase - 0.7f) * depth;
        // The weight rests on one leg for a while before it moves to the other.
        var sway = MathF.Sin(MathF.Tau * phase);
        var shift = sway * (1.5f - 0.5f * sway * sway) * depth;
        return stance with
        {
            HipOffset = stance.HipOffset + new Vector3(0.026f * shift, 0.006f * breath - 0.006f * shift * shift, 0.008f * shift),
            Hips = stance.Hips with { Side = stance.Hips.Side - 2.6f * shift, Turn = stance.Hips.Turn + 2.5f * shift },
            Chest = stance.Chest with
            {
                Lean = stance.Chest.Lean - 2.4f * breath,
                Side = stance.Chest.Side + 1.8f * shift,
                Turn = stance.Chest.Turn + 1.2f * shift,
            },
            Head = stance.Head with { Turn = stance.Head.Turn + 4 * MathF.Sin(MathF.Tau * phase + 2) * depth, Lean = stance.Head.Lean + 0.8f * breath },
            RightHand = stance.RightHand with { Up = stance.RightHand.Up + 0.012f * late },
            LeftHand = stance.LeftHand with { Up = stance.LeftHand.Up + 0.012f * late },
            RightBlade = new(stance.RightBlade.Yaw + 1.5f * shift, stance.RightBlade.Up + 2.2f * late),
            LeftBlade = new(stance.LeftBlade.Yaw + 1.5f * shift, stance.LeftBlade.Up + 2.2f * late),
        };
    }

    private static Stance Ease(FightingStyle style)
    {
        var stance = Upright with { RightBlade = new(26, -44), LeftBlade = new(-32, -34), Fingers = 0.4f };
        return style.Kind switch
        {
            WeaponModelKind.Gun or WeaponModelKind.Katar => stance with { RightBlade = new(4, -74), LeftBlade = new(-4, -74) },
            WeaponModelKind.Spear => stance with { RightHand = Hand.At(0.34f, -0.42f, 0.12f, 8), RightBlade = new(0, 88) },
            WeaponModelKind.Rifle => CarryPose.Rifle.Modifier(0, stance),
            // The end of a long weapon rests on the floor, beside the foot.
            _ when style.Guard.Grip > 0 && style.Kind != WeaponModelKind.Samurai => stance with
            {
                RightHand = Hand.At(0.34f, -0.28f, 0.2f, 30),
                RightBlade = new(28, -66),
            },
            _ => stance,
        };
    }
}
