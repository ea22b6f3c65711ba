/*
 * Builds a concrete prison from parametric shapes: settings and lamps come from properties,
 * furniture from CreateProps, and walls, pillars, gates and ceilings from the Build methods. Two
 * private helpers share the ironwork. Bars draws a grating for the loose screen, the sliding gate
 * and the front of a cell, and Cell sets one behind its side walls with a bunk and a steel bowl.
 * The builder keeps its Surface between calls, and Bars leaves it at iron, so callers must set it
 * again before drawing in another material.
 */
namespace GreyBastion.Art;

/// <summary>Floor 9, the cell block: bare concrete, bars, hard white light and red alarm lamps.</summary>
internal sealed class CellBlockTheme : Theme
{
    /// <summary>
    /// The surface named band is the painted stripe shared by walls and pillars, and night is the
    /// black used for the opening behind the gallery bars and for the stain in a cell.
    /// </summary>
    private static readonly Surface concrete = new(Colour.Hex(0x73757A), 0.9f),
        dark = new(Colour.Hex(0x3E4046), 0.9f),
        iron = new(Colour.Hex(0x23252A), 0.45f, 0.85f),
        band = new(Colour.Hex(0x5E2320), 0.75f),
        steel = new(Colour.Hex(0x8A9096), 0.35f, 0.9f),
        mattress = new(Colour.Hex(0x5A584A), 0.95f),
        night = new(Colour.Hex(0x06070A), 0.9f),
        chalk = new(Colour.Hex(0xC8C8C0), 0.95f);

    /// <summary>
    /// The white light also marks the way as the guide colour. The alarm colour is kept for the
    /// wall lamp and the turning beacon.
    /// </summary>
    private static readonly Colour white = Colour.Hex(0xF0F4FF),
        alarm = Colour.Hex(0xFF1E18);

