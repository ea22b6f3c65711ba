/*
 * Describes a robot-bodied boss, so it overrides Robot where a human one would give a Body, and
 * has no clothes to add. RobotHead.None leaves the head bone free for the gauge that AddParts
 * builds there, before it moves to the spine for the flywheel and pipes. PileDriver is passed to
 * the weapon as a method and draws one fist; Pair turns that weapon into two, which is why both
 * poses also set LeftBlade.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Pump: a squat engine with a pressure gauge for a head, a flywheel on its back and pile drivers for fists.</summary>
internal sealed class PumpDesign() : BossDesign(2401103)
{
    public override RobotLook Robot =>
        new(1.5f, 0x2E6A58, 0xC8C0A0, 0x8A4CFF, RobotChassis.Core, RobotHead.None, RobotTool.Fist, RobotTool.Fist)
        {
            Bulk = 1.35f,
            Shoulders = 2,
            Arms = 1.3f,
            Legs = 0.8f,
            Wear = 0.5f,
        };

    /// <summary>
    /// The type is spelled out because a bare new(...) has no target type once .Pair follows it.
    /// The 0.45 is the front face of the fist: PileDriver starts at -0.2 and is 0.65 long.
    /// </summary>
    public override BossWeapon Weapon => new BossWeapon(WeaponModelKind.Katar, PileDriver, new(0, 0, 0.45f)).Pair;

    public override BossStyle Style =>
        new(
            BossStyle.Crouched with
            {
                HipOffset = new(0, -0.14f, -0.04f),
                Chest = new(0, 24),
                RightHand = Hand.At(0.44f, -0.24f, 0.26f, 25),
                RightBlade = new(10, -25),
                LeftHand = Hand.At(-0.44f, -0.24f, 0.26f, 25),
                LeftBlade = new(-10, -25),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -10),
                RightHand = Hand.At(0.5f, 0.24f, 0.08f, 30),
                RightBlade = new(20, 75),
                LeftHand = Hand.At(-0.5f, 0.24f, 0.08f, 30),
                LeftBlade = new(-20, 75),
            }
        )
        {
            Combo = [Jab, Left(Jab), Haymaker, Left(Haymaker)],
            Heavy = new DoubleSlam(),
            Charge = Jab,
            Shots = [BossShotPose.Summon, BossShotPose.Spin, BossShotPose.Stamp],
            Entrance = BossEntrance.Wake,
            Death = BossDeath.FallForward,
            StrikeTime = 0.9f,
            Rhythm = new(Charge: 0.9f),
        };

    public override void AddParts(PartBuilder parts)
    {
        // The lit face ends at 0.15, 0.01 in front of its casing, and the needle lies on it.
        // Turned by -0.6 radians, the needle has its lower end at about (-0.003, 0.022), close to
        // the dial's centre at (0, 0.03).
        parts
            .On(Humanoid.Head)
            .Tube(Brass, new(0, 0.03f, -0.04f), new(0, 0.03f, 0.14f), 0.11f)
            .Tube(Lightning, new(0, 0.03f, 0.1f), new(0, 0.03f, 0.15f), 0.085f)
            .Box(Black, new(0.02f, 0.055f, 0.155f), new(0.012f, 0.08f, 0.01f), 0.002f, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -0.6f));
        parts
            .On(Humanoid.Spine1)
            .Ring(Red, new(0, 0.34f, -0.26f), new(0, 0.4f, 1), 0.4f, 0.045f)
            .Ball(Brass, new(0, 0.34f, -0.26f), 0.08f)
            .Tube(Iron, new(0, 0.1f, -0.1f), new(0, 0.34f, -0.26f), 0.06f);
        for (var i = 0; i < 5; i++)
        {
            // Spokes must lie in the plane of the tilted wheel. With the axis (0, 0.4, 1), the
            // radius of 0.4 splits into 0.37 up and 0.15 back, so a new tilt or radius needs new
            // factors here. The first spoke ends at (0, 0.71, -0.41).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            parts.Pipe(Red, 0.025f, new(0, 0.34f, -0.26f), new(sin * 0.4f, 0.34f + cos * 0.37f, -0.26f - cos * 0.15f));
        }
        foreach (var x in PartBuilder.Sides)
            parts.Pipe(Brass, 0.04f, new(0.1f * x, -0.2f, -0.12f), new(0.3f * x, -0.1f, -0.24f), new(0.36f * x, 0.14f, -0.12f));
    }

    private static void PileDriver(PartBuilder parts)
    {
        // Each pair is a distance along the axis and a radius, and the zero radii close the ends.
        // Ring n is the band from point n to the next, so 4 is the thin rod and 6 the side of the
        // hammer head.
        parts.Lathe(
            Iron,
            new(0, 0, -0.2f),
            Vector3.UnitZ,
            [(0, 0), (0, 0.13f), (0.04f, 0.17f), (0.32f, 0.17f), (0.34f, 0.08f), (0.48f, 0.08f), (0.48f, 0.21f), (0.62f, 0.21f), (0.65f, 0.17f), (0.65f, 0)],
            12,
            ring => ring is 4 or 6 ? Steel : Iron
        );
        parts.Ring(Lightning, new(0, 0, 0.06f), Vector3.UnitZ, 0.17f, 0.02f).Ring(Brass, new(0, 0, -0.12f), Vector3.UnitZ, 0.17f, 0.025f);
    }
}
