/*
 * Describes a thin boss in a skirt and winged cap who shoots with a cluster of syringes. Dress
 * adds the skirt as clothing, while AddParts adds solid shapes: first cap, heart and wings on the
 * head, then the drip stand on the chest. Weapon passes on SyringeGun, and its second grip has to
 * agree with the poses in Style that use Grip. The red Fire material appears both in the drip bag
 * and in the syringes, which ties the two together.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Head Nurse: tall and thin under a cap with drooping wings, with a drip stand and a gun of five syringes.</summary>
internal sealed class HeadNurseDesign() : BossDesign(2400701)
{
    public override BodyRecipe Body =>
        new()
        {
            Size = 1.42f,
            Shape = ShapeValues.Build(-0.4f, -0.9f),
            Chest = 305,
            Legs = 19022,
            Female = true,
            Hair = 0,
            Helmet = 12008,
            Skin = Colour.Hex(0xB8B0A8),
        };

    /// <summary>
    /// SecondGrip's z of 0.26 is the same number as GripOffset in the first pose and in Aim; keep
    /// the three equal.
    /// </summary>
    public override BossWeapon Weapon => new(WeaponModelKind.Rifle, SyringeGun, new(0, 0.08f, 0.95f)) { SecondGrip = new(0, 0.012f, 0.26f) };

    /// <summary>
    /// The second pose takes one hand off the gun: it sets no Grip of its own and places the left
    /// hand directly.
    /// </summary>
    public override BossStyle Style =>
        new(
            BossStyle.Upright with
            {
                Hips = new(18, 0),
                Chest = new(20, 0),
                Head = new(0, 6, 16),
                RightFoot = new(0.08f, -0.08f, 25),
                LeftFoot = new(-0.08f, 0.08f, -4),
                RightHand = Hand.At(0.17f, -0.34f, 0.14f),
                RightBlade = new(-30, -12),
                Grip = 1,
                GripOffset = 0.26f,
            },
            BossStyle.Upright with
            {
                Head = new(0, 4, -18),
                RightHand = Hand.At(0.3f, -0.02f, 0.22f),
                RightBlade = new(10, 78),
                LeftHand = Hand.At(-0.06f, 0, 0.22f, 10),
            }
        )
        {
            Combo = [Jab, Boot],
            Heavy = Haymaker,
            Charge = Jab,
            Shots = [BossShotPose.Fire, BossShotPose.Fire, BossShotPose.Throw],
            Entrance = BossEntrance.Turn,
            Death = BossDeath.Kneel,
            StrikeTime = 0.9f,
            Rhythm = new(Quick: 0.6f),
            Aim = BossStyle.Ready with
            {
                Hips = new(30, 3),
                Chest = new(34, 6),
                RightHand = Hand.At(0.16f, -0.24f, 0.2f, 15),
                RightBlade = new(-1, -6),
                Grip = 1,
                GripOffset = 0.26f,
            },
        };

    public override void Dress(ClothingBuilder clothes) => Skirt(clothes, Fabric.Cloth(0x6E9C8C), 0.95f, 0.07f);

    public override void AddParts(PartBuilder parts)
    {
        // Green like her skirt, and without a point from any side: white and pointed, it would look like a hood.
        var linen = Fabric.Cloth(0x7FAE9C);
        // The cap is about 0.108 in radius at the heart's height, so its front is near z = 0.098.
        // The heart, 0.014 thick and centred at 0.102, is partly sunk in and can't float. Only the
        // first outline of the symbol is used, so there must be at least one.
        parts
            .On(Humanoid.Head)
            .Lathe(linen, new(0, 0.13f, -0.01f), Vector3.UnitY, [(0, 0), (0, 0.105f), (0.14f, 0.11f), (0.17f, 0)])
            .Plate(
                Red,
                0.014f,
                [.. SymbolOutlines.Of(Symbol.Heart)[0].Select(static point => (point.X * 0.085f, point.Y * 0.085f))],
                new(0, 0.21f, 0.102f),
                90
            );
        // The lower edge falls from 0.14 at the cap to 0.04 further out, which makes the wings
        // droop. The yaw is 76 for x = 1 and 104 for x = -1, so they swing by the same amount on
        // opposite sides.
        foreach (var x in PartBuilder.Sides)
            parts.Plate(
                linen,
                0.03f,
                [(0.07f * x, 0.14f), (0.2f * x, 0.11f), (0.29f * x, 0.04f), (0.34f * x, 0.13f), (0.25f * x, 0.22f), (0.05f * x, 0.27f)],
                yaw: 90 - 14 * x
            );
        // Leaves the head for the chest; the bag and tube below stay on this bone.
        parts
            .On(Humanoid.Spine1)
            .Pipe(Steel, 0.011f, new(-0.06f, -0.2f, -0.14f), new(-0.42f, 0.3f, -0.3f), new(-0.66f, 0.42f, -0.3f), new(-0.7f, 0.36f, -0.3f));
        // The bag's bottom is at y = 0.12 and the tube starts at 0.13, just inside it, before it
        // runs round to her back.
        parts
            .Box(Fire, new(-0.68f, 0.22f, -0.3f), new(0.12f, 0.2f, 0.05f), 0.02f)
            .Pipe(Red, 0.007f, new(-0.68f, 0.13f, -0.3f), new(-0.6f, -0.15f, -0.26f), new(-0.36f, -0.3f, -0.2f), new(-0.08f, -0.2f, -0.12f));
    }

    private static void SyringeGun(PartBuilder parts)
    {
        // The parts overlap along z: the rod reaches from -0.3 into the body, which begins at
        // -0.12, and the pull ring's edge, -0.35 + 0.05, touches the rod's end.
        parts
            .Box(Black, default, new(0.03f, 0.12f, 0.045f))
            .Tube(White, new(0, 0.08f, -0.12f), new(0, 0.08f, 0.2f), 0.065f)
            .Tube(Steel, new(0, 0.08f, -0.3f), new(0, 0.08f, -0.1f), 0.015f)
            .Ring(Steel, new(0, 0.08f, -0.35f), Vector3.UnitX, 0.05f, 0.012f);
        // A band round the syringes. At z = 0.56 their centres have spread to about 0.078 and
        // their outsides to 0.108, which falls within the band's 0.082 to 0.118.
        parts.Ring(Steel, new(0, 0.08f, 0.56f), Vector3.UnitZ, 0.1f, 0.018f);
        for (var i = 0; i < 5; i++)
        {
            // Five syringes, 72 degrees apart, each leaning outwards in the direction of its own
            // offset. For i = 0 the base is (0, 0.14, 0.2) and the lean is straight up.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            // Ring 2 is the stretch from 0.08 to 0.34. Its two points have the same radius as
            // their neighbours and serve only to mark off the coloured part.
            parts.Lathe(
                Steel,
                new(sin * 0.06f, 0.08f + cos * 0.06f, 0.2f),
                new(sin * 0.05f, cos * 0.05f, 1),
                [(0, 0), (0, 0.03f), (0.08f, 0.03f), (0.34f, 0.03f), (0.42f, 0.03f), (0.45f, 0.008f), (0.78f, 0)],
                8,
                ring => ring == 2 ? Fire : Steel
            );
        }
    }
}
