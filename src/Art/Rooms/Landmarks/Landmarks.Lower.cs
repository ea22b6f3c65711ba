/*
 * Models five large set pieces out of simple shapes, one method for each, with the front towards
 * +z. The builder carries state: a shape takes the Surface that was set last, so the order of the
 * statements decides what each part is made of. Positions are plain numbers that depend on each
 * other, so moving one part often means moving those that touch it. BothSides mirrors a part by
 * calling its action with opposite signs.
 */
namespace GreyBastion.Art;

/// <content>Floors 1 to 5.</content>
public static partial class Landmarks
{
    private static void AlarmBell(ModelBuilder builder)
    {
        builder.Surface = stone;
        BothSides(side => builder.Box(new(side * 2.1f, 2.2f, -0.3f), new(0.9f, 3.7f, 1.3f), 0.06f));
        // Nine stones of 20 degrees make the half circle. Each runs 1 degree too far at both ends,
        // so neighbours overlap and leave no gap. Stone 4 spans 79 to 101 degrees, the very top,
        // and is larger as the keystone.
        for (var i = 0; i < 9; i++)
        {
            var centre = new Vector3(0, 4, -0.3f);
            builder.Beam(centre + Spoke(i * 20 - 1) * 2.1f, centre + Spoke(i * 20 + 21) * 2.1f, 1.3f, i == 4 ? 1.1f : 0.85f, 0.06f);
        }
        builder.Surface = wood;
        builder.Box(new(0, 4.9f, -0.2f), new(3.6f, 0.45f, 0.5f), 0.04f);
        builder.Surface = brass;
        // Profile points are height and radius. The mouth is at 2.1 and the crown at 4.7, just
        // inside the wooden beam, whose underside is at 4.675.
        builder.Lathe(new(0, 2.1f, -0.1f), [(0, 1.45f), (0.18f, 1.42f), (0.5f, 1.12f), (1.1f, 0.9f), (1.9f, 0.8f), (2.3f, 0.6f), (2.6f, 0.2f)], 24);
        builder.Surface = iron;
        // At this height the bell's radius is about 0.84, so the band stands out by 0.03.
        builder.Lathe(new(0, 3.7f, -0.1f), [(0, 0.87f), (0.14f, 0.85f)], 24);
        // Ends at the height of the bell's mouth, so the whole clapper shows below it.
        builder.Lathe(new(0, 1.4f, -0.1f), [(0, 0.05f), (0.15f, 0.24f), (0.35f, 0.22f), (0.7f, 0.08f)]);
        BothSides(side =>
        {
            builder.Surface = iron;
            builder.Lathe(new(side * 2.1f, 0.4f, 1), [(0, 0.3f), (0.15f, 0.1f), (0.8f, 0.1f), (1.1f, 0.45f)]);
            builder.Fire(new(side * 2.1f, 1.45f, 1), 1);
        });
    }

