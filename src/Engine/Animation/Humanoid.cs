/*
 * Numbers the joints of a human body and builds the standard skeleton from parent indices and
 * offsets. The list must keep the order of the constants, because a joint's place in it is its
 * index. Arm and Leg each append one limb and work out parents by counting from its first joint,
 * so both sides need the same layout. Cloth and finger code also steps from hand or thigh by fixed
 * amounts, and numbers its own joints from Count upwards.
 */
namespace GreyBastion.Engine;

/// <summary>
/// The joints that every human shape shares, in this order. It rests upright, facing +z, arms half lowered, palms forward and down.
/// </summary>
public static class Humanoid
{
    /// <summary>Joint indices.</summary>
    public const int Hips = 0,
        LowerBack = 1,
        Spine = 2,
        Spine1 = 3,
        Neck = 4,
        Head = 5,
        Jaw = 6,
        RightShoulder = 7,
        RightArm = 8,
        RightForeArm = 9,
        RightHand = 10,
        RightFingers = 11,
        RightThumb = 12,
        LeftShoulder = 13,
        LeftArm = 14,
        LeftForeArm = 15,
        LeftHand = 16,
        LeftFingers = 17,
        LeftThumb = 18,
        RightUpLeg = 19,
        RightLeg = 20,
        RightFoot = 21,
        RightToe = 22,
        LeftUpLeg = 23,
        LeftLeg = 24,
        LeftFoot = 25,
        LeftToe = 26,
        Count = 27;

    /// <summary>A man of 1.78 m. Clips are authored for this skeleton and retargeted to others.</summary>
    public static readonly Skeleton Standard = new([
        new("Hips", -1, new(0, 0.95f, 0)),
        new("LowerBack", Hips, new(0, 0.08f, -0.01f)),
        new("Spine", LowerBack, new(0, 0.12f, 0)),
        new("Spine1", Spine, new(0, 0.13f, 0)),
        new("Neck", Spine1, new(0, 0.19f, -0.015f)),
        new("Head", Neck, new(0, 0.09f, 0.015f)),
        new("Jaw", Head, new(0, 0.03f, 0.02f)),
        .. Arm("Right", 1, RightShoulder),
        .. Arm("Left", -1, LeftShoulder),
        .. Leg("Right", 1, RightUpLeg),
        .. Leg("Left", -1, LeftUpLeg),
    ]);

    /// <summary>
    /// With x as 1 or -1 the same offsets serve both sides. Fingers and thumb both hang from the
    /// hand, shoulder + 3: 7 + 3 = 10 on the right.
    /// </summary>
    private static Joint[] Arm(string side, float x, int shoulder) =>
        [
            new(side + "Shoulder", Spine1, new(0.03f * x, 0.13f, 0)),
            new(side + "Arm", shoulder, new(0.15f * x, 0.005f, -0.01f)),
            new(side + "ForeArm", shoulder + 1, new(0.2f * x, -0.2f, 0)),
            new(side + "Hand", shoulder + 2, new(0.18f * x, -0.18f, 0.01f)),
            new(side + "Fingers", shoulder + 3, new(0.06f * x, -0.06f, 0)),
            new(side + "Thumb", shoulder + 3, new(0.015f * x, -0.03f, 0.025f)),
        ];

    /// <summary>
    /// Offsets add up from the hips, so the foot joint rests at 0.95 - 0.03 - 0.43 - 0.41 = 0.08
    /// above the ground.
    /// </summary>
    private static Joint[] Leg(string side, float x, int upLeg) =>
        [
            new(side + "UpLeg", Hips, new(0.09f * x, -0.03f, 0)),
            new(side + "Leg", upLeg, new(0.005f * x, -0.43f, 0.01f)),
            new(side + "Foot", upLeg + 1, new(0, -0.41f, -0.02f)),
            new(side + "Toe", upLeg + 2, new(0, -0.055f, 0.13f)),
        ];
}
