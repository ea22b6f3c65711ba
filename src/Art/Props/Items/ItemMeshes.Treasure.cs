/*
 * Builds money, gems, metals, stones and medals. Nearly all methods write straight to a
 * HardSurfaceBuilder, while Charm works through an ItemModel. The builder's Surface and Crease are
 * state that shapes pick up when they are added, so each must be set before the shape it is meant
 * for. Methods that change Crease don't put it back, and a caller that goes on adding shapes has
 * to set it. WithTransform places a group of shapes drawn round their own origin, with angles in
 * degrees.
 */
namespace GreyBastion.Art;

/// <content>Money, gems, metals and medals.</content>
public static partial class ItemMeshes
{
    private static void Coins(HardSurfaceBuilder builder, Colour colour)
    {
        builder.Surface = new(colour, 0.26f, 1, 0.12f);
        // The coins rise by 0.105 and are 0.09 thick, which leaves 0.015 between them for their
        // small tilts of -4 to 4 degrees.
        for (var i = 0; i < 5; i++)
            WithTransform(
                builder,
                Transform(0, i * 40, i * 2 - 4, new(-0.2f + i % 2 * 0.03f, -0.4f + i * 0.105f, 0.1f)),
                () => builder.Lathe([(-0.045f, 0.001f), (-0.045f, 0.31f), (-0.03f, 0.335f), (0.03f, 0.335f), (0.045f, 0.31f), (0.045f, 0.001f)], 28)
            );
        WithTransform(
            builder,
            Transform(0, -14, 16, new(0.26f, -0.1f, -0.26f)),
            () =>
            {
                // Disc has no surface argument and takes the coin surface set at the top; the
                // symbol brings its own, darker one.
                Disc(builder, default, 0.34f, 0.08f);
                AddSymbol(builder, new(colour * 0.72f, 0.3f, 1), Symbol.Spark, new(0, 0, -0.05f), 0.36f, 0.04f);
            }
        );
    }

    private static void Gem(HardSurfaceBuilder builder, Colour colour)
    {
        builder.Surface = new(colour, 0.08f, 0.2f, 0.12f);
        builder.Crease = 0.99f;
        // The profile runs from a point at -0.48 through the widest band, 0.1 to 0.16, to a flat
        // top of radius 0.28. Eight sides make the facets.
        WithTransform(builder, Transform(-18, 12, 0), () => builder.Lathe([(-0.48f, 0.001f), (0.1f, 0.5f), (0.16f, 0.5f), (0.36f, 0.28f), (0.36f, 0.001f)], 8));
    }

