/*
 * Defines one boss for the art code through overrides of BossDesign: body, weapon, poses with
 * strikes, and extra geometry. Weapon passes LaserRifle on uncalled as the builder of the gun,
 * while AddParts fits the dome, back box and arms to the body. A call to On picks the bone and
 * later shapes stay on it until the next On, so the order in AddParts matters. Weapon and Style
 * also share the distance of the second grip.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>Doctor Hale: a surgeon in a lab coat and a glowing dome, with four mechanical arms and a laser rifle.</summary>
internal sealed class DoctorHaleDesign() : BossDesign(2401201)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.24f,
            Shape = ShapeValues.Build(0, -0.3f),
            Chest = 305,
            Legs = 19024,
            Hair = 0,
            Helmet = 12040,
            Skin = Colour.Hex(0xB0B4B8),
        };

    /// <summary>
    /// The last vector is the far end of the Lightning tube in LaserRifle, at z = 1. SecondGrip's z
    /// of 0.26 equals GripOffset in the first pose and in Aim, so change these together.
    /// </summary>
    public override BossWeapon Weapon => new(WeaponModelKind.Rifle, LaserRifle, new(0, 0.08f, 1)) { SecondGrip = new(0, 0.012f, 0.26f) };

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                RightHand = Hand.At(0.16f, -0.3f, 0.16f),
                RightBlade = new(-35, 18),
                Grip = 1,
                GripOffset = 0.26f,
            },
            BossStyle.Upright with
            {
                Chest = new(0, -10),
                RightHand = Hand.At(0.44f, -0.2f, 0.14f, 10),
                RightBlade = new(50, 50),
                LeftHand = Hand.At(-0.5f, 0.02f, 0.24f, 10, -60),
            }
        )
        {
            Combo = [Jab, Boot],
            Heavy = Boot,
            Charge = Jab,
            Shots = [BossShotPose.Fire, BossShotPose.Volley, BossShotPose.Fire],
            Entrance = BossEntrance.Drop,
            Death = BossDeath.FallForward,
            StrikeTime = 0.9f,
            Rhythm = new(Quick: 0.7f),
            Aim = BossStyle.Ready with
            {
                Hips = new(30, 3),
                Chest = new(34, 6),
                RightHand = Hand.At(0.15f, -0.1f, 0.2f, 18),
                RightBlade = new(-1, -4),
                Grip = 1,
                GripOffset = 0.26f,
            },
        };

    public override void AddParts(PartBuilder parts)
    {
        parts.On(Humanoid.Head).Ball(Ice, new(0, 0.22f, -0.01f), 0.1f).Ring(Steel, new(0, 0.19f, -0.01f), Vector3.UnitY, 0.104f, 0.014f);
        parts.On(Humanoid.Spine1).Box(White, new(0, 0.02f, -0.18f), new(0.26f, 0.34f, 0.14f), 0.03f);
        // Two arms per side, still on Spine1 from the line above. The joints are written for x =
        // 1.
        foreach (var x in PartBuilder.Sides)
        foreach (
            var (elbow, wrist, tip) in (ReadOnlySpan<(Vector3, Vector3, Vector3)>)
                [
                    (new(0.3f, 0.66f, -0.3f), new(0.62f, 0.8f, 0), new(0.66f, 0.52f, 0.2f)),
                    (new(0.56f, 0.2f, -0.36f), new(0.86f, 0.16f, -0.04f), new(0.82f, -0.2f, 0.12f)),
                ]
        )
        {
            // Multiplying by this vector flips x alone: for x = -1 the elbow (0.3, 0.66, -0.3)
            // becomes (-0.3, 0.66, -0.3).
            var side = new Vector3(x, 1, 1);
            parts.Pipe(White, 0.026f, new(0.08f * x, 0.08f, -0.22f), elbow * side).Pipe(Iron, 0.018f, elbow * side, wrist * side);
            parts.Ball(Lightning, elbow * side, 0.042f, 8).Ball(Iron, wrist * side, 0.036f, 8).Spike(Steel, wrist * side, tip * side, 0.03f, 4);
        }
    }

    private static void LaserRifle(PartBuilder parts)
    {
        parts
            .Box(Black, default, new(0.03f, 0.12f, 0.045f))
            .Box(White, new(0, 0.08f, 0.04f), new(0.07f, 0.1f, 0.6f), 0.02f)
            .Tube(Lightning, new(0, 0.08f, 0.3f), new(0, 0.08f, 1), 0.016f);
        // The rings shrink towards the muzzle: radii 0.085, 0.07, 0.055 and 0.04 at z = 0.46,
        // 0.61, 0.76 and 0.91, all short of the barrel's end at 1.
        for (var i = 0; i < 4; i++)
            parts.Ring(Steel, new(0, 0.08f, 0.46f + i * 0.15f), Vector3.UnitZ, 0.085f - i * 0.015f, 0.014f);
    }
}
