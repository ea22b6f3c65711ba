/*
 * Models five more set pieces, again one method for each, from shapes that take the Surface set
 * last. Where a thing leans, it is built upright around its own origin inside At or Tipped, which
 * places all its parts together. Gantry provides the frame that the carcass and the cages hang
 * from, and BedFrame is a part that Pyre repeats. Variation comes from loop indices, so no random
 * state is kept here.
 */
namespace GreyBastion.Art;

/// <content>Floors 6 to 10.</content>
public static partial class Landmarks
{
    private static void Carcass(ModelBuilder builder)
    {
        Gantry(builder, steel);
        builder.Surface = iron;
        BothSides(side => builder.Pipe([new(side * 1.1f, 6, 0), new(side * 0.9f, 5.1f, 0)], 0.06f));
        builder.Surface = red;
        builder.Lathe(new(0, 1.5f, -0.5f), [(0, 0.1f), (0.8f, 0.6f), (2.4f, 0.95f), (3.4f, 0.85f), (3.9f, 0.3f)], 10);
        builder.Surface = bone;
        for (var rib = 0; rib < 8; rib++)
        {
            // The sine swells the chest: the width is about 1.31 at the top rib, 1.75 at rib 3 and
            // 1.0 at the last.
            var (y, width) = (5.2f - rib * 0.42f, 0.9f + 0.85f * MathF.Sin(0.5f + rib * 0.36f));
            BothSides(side =>
                builder.Pipe(
                    [
                        new(0, y, -1),
                        new(side * width * 0.75f, y + 0.1f, -0.7f),
                        new(side * width, y - 0.1f, 0.1f),
                        new(side * width * 0.8f, y - 0.35f, 0.8f),
                        new(side * width * 0.3f, y - 0.5f, 1.15f),
                    ],
                    0.1f,
                    6
                )
            );
        }
        builder.Surface = red;
        builder.Stain(new(0, 0.42f, 0.3f), 1.1f, 6);
        BothSides(side => IceSpikes(builder, new(side * 1.8f, 0.3f, 0.8f), 1.7f, 5));
    }

    private static void Pyre(ModelBuilder builder)
    {
        builder.Surface = iron;
        builder.Box(new(0, 2.4f, -0.9f), new(0.35f, 4, 0.35f));
        builder.Surface = white;
        Disc(builder, new(0, 5, -1), 1.5f, 0.25f);
        builder.Surface = new(alarm, 0.4f, 0, 2.5f);
        // The outline is doubled and lifted to the disc's centre at y = 5. The disc's front is at
        // z = -0.75, so the heart's back at -0.76 is just sunk into it and leaves no gap.
        builder.Plate([.. SymbolOutlines.Of(Symbol.Heart)[0].Select(static point => point * 2 + new Vector2(0, 5))], -0.63f, -0.76f);
        // Index 3 is the middle: the pile is 1.3 high there and falls to 0.4 at the ends, while
        // the beds fan out to 42 degrees on both sides. Every second bed stands 0.4 further back,
        // so that neighbours don't share one plane.
        for (var bed = 0; bed < 7; bed++)
            builder.At(
                new((bed - 3) * 0.62f, 0.4f + (3 - Math.Abs(bed - 3)) * 0.3f, 1.2f - bed % 2 * 0.4f),
                (bed - 3) * 14,
                () => Tipped(builder, Vector3.Zero, -25 - 30 * Noise.Hash(bed), () => BedFrame(builder))
            );
        builder.Surface = iron;
        builder.Rock(new(0, 0.8f, 0), new(4, 1.8f, 2.2f), 7);
        // The middle fire sits higher and is larger, 2.7 against 2.3, so the flames follow the
        // shape of the heap.
        for (var i = -1; i <= 1; i++)
            builder.Fire(new(i * 1.6f, 1.3f - Math.Abs(i) * 0.6f, -0.1f), 2.7f - Math.Abs(i) * 0.4f);
    }

    /// <summary>
    /// Stands upright on its foot end, 2.1 high, so that the caller can lean it about that end. It
    /// leaves Surface white, so the caller must set its own before it goes on.
    /// </summary>
    private static void BedFrame(ModelBuilder builder)
    {
        builder.Surface = white;
        BothSides(side => builder.Cylinder(new(side * 0.45f, 0, 0), 0.05f, 2.1f, 6));
        for (var slat = 1; slat < 7; slat++)
            builder.Box(new(0, slat * 0.33f, 0), new(0.9f, 0.07f, 0.03f), 0);
    }

