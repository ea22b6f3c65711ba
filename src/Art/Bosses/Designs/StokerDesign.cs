/*
 * Describes a robot-bodied boss, with a barrel chassis, no head of its own, and a one-handed
 * shovel. AddParts chooses the spine once and hangs everything on it, from the boiler and its fire
 * door to the smokestack and the flames, so the whole engine moves as one with the torso. Shovel
 * is passed to the weapon as a method and works in separate coordinates, with the hand near the
 * origin.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Stoker: a round boiler on short legs, with one tall smokestack and a shovel of burning coal.</summary>
internal sealed class StokerDesign() : BossDesign(2400201)
{
    public override RobotLook Robot =>
        new(1.5f, 0x7A6A5E, 0x7A3A1C, 0xFF6A14, RobotChassis.Barrel, RobotHead.None, RobotTool.Fist, RobotTool.Fist)
        {
            Bulk = 1.05f,
            Shoulders = 2.3f,
            Arms = 1.4f,
            Legs = 0.62f,
            Wear = 0.7f,
        };

    public override BossWeapon Weapon => new(WeaponModelKind.HeavyTool, Shovel, new(0, 1.3f, 0));

    public override BossStyle Style =>
        new(
            BossStyle.Upright with
            {
                HipOffset = new(0, -0.1f, 0),
                Chest = new(0, 6),
                RightHand = Hand.At(0.5f, -0.3f, 0.2f, 25),
                RightBlade = new(20, -8),
                LeftHand = Hand.At(-0.52f, -0.3f, 0.16f, 30),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -18),
                RightHand = Hand.At(0.5f, 0.3f, 0.1f, 20),
                RightBlade = new(-20, 70),
                LeftHand = Hand.At(-0.52f, 0.26f, 0.1f, 20),
            }
        )
        {
            // Two strikes leave one gap, hence the single pause; a longer combo has more gaps to
            // fill.
            Combo = [Scoop, Backhand],
            Heavy = Smash,
            Charge = Thrust,
            Shots = [BossShotPose.Slash, BossShotPose.Spin, BossShotPose.Throw],
            Entrance = BossEntrance.Wake,
            Death = BossDeath.Kneel,
            StrikeTime = 1.25f,
            Rhythm = new() { Pauses = [BossRhythm.Late] },
        };

    public override void AddParts(PartBuilder parts)
    {
        var boiler = Fabric.Paint(0x9A6240, 0.5f);
        // Distances along the axis may be negative: the boiler runs from 0.42 below its origin to
        // 0.4 above it.
        parts
            .On(Humanoid.Spine1)
            .Lathe(
                boiler,
                new(0, -0.06f, 0),
                Vector3.UnitY,
                [(-0.42f, 0), (-0.38f, 0.2f), (-0.26f, 0.36f), (-0.1f, 0.44f), (0.08f, 0.44f), (0.24f, 0.37f), (0.36f, 0.22f), (0.4f, 0)],
                20
            );
        // Both bands are sized to the boiler where they sit. At y = 0.13 its radius is about 0.39,
        // at -0.33 about 0.35, so a change to the profile means new radii here.
        parts.Ring(Brass, new(0, 0.13f, 0), Vector3.UnitY, 0.4f, 0.025f).Ring(Brass, new(0, -0.33f, 0), Vector3.UnitY, 0.36f, 0.025f);
        parts.Tube(Fire, new(0, -0.1f, 0.3f), new(0, -0.1f, 0.45f), 0.19f, 16).Ring(Iron, new(0, -0.1f, 0.45f), Vector3.UnitZ, 0.2f, 0.04f);
        // The bars shorten towards the sides to follow the round door: 0.38 in the middle, its
        // full width, then 0.33 and 0.28. Their backs rest on its front face at 0.45.
        for (var i = -2; i <= 2; i++)
            parts.Box(Iron, new(i * 0.07f, -0.1f, 0.465f), new(0.028f, 0.38f - Math.Abs(i) * 0.05f, 0.03f));
        foreach (var x in PartBuilder.Sides)
            parts.Tube(Brass, new(0.13f * x, 0.2f, 0.2f), new(0.15f * x, 0.22f, 0.35f), 0.065f).Ball(Lamp, new(0.15f * x, 0.22f, 0.33f), 0.05f);
        // The last point steps back from 0.78 to 0.74, which sinks the top into a shallow hollow.
        // The flames start at y = 1, just under its middle at 0.28 + 0.74 = 1.02.
        parts
            .Lathe(
                Iron,
                new(0, 0.28f, -0.06f),
                Vector3.UnitY,
                [(0, 0), (0, 0.15f), (0.08f, 0.1f), (0.42f, 0.1f), (0.66f, 0.22f), (0.72f, 0.22f), (0.78f, 0.16f), (0.74f, 0)],
                14
            )
            .Ring(Brass, new(0, 0.68f, -0.06f), Vector3.UnitY, 0.105f, 0.02f);
        Flames(parts, new(0, 1, -0.06f), 0.12f, 0.3f);
    }

    private static void Shovel(PartBuilder parts)
    {
        parts.Tube(Wood, new(0, -0.25f, 0), new(0, 0.85f, 0), 0.028f).Ring(Iron, new(0, -0.32f, 0), Vector3.UnitX, 0.075f, 0.02f);
        parts.Plate(Iron, 0.03f, [(-0.05f, 0.74f), (0.05f, 0.74f), (0.22f, 0.85f), (0.25f, 1.32f), (-0.25f, 1.32f), (-0.22f, 0.85f)], rim: Fire);
        // The sine scatters the coals across the blade without random numbers, so the heap is the
        // same each time. The first three lie at 0, 0.09 and -0.13, and every third one is black.
        for (var i = 0; i < 7; i++)
            parts.Ball(i % 3 == 0 ? Black : Fire, new(0, 0.95f + i * 0.04f, MathF.Sin(i * 2.4f) * 0.13f), 0.065f, 6);
    }
}