    private static void FurnaceFace(ModelBuilder builder)
    {
        builder.Surface = iron;
        builder.TaperedBox(new(0, 0.4f, -0.2f), new(4.4f, 0.5f, 2.6f), 0.1f);
        builder.Box(new(0, 2.7f, -0.2f), new(4, 4, 2.2f), 0.3f);
        // The body's front is at z = 0.9, so the glowing slab stands out by 0.03 and isn't buried.
        builder.Surface = Walls.Light(fire, 3);
        builder.Box(new(0, 1.8f, 0.9f), new(2.8f, 1.3f, 0.06f));
        builder.Surface = iron;
        // Four-sided lathes that end in radius 0 are pyramids. The lower teeth reach up to 1.65,
        // and the upper ones, turned over by 180 degrees, down to 1.9, which leaves a glowing gap
        // of 0.25.
        for (var i = -3; i <= 3; i++)
        {
            builder.Lathe(new(i * 0.4f, 1.1f, 1.02f), [(0, 0.17f), (0.55f, 0)], 4);
            Tipped(builder, new(i * 0.4f, 2.5f, 1.02f), 180, () => builder.Lathe(Vector3.Zero, [(0, 0.17f), (0.6f, 0)], 4));
        }
        builder.Surface = copper;
        // Here the sign means below and above, not left and right: the lips lie along the mouth's
        // edges at 1.02 and 2.58.
        BothSides(side => builder.Box(new(0, 1.8f + side * 0.78f, 1), new(3.2f, 0.22f, 0.4f), 0.05f));
        builder.Lathe(new(0, 4.7f, -0.2f), [(0, 0.9f), (0.5f, 0.55f), (1.6f, 0.5f), (1.9f, 0.75f)], 16);
        BothSides(side =>
        {
            var eye = new Vector3(side * 0.95f, 3.55f, 0.9f);
            builder.Surface = Walls.Light(fire, 4);
            Disc(builder, eye, 0.42f, 0.08f);
            builder.Surface = brass;
            builder.Ring(eye + Vector3.UnitZ * 0.08f, 0.47f, 0.08f, 16);
            builder.Surface = copper;
            // The inner end is lower than the outer one, 3.8 against 4.3, which gives the face its
            // scowl.
            builder.Beam(new(side * 0.3f, 3.8f, 1.1f), new(side * 1.7f, 4.3f, 1.1f), 0.3f, 0.3f);
            builder.Pipe([new(side * 1.9f, 3, 0), new(side * 2.5f, 3.4f, 0), new(side * 2.5f, 5, 0), new(side * 2, 6.4f, 0)], 0.26f, 10);
        });
    }

    private static void Crucible(ModelBuilder builder)
    {
        Gantry(builder, yellow);
        builder.Surface = iron;
        builder.Pipe([new(-2.4f, 4.2f, 0), new(2.4f, 4.2f, 0)], 0.18f);
        BothSides(side => builder.Pipe([new(side * 1.5f, 4.2f, 0), new(side * 0.9f, 6, 0)], 0.08f));
        // The pot is modelled upright around its pivot and then tipped forwards as a whole,
        // together with the melt in it.
        Tipped(
            builder,
            new(0, 4.2f, -0.3f),
            50,
            () =>
            {
                builder.Lathe(Vector3.Zero, [(-1.3f, 0.7f), (-1, 1.05f), (0.7f, 1.3f), (0.75f, 1.42f), (1, 1.42f)], 20);
                builder.Surface = Walls.Light(fire, 3);
                builder.Cylinder(new(0, 1, 0), 1.15f, 0.03f, 20);
            }
        );
        builder.Surface = Walls.Light(fire, 3);
        // Follows the tipped pot: its front lip, at height 1 and radius 1.42, lands near y = 3.75
        // and z = 1.38 after 50 degrees, just where the stream bends. A change to the angle or
        // pivot has to move these points too. The last one meets the melt in the mould at y = 1.
        builder.Pipe([new(0, 4.1f, 1.15f), new(0, 3.7f, 1.35f), new(0, 2.8f, 1.3f), new(0, 1, 0.9f)], 0.17f);
        builder.Box(new(0, 1, 0.6f), new(2.9f, 0.06f, 1.3f));
        builder.Surface = iron;
        builder.Box(new(0, 0.7f, 0.6f), new(3.4f, 0.6f, 1.8f), 0.08f);
        builder.Fire(new(0, 1, 0.9f), 0.9f);
    }

