namespace GreyBastion.Art;

/// <summary>How each kind of weapon is carried while walking and running.</summary>
/// <param name="Right">What the right hand holds.</param>
/// <param name="Modifier">Modifies the stance at a phase of the cycle.</param>
internal sealed record CarryPose(HeldItem Right, Func<float, Stance, Stance> Modifier)
{
    /// <summary>Nothing to carry: the hands swing.</summary>
    public static readonly CarryPose Free = new(HeldItem.Nothing, static (_, stance) => stance);

    /// <summary>In one hand, low, trailing out behind.</summary>
    public static readonly CarryPose OneHand = new(
        HeldItem.Blade,
        static (part, stance) =>
            stance with
            {
                RightHand = Hand.At(0.36f, -0.4f - 0.03f * Swing(part) + 0.02f * Bounce(part), -0.02f - 0.19f * Swing(part), 15),
                RightBlade = new(146 + 14 * Swing(part), -14 + 8 * Bounce(part)),
            }
    );

    /// <summary>Over the right shoulder, the left arm free.</summary>
    public static readonly CarryPose Hammer = new(
        HeldItem.Blade,
        static (part, stance) =>
            stance with
            {
                Chest = stance.Chest with { Side = stance.Chest.Side - 3, Lean = stance.Chest.Lean + 3 },
                RightHand = Hand.At(0.2f, -0.2f + 0.015f * Bounce(part), 0.25f, 5),
                RightBlade = new(168, 50 + 3 * Bounce(part)),
            }
    );

    /// <summary>Both hands low on the right, the blade up and back.</summary>
    public static readonly CarryPose TwoHands = new(
        HeldItem.Blade,
        static (part, stance) =>
            stance with
            {
                Chest = stance.Chest with { Turn = stance.Chest.Turn * 0.7f + 10 },
                RightHand = Hand.At(0.2f + 0.02f * Swing(part), -0.34f + 0.02f * Bounce(part), 0.18f - 0.04f * Swing(part)),
                RightBlade = new(70 + 10 * Swing(part), 56 + 4 * Bounce(part)),
                Grip = 1,
                GripOffset = -0.13f,
            }
    );

    /// <summary>Level at the side, the point ahead.</summary>
    public static readonly CarryPose Spear = new(
        HeldItem.Blade,
        static (part, stance) =>
            stance with
            {
                RightHand = Hand.At(0.32f, -0.42f + 0.02f * Bounce(part), 0.02f - 0.08f * Swing(part), 5),
                RightBlade = new(2 + 4 * Swing(part), -4 + 5 * Bounce(part)),
            }
    );

    /// <summary>Dragged along behind the body.</summary>
    public static readonly CarryPose Heavy = new(
        HeldItem.Blade,
        static (part, stance) =>
            stance with
            {
                Chest = stance.Chest with { Turn = stance.Chest.Turn * 0.6f + 22, Lean = stance.Chest.Lean + 10, Side = 4 },
                RightHand = Hand.At(0.32f, -0.42f, -0.22f - 0.04f * Swing(part), 5),
                RightBlade = new(172, -24 + 3 * Bounce(part)),
            }
    );

    /// <summary>Across the chest, the muzzle down and to the left.</summary>
    public static readonly CarryPose Rifle = new(
        HeldItem.Barrel,
        static (part, stance) =>
            stance with
            {
                Chest = stance.Chest with { Turn = stance.Chest.Turn * 0.6f + 8 },
                RightHand = Hand.At(0.17f + 0.015f * Swing(part), -0.3f + 0.015f * Bounce(part), 0.17f, 10),
                RightBlade = new(-50 + 5 * Swing(part), -18 + 4 * Bounce(part)),
                Grip = 1,
                GripOffset = 0.26f,
            }
    );

    /// <summary>In one hand, held close, the muzzle down.</summary>
    public static readonly CarryPose Pistol = new(
        HeldItem.Barrel,
        static (part, stance) =>
            stance with
            {
                RightHand = Hand.At(0.22f, -0.34f - 0.03f * Swing(part), 0.2f - 0.07f * Swing(part), 8),
                RightBlade = new(-8, -48 + 10 * Swing(part)),
            }
    );

    /// <summary>All carry poses, indexed by the parameter "RunType".</summary>
    public static readonly CarryPose[] ByRunType = [Free, OneHand, Hammer, TwoHands, Spear, Heavy, Rifle, Pistol];

    /// <summary>Oscillates once per cycle, in time with the right arm.</summary>
    private static float Swing(float part) => MathF.Cos(MathF.Tau * part);

    /// <summary>Oscillates once per step.</summary>
    private static float Bounce(float part) => MathF.Cos(MathF.Tau * 2 * part - 1);
}
