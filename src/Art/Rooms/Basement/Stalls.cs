/*
 * Seven market stalls are described once, when the class is first used, and their meshes are built
 * later, when a prop's build action runs. Stall makes the prop: its action builds the shared
 * Frame, the sign, a glowing strip under the counter's edge and then the wares of the trade. The
 * ware methods place goods with Shelves, Curtain, Bottle and Gem, measured from the origin where
 * the keeper stands, with +z towards the customer. The builder's Surface is shared state that
 * holds until it is set again, so a helper takes what its caller set, or leaves its own behind.
 */
using static GreyBastion.Art.BasementSurfaces;

namespace GreyBastion.Art;

/// <summary>The keepers' stalls: one frame with awning, counter and sign, and the wares of each trade. The keeper stands at the origin.</summary>
public static class Stalls
{
    /// <summary>Where the back wall's face is.</summary>
    public const float Back = -1.18f;

    /// <summary>
    /// Top is the height of the counter's surface and Front the z of the counter's middle, not of
    /// its front edge. Goods are placed from these two.
    /// </summary>
    private const float Width = 4,
        Top = 0.88f,
        Front = 0.72f,
        SignHeight = 0.4f,
        WidestSign = 2.7f;

    /// <summary>
    /// Static initialisers run from top to bottom, and the stalls below read these colours at once.
    /// Below the properties they would still hold their default value when the stalls take them.
    /// </summary>
    private static readonly Colour ember = Colour.Hex(0xFF7A2A),
        rose = Colour.Hex(0xFF4A6A),
        violet = Colour.Hex(0xB070FF),
        cyan = Colour.Hex(0x49D6FF),
        mint = Colour.Hex(0x6AF0B0),
        amber = Colour.Hex(0xFFC850);

    public static RoomProp Weapons { get; } = Stall("WEAPONS", ember, 0x8A3A1C, Forge);

    public static RoomProp Armour { get; } = Stall("ARMOR", rose, 0x8A1C2C, Tailor);

    public static RoomProp Jewelry { get; } = Stall("JEWELRY", violet, 0x42286E, Gems);

    /// <summary>
    /// The count of 12 has to match the loop in Screens, which builds the housing that these
    /// pictures lie on.
    /// </summary>
    public static RoomProp Information { get; } = Stall("INTEL", cyan, 0x1E4A66, Screens, [.. Enumerable.Range(0, 12).Select(Running)]);

    /// <summary>
    /// The lamp colour given here replaces the tinted default in both lights and isn't mixed with
    /// mint.
    /// </summary>
    public static RoomProp Training { get; } = Stall("TRAINING", mint, 0x2A6650, Clinic, lamp: Colour.Hex(0xFFE8E4));

    public static RoomProp Supplies { get; } = Stall("SUPPLIES", amber, 0x9A7024, Groceries);

    public static RoomProp Secret { get; } = Stall("BROKER", Colour.Hex(0xFF3A30), 0x24161A, Curios);

    /// <param name="lamp">The colour that falls on its keeper; by default one between lamplight and the sign's.</param>
    private static RoomProp Stall(
        string sign,
        Colour light,
        int cloth,
        Action<ModelBuilder> wares,
        IReadOnlyList<PropScreen>? screens = null,
        Colour? lamp = null
    ) =>
        new(
            $"stall {sign}",
            PropPlacement.Wall,
            new(Width, 2.9f, 2.3f),
            builder =>
            {
                Frame(builder, new(Colour.Hex(cloth), 0.9f));
                // A long word is shrunk until its letters are 2.7 m wide; a short one keeps the
                // full height. WEAPONS is 2.67 m wide at 0.4 and stays, while TRAINING would be
                // 3.07 m, so its height becomes about 0.35.
                NeonLetters.Sign(builder, sign, new(0, 3.42f, 1.2f), SignHeight * MathF.Min(1, WidestSign / NeonLetters.Width(sign, SignHeight)), light);
                builder.Surface = Walls.Light(light, 2.5f);
                // The strip sits just in front of the counter's boards and below the overhanging
                // top.
                builder.Box(new(0, Top - 0.1f, Front + 0.31f), new(Width - 0.5f, 0.025f, 0.02f), 0);
                wares(builder);
            }
        )
        {
            Screens = screens ?? [],
            Lights =
            [
                new(new(0, 2.3f, 1.3f), lamp ?? Colour.Hex(0xFFE2BC).Mix(light, 0.15f), 1.15f, 5),
                new(new(0, 1.7f, 2.6f), lamp ?? Colour.Hex(0xFFE2BC).Mix(light, 0.5f), 0.9f, 5.5f),
            ],
        };

