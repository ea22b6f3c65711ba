namespace GreyBastion.Art;

/// <summary>How each kind of weapon is carried while its owner walks and runs.</summary>
/// <param name="Right">What the right hand holds.</param>
/// <param name="Hold">Changes a moment of the round.</param>
internal sealed record Carry(Held Right, Func<float, Stance, Stance> Hold)
{
    /// <summary>Nothing to carry: the hands swing.</summary>
    public static readonly Carry Free = new(Held.Nothing, static (_, stance) => stance);

    /// <summary>In one hand, low, trailing out behind.</summary>
    public static readonly Carry OneHand = new(Held.Blade, static (part, stance) => stance with
    {
        RightHand = Hand.At(0.36f, -0.43f + 0.02f * Beat(part), -0.06f - 0.09f * Swing(part), 15),
        RightBlade = new(150 + 8 * Swing(part), -16 + 5 * Beat(part)),
    });

    /// <summary>Over the right shoulder, the left arm free.</summary>
    public static readonly Carry Hammer = new(Held.Blade, static (part, stance) => stance with
    {
        Chest = stance.Chest with { Side = stance.Chest.Side - 3, Lean = stance.Chest.Lean + 3 },
        RightHand = Hand.At(0.2f, -0.2f + 0.015f * Beat(part), 0.25f, 5),
        RightBlade = new(168, 50 + 3 * Beat(part)),
    });

    /// <summary>Both hands low on the right, the blade up and back.</summary>
    public static readonly Carry TwoHands = new(Held.Blade, static (part, stance) => stance with
    {
        Chest = stance.Chest with { Turn = stance.Chest.Turn * 0.7f + 10 },
        RightHand = Hand.At(0.2f + 0.02f * Swing(part), -0.34f + 0.02f * Beat(part), 0.18f - 0.04f * Swing(part)),
        RightBlade = new(70 + 10 * Swing(part), 56 + 4 * Beat(part)),
        Grip = 1,
        GripAt = -0.13f,
    });

    /// <summary>Level at the side, the point ahead.</summary>
    public static readonly Carry Spear = new(Held.Blade, static (part, stance) => stance with
    {
        RightHand = Hand.At(0.32f, -0.42f + 0.02f * Beat(part), 0.02f - 0.08f * Swing(part), 5),
        RightBlade = new(2 + 4 * Swing(part), -4 + 5 * Beat(part)),
    });

    /// <summary>Dragged along behind: the whole body pulls.</summary>
    public static readonly Carry Heavy = new(Held.Blade, static (part, stance) => stance with
    {
        Chest = stance.Chest with { Turn = stance.Chest.Turn * 0.6f + 22, Lean = stance.Chest.Lean + 10, Side = 4 },
        RightHand = Hand.At(0.32f, -0.42f, -0.22f - 0.04f * Swing(part), 5),
        RightBlade = new(172, -24 + 3 * Beat(part)),
    });

    /// <summary>Across the chest, the muzzle down and to the left.</summary>
    public static readonly Carry Rifle = new(Held.Barrel, static (part, stance) => stance with
    {
        Chest = stance.Chest with { Turn = stance.Chest.Turn * 0.6f + 8 },
        RightHand = Hand.At(0.17f + 0.015f * Swing(part), -0.3f + 0.015f * Beat(part), 0.17f, 10),
        RightBlade = new(-50 + 5 * Swing(part), -18 + 4 * Beat(part)),
        Grip = 1,
        GripAt = 0.26f,
    });

    /// <summary>In one hand, held close, the muzzle down.</summary>
    public static readonly Carry Pistol = new(Held.Barrel, static (part, stance) => stance with
    {
        RightHand = Hand.At(0.22f, -0.34f - 0.03f * Swing(part), 0.2f - 0.07f * Swing(part), 8),
        RightBlade = new(-8, -48 + 10 * Swing(part)),
    });

    /// <summary>All of them, by the number that the parameter "RunType" has.</summary>
    public static readonly Carry[] ByRunType = [Free, OneHand, Hammer, TwoHands, Spear, Heavy, Rifle, Pistol];

    /// <summary>Goes to and fro once in a round, with the right arm.</summary>
    private static float Swing(float part) => MathF.Cos(MathF.Tau * part);

    /// <summary>Goes up and down with each step.</summary>
    private static float Beat(float part) => MathF.Cos(MathF.Tau * 2 * part - 1);
}
