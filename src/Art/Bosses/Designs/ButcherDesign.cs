/*
 * Describes one human boss, with an apron sculpted and hung over her clothes and a rigid pig's
 * head, gallows and carcass added on top. Dress works on the cloth through the clothing builder,
 * while AddParts fixes hard parts first to the head and then to the upper spine. Cleaver builds
 * the weapon's mesh when its model is made, in the weapon's own axes.
 */
using static GreyBastion.Art.BossStrikes;

namespace GreyBastion.Art;

/// <summary>The Butcher: a fat woman in a pig's head, with a frozen carcass on a gallows and a cleaver as large as a door.</summary>
internal sealed class ButcherDesign() : BossDesign(2400601)
{
    public override BodyRecipe Body =>
        new()
        {
            Female = true,
            Size = 1.42f,
            Shape = ShapeValues.Build(1.5f, 2.2f),
            Chest = Tops.Fighter,
            Legs = 19012,
            Hair = 0,
            Skin = Colour.Hex(0x8A6C6C),
        };

    public override BossWeapon Weapon => new(WeaponModelKind.Axe, Cleaver, new(0, 0.95f, 0.12f));

    public override BossStyle Style =>
        new(
            BossStyle.Upright with
            {
                HipOffset = new(0, -0.1f, 0),
                Chest = new(0, 10),
                RightFoot = new(0.22f, -0.06f, 24),
                LeftFoot = new(-0.22f, 0.06f, -22),
                RightHand = Hand.At(0.48f, -0.3f, 0.16f, 25),
                RightBlade = new(35, 25),
                LeftHand = Hand.At(-0.48f, -0.36f, 0.14f, 30),
            },
            BossStyle.Upright with
            {
                Chest = new(0, -14),
                RightHand = Hand.At(0.42f, 0.34f, 0.1f, 30),
                RightBlade = new(-20, 80),
                LeftHand = Hand.At(-0.52f, -0.06f, 0.2f, 30),
            }
        )
        {
            Combo = [Chop, Backhand, Chop],
            Heavy = Smash,
            Charge = Sweep,
            Shots = [BossShotPose.Stamp, BossShotPose.Spin, BossShotPose.Throw],
            Entrance = BossEntrance.Turn,
            Death = BossDeath.FallForward,
            StrikeTime = 1.05f,
            Rhythm = new(Heavy: 1.7f),
        };

    public override void Dress(ClothingBuilder clothes)
    {
        // These are the upper and lower ends of the whole apron, taken from this body's joints so
        // that it fits her size.
        var (top, knees) = (clothes.Rest(Humanoid.Spine1).Y + 0.1f, clothes.Leg(1, 1.1f).Y);
        var apron = Fabric.Rubber(0xB0A898);
        // The bib is a coat kept within a box. The box spans from 0.2 below the waist up to top,
        // and from z 0 forwards, so the back stays bare.
        clothes.Coat(
            apron,
            0.014f,
            0,
            Humanoid.Spine,
            keep => clothes.Sculpture.Box(keep, new(0, (top + clothes.Waist) / 2 - 0.1f, 0.5f), new(0.62f, top - clothes.Waist + 0.2f, 1), 0.02f)
        );
        // Five stains step down by 0.12 while the sine scatters them sideways: 0, 0.10, -0.15,
        // 0.12 and -0.03. The var pattern matches every time and merely names the point, so no
        // stain is skipped.
        for (var i = 0; i < 5; i++)
            if (clothes.Front(top - 0.12f * i, MathF.Sin(i * 2.4f) * 0.15f) is var stain)
                clothes.Sculpture.Tint(Colour.Hex(0x6A1210), stain, stain - new Vector3(0, 0.14f, 0), 0.1f, 0.95f, 0.3f, 2);
        // The lower apron hangs across the front, 48 degrees to each side. It starts 0.1 below the
        // waist, where the bib still has 0.1 to go, so the two overlap and no gap opens between
        // them.
        clothes.Fit.HangingCloth(apron.Tone(0.7f), clothes.Waist - 0.1f, knees, (0, 48), 0.02f, 0.006f, 0.04f, (9, 5), 0.45f);
        clothes.Gloves(Black, true, null, 0.7f, 0.008f);
    }