    /// <summary>
    /// Ten stripes of 0.4 m share one loop, so a wall plank, a counter board and an awning stripe
    /// have the same index. Their middles run from x = -1.8 to 1.8.
    /// </summary>
    private static void Frame(ModelBuilder builder, Surface cloth)
    {
        const int stripes = 10;
        builder.OccludeByPlane(Vector3.UnitY);
        for (var i = 0; i < stripes; i++)
        {
            var (x, width) = ((i + 0.5f) * Width / stripes - Width / 2, Width / stripes);
            builder.Surface = DarkWood with { Albedo = DarkWood.Albedo * (0.85f + 0.5f * Noise.Hash(i)) };
            // Like a wall's, its back isn't seen: the camera often stands there.
            builder.Box(new(x, 1.6f, Back - 0.04f), new(width - 0.015f, 3.2f, 0.08f), 0, Sides.All & ~Sides.Front);
            builder.Surface = Wood with { Albedo = Wood.Albedo * (0.6f + 0.35f * Noise.Hash(i + 20)) };
            // The boards reach up to 0.82 and the counter top starts at 0.81, so their upper ends
            // are hidden in it and need no faces, as little as those on the floor.
            builder.Box(new(x * 0.92f, Top / 2 - 0.03f, Front), new(width * 0.92f - 0.015f, Top - 0.06f, 0.55f), 0, Sides.Bottom | Sides.Top);
            builder.Surface = i % 2 == 0 ? cloth : Canvas;
            // The awning is 6 % wider than the wall, which makes a stripe 0.424 m wide. The
            // pointed flap below hangs from its front edge and has that width written out as 0.212
            // to either side, so the two must change together.
            builder.Beam(new(x * 1.06f, 3.2f, Back), new(x * 1.06f, 2.86f, 1.5f), width * 1.06f, 0.02f, 0);
            builder.At(
                new(x * 1.06f, 2.86f, 1.5f),
                0,
                () => builder.Plate([new(-0.212f, 0), new(0.212f, 0), new(0.212f, -0.16f), new(0, -0.28f), new(-0.212f, -0.16f)], 0.01f, -0.01f, hasBack: true)
            );
        }
        builder.Surface = Wood;
        builder.Box(new(0, Top - 0.035f, Front), new(Width - 0.2f, 0.07f, 0.72f), 0.02f);
        builder.Surface = Iron;
        foreach (var x in (ReadOnlySpan<float>)[-1.95f, 1.95f])
        {
            builder.Box(new(x, 1.45f, 1.05f), new(0.1f, 2.9f, 0.1f));
            builder.Box(new(x, 0.5f, -0.1f), new(0.05f, 1, 2.2f));
            // These short posts carry the sign: they rise to 3.25, behind a board whose lower edge
            // is at 3.06 or a little higher for a shrunken sign.
            builder.Box(new(x * 0.4f, 3.05f, 1.14f), new(0.05f, 0.4f, 0.05f));
        }
        builder.Surface = Walls.Light(Colour.Hex(0xFFC478), 4);
        foreach (var x in (ReadOnlySpan<float>)[-1.6f, 1.6f])
            builder.Lathe(new(x, 2.38f, 1.1f), [(0, 0.02f), (0.06f, 0.07f), (0.16f, 0.06f), (0.5f, 0.005f)], 7);
    }