    private static void Ingots(HardSurfaceBuilder builder, Surface metal)
    {
        builder.Surface = metal;
        // Two ingots lie below and one on top. The rise of 0.28 is more than an ingot's height of
        // 0.23, so the upper one clears the others.
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-0.24f, -0.24f, 4), (0.26f, -0.24f, -5), (0.02f, 0.04f, 12)])
            WithTransform(
                builder,
                Transform(-16, turn - 24, 0, new(x, y, x * 0.4f)),
                () =>
                {
                    // Gives the four corners of a level rectangle. Loft joins ring to ring, so
                    // every ring must list its corners in the same order; the last two, only 0.02
                    // apart, form the bevelled top edge.
                    Vector3[] Ring(float high, float wide, float deep) =>
                        [new(-wide, high, -deep), new(wide, high, -deep), new(wide, high, deep), new(-wide, high, deep)];
                    builder.Loft([Ring(-0.11f, 0.2f, 0.4f), Ring(0.1f, 0.15f, 0.34f), Ring(0.12f, 0.13f, 0.32f)]);
                }
            );
    }

    private static void Crystal(HardSurfaceBuilder builder, Colour colour)
    {
        builder.Crease = 0.99f;
        for (var i = 0; i < 5; i++)
        {
            // Crystal 0 has full size and leans only 2 degrees (-48 + 50). The others lean -24, 0,
            // 24 and 48 degrees and are smaller.
            var (size, lean) = (i == 0 ? 1 : 0.42f + Noise.Hash(i) * 0.3f, (i - 2) * 24 + (i == 0 ? 50 : 0));
            builder.Surface = new(colour.Mix(Colour.White, i % 2 * 0.2f), 0.1f, 0.1f, 0.75f);
            // The foot moves along x with the lean, so the crystals fan out: a lean of 24 puts it
            // at 0.065, one of -24 at -0.065.
            WithTransform(
                builder,
                Transform(i % 2 * 16 - 10, i * 30, -lean, new(MathF.Sin(lean * MathF.PI / 180) * 0.16f, -0.4f, i % 2 * 0.12f)),
                () => builder.Lathe([(0, 0.1f * size), (0.5f * size, 0.16f * size), (0.9f * size, 0.001f)], 6)
            );
        }
        builder.Surface = new(Colour.Hex(0x3B4049), 0.85f);
        builder.Crease = 0.9f;
        // The rock spans y -0.54 to -0.34 and so covers the feet of the crystals at -0.4.
        WithTransform(builder, Transform(0, 20, 0, new(0, -0.44f, 0)), () => builder.Lathe([(-0.1f, 0.2f), (-0.02f, 0.4f), (0.08f, 0.28f), (0.1f, 0.001f)], 7));
    }

    private static void Ore(HardSurfaceBuilder builder, Surface metal, Colour rock)
    {
        builder.Crease = 0.95f;
        for (var i = 0; i < 7; i++)
        {
            // Of the seven lumps, numbers 1 and 4 are metal; both sit at the middle one of the
            // three heights.
            builder.Surface = i % 3 == 1 ? metal : new(rock, 0.85f, 0.1f);
            var turn = i * 0.9f;
            WithTransform(
                builder,
                Transform(i * 47, i * 71, i * 23, new(MathF.Sin(turn) * 0.2f, -0.12f + i % 3 * 0.13f, MathF.Cos(turn) * 0.16f)),
                () => builder.Box(default, new Vector3(0.34f, 0.28f, 0.3f) * (0.8f + Noise.Hash(i) * 0.4f), 0.06f)
            );
        }
    }

    private static void Plates(HardSurfaceBuilder builder, Surface metal)
    {
        for (var i = 0; i < 4; i++)
            WithTransform(
                builder,
                Transform(-30, 20 + i * 9, 0, new(0, -0.24f + i * 0.13f, 0)),
                () =>
                {
                    // Set again for each plate, because the bolts of the one before left the
                    // surface dark.
                    builder.Surface = metal;
                    builder.Box(default, new(0.84f, 0.06f, 0.6f), 0.014f);
                    builder.Surface = dark;
                    // The two bits of corner choose the signs of x and z: 0 gives (-0.35, -0.23)
                    // and 3 gives (0.35, 0.23).
                    for (var corner = 0; corner < 4; corner++)
                        builder.Box(new((corner & 1) * 0.7f - 0.35f, 0.035f, (corner >> 1) * 0.46f - 0.23f), new(0.07f, 0.03f, 0.07f), 0.012f);
                }
            );
    }

    private static void Stone(HardSurfaceBuilder builder, Colour colour, Symbol symbol)
    {
        builder.Surface = new(colour * 0.62f, 0.55f, 0.1f);
        builder.Crease = 0.96f;
        WithTransform(
            builder,
            Transform(10, 31, 14),
            () => builder.Lathe([(-0.4f, 0.14f), (-0.22f, 0.42f), (0.12f, 0.48f), (0.34f, 0.28f), (0.42f, 0.06f)], 7, 0.86f)
        );
        // Added outside WithTransform, so the symbol faces straight ahead while the stone is
        // turned.
        AddSymbol(builder, Glowing(colour, 1.4f), symbol, new(0, 0, -0.46f), 0.42f, 0.08f);
    }

    /// <summary>A coin with a sign on a short loop of chain.</summary>
    private static void Charm(ItemModel model)
    {
        const int Links = 14;
        for (var i = 0; i < Links; i++)
        {
            // Each link covers 0.84 of a step and leaves a gap. Link 0 lies at the bottom of the
            // loop, y 0.21, where the hoop at 0.2 catches it.
            var (from, to) = (OnLoop(i - 0.42f), OnLoop(i + 0.42f));
            model.Rod(model.Metal, 0.028f, 0.028f, from, to);
        }
        model.Hoop(model.Metal, new(0, 0.2f, 0), 0.06f, 0.035f);
        model.Disc(model.Metal, new(0, -0.2f, 0), 0.36f, 0.1f, 36);
        model.Disc(dark, new(0, -0.2f, -0.03f), 0.3f, 0.07f, 36);
        model.Sign(Glowing(model.Colour, 0.7f), model.Symbol, new(0, -0.2f, -0.075f), 0.46f, 0.06f);

        static Vector3 OnLoop(float link)
        {
            var (sin, cos) = MathF.SinCos(link * MathF.Tau / Links);
            return new(sin * 0.17f, 0.41f - cos * 0.2f, 0);
        }
    }

    private static void Rune(HardSurfaceBuilder builder, Colour colour, Symbol symbol)
    {
        builder.Surface = new(Colour.Hex(0x353C48).Mix(colour, 0.12f), 0.5f, 0.25f);
        builder.Crease = 0.95f;
        Disc(builder, default, 0.5f, 0.2f, 6);
        builder.Surface = Glowing(colour, 0.9f);
        for (var i = 0; i < 6; i++)
        {
            var (from, to) = (Corner(i), Corner(i + 1));
            builder.Bar(from, to, 0.014f, 0.014f, 5);
        }
        AddSymbol(builder, Glowing(colour, 1.7f), symbol, new(0, 0, -0.11f), 0.5f, 0.06f);

        static Vector3 Corner(int i)
        {
            // The half step puts the corners at 30, 90, 150 degrees and so on, the first at
            // (0.355, 0.205). Corner(6) falls on Corner(0), which closes the outline.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 6);
            return new(cos * 0.41f, sin * 0.41f, -0.1f);
        }
    }

    private static void Medal(HardSurfaceBuilder builder, Surface metal, Colour colour, Symbol symbol)
    {
        builder.Surface = metal;
        Disc(builder, default, 0.5f, 0.1f, 40);
        builder.Surface = new(colour * 0.5f, 0.45f, 0.3f);
        // The smaller, darker disc lies nearer the front and leaves a metal rim 0.08 wide.
        Disc(builder, new(0, 0, -0.035f), 0.42f, 0.08f, 40);
        AddSymbol(builder, Glowing(colour.Mix(Colour.White, 0.25f), 0.5f), symbol, new(0, 0, -0.08f), 0.56f, 0.07f);
    }

    private static void Spark(HardSurfaceBuilder builder, Colour colour)
    {
        builder.Crease = 0.99f;
        builder.Surface = Glowing(colour, 1.4f);
        builder.Lathe([(-0.5f, 0.001f), (0, 0.2f), (0.5f, 0.001f)], 6);
        builder.Surface = Glowing(colour.Mix(Colour.White, 0.4f), 1.4f);
        // The side flips x, y and the tilt together, so one small spark sits low at x -0.3 and the
        // other high at x 0.3.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            WithTransform(
                builder,
                Transform(0, 0, side * 20, new(side * 0.3f, side * 0.14f, 0.1f)),
                () => builder.Lathe([(-0.2f, 0.001f), (0, 0.08f), (0.2f, 0.001f)], 6)
            );
    }
}