    private static void ArcCoils(ModelBuilder builder)
    {
        BothSides(side =>
        {
            var foot = new Vector3(side * 1.85f, 0.4f, 0);
            builder.Surface = iron;
            builder.Lathe(foot, [(0, 0.9f), (0.7f, 0.85f), (1, 0.45f)], 16);
            builder.Surface = copper;
            builder.Cylinder(foot, 0.38f, 4.6f, 14);
            builder.Surface = white;
            // The insulators shrink from 0.72 to 0.54 on their way up. The copper core ends at y =
            // 5, hidden in the ball, which begins at 4.7.
            for (var i = 0; i < 7; i++)
                builder.Lathe(foot + Vector3.UnitY * (1.3f + i * 0.45f), [(0, 0.72f - i * 0.03f), (0.16f, 0.4f)], 16);
            builder.Surface = steel;
            Ball(builder, foot + Vector3.UnitY * 5.1f, 0.8f);
        });
        builder.Surface = iron;
        builder.Box(new(0, 1.1f, 0.4f), new(1.7f, 1.4f, 1.2f), 0.08f);
        builder.Surface = Walls.Light(spark, 5);
        Disc(builder, new(0, 1.2f, 1), 0.35f, 0.04f);
        // Stays off for whatever is built afterwards, so the arcs come last.
        builder.Occludes = false;
        // The arcs end at x = 1.52 on both sides, 0.05 inside the copper cores, so they seem to
        // spring from them. Each has nine points, and arc * 9 gives every arc its own seeds and
        // thus its own zigzag.
        for (var arc = 0; arc < 4; arc++)
            builder.Pipe(
                [.. Enumerable.Range(0, 9).Select(i => new Vector3(i * 0.38f - 1.52f, 5.3f - arc * 0.85f + Noise.Hash(i + arc * 9) * 0.7f, 0))],
                0.06f - arc * 0.008f,
                4
            );
    }

    private static void Watchtower(ModelBuilder builder)
    {
        builder.Surface = wood;
        // Two nested mirrors make four legs. Each brace starts at one leg and ends on the opposite
        // side, so that front and back both get a cross.
        BothSides(side =>
            BothSides(ahead =>
            {
                builder.Beam(new(side * 2, 0.4f, ahead * 1.1f), new(side * 1.5f, 5.7f, ahead * 0.9f), 0.24f, 0.24f);
                builder.Beam(new(side * 1.95f, 0.8f, ahead * 1.08f), new(side * -1.65f, 3.5f, ahead), 0.12f, 0.16f);
            })
        );
        for (var plank = 0; plank < 4; plank++)
            builder.Box(new(0, 3.7f + plank * 0.27f, 0), new(3.8f, 0.24f, 2.4f), 0.03f);
        builder.Surface = iron;
        builder.TaperedBox(new(0, 5.7f, 0), new(4.6f, 0.8f, 3), 1.3f);
        builder.Surface = new(Colour.Hex(0x46585C), 0.9f);
        // The cloth hangs 2.3 down in the middle and 2.8 at its edges, which cuts a notch into its
        // lower end. The sine adds folds.
        builder.Patch(8, 8, static (x, y) => new((x - 0.5f) * 1.8f, 4.6f - y * (2.3f + MathF.Abs(x - 0.5f)), 1.3f + 0.06f * MathF.Sin(x * 12)), true);
        builder.Surface = bone;
        // The chevrons lie at z = 1.4, since the folds of the cloth come forward as far as 1.36.
        for (var stripe = 0; stripe < 3; stripe++)
            BothSides(side => builder.Beam(new(0, 4.2f - stripe * 0.45f, 1.4f), new(side * 0.6f, 3.8f - stripe * 0.45f, 1.4f), 0.04f, 0.16f));
        BothSides(side =>
        {
            builder.Surface = iron;
            Disc(builder, new(side * 1.05f, 5.05f, 0.6f), 0.42f, 0.6f);
            builder.Surface = Walls.Light(lamplight, 5);
            Disc(builder, new(side * 1.05f, 5.05f, 1.2f), 0.33f, 0.03f);
        });
        builder.Surface = new(Colour.Hex(0x8A7C54), 0.95f);
        // Rows of 6, 5 and 4 bags. Each row shifts by half a bag, which keeps it centred and
        // covers the joints below; a rise of 0.3 for bags 0.32 high presses them together.
        for (var row = 0; row < 3; row++)
        for (var bag = 0; bag < 6 - row; bag++)
            builder.Box(new((bag - 2.5f + row * 0.5f) * 0.85f, 0.55f + row * 0.3f, 1.25f), new(0.84f, 0.32f, 0.55f), 0.13f);
    }
}