    private static void Forge(ModelBuilder builder)
    {
        builder.Surface = Steel;
        builder.TaperedBox(new(0, Top, 0.6f), new(0.34f, 0.08f, 0.24f), 0.04f);
        builder.Box(new(0, Top + 0.12f, 0.6f), new(0.5f, 0.09f, 0.18f));
        builder.Surface = Walls.Light(ember, 3);
        builder.Box(new(0, Top + 0.175f, 0.6f), new(0.42f, 0.015f, 0.05f), 0);
        builder.Surface = Iron;
        // The fire burns just below the rim of this hearth, and the hood that follows starts 0.8 m
        // above the rim.
        builder.Lathe(new(-1.35f, 0, -0.6f), [(0, 0.4f), (0.9f, 0.5f), (1.05f, 0.5f)], 10);
        builder.Lathe(new(-1.35f, 1.85f, -0.65f), [(0, 0.52f), (0.4f, 0.16f), (1.3f, 0.16f)], 10);
        builder.Fire(new(-1.35f, 1.02f, -0.6f), 0.65f);
        builder.Surface = Brass;
        // Bars are stacked three below and two above. The upper row is shifted by half the spacing
        // and raised by one bar's height, so bar 4 lies at x = -1.09.
        for (var i = 0; i < 5; i++)
            builder.Box(new(-1.3f + i % 3 * 0.14f + i / 3 * 0.07f, Top + 0.03f + i / 3 * 0.06f, Front), new(0.11f, 0.06f, 0.3f), 0.012f);
        builder.Surface = Wood;
        foreach (var y in (ReadOnlySpan<float>)[1.35f, 2.1f])
            builder.Box(new(0.55f, y, Back + 0.03f), new(2.6f, 0.09f, 0.06f));
    }

    private static void Tailor(ModelBuilder builder)
    {
        builder.Surface = new(Colour.Hex(0x6A1420), 0.9f);
        Curtain(builder);
        int[] dyes = [0xB02A34, 0x34566E, 0xB8862E, 0x2A2A30];
        for (var i = 0; i < dyes.Length; i++)
        {
            builder.Surface = new(Colour.Hex(dyes[i]), 0.9f);
            // Three rolls lie side by side, and the fourth rests in the hollow between the first
            // two: 0.08 along and 0.14 up is about 0.161, just over two radii of 0.08.
            var at = new Vector3(-1.45f + i % 3 * 0.17f + i / 3 * 0.08f, Top + 0.08f + i / 3 * 0.14f, Front);
            builder.Pipe([at - new Vector3(0, 0, 0.3f), at + new Vector3(0, 0, 0.3f)], 0.08f, 8, isClosed: true);
        }
    }

    private static void Gems(ModelBuilder builder)
    {
        builder.Surface = new(Colour.Hex(0x2A1A48), 0.9f);
        Curtain(builder);
        builder.Box(new(0, Top + 0.01f, Front), new(3, 0.02f, 0.5f), 0);
        Colour[] colours = [violet, cyan, rose, amber, mint];
        for (var i = 0; i < 9; i++)
            Gem(builder, new(-1.3f + i * 0.32f, Top + 0.02f, Front + 0.12f * (i % 2)), 0.1f, colours[i % 5], 1);
        // Shelves numbers its items shelf * 5 + place, so i * 3 % 5 depends on the place alone: a
        // shelf shows violet, amber, cyan and mint in this order.
        Shelves(builder, (at, i) => Gem(builder, at, 0.16f + 0.14f * Noise.Hash(i), colours[i * 3 % 5], 1));
    }