    private static void FrozenAnchor(ModelBuilder builder)
    {
        var rust = copper with { Albedo = copper.Albedo * 0.7f };
        // Turned first and moved second, so the anchor leans by about 9 degrees around its own
        // foot.
        builder.At(
            Matrix4x4.CreateRotationZ(0.16f) * Matrix4x4.CreateTranslation(0.3f, 0.6f, 0),
            () =>
            {
                builder.Surface = rust;
                builder.Box(new(0, 2.6f, 0), new(0.5f, 4.6f, 0.45f), 0.1f);
                builder.Ring(new(0, 5.3f, 0), 0.5f, 0.14f, 16);
                // Eleven points from 195 to 345 degrees form the lower arc. Its ends lie at x =
                // 2.03 on both sides, where the flukes are set; a new radius or angle must move
                // them too.
                builder.Pipe([.. Enumerable.Range(0, 11).Select(static i => new Vector3(0, 2.5f, 0) + Spoke(195 + i * 15) * 2.1f)], 0.28f);
                BothSides(side => builder.Lathe(new(side * 2.03f, 1.8f, 0), [(0, 0.55f), (1.1f, 0)], 4));
                builder.Surface = wood;
                builder.Box(new(0, 4.2f, 0), new(3, 0.42f, 0.55f), 0.08f);
                builder.Surface = white;
                // Starts at 4.39, just below the top of the stock at 4.41, so it lies on the wood
                // without a gap.
                builder.Box(new(0, 4.46f, 0), new(2.9f, 0.14f, 0.55f), 0.06f);
            }
        );
        builder.Surface = steel;
        for (var link = 0; link < 12; link++)
        {
            // Runs from 0 to 1 over 12 links, hence 11. The root carries the chain outwards
            // quickly at first, so it falls in a curve from 5.5 down to 0.7, and every other link
            // is turned by 90 degrees to hook into the next.
            var along = link / 11f;
            builder.At(
                new(-0.9f - 1.6f * MathF.Sqrt(along), 5.5f - along * 4.8f, 0.5f * along + 0.3f),
                link % 2 * 90,
                () => builder.Ring(Vector3.Zero, 0.26f, 0.07f, 10)
            );
        }
        IceSpikes(builder, new(0.6f, 0.2f, -0.8f), 3, 7);
        BothSides(side => IceSpikes(builder, new(side * 1.7f, 0.2f, 0.9f), 1.4f, 6));
    }

    private static void Gibbets(ModelBuilder builder)
    {
        Gantry(builder, wood);
        foreach (var foot in (ReadOnlySpan<Vector3>)[new(-1.45f, 2.3f, 0), new(0, 1.3f, 0.2f), new(1.45f, 2.7f, 0)])
        {
            builder.Surface = steel;
            // Keeps the cage's x but ends at the gantry's z = 0, so the middle cage, 0.2 further
            // forward, hangs on a slightly slanted chain. The lower end is hidden in the lid,
            // which reaches 2.45.
            builder.Pipe([foot + Vector3.UnitY * 2.4f, foot with { Y = 6, Z = 0 }], 0.04f, 5);
            builder.Cylinder(foot, 0.64f, 0.1f);
            builder.Lathe(foot + Vector3.UnitY * 2, [(0, 0.66f), (0.1f, 0.62f), (0.45f, 0.08f)]);
            // Ten bars, 36 degrees apart, at radius 0.6: inside both the floor's 0.64 and the
            // lid's 0.66, so that their ends are covered.
            for (var bar = 0; bar < 10; bar++)
                builder.Cylinder(foot + Angles.Direction(bar * 36) * 0.6f, 0.035f, 2, 5);
            builder.Surface = new(Colour.Hex(0x7E7460), 0.9f);
            builder.Lathe(foot, [(0.1f, 0.42f), (0.5f, 0.26f), (1.1f, 0.34f), (1.3f, 0.1f)], 8);
            builder.Surface = bone;
            // Scaled before it is moved, or the offset would grow by 1.9 as well. The skull's
            // origin lies just below the top of the body, at 1.3.
            builder.At(Matrix4x4.CreateScale(1.9f) * Matrix4x4.CreateTranslation(foot + new Vector3(0.05f, 1.22f, 0.14f)), () => Bone.Skull(builder));
        }
        builder.Surface = new(alarm, 0.4f, 0, 4);
        for (var lamp = -2; lamp <= 2; lamp++)
            Disc(builder, new(lamp * 1.1f, 6.2f, 0.25f), 0.15f, 0.1f);
    }

    private static void GreatDish(ModelBuilder builder)
    {
        builder.Surface = iron;
        builder.Lathe(new(0, 0.4f, -0.4f), [(0, 1.15f), (0.6f, 1.05f), (0.9f, 0.55f), (3.2f, 0.4f)], 8);
        // Inside, the dish looks straight up and y is its axis; the tilt of 68 degrees then turns
        // dish, struts and emitter together.
        Tipped(
            builder,
            new(0, 3.9f, -0.2f),
            68,
            () =>
            {
                builder.Surface = white;
                // The profile runs out along the back to the rim and returns inside to radius 0,
                // so the dish has thickness and can be seen from both sides.
                builder.Lathe(Vector3.Zero, [(0, 0), (0.15f, 1.2f), (0.85f, 2.6f), (0.95f, 2.55f), (0.3f, 1.2f), (0.15f, 0)], 28);
                builder.Surface = iron;
                for (var strut = 0; strut < 3; strut++)
                    builder.Pipe([Angles.Direction(strut * 120) * 2.4f + Vector3.UnitY * 0.9f, new(0, 2.2f, 0)], 0.06f, 5);
                builder.Surface = Walls.Light(violet, 4);
                Ball(builder, new(0, 2.2f, 0), 0.3f);
                // A ring faces z by itself, so it is tipped by 90 degrees to lie around the dish's
                // axis. Its 2.57 follows the rim, and the next ring's 1.2 the inner bend of the
                // profile.
                Tipped(builder, new(0, 0.95f, 0), 90, () => builder.Ring(Vector3.Zero, 2.57f, 0.05f, 28));
                Tipped(builder, new(0, 0.33f, 0), 90, () => builder.Ring(Vector3.Zero, 1.2f, 0.04f, 20));
            }
        );
    }
}
