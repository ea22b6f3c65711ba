namespace GreyBastion.Art;

/// <summary>Stances close to the ground that many clips share.</summary>
internal static class GroundStances
{
    /// <summary>On the back, face up, feet ahead; the hips are turned, so that both knees have fallen to the right.</summary>
    public static readonly Stance OnBack = Stance.Standing with
    {
        HipOffset = new(0, -0.82f, 0),
        Pitch = -86,
        Hips = new(37, -2),
        Chest = new(-8, -2, 5),
        Head = new(-38, -4, -6),
        RightFoot = new(0.3f, 0.5f, 66, 0, -40),
        LeftFoot = new(0.06f, 0.86f, 30, 0, -52),
        RightHand = Hand.At(0.56f, 0.14f, -0.03f, 40, 30),
        LeftHand = Hand.At(-0.36f, -0.36f, -0.03f, 40, 30),
        RightBlade = new(94, 72),
        LeftBlade = new(-94, -72),
        Limp = 1,
        Fingers = 0.3f,
    };

    /// <summary>On the belly, one hip raised over a drawn-up knee, head to the side.</summary>
    public static readonly Stance OnFront = Stance.Standing with
    {
        HipOffset = new(0, -0.81f, 0),
        Pitch = 87,
        Hips = new(-6, 2),
        Chest = new(6, 0, -5),
        Head = new(-52, 0, -6),
        RightFoot = new(0.14f, -1.06f, 14, 0.01f, 140),
        LeftFoot = new(-0.34f, -0.55f, 34, 0.01f, 140),
        RightHand = Hand.At(0.5f, 0.2f, 0.07f, 30, 60),
        LeftHand = Hand.At(-0.4f, -0.4f, 0.07f, 20, 60),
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