    // Each facet has a tone of its own, as if it mirrored another part of the room.
    internal static void Gem(ModelBuilder builder, Vector3 foot, float size, Colour colour, float glow)
    {
        const int sides = 7;
        (float Y, float Radius)[] rings = [(0, 0.01f), (0.62f, 0.36f), (0.84f, 0.24f), (1, 0.01f)];
        // Three bands of seven facets join the four rings. A facet is a patch of its own because
        // its surface differs from its neighbours'.
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        for (var side = 0; side < sides; side++)
        {
            var tone = 0.4f + Noise.Hash(ring * sides + side);
            // A tone above 1 also bleaches: 1.3 multiplies the colour by 1.3 and then mixes in 30
            // % white.
            builder.Surface = new((colour * tone).Mix(Colour.White, MathF.Max(0, tone - 1)), 0.1f, 0, glow * tone);
            var (low, high, from) = (rings[ring], rings[ring + 1], side);
            builder.Patch(1, 1, (u, v) => Vector3.Lerp(At(low, from + u), At(high, from + u), v));
        }

        // Straight between the corners.
        Vector3 At((float Y, float Radius) ring, float turn)
        {
            // Turn counts corners, so 2.5 is halfway along the straight edge from corner 2 to
            // corner 3. A whole number gives exactly that corner, which lets neighbouring facets
            // meet.
            var corner = MathF.Floor(turn);
            return foot + size * Vector3.Lerp(Corner(ring, corner), Corner(ring, corner + 1), turn - corner);
        }

        static Vector3 Corner((float Y, float Radius) ring, float corner)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * corner / sides);
            return new(ring.Radius * cos, ring.Y, ring.Radius * sin);
        }
    }

    /// <summary>
    /// Four columns and three rows, counted from -x and from below: index 6 is column 2, row 1, at
    /// x = 0.45 and y = 1.88. Housing and running picture both take their place from here and so
    /// stay together.
    /// </summary>
    private static Vector3 ScreenPlace(int index) => new(-1.35f + index % 4 * 0.9f, 1.3f + index / 4 * 0.58f, Back + 0.15f);

    private static Colour ScreenColour(int index) =>
        index == 6 ? rose
        : index % 5 == 0 ? mint
        : cyan;

    /// <summary>
    /// The picture lies 0.172 in front of the housing's middle, just before the painted lines,
    /// which end at 0.165. As index * 5 % 4 equals index % 4, the column decides what is shown:
    /// radar, scope, then two columns of logs.
    /// </summary>
    private static PropScreen Running(int index) =>
        new(
            ScreenPlace(index) + new Vector3(0, 0, 0.172f),
            0,
            new(0.72f, 0.42f),
            ScreenColour(index),
            (index * 5 % 4) switch
            {
                0 => ScreenPictures.Radar,
                1 => ScreenPictures.Scope,
                _ => ScreenPictures.Log,
            }
        );

    private static void Screens(ModelBuilder builder)
    {
        for (var i = 0; i < 12; i++)
        {
            var (at, colour) = (ScreenPlace(i), ScreenColour(i));
            builder.Surface = Iron;
            builder.Box(at, new(0.82f, 0.52f, 0.3f));
            builder.Surface = new(colour * 0.3f, 0.3f, 0, 0.9f);
            builder.Box(at + new Vector3(0, 0, 0.15f), new(0.72f, 0.42f, 0.01f), 0, Sides.All & ~Sides.Front);
            builder.Surface = new(colour, 0.3f, 0, 1.6f);
            for (var line = 0; line < 4; line++)
            {
                // Lines differ in length but start together at +x, which is the reader's left, as
                // in the lettering of the signs. The factor 7 keeps the seeds of two screens
                // apart.
                var length = 0.2f + 0.4f * Noise.Hash(i * 7 + line);
                builder.Box(at + new Vector3(0.31f - length / 2, 0.13f - line * 0.09f, 0.16f), new(length, 0.025f, 0.01f), 0, Sides.All & ~Sides.Front);
            }
        }
        builder.Surface = Iron;
        builder.Box(new(0, Top + 0.1f, 0.48f), new(0.56f, 0.2f, 0.24f));
        builder.Box(new(-1.1f, Top + 0.16f, Front), new(0.6f, 0.32f, 0.34f));
        builder.Pipe([new(-1.3f, Top + 0.3f, Front), new(-1.45f, 2, Front)], 0.012f, 5);
        builder.Surface = Walls.Light(amber, 2);
        builder.Box(new(-1.1f, Top + 0.22f, Front + 0.17f), new(0.4f, 0.07f, 0.01f), 0);
    }

    private static void Clinic(ModelBuilder builder)
    {
        builder.Surface = Walls.Light(mint, 1.6f);
        builder.Box(new(0, 2.35f, Back + 0.03f), new(0.6f, 0.2f, 0.04f), 0);
        // The upright bar of the cross stands 5 mm further out, so the two glowing fronts don't
        // share a plane where they cross.
        builder.Box(new(0, 2.35f, Back + 0.035f), new(0.2f, 0.6f, 0.04f), 0);
        Shelves(builder, (at, i) => Bottle(builder, at, new(i % 3 == 0 ? rose : mint, 0.3f, 0, i % 2 * 0.7f)));
        builder.Surface = Steel;
        // The bar's height equals the radius of the discs, 0.13, so they rest on the counter.
        var bar = new Vector3(-1.1f, Top + 0.13f, Front);
        builder.Pipe([bar - Vector3.UnitX * 0.3f, bar + Vector3.UnitX * 0.3f], 0.022f, 6);
        builder.Surface = Iron;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            builder.Pipe([bar + Vector3.UnitX * (side * 0.14f), bar + Vector3.UnitX * (side * 0.26f)], 0.13f, 10, isClosed: true);
    }

    private static void Groceries(ModelBuilder builder)
    {
        int[] labels = [0x9A3828, 0xB8862E, 0x34566E, 0x5A7A3A, 0xC8B890];
        Shelves(
            builder,
            (at, i) =>
            {
                var surface = new Surface(Colour.Hex(labels[i * 7 % 5]), 0.7f);
                builder.Surface = surface;
                if (i % 3 == 0)
                    Bottle(builder, at, surface);
                else
                    builder.Box(at + new Vector3(0, 0.1f + i % 2 * 0.04f, 0), new(0.22f, 0.2f + i % 2 * 0.08f, 0.2f), 0.01f);
            }
        );
        // Five overlapping cards are fanned from -24 to 24 degrees, each 2 mm higher than the last
        // so that their faces don't coincide. The first rarity is left out, and the palette must
        // reach index 5.
        for (var i = 0; i < 5; i++)
        {
            builder.Surface = new(Palette.Rarity[i + 1], 0.4f, 0, 0.6f);
            builder.At(
                new(-0.9f + i * 0.14f, Top + 0.005f + i * 0.002f, Front + 0.1f),
                i * 12 - 24,
                () => builder.Box(Vector3.Zero, new(0.16f, 0.006f, 0.24f), 0)
            );
        }
        builder.Surface = Canvas;
        builder.Rock(new(-1.5f, Top + 0.16f, Front), new(0.45f, 0.4f, 0.4f), 3);
    }

    private static void Curios(ModelBuilder builder)
    {
        builder.Surface = new(Colour.Hex(0x1E1216), 0.9f);
        Curtain(builder);
        Shelves(
            builder,
            (at, i) =>
            {
                // Even numbers become thin candles with a flame at the top, odd ones wide brass
                // vessels.
                builder.Surface = i % 2 == 0 ? Canvas : Brass;
                builder.Cylinder(at, i % 2 == 0 ? 0.035f : 0.09f, 0.18f, 7);
                if (i % 2 == 0)
                    builder.Fire(at + new Vector3(0, 0.18f, 0), 0.1f);
            }
        );
        builder.Surface = Brass;
        for (var i = 0; i < 5; i++)
            builder.Cylinder(new(-0.9f + 0.1f * i, Top, Front + 0.1f * (i % 2)), 0.04f, 0.04f + 0.14f * Noise.Hash(i), 8);
    }

    /// <summary>
    /// About eleven folds run across the width, as 70 radians are 11.1 turns. With 48 columns a
    /// fold gets some four segments; far fewer would lose the wave. The caller sets the cloth
    /// beforehand.
    /// </summary>
    private static void Curtain(ModelBuilder builder) =>
        builder.Patch(48, 2, static (u, v) => new((u - 0.5f) * (Width - 0.1f), v * 3.1f, Back + 0.07f + 0.05f * MathF.Sin(u * 70)), isTwoSided: true);

    private static void Bottle(ModelBuilder builder, Vector3 foot, Surface glass)
    {
        builder.Surface = glass;
        builder.Lathe(foot, [(0, 0.07f), (0.17f, 0.07f), (0.22f, 0.025f), (0.29f, 0.025f)], 7);
    }

    /// <summary>Three shelves on each side of the keeper, with an item built at every place.</summary>
    private static void Shelves(ModelBuilder builder, Action<Vector3, int> item)
    {
        for (var shelf = 0; shelf < 6; shelf++)
        {
            var middle = new Vector3(shelf % 2 == 0 ? -1.2f : 1.2f, 1.2f + shelf / 2 * 0.5f, Back + 0.24f);
            // Set anew for each board, because the items built on the last one change the surface.
            builder.Surface = Wood;
            builder.Box(middle, new(1.3f, 0.05f, 0.3f), 0.01f);
            // Numbers step by 5 per shelf though only four places are filled. This swaps even and
            // odd between the left and right shelf, so wares chosen by i % 2 don't line up.
            for (var place = 0; place < 4; place++)
                item(middle + new Vector3(place * 0.31f - 0.465f, 0.025f, 0), shelf * 5 + place);
        }
    }
}