    public override void AddParts(PartBuilder parts)
    {
        var (pig, meat) = (Fabric.Leather(0xC8968C), Fabric.Leather(0x8A3434));
        // The ball encloses the human head, and the snout runs from z 0.1 to 0.255. The nostrils
        // below are centred at 0.248, so they stand out a little from its flat end.
        parts
            .On(Humanoid.Head)
            .Ball(pig, new(0, 0.1f, 0.01f), 0.155f)
            .Lathe(pig, new(0, 0.07f, 0.1f), Vector3.UnitZ, [(0, 0), (0, 0.09f), (0.13f, 0.062f), (0.15f, 0.07f), (0.155f, 0)]);
        foreach (var x in PartBuilder.Sides)
        {
            parts
                .Spike(pig, new(0.09f * x, 0.19f, 0), new(0.27f * x, 0.33f, 0.05f), 0.07f, 4)
                .Ball(Ice, new(0.068f * x, 0.155f, 0.125f), 0.02f)
                .Ball(Black, new(0.026f * x, 0.07f, 0.248f), 0.016f);
            parts.Spike(White, new(0.06f * x, 0.03f, 0.17f), new(0.12f * x, 0.13f, 0.22f), 0.018f);
        }
        // From here the parts follow the upper spine. The post rises behind the back, the arm
        // reaches out to negative x, and the thinner pipe braces the corner.
        parts
            .On(Humanoid.Spine1)
            .Pipe(Iron, 0.025f, new(0, -0.2f, -0.24f), new(0, 0.78f, -0.26f), new(-0.62f, 0.78f, -0.26f))
            .Pipe(Iron, 0.016f, new(0, 0.55f, -0.26f), new(-0.22f, 0.78f, -0.26f));
        // The hook ends at y 0.6 and the carcass starts at 0.66, so it overlaps the steel and
        // seems to hang from it. Its axis points down, which makes the first rings the upper end,
        // shown as white bone.
        parts
            .Pipe(Steel, 0.01f, new(-0.56f, 0.78f, -0.26f), new(-0.56f, 0.6f, -0.26f))
            .Lathe(
                meat,
                new(-0.56f, 0.66f, -0.26f),
                -Vector3.UnitY,
                [(0, 0), (0.02f, 0.03f), (0.14f, 0.035f), (0.26f, 0.11f), (0.42f, 0.13f), (0.54f, 0.08f), (0.56f, 0)],
                9,
                ring => ring < 2 ? White : meat
            );
        // Icicles alternate between 0.09 and 0.15 long. They start inside the gallows arm and stop
        // at x -0.4, short of the carcass.
        for (var i = 0; i < 4; i++)
            parts.Spike(Ice, new(-0.1f - i * 0.1f, 0.77f, -0.26f), new(-0.1f - i * 0.1f, 0.68f - i % 2 * 0.06f, -0.26f), 0.018f, 5);
    }

    private static void Cleaver(PartBuilder parts)
    {
        parts.Tube(Wood, new(0, -0.14f, 0), new(0, 0.22f, 0), 0.026f);
        // The black tube is 0.036 long in a plate 0.03 thick, so it stands out by 0.003 on both
        // faces and looks like a hole without any cutting.
        parts
            .Plate(Steel, 0.03f, [(-0.04f, 0.18f), (0.3f, 0.2f), (0.36f, 0.6f), (0.36f, 0.98f), (-0.04f, 0.94f)], rim: Ice)
            .Box(Iron, new(0, 0.56f, -0.03f), new(0.045f, 0.78f, 0.06f))
            .Tube(Black, new(-0.018f, 0.85f, 0.08f), new(0.018f, 0.85f, 0.08f), 0.035f);
    }
}
