namespace GreyBastion.Art;

/// <summary>The idle clip of each weapon: breathing, shifting weight and looking around.</summary>
internal static class IdleClips
{
    /// <summary>Standing at ease with loose arms.</summary>
    public static readonly Stance Upright = Stance.Standing with
    {
        // The weight rests on the right leg: that hip rises, the shoulders answer, and the other knee is loose.
        HipOffset = new(0.052f, 0.002f, 0.02f),
        Hips = new(-8, -2, -7),
        Chest = new(5, -4, 4.5f),
        Head = new(0, 0, -2),
        RightFoot = new(0.075f, -0.01f, 14),
        LeftFoot = new(-0.2f, 0.04f, -42),
        // Both arms hang beside the thighs, the elbows a little behind them.
        RightHand = Hand.At(0.235f, -0.54f, 0.05f, -6, -16),
        LeftHand = Hand.At(-0.24f, -0.505f, 0.085f, -6, -14),
        Fingers = 0.12f,
    };

    /// <summary>A man at ease: one hand on the hip, the other arm clear of the body.</summary>
    public static readonly Stance Man = Upright with
    {
        Head = new(0, 0, -4),
        LeftFoot = new(-0.18f, 0.04f, -30),
        RightHand = Hand.At(0.265f, -0.53f, 0.02f, 4, 20),
        LeftHand = Hand.At(-0.2f, -0.33f, 0.03f, 50, 20),
        Fingers = 0.3f,
    };

    /// <summary>A woman at ease: feet closer, the hip further out, and a hand on the other one.</summary>
    public static readonly Stance Woman = Upright with
    {
        HipOffset = new(0.056f, 0.002f, 0.02f),
        Hips = new(-9, -2, -9),
        Chest = new(5, -4, 5.5f),
        Head = new(0, 0, -4),
        RightFoot = new(0.055f, -0.005f, 10),
        LeftFoot = new(-0.1f, 0.13f, -30),
        LeftHand = Hand.At(-0.2f, -0.33f, 0.03f, 50, 20),
    };

    /// <summary>The palm on the hip, the fingers ahead and the thumb behind.</summary>
    public static readonly HipSpot HipBone = new(88, 0.075f, 50, new(-0.3f, -0.2f, 0.93f));

    /// <summary>A free hand beside the thigh, whatever the body wears.</summary>
    public static readonly HandRest Beside = new(Humanoid.LeftHand);

    /// <summary>A free hand on the hip.</summary>
    public static readonly HandRest OnHip = new(Humanoid.LeftHand, Humanoid.Hips, HipBone);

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
            [.. FightingStyles.All.Select(static style => ByGender($"AtEase_{(int)style.Kind}", stance => Ease(style, stance), style.Right, style.Left))]
        )
        {
            IsChoice = true,
        };

    /// <summary>A man's and a woman's way to stand at ease, changed by what the hands hold.</summary>
    public static Motion ByGender(string name, Func<Stance, Stance> change, HeldItem right = HeldItem.Nothing, HeldItem left = HeldItem.Nothing)
    {
        const float Length = 8;
        return new BlendTree(Parameters.IsFemale, Make(name, Man, OnHip), Make(name + "_Woman", Woman, OnHip)) { IsChoice = true };

        Clip Make(string own, Stance stance, HandRest rest)
        {
            var clip = ClipBaker.Bake(own, Length, true, [], right, left, () => time => Glance(AddBreathing(change(stance), time / Length, 0.6f), time));
            return left == HeldItem.Nothing && change(stance).Grip == 0 ? clip.Resting(rest) : clip;
        }
    }

    /// <summary>Adds a short look aside.</summary>
    private static Stance Glance(Stance stance, float time)
    {
        var aside = SmoothStep.Up(time, 6.1f, 6.5f) * SmoothStep.Down(time, 7.2f, 7.8f);
        return stance with { Head = stance.Head with { Turn = stance.Head.Turn - 15 * aside, Lean = stance.Head.Lean + 2 * aside } };
    }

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

    private static Stance Ease(FightingStyle style, Stance stance)
    {
        if (style.Left != HeldItem.Nothing)
            stance.LeftHand = Upright.LeftHand;
        (stance.RightBlade, stance.LeftBlade) = (new(24, -17), new(-24, -17));
        stance.Chest.Lean -= 2;
        return style.Kind switch
        {
            WeaponModelKind.Gun or WeaponModelKind.Katar => stance with { RightBlade = new(4, -74), LeftBlade = new(-4, -74) },
            WeaponModelKind.Rifle => CarryPose.Rifle.Modifier(0, stance),
            // A hand that holds something hangs clear of the thigh, so that both show.
            WeaponModelKind.Punch or WeaponModelKind.Dagger => stance with { RightHand = Hand.At(0.29f, -0.555f, -0.01f, 8) },
            // Whatever is long is carried at the shoulder, clear of its armour: the longer, the flatter.
            WeaponModelKind.Sword or WeaponModelKind.Samurai or WeaponModelKind.Axe => Shoulder(50),
            WeaponModelKind.Spear => Shoulder(32),
            _ => Shoulder(40),
        };

        Stance Shoulder(float up) => stance with { RightHand = Hand.At(0.26f, -0.23f, 0.2f, 10), RightBlade = new(154, up) };
    }
}