    /// <summary>
    /// No ambient particles are set, so that member keeps its default. Likewise the floor material
    /// and the ambience are not overridden in this class and come from Theme.
    /// </summary>
    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.15f, 1, 0.25f),
            Key = Colour.Hex(0xD0D8E8),
            KeyStrength = 0.3f,
            Sky = Colour.Hex(0x3E424C),
            Ground = Colour.Hex(0x241E20),
            FillStrength = 0.5f,
            Fog = Colour.Hex(0x14151A),
            FogDensity = 0.8f,
            Rim = Colour.Hex(0xD8E0F0),
        };

    public override Colour GuideColour => white;

    public override VentKind Vents => VentKind.Poison;

    public override ShutterKind Shutter => ShutterKind.Bars;

    public override Surface Floor { get; } = new(Colour.Hex(0x5E6066), 0.65f);

    public override Weathering FloorWear => new(0.75f, 0.3f, 0.4f, 3);

    public override Weathering WallWear => new(0.75f, 0.4f, 0, 2.2f);

    public override RoomProp WallLamp { get; } =
        new(
            "alarm",
            PropPlacement.Wall,
            new(0.4f, 0.4f, 0.4f),
            static builder =>
            {
                builder.Surface = iron;
                // The lamp hangs at 3.1 although the declared height is only 0.4, so the size
                // describes the lamp and not the height it hangs at.
                builder.Box(new(0, 3.1f, 0.02f), new(0.34f, 0.34f, 0.26f), 0.03f, Sides.Back);
                builder.Surface = Walls.Light(alarm, 6);
                // Lathe turns its height and radius pairs round the upright axis. A quarter turn
                // about X lays that axis along z, so the dome points out of the wall. Its foot at
                // 0.14 is sunk 0.01 into the housing, whose front is at 0.15.
                builder.At(
                    Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 3.1f, 0.14f),
                    () => builder.Lathe(Vector3.Zero, [(0, 0.11f), (0.08f, 0.1f), (0.13f, 0.04f)], 10)
                );
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 3, 0.7f), alarm, 0.9f, 7.5f, 0.7f)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "spot",
            PropPlacement.Ceiling,
            new(1.2f, 1.2f, 1.2f),
            static builder =>
            {
                builder.Surface = iron;
                builder.Pipe([Vector3.Zero, new(0, -0.6f, 0)], 0.03f, 6);
                // The shade rises from -1.05 to -0.55, past the pipe's end at -0.6, so there is no
                // gap between them.
                builder.Lathe(new(0, -1.05f, 0), [(0, 0.5f), (0.12f, 0.46f), (0.4f, 0.16f), (0.5f, 0.1f)], 16);
                // Three bars each way form the grille. At an offset of 0.22 the mouth, 0.5 in
                // radius, has a half chord of √(0.25 - 0.0484) = 0.449, so bars 0.9 long just
                // reach the rim.
                for (var i = -1; i <= 1; i++)
                {
                    builder.Box(new(i * 0.22f, -1.08f, 0), new(0.025f, 0.03f, 0.9f), 0.005f);
                    builder.Box(new(0, -1.08f, i * 0.22f), new(0.9f, 0.03f, 0.025f), 0.005f);
                }
                builder.Surface = Walls.Light(white, 7);
                builder.Cylinder(new(0, -1.02f, 0), 0.4f, 0.04f, 14);
            }
        )
        {
            Lights = [new(new(0, -1.6f, 0), white, 2, 11)],
        };

    public override RoomProp Portal { get; } =
        new(
            "block door",
            PropPlacement.Wall,
            new(4, 3.6f, 0.7f),
            static builder =>
            {
                Walls.Gate(builder, 3.6f, 3, 3, concrete, dark, 0.5f, 0.8f);
                builder.Surface = steel;
                builder.Box(new(0, 1.5f, 0.06f), new(2.7f, 3, 0.16f), 0.03f, Sides.Hidden);
                builder.Surface = iron;
                // The ribs lie at 0.4, 1.14, 1.88 and 2.62 on a leaf 3 tall. Their backs start at
                // z 0.13, inside the leaf's front at 0.14, so they look welded on.
                for (var i = 0; i < 4; i++)
                    builder.Box(new(0, 0.4f + i * 0.74f, 0.16f), new(2.6f, 0.12f, 0.06f), 0.015f, Sides.Back);
                builder.At(new(0.5f, 1.5f, 0.24f), 0, () => builder.Ring(Vector3.Zero, 0.28f, 0.03f));
            }
        );

    protected override IEnumerable<RoomProp> CreateProps()
    {
        // Suits limits the cell to three kinds of chamber. Passing true makes Cell add its floor
        // stain.
        yield return new("cell", PropPlacement.Wall, new(3, 3, 2.6f), static builder => Cell(builder, true))
        {
            MaxInRow = 3,
            Weight = 2.2f,
            Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Exit,
        };
        yield return new(
            "guard post",
            PropPlacement.Centre,
            new(3.4f, 3, 3.4f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = concrete;
                // The profile reads as height and then radius: a wide foot, a wall at 1.7 up to
                // height 1, and a counter that juts out to 1.8.
                builder.Lathe(Vector3.Zero, [(0, 1.75f), (0.12f, 1.7f), (1, 1.7f), (1.08f, 1.8f), (1.16f, 1.8f)], 8);
                builder.Surface = iron;
                // The half step of 22.5 degrees keeps the posts away from the four lamps at 0, 90,
                // 180 and 270. They run from 1.1 to 2.7, which tucks their ends into the counter
                // and the roof.
                for (var i = 0; i < 8; i++)
                    builder.At(Vector3.Zero, i * 45 + 22.5f, () => builder.Box(new(0, 1.9f, 1.62f), new(0.1f, 1.6f, 0.1f), 0.02f));
                builder.Surface = dark;
                builder.Lathe(new(0, 2.65f, 0), [(0, 1.85f), (0.25f, 1.85f), (0.35f, 1.5f)], 8);
                builder.Surface = Walls.Light(white, 5);
                for (var i = 0; i < 4; i++)
                    builder.At(Vector3.Zero, i * 90, () => builder.Box(new(0, 2.75f, 1.74f), new(0.5f, 0.16f, 0.06f), 0.02f));
            }
        )
        {
            Lights = [new(new(0, 2.5f, 2.4f), white, 1.2f, 8), new(new(0, 2.5f, -2.4f), white, 1.2f, 8)],
            Moving =
            [
                new(
                    PartMotion.Turn,
                    new(0, 3.05f, 0),
                    3.6f,
                    static builder =>
                    {
                        // The beacon is drawn around its own origin, which is placed at 3.05, just
                        // over the roof's top at 3. The shield at z -0.1 stands on the side
                        // opposite the light at z 3, so light and shield have to be moved
                        // together.
                        builder.Surface = dark;
                        builder.Lathe(Vector3.Zero, [(0, 0.2f), (0.06f, 0.2f)], 10);
                        builder.Box(new(0, 0.2f, -0.1f), new(0.26f, 0.3f, 0.04f), 0.01f);
                        builder.Surface = Walls.Light(alarm, 7);
                        builder.Lathe(new(0, 0.06f, 0), [(0, 0.08f), (0.2f, 0.09f), (0.28f, 0.03f)], 8);
                    }
                )
                {
                    Lights = [new(new(0, 0, 3), alarm, 1.3f, 7)],
                },
            ],
        };
        yield return new("bars", PropPlacement.Free, new(3, 2.6f, 0.5f), static builder => Bars(builder, 3, 2.6f)) { IsAligned = true, Weight = 1.2f };
        yield return new(
            "cot",
            PropPlacement.Wall,
            new(2, 0.7f, 0.9f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = iron;
                // It hangs on the wall, a little behind the place where things stand.
                builder.Box(new(0, 0.4f, -0.18f), new(1.9f, 0.06f, 1), 0.012f);
                // Each stay runs from near the front edge of the bed, which is at z 0.32, up to
                // its back plane at -0.68, so the cot appears to be hung from the wall.
                for (var x = -1; x <= 1; x += 2)
                    builder.Beam(new(x * 0.85f, 0.42f, 0.28f), new(x * 0.85f, 1.4f, -0.68f), 0.03f, 0.03f);
                builder.Surface = mattress;
                builder.Box(new(0, 0.49f, -0.16f), new(1.85f, 0.13f, 0.86f), 0.05f);
            }
        )
        {
            Weight = 0.8f,
        };
        yield return new(
            "steel table",
            PropPlacement.Free,
            new(1.8f, 0.8f, 1.8f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = steel;
                builder.Cylinder(Vector3.Zero, 0.09f, 0.76f, 8);
                builder.Box(new(0, 0.78f, 0), new(1, 0.05f, 1), 0.02f);
                for (var i = 0; i < 4; i++)
                {
                    // The arm must reach the stool, whose profile starts at 0.15 and never touches
                    // the floor. The arm ends at height 0.2 on the stool's axis, 0.8 out, so it
                    // visibly carries the seat.
                    builder.Keep(() => builder.Beam(new(0, 0.12f, 0), Angles.Direction(i * 90) * 0.8f + Vector3.UnitY * 0.2f, 0.06f, 0.06f));
                    builder.Lathe(Angles.Direction(i * 90) * 0.8f, [(0.15f, 0.05f), (0.42f, 0.05f), (0.44f, 0.19f), (0.48f, 0.19f)], 10);
                }
            }
        )
        {
            Weight = 0.7f,
        };
        yield return StorageProps.Papers;
        yield return StorageProps.Rubble(concrete);
        foreach (var fixture in Remains.All)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.IsJointed = true;
        Walls.Plain(builder, width, 0, height, concrete);
        builder.IsJointed = false;
        Walls.Band(builder, width, 0, 0.25f, 0.08f, dark, 0.02f);
        builder.Surface = band;
        // Everything but the front is left out, as the stripe is paint and its edges are not meant
        // to show. It covers 1.18 to 1.52, the same heights as on the pillars, so the two must
        // change together.
        builder.Box(new(0, 1.35f, 0.052f), new(width, 0.34f, 0.01f), 0, Sides.All & ~Sides.Front);
        // The gallery needs both width and height. A variant 1 bay that lacks either goes on to
        // the next test, fails it too and stays a plain wall.
        if (variant == 1 && width > 3 && height > 4.4f)
        {
            // An upper gallery with a cell and a railing, narrow enough for the camera to stay before it.
            builder.Surface = dark;
            builder.Box(new(0, 3.55f, 0.19f), new(width, 0.14f, 0.38f), 0.02f, Sides.Left | Sides.Right | Sides.Back);
            builder.Surface = night;
            builder.Box(new(0, height - 0.95f, 0.06f), new(1.7f, 1.5f, 0.02f), 0, Sides.Back);
            builder.Surface = iron;
            // Nine bars run from -0.8 to 0.8. Even ones get detail 0 and odd ones 1, so both end
            // bars belong to the first group and the opening keeps its outline without the second.
            for (var i = 0; i < 9; i++)
                builder.Detail(
                    i % 2,
                    () => builder.Keep(() => builder.Box(new(i * 0.2f - 0.8f, height - 0.95f, 0.1f), new(0.035f, 1.5f, 0.035f), 0, Sides.Top | Sides.Bottom))
                );
            builder.Pipe([new(-width / 2, 4.45f, 0.35f), new(width / 2, 4.45f, 0.35f)], 0.025f, 5);
        }
        else if (variant == 2 && width > 3)
        {
            // Tally marks scratched into the wall.
            builder.Surface = chalk;
            // Whole-number steps place the strokes: i % 8 is the column, i / 8 the row, and i % 8
            // / 4 adds a gap of 0.08 after the fourth. For i = 13 that is column 5 in row 1, at x
            // 0.13 plus noise and y 2.2.
            for (var i = 0; i < 23; i++)
                builder.Detail(
                    1,
                    () =>
                        builder.Box(
                            new(i % 8 * 0.11f + i % 8 / 4 * 0.08f - 0.5f + 0.01f * Noise.Hash(i), 2.5f - i / 8 * 0.3f, 0.053f),
                            new(0.014f, 0.2f, 0.006f),
                            0,
                            Sides.Back
                        )
                );
            // One slanting stroke crosses each full group of four. The 23 strokes make five such
            // groups and three left over, hence five here. The step of 0.52 equals four columns of
            // 0.11 plus the gap, and must follow them.
            for (var i = 0; i < 5; i++)
                builder.Detail(
                    1,
                    () =>
                        builder.At(
                            Matrix4x4.CreateRotationZ(0.5f) * Matrix4x4.CreateTranslation(i % 2 * 0.52f - 0.33f, 2.5f - i / 2 * 0.3f, 0.055f),
                            () => builder.Box(Vector3.Zero, new(0.42f, 0.014f, 0.006f), 0, Sides.Back)
                        )
                );
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = concrete;
        builder.Box(new(0, height / 2, 0.1f), new(0.6f, height, 0.6f), 0.06f, Sides.Top | Sides.Bottom);
        builder.Surface = band;
        // It is 0.01 wider than the pillar, so it stands 0.005 proud on each side and does not
        // share a plane with the concrete.
        builder.Box(new(0, 1.35f, 0.1f), new(0.61f, 0.34f, 0.61f), 0.06f, Sides.Top | Sides.Bottom);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        Walls.Gate(builder, width, opening, height, concrete, dark, 0.44f, 0.7f);
        // A barred gate, slid open.
        builder.At(new(isOnPath ? -width / 2 - 0.5f : width / 2 + 0.5f, 0, 0.3f), 0, () => Bars(builder, 1.4f, opening - 0.1f));
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, dark);
        builder.Surface = concrete;
        // The beam is centred on the panel's edge, so half of its 0.4 depth reaches beyond it. It
        // hangs from 0 to -0.4, and its unseen top and ends are named as sides to skip.
        builder.Box(new(0, -0.2f, depth / 2), new(width, 0.4f, 0.4f), 0.04f, Sides.Top | Sides.Left | Sides.Right);
        builder.Surface = iron;
        builder.Detail(1, () => builder.Pipe([new(0.5f, -0.12f, -depth / 2), new(0.5f, -0.12f, depth / 2)], 0.05f, 6));
    }

    /// <summary>
    /// Draws an upright grating centred on x 0 and standing on y 0; callers move it with At.
    /// </summary>
    private static void Bars(ModelBuilder builder, float width, float height)
    {
        builder.Surface = iron;
        foreach (var y in (ReadOnlySpan<float>)[0.08f, height * 0.45f, height - 0.05f])
            builder.Box(new(0, y, 0), new(width, 0.08f, 0.06f), 0.01f);
        // Rounding down makes the spacing at least 0.17: a width of 3 gives 17 gaps of 0.176 and
        // 18 bars. The width must be 0.17 or more, because a count of 0 would turn the first
        // position into 0 / 0, which is not a number.
        var count = (int)(width / 0.17f);
        for (var i = 0; i <= count; i++)
            builder.Detail(
                i % 2,
                () => builder.Box(new(i * width / count - width / 2, height / 2, 0), new(0.035f, height, 0.035f), 0.006f, Sides.Top | Sides.Bottom)
            );
    }

    /// <summary>
    /// Draws an open-fronted box around the origin, 3 wide and 2.5 deep, with its back towards the
    /// room's wall.
    /// </summary>
    private static void Cell(ModelBuilder builder, bool isLit)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = concrete;
        for (var side = -1; side <= 1; side += 2)
            builder.Box(new(side * 1.42f, 1.45f, 0), new(0.16f, 2.9f, 2.5f), 0.02f, Sides.Hidden);
        builder.Box(new(0, 2.95f, 0), new(3, 0.16f, 2.5f), 0.02f, Sides.Back);
        // The side walls leave 2.68 between them, so a grating of 2.7 is sunk 0.01 into each. Its
        // height of 2.86 stops just under the roof at 2.87.
        builder.At(new(0, 0, 1.2f), 0, () => Bars(builder, 2.7f, 2.86f));
        builder.Surface = iron;
        builder.Box(new(-0.5f, 0.42f, -0.75f), new(1.7f, 0.07f, 0.7f), 0.012f);
        builder.Surface = mattress;
        builder.Box(new(-0.5f, 0.5f, -0.75f), new(1.65f, 0.11f, 0.64f), 0.04f);
        builder.Surface = steel;
        // The profile climbs to the rim at 0.42 and then turns inwards and down to 0.3, which
        // gives the bowl a hollow inside.
        builder.Lathe(new(0.95f, 0, -0.85f), [(0, 0.14f), (0.3f, 0.17f), (0.42f, 0.22f), (0.42f, 0.17f), (0.3f, 0.1f)], 10);
        // The flag decides only about the dark stain that follows, which lies 0.01 above the floor
        // to keep clear of its surface.
        if (!isLit)
            return;
        builder.Surface = night;
        builder.Stain(new(0.2f, 0.01f, 0.1f), 0.5f, 4);
    }
}
