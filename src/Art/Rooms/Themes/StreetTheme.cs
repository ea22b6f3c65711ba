/*
 * Builds a night street out of house fronts, on top of what the wasteland theme provides. The
 * variant of a bay selects a row of the houses table and also decides the joints, the number of
 * storeys and the kind of ground floor, so a variant always gives the same house. BuildBay raises
 * the wall and its bands, then calls Entrance for the ground floor and Window for the storeys
 * above; Entrance adds an Awning to the shops. Chambers below LowestHouse get neither fronts nor
 * pillars.
 */
namespace GreyBastion.Art;

/// <summary>The last street before the tower, at night: tall house fronts, a cold moon, and warm light along the way.</summary>
internal sealed class StreetTheme : WastelandTheme
{
    /// <summary>Below this height a chamber has no house fronts, because something else ends the street there.</summary>
    private const float LowestHouse = 2;

    private static readonly Surface stone = new(Colour.Hex(0x747A80), 0.85f),
        shutter = new(Colour.Hex(0x5C6468), 0.5f, 0.5f),
        door = new(Colour.Hex(0x3E4C3C), 0.6f),
        board = new(Colour.Hex(0x6A5840), 0.9f),
        iron = new(Colour.Hex(0x2C3036), 0.5f, 0.6f);

    /// <summary>The fronts of the houses, and their frames.</summary>
    private static readonly (Surface Front, Surface Frame, Colour Awning)[] houses =
    [
        (new(Colour.Hex(0x8A5240), 0.9f), new(Colour.Hex(0xA8A290), 0.8f), Colour.Hex(0x2E5A50)),
        (new(Colour.Hex(0x9A8A68), 0.95f), new(Colour.Hex(0x5A4634), 0.8f), Colour.Hex(0x8A3228)),
        (new(Colour.Hex(0x66788A), 0.95f), new(Colour.Hex(0xB0B0A8), 0.8f), Colour.Hex(0xA08030)),
        (new(Colour.Hex(0x6A4A42), 0.9f), new(Colour.Hex(0x847C70), 0.8f), Colour.Hex(0x34506E)),
        (new(Colour.Hex(0xA09C8C), 0.95f), new(Colour.Hex(0x46565E), 0.8f), Colour.Hex(0x6A3A54)),
    ];

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.2f, 1, -0.7f),
            Key = Colour.Hex(0xA8BEE8),
            KeyStrength = 0.95f,
            Sky = Colour.Hex(0x54627E),
            Ground = Colour.Hex(0x4C4A56),
            FillStrength = 1.7f,
            Fog = Colour.Hex(0x1A2230),
            FogDensity = 0.3f,
            Rim = Colour.Hex(0x9CB4E0),
            AmbientParticles = new(Colour.Hex(0xFF9A48), 240, 0.018f, 0.3f, 3),
        };

    /// <summary>
    /// Tied to the table because BuildBay indexes it with the variant, which must lie between 0 and
    /// 4 here. A house added to the table is counted without further change, and Entrance gives it
    /// a door beside a window.
    /// </summary>
    public override int Bays => houses.Length;

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        if (height < LowestHouse)
            return;
        const float Storey = 2.9f,
            Ground = 3.2f;
        var (front, frame, awning) = houses[variant];
        // The cast drops the fraction and odd variants gain one storey, which breaks up the roof
        // line. A height of 10 gives 6.8 / 2.9, so 2 storeys and a top at 9.5, or 3 and 12.4 for
        // an odd variant; the front may thus exceed the given height.
        var storeys = (int)((height - Ground) / Storey) + variant % 2;
        var top = Ground + storeys * Storey + 0.5f;
        builder.OccludeByPlane(Vector3.UnitY);
        builder.IsJointed = variant % 3 == 0;
        Walls.Plain(builder, width, 0, top, front);
        // The builder keeps this flag, so it is cleared at once; otherwise the bands and the
        // windows would be built with it too.
        builder.IsJointed = false;
        Walls.Band(builder, width, 0, 0.5f, 0.12f, stone, 0.03f);
        Walls.Band(builder, width, Ground, 0.18f, 0.18f, frame, 0.03f);
        Walls.Band(builder, width, top - 0.15f, 0.3f, 0.34f, frame, 0.05f);
        // A narrow bay keeps its wall and bands but has no room for a door or windows.
        if (width < 3)
            return;
        Entrance(builder, variant, frame, awning);
        for (var storey = 0; storey < storeys; storey++)
        for (var side = -1; side <= 1; side += 2)
        {
            // Depends only on variant, storey and side, so equal bays light the same windows.
            // Adding 90 makes a second draw for the boards, independent of the light, so a window
            // can be lit and boarded at once.
            var seed = variant * 17 + storey * 5 + side;
            var at = new Vector3(side * width / 4, Ground + 1.55f + storey * Storey, 0.05f);
            Window(builder, at, new(1, 1.5f), frame, isLit: Noise.Hash(seed) < 0.16f, isBoarded: Noise.Hash(seed + 90) < 0.2f);
        }
    }

    /// <summary>The ground floor: a shop behind its shutter, a shop window, or a door beside a window.</summary>
    private static void Entrance(ModelBuilder builder, int variant, Surface frame, Colour awning)
    {
        if (variant is 0 or 2)
        {
            builder.At(new(0, 0, 0.02f), 0, () => Walls.Ribs(builder, 2.6f, 0.1f, 2.3f, shutter, 0.2f));
            Awning(builder, 2.9f, awning);
        }
        else if (variant == 4)
        {
            Window(builder, new(0.35f, 1.45f, 0.05f), new(2.1f, 1.5f), frame, isLit: true, isBoarded: false);
            builder.Surface = door;
            builder.Box(new(-1.3f, 1.1f, 0.08f), new(0.9f, 2.2f, 0.08f), 0.02f, Sides.Back);
            Awning(builder, 3.6f, awning);
        }
        else
        {
            builder.Surface = frame;
            builder.Box(new(-0.8f, 1.2f, 0.07f), new(1.3f, 2.4f, 0.1f), 0.02f, Sides.Back);
            builder.Surface = door;
            builder.Box(new(-0.8f, 1.12f, 0.13f), new(1, 2.2f, 0.04f), 0.01f, Sides.Back);
            Window(builder, new(0.9f, 1.6f, 0.05f), new(1.1f, 1.3f), frame, isLit: false, isBoarded: variant == 1);
        }
    }

    // Steep, so that it leaves room for a camera beside the wall.
    private static void Awning(ModelBuilder builder, float width, Colour colour)
    {
        const int Stripes = 8;
        for (var i = 0; i < Stripes; i++)
        {
            builder.Surface = new(i % 2 == 0 ? colour : Colour.Hex(0xA09A8A), 0.95f);
            // Stripe centres run from half a stripe inside one end to half a stripe inside the
            // other: for a width of 2.9, from -1.27 to 1.27. The slope of 1.28 radians, about 73
            // degrees, drops 0.77 but reaches out only 0.23.
            builder.At(
                Matrix4x4.CreateRotationX(1.28f) * Matrix4x4.CreateTranslation((i + 0.5f) * width / Stripes - width / 2, 2.72f, 0.16f),
                // Each stripe is narrow, but together they are most of a shop's colour.
                () => builder.Keep(() => builder.Box(Vector3.Zero, new(width / Stripes, 0.03f, 0.8f), 0, Sides.Left | Sides.Right))
            );
        }
    }

    private static void Window(ModelBuilder builder, Vector3 at, Vector2 size, Surface frame, bool isLit, bool isBoarded) =>
        builder.At(
            at,
            0,
            () =>
            {
                builder.Surface = frame;
                builder.Box(new(0, 0, 0.02f), new(size.X + 0.22f, size.Y + 0.22f, 0.08f), 0.02f, Sides.Back);
                builder.Box(new(0, -size.Y / 2 - 0.14f, 0.1f), new(size.X + 0.4f, 0.1f, 0.24f), 0.02f, Sides.Back);
                Vehicles.Glass(builder, size, 0.065f, isLit);
                // The bars of a lit window are dark iron, so they stand out against the glow;
                // otherwise they match the frame.
                builder.Surface = isLit ? iron : frame;
                builder.Detail(1, () => builder.Box(new(0, 0, 0.07f), new(0.05f, size.Y, 0.04f), 0, Sides.Back | Sides.Top | Sides.Bottom));
                builder.Detail(1, () => builder.Box(new(0, size.Y * 0.18f, 0.07f), new(size.X, 0.05f, 0.04f), 0, Sides.Back | Sides.Left | Sides.Right));
                // Set even when there are no boards, so whoever calls Window must choose a surface
                // again before drawing more.
                builder.Surface = board;
                if (isBoarded)
                    for (var i = -1; i <= 1; i++)
                        builder.At(
                            Matrix4x4.CreateRotationZ(0.12f * i + 0.05f) * Matrix4x4.CreateTranslation(0, i * size.Y * 0.3f, 0.1f),
                            () => builder.Box(Vector3.Zero, new(size.X + 0.25f, 0.2f, 0.04f), 0.01f)
                        );
            }
        );

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        // Uses the same limit as BuildBay, so that no pillars are left standing where the fronts
        // are missing.
        if (height >= LowestHouse)
            base.BuildPillar(builder, height);
    }
}
