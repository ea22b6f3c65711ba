/*
 * Holds the sword's guard stance and a hand-keyed cut that starts from it and returns to it one
 * step further forward.
 */
namespace GreyBastion.Art;

/// <summary>The one-handed sword: quick cuts from the shoulder, the free hand for balance.</summary>
internal static class Sword
{
    /// <summary>
    /// The combo's keys are copies of this stance, and none of them sets Head or RightFoot, so a
    /// change to either here shows throughout the cut.
    /// </summary>
    public static readonly Stance Guard = Stance.Standing with
    {
        Weight = new(0, -0.07f, -0.01f),
        Hips = new(22, 4),
        Chest = new(26, 7),
        Head = new(0, 4),
        RightFoot = new(0.13f, -0.2f, 42),
        LeftFoot = new(-0.12f, 0.2f, -2),
        RightHand = new(42, -0.26f, 0.36f),
        RightBlade = new(-12, 48),
        LeftHand = new(-30, -0.24f, 0.33f, 0, 40),
    };

    /// <summary>
    /// The blade's yaw sweeps from 150 at the wind-up through 12 to -92 between 0.17 and 0.3, then
    /// drifts on to -128. The step of 0.22 appears three times and must agree: the left foot's Z
    /// from 0.2 to 0.42, the last Travel, and the closing Moved. Otherwise the planted foot slides.
    /// </summary>
    public static Clip[] Combo() =>
    [
        new Choreography("Attack_0_3", 0.6f)
        {
            { 0, Guard },
            { 0.13f, Guard with { Weight = new(0.03f, -0.08f, -0.06f), Hips = new(38, 2), Chest = new(58, 0, 6), RightHand = new(88, 0.06f, 0.42f, 20), RightBlade = new(150, 52), LeftHand = new(-12, -0.16f, 0.4f) } },
            { 0.17f, Guard with { Weight = new(0.03f, -0.08f, -0.05f), Hips = new(36, 3), Chest = new(60, 1, 6), RightHand = new(90, 0.06f, 0.42f, 20), RightBlade = new(150, 50), LeftHand = new(-12, -0.16f, 0.4f) } },
            { 0.235f, Guard with { Weight = new(-0.02f, -0.12f, 0.16f), Hips = new(4, 10), Chest = new(0, 14, -3), LeftFoot = new(-0.12f, 0.42f, -4), RightHand = new(10, -0.14f, 0.52f), RightBlade = new(12, 2), LeftHand = new(-60, -0.25f, 0.34f), Travel = new(0, 0.16f) } },
            { 0.3f, Guard with { Weight = new(-0.05f, -0.13f, 0.22f), Hips = new(-16, 12), Chest = new(-38, 16, -6), LeftFoot = new(-0.12f, 0.42f, -4), RightHand = new(-46, -0.26f, 0.44f), RightBlade = new(-92, -14), LeftHand = new(-95, -0.28f, 0.3f), Travel = new(0, 0.2f) } },
            { 0.42f, Guard with { Weight = new(-0.05f, -0.12f, 0.22f), Hips = new(-18, 12), Chest = new(-44, 15, -6), LeftFoot = new(-0.12f, 0.42f, -4), RightHand = new(-58, -0.28f, 0.38f), RightBlade = new(-128, -8), LeftHand = new(-100, -0.3f, 0.28f), Travel = new(0, 0.22f) } },
            { 0.6f, Guard.Moved(0.22f) },
        },
    ];
}
