/*
 * Describes a human-bodied boss with a cage built around a visible head and a claw weapon on each
 * hand. AddParts works from the top down, choosing the head, the spine and then the hips, and each
 * group of parts hangs on the bone chosen before it. Claws is passed to the weapon as a method and
 * draws one hand's set; Pair makes it two, so both poses give LeftBlade with the sideways angle
 * reversed.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Warden: a gaoler with a cage over the head, spiked shoulders, a ring of keys and long claws.</summary>
internal sealed class WardenDesign() : BossDesign(2400901)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.3f,
            Shape = ShapeValues.Build(1, -0.3f),
            Chest = 14017,
            Legs = 19009,
            Hair = 0,
            Head = 203,
            Skin = Colour.Hex(0x9A9088),
            Eyes = Colour.Hex(0xFF3020),
        };

    public override BossWeapon Weapon => new BossWeapon(WeaponModelKind.Katar, Claws, new(0, 0, 0.66f)).Pair;

    public override BossStyle Style =>
        new(
            BossStyle.Ready with
            {
                Hips = new(8, 8),
                Chest = new(6, 16),
                RightHand = Hand.At(0.46f, -0.3f, 0.18f, 30),
                RightBlade = new(35, -25),
                LeftHand = Hand.At(-0.44f, -0.26f, 0.24f, 30),
                LeftBlade = new(-35, -25),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -10),
                RightHand = Hand.At(0.52f, 0.16f, 0.12f, 20),
                RightBlade = new(65, 50),
                LeftHand = Hand.At(-0.52f, 0.16f, 0.12f, 20),
                LeftBlade = new(-65, 50),
            }
        )
        {
            // Three strikes have two gaps, and Pauses gives one entry for each.
            Combo = [Haymaker, Left(Haymaker), Jab],
            Heavy = new DoubleSlam(),
            Charge = Jab,
            Shots = [BossShotPose.Throw, BossShotPose.Throw, BossShotPose.Throw],
            Entrance = BossEntrance.March,
            Death = BossDeath.Spin,
            StrikeTime = 0.75f,
            Rhythm = new(Combo: 1, Charge: 0.1f) { Pauses = [BossRhythm.AtOnce, BossRhythm.AtOnce] },
        };

    public override void Dress(ClothingBuilder clothes) => Skirt(clothes, Fabric.Cloth(0x1E2430), 0.85f, 0.14f, 135, 0.1f);

    public override void AddParts(PartBuilder parts)
    {
        // The lower two rings fix the ends of the upright bars, which reuse their radius of 0.17
        // and their heights of -0.03 and 0.36. The brass loop's lowest point, 0.56 - 0.05 = 0.51,
        // is where the bars meet.
        parts
            .On(Humanoid.Head)
            .Ring(Iron, new(0, -0.03f, 0), Vector3.UnitY, 0.17f, 0.02f)
            .Ring(Iron, new(0, 0.36f, 0), Vector3.UnitY, 0.17f, 0.016f)
            .Ring(Brass, new(0, 0.56f, 0), Vector3.UnitZ, 0.05f, 0.012f)
            .Ball(Lamp, new(0, 0.36f, 0), 0.045f);
        for (var i = 0; i < 10; i++)
        {
            // The half step keeps a bar from standing right in front of the face: the nearest two
            // are 18 degrees to either side, about 0.05 from the middle.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 10);
            parts.Pipe(
                Iron,
                0.012f,
                new(sin * 0.17f, -0.03f, cos * 0.17f),
                new(sin * 0.17f, 0.36f, cos * 0.17f),
                new(sin * 0.11f, 0.47f, cos * 0.11f),
                new(0, 0.51f, 0)
            );
        }
        foreach (var x in PartBuilder.Sides)
        {
            parts.On(Humanoid.Spine1).Wedge(Iron, new(0.25f * x, 0.2f, 0), new(0.24f, 0.09f, 0.22f), new(0.18f, 0.16f));
            // The spikes fan outward and get lower: the first tip is at 0.26 out and 0.46 up, the
            // last at 0.54 and 0.34.
            for (var i = 0; i < 3; i++)
                parts.Spike(Steel, new((0.22f + i * 0.055f) * x, 0.22f, 0), new((0.26f + i * 0.14f) * x, 0.46f - i * 0.06f, 0), 0.028f);
        }
        parts.On(Humanoid.Hips).Ring(Brass, new(0.1f, -0.02f, 0.17f), Vector3.UnitZ, 0.08f, 0.01f);
        // The keys start at -0.09, just within the ring's lowest point at -0.1, and spread as they
        // hang. The last point, 0.03 to the side, bends the end into a bit.
        for (var i = -1; i <= 1; i++)
            parts.Pipe(Brass, 0.01f, new(0.1f + i * 0.04f, -0.09f, 0.18f), new(0.1f + i * 0.07f, -0.26f, 0.19f), new(0.13f + i * 0.07f, -0.26f, 0.19f));
    }

    private static void Claws(PartBuilder parts)
    {
        parts.Box(Iron, new(0, 0, 0.03f), new(0.08f, 0.16f, 0.13f), 0.02f);
        // The blades start at 0.08, inside the block that ends at 0.095, and spread from 0.055
        // apart at the root to 0.13 at the tip. The -0.05 does not depend on i, so every tip hooks
        // the same way: they lie at -0.18, -0.05 and 0.08.
        for (var i = -1; i <= 1; i++)
            parts.Plate(
                Steel,
                0.012f,
                [(0.08f, i * 0.055f - 0.018f), (0.4f, i * 0.1f), (0.68f, i * 0.13f - 0.05f), (0.42f, i * 0.1f + 0.04f), (0.08f, i * 0.055f + 0.018f)]
            );
    }
}
