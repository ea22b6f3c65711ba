namespace GreyBastion.Art;

/// <summary>Stances close to the ground that many clips share.</summary>
internal static class GroundStances
{
    /// <summary>Flat on the back, face up, feet ahead.</summary>
    public static readonly Stance OnBack = Stance.Standing with
    {
        HipOffset = new(0, -0.82f, 0),
        Pitch = -86,
        Hips = new(0, -2),
        Chest = new(0, -2),
        Head = new(14, -8),
        RightFoot = new(0.26f, 0.7f, 62, 0, -40),
        LeftFoot = new(-0.16f, 1.02f, -40, 0, -58),
        RightHand = Hand.At(0.62f, 0.08f, -0.03f, 40, 30),
        LeftHand = Hand.At(-0.42f, -0.4f, -0.03f, 40, 30),
        RightBlade = new(94, 72),
        LeftBlade = new(-94, -72),
        Limp = 1,
        Fingers = 0.3f,
    };

    /// <summary>Flat on the belly, one knee drawn up, head to the side.</summary>
    public static readonly Stance OnFront = Stance.Standing with
    {
        HipOffset = new(0, -0.81f, 0),
        Pitch = 87,
        Hips = new(0, 2),
        Chest = new(-4, 0),
        Head = new(-50, 0),
        RightFoot = new(0.16f, -1.05f, 14, 0.01f, 140),
        LeftFoot = new(-0.34f, -0.72f, 24, 0.01f, 140),
        RightHand = Hand.At(0.58f, 0.06f, 0.07f, 30, 60),
        LeftHand = Hand.At(-0.36f, -0.44f, 0.07f, 20, 60),
        RightBlade = new(86, 78),
        LeftBlade = new(-86, -40),
        Limp = 1,
        Fingers = 0.3f,
    };

    /// <summary>Curled into a ball, as in the middle of a roll.</summary>
    public static readonly Stance Ball = Stance.Standing with
    {
        HipOffset = new(0, -0.42f, 0),
        Hips = new(0, 22),
        Chest = new(0, 78),
        Head = new(0, 110),
        RightFoot = new(0.1f, 0.3f, 0, 0.42f, 10, 1),
        LeftFoot = new(-0.1f, 0.26f, 0, 0.4f, 10, 1),
        RightHand = Hand.At(0.22f, -0.36f, 0.34f, 20, 40),
        LeftHand = Hand.At(-0.22f, -0.36f, 0.34f, 20, 40),
        RightBlade = new(60, 0),
        Fingers = 0.8f,
    };

    /// <summary>Down on one knee, a hand on the ground.</summary>
    public static readonly Stance Kneeling = Stance.Standing with
    {
        HipOffset = new(0, -0.5f, -0.02f),
        Hips = new(0, 14),
        Chest = new(4, 36),
        Head = new(0, 10),
        RightFoot = new(0.13f, -0.34f, 6, 0, 50),
        LeftFoot = new(-0.14f, 0.26f, -4),
        RightHand = Hand.At(0.28f, -0.42f, 0.3f, 10, 40),
        LeftHand = Hand.At(-0.16f, -0.36f, 0.36f, 20, 70),
        RightBlade = new(10, 0),
    };
}
