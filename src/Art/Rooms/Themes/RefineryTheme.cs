/*
 * Gives the refinery its light, surfaces, furniture and wall dressing. Properties hold the
 * settings and lamps, CreateProps yields the furniture, and the Build methods draw the bays and
 * their fittings into the ModelBuilder passed in. Shapes take the Surface set before them, so the
 * order of statements decides the colours. Nothing here moves: the props are still models, some
 * with lights of their own. The static surfaces and colours tie the pieces together, with one
 * green for the acid and another for the glow it casts.
 */
namespace GreyBastion.Art;

/// <summary>Floor 11, the refinery: yellow pipes, tanks and pools of green acid.</summary>
internal sealed class RefineryTheme : Theme
{
    private static readonly Surface yellow = new(Colour.Hex(0xC8A024), 0.45f, 0.3f),
        tank = new(Colour.Hex(0x6A7458), 0.5f, 0.4f),
        rust = new(Colour.Hex(0x6A3E20), 0.8f, 0.4f),
        steel = new(Colour.Hex(0x444A42), 0.5f, 0.65f),
        concrete = new(Colour.Hex(0x5E6050), 0.9f),
        acid = new(Colour.Hex(0x5E9E1C), 0.05f, 0, 0.5f),
        dark = new(Colour.Hex(0x23271F), 0.7f, 0.4f),
        red = new(Colour.Hex(0xA82A18), 0.5f, 0.2f);

    /// <summary>
    /// Poison lights the vat, the tank's gauge and the spill, while lamp colours both the bulbs and
    /// the light they give.
    /// </summary>
    private static readonly Colour poison = Colour.Hex(0xA8F040),
        lamp = Colour.Hex(0xFFE09A);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(-0.35f, 1, -0.2f),
            Key = Colour.Hex(0xD8D8A0),
            KeyStrength = 0.35f,
            Sky = Colour.Hex(0x4A5438),
            Ground = Colour.Hex(0x2C3020),
            FillStrength = 0.8f,
            Fog = Colour.Hex(0x222A14),
            FogDensity = 1.1f,
            Rim = Colour.Hex(0xE0E8A0),
        };

    public override Colour GuideColour => Colour.Hex(0xFFB020);

    public override VentKind Vents => VentKind.Poison;

    public override ShutterKind Shutter => ShutterKind.Blast;

    /// <summary>
    /// Only the surface is set here. Ground is not overridden, so the floor material stays whatever
    /// Theme gives.
    /// </summary>
    public override Surface Floor { get; } = new(Colour.Hex(0x55574A), 0.6f);

    public override string Ambience => "Works";

    public override Weathering FloorWear => new(0.85f, 0.3f, 0.6f, 2);

    public override Weathering WallWear => new(0.85f, 0.5f, 0, 2);

    public override RoomProp WallLamp { get; } =
        new(
            "caged lamp",
            PropPlacement.Wall,
            new(0.4f, 0.5f, 0.4f),
            static builder =>
            {
                builder.Surface = steel;
                builder.Box(new(0, 3, 0), new(0.26f, 0.26f, 0.24f), 0.02f, Sides.Back);
                // The turn makes local +y point out of the wall and the shift then sets the origin
                // on the box's front face, at z 0.12. Heights inside the callback are therefore
                // distances from the wall fitting.
                builder.At(
                    Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 3, 0.12f),
                    () =>
                    {
                        builder.Surface = Walls.Light(lamp, 6);
                        builder.Lathe(Vector3.Zero, [(0, 0.08f), (0.14f, 0.09f), (0.22f, 0.03f)], 8);
                        builder.Surface = steel;
                        for (var i = 0; i < 4; i++)
                            builder.Detail(
                                1,
                                () =>
                                    builder.Pipe(
                                        [Angles.Direction(i * 90) * 0.12f, Angles.Direction(i * 90) * 0.12f + Vector3.UnitY * 0.18f, new(0, 0.28f, 0)],
                                        0.01f,
                                        4
                                    )
                            );
                    }
                );
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 2.9f, 0.7f), lamp, 1, 8)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "lamp rail",
            PropPlacement.Ceiling,
            new(2.2f, 1.2f, 0.5f),
            static builder =>
            {
                builder.Surface = steel;
                for (var i = -1; i <= 1; i += 2)
                {
                    builder.Pipe([new(i * 0.8f, 0, 0), new(i * 0.8f, -0.8f, 0)], 0.02f, 5);
                    builder.Lathe(new(i * 0.8f, -1.05f, 0), [(0, 0.3f), (0.08f, 0.26f), (0.24f, 0.06f)], 12);
                }
                builder.Surface = Walls.Light(lamp, 6);
                // A second loop lets the glowing surface be set once, after the steel is done. The
                // bulbs start 0.05 below the shades' rims so that they show from the side.
                for (var i = -1; i <= 1; i += 2)
                    builder.Lathe(new(i * 0.8f, -1.1f, 0), [(0, 0.06f), (0.07f, 0.13f)], 8);
            }
        )
        {
            // One light midway between the bulbs serves for both.
            Lights = [new(new(0, -1.5f, 0), lamp, 1.5f, 10)],
        };

    public override RoomProp Portal { get; } =
        new(
            "pressure door",
            PropPlacement.Wall,
            new(4, 3.8f, 0.8f),
            static builder =>
            {
                Walls.Gate(builder, 3.6f, 3.2f, 3.2f, concrete, yellow, 0.4f, 0.8f);
                builder.Surface = steel;
                builder.Box(new(0, 1.6f, 0.05f), new(2.8f, 3.2f, 0.2f), 0.05f, Sides.Hidden);
                builder.Surface = red;
                builder.Ring(new(0, 1.6f, 0.36f), 0.5f, 0.045f, 16);
                // Each bar spans the whole wheel, so three bars 60 degrees apart make six spokes.
                // They are turned about their own middle before being raised to 1.6; the other
                // order would swing them round the floor. At 0.96 long, their ends stop inside the
                // rim's tube.
                for (var i = 0; i < 3; i++)
                    builder.At(
                        Matrix4x4.CreateRotationZ(i * MathF.PI / 3) * Matrix4x4.CreateTranslation(0, 1.6f, 0.34f),
                        () => builder.Box(Vector3.Zero, new(0.96f, 0.05f, 0.04f), 0.01f)
                    );
            }
        );

    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new(
            "vat",
            PropPlacement.Centre,
            new(4, 2.6f, 4),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = tank;
                // The profile climbs the outside, crosses the lip at 1.36 and comes back down the
                // inside to 1.1. It has no inner floor: the acid, whose top is at 1.16, hides
                // where the wall ends. Lower the acid and the profile must go deeper.
                builder.Lathe(Vector3.Zero, [(0, 1.85f), (0.1f, 1.75f), (1.2f, 1.75f), (1.26f, 1.9f), (1.36f, 1.9f), (1.36f, 1.68f), (1.1f, 1.66f)], 22);
                builder.Surface = acid;
                builder.Cylinder(new(0, 1, 0), 1.67f, 0.16f, 20);
                builder.Surface = yellow;
                // The same two pipes are drawn twice, half a turn apart. The first climbs outside
                // the vat, crosses the lip and ends at 1.7, above the acid; the second drops in
                // from high overhead.
                for (var i = 0; i < 2; i++)
                    builder.At(
                        Vector3.Zero,
                        i * 180,
                        () =>
                        {
                            builder.Pipe([new(0.7f, 0.2f, 2), new(0.7f, 2.2f, 2), new(0.7f, 2.2f, 1.2f), new(0.7f, 1.7f, 1.2f)], 0.15f, 9);
                            builder.Pipe([new(-0.6f, 5.4f, 0.3f), new(-0.6f, 1.8f, 0.3f)], 0.12f, 8);
                        }
                    );
                builder.Surface = rust;
                // Ten ribs, 36 degrees apart, cover the wall's straight stretch from 0.1 to 1.2.
                // Their middle at 1.77 sets the inner face just inside the wall's 1.75, so no gap
                // shows.
                for (var i = 0; i < 10; i++)
                    builder.Detail(1, () => builder.At(Vector3.Zero, i * 36, () => builder.Box(new(0, 0.65f, 1.77f), new(0.06f, 1.1f, 0.05f), 0.01f)));
            }
        )
        {
            Lights = [new(new(0, 1.9f, 0), poison, 2.2f, 9, 0.08f)],
            Colliders = [(new(0, 1.3f, 0), new(3.4f, 2.6f, 3.4f))],
        };
        yield return new(
            "tank",
            PropPlacement.Wall,
            new(2, 3.8f, 2),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = tank;
                // The tank's bottom is 0.3 off the floor, leaving room for the legs and the drain.
                builder.Lathe(Vector3.Zero, [(0.3f, 0.3f), (0.5f, 0.85f), (0.7f, 0.92f), (3.1f, 0.92f), (3.4f, 0.8f), (3.65f, 0.2f)], 18);
                builder.Surface = yellow;
                builder.Lathe(Vector3.Zero, [(1.7f, 0.94f), (2.1f, 0.94f)], 18, isBand: true);
                builder.Surface = steel;
                // Starting at 45 degrees puts the legs on the diagonals and leaves the front clear
                // for the drain pipe. They are 0.7 tall and run up into the tank's curved
                // underside, so their tops are hidden.
                for (var i = 0; i < 4; i++)
                    builder.Box(Angles.Direction(45 + i * 90) * 0.72f + Vector3.UnitY * 0.35f, new(0.14f, 0.7f, 0.14f), 0.02f, Sides.Bottom);
                builder.Pipe([new(0, 0.4f, 0.2f), new(0, 0.25f, 1), new(0, 0.05f, 1)], 0.09f, 8);
                builder.Surface = acid;
                // At x 0.3 the round wall of radius 0.92 lies at z of about 0.87, so this strip
                // sits half in and half out of it. Moving it sideways needs a new z.
                builder.Box(new(0.3f, 2.7f, 0.87f), new(0.08f, 0.5f, 0.04f), 0.01f);
            }
        )
        {
            MaxInRow = 2,
            Lights = [new(new(0.3f, 2.6f, 1.5f), poison, 0.5f, 4)],
        };
        yield return new(
            "manifold",
            PropPlacement.Wall,
            new(2.6f, 2.6f, 0.8f),
            static builder =>
            {
                builder.Surface = yellow;
                for (var i = 0; i < 4; i++)
                {
                    // Every other one feeds the pipe above; the rest lead into the wall.
                    var (x, top, end) = (i * 0.6f - 0.9f, i % 2 == 0 ? 0.9f : 2.1f, i % 2 == 0 ? -0.65f : 0);
                    // Pipes 0 and 2 go up to 0.9 and straight back to z -0.65. Pipes 1 and 3 stop
                    // at 1.95 and slant to y 2.1, z 0, the middle of the cross pipe drawn next.
                    builder.Pipe([new(x, 0, 0.1f), new(x, top - (i % 2 * 0.15f), 0.1f), new(x, top, end)], 0.11f, 8);
                }
                builder.Pipe([new(-1.25f, 2.1f, 0), new(1.25f, 2.1f, 0)], 0.14f, 9, isClosed: true);
                builder.Surface = steel;
                for (var i = 0; i < 4; i++)
                    builder.Detail(1, () => builder.Lathe(new(i * 0.6f - 0.9f, 0.45f, 0.1f), [(0, 0.17f), (0.08f, 0.17f)], 9));
                builder.Surface = red;
                for (var i = 0; i < 4; i++)
                {
                    // Handwheels sit at 0.7 on the short pipes, which turn off at 0.9, and at 1.0
                    // on the tall ones. Declared inside the loop, hub is a fresh variable in each
                    // pass, so the lambdas below keep their own value.
                    var hub = new Vector3(i * 0.6f - 0.9f, 0.7f + i % 2 * 0.3f, 0.32f);
                    builder.Ring(hub, 0.16f, 0.02f, 10);
                    builder.Detail(1, () => builder.Box(hub, new(0.32f, 0.03f, 0.03f), 0.005f));
                    // The stem runs from z 0.15 to 0.33, from inside the pipe, whose front is at
                    // 0.21, to the wheel.
                    builder.Detail(1, () => builder.Box(hub - Vector3.UnitZ * 0.08f, new(0.05f, 0.05f, 0.18f), 0.01f));
                }
            }
        );
        yield return new(
            "pipe stack",
            PropPlacement.Free,
            new(2.6f, 1, 1.2f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                for (var i = 0; i < 6; i++)
                {
                    builder.Surface = i % 2 == 0 ? rust : yellow;
                    // Stacks the six pipes in rows of three, two and one: i 0 to 2, then 3 and 4,
                    // then 5.
                    var (row, column) =
                        i < 3 ? (0, i)
                        : i < 5 ? (1, i - 3)
                        : (2, 0);
                    // Centres each row: z is -0.38, 0 and 0.38 at the bottom, -0.19 and 0.19
                    // above, then 0. Dividing by 2f matters, as whole-number division would lose
                    // the half step in the middle row. Pipes of radius 0.19 touch at 0.38 apart,
                    // and rows 0.33 apart nestle in the gaps.
                    var z = (column - (2 - row) / 2f) * 0.38f;
                    builder.Pipe([new(-1.25f, 0.19f + row * 0.33f, z), new(1.25f, 0.19f + row * 0.33f, z)], 0.19f, 10, isClosed: true);
                }
            }
        );
        yield return new(
            "spill",
            PropPlacement.Floor,
            new(2, 0.1f, 2),
            static builder =>
            {
                builder.Surface = acid;
                builder.Stain(Vector3.Zero, 0.8f, 7);
                builder.Stain(new(0.9f, 0, 0.5f), 0.2f, 3);
            }
        )
        {
            Lights = [new(new(0, 0.5f, 0), poison, 0.6f, 4)],
        };
        yield return StorageProps.Drums(yellow, red);
        yield return StorageProps.Rubble(concrete);
        foreach (var fixture in Remains.All)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // Joints apply to the concrete only, so the flag is cleared before the dark band along the
        // foot of the wall.
        builder.IsJointed = true;
        Walls.Plain(builder, width, 0, height, concrete);
        builder.IsJointed = false;
        Walls.Band(builder, width, 0, 0.4f, 0.12f, dark, 0.03f);
    }

    protected override void BuildPipes(ModelBuilder builder, float width, float height, int variant)
    {
        // The two upper pipes run in every variant, at heights measured from the top. Variant 0
        // differs only in its red second pipe, and variant 1 adds a low one.
        Walls.Pipe(builder, width, height - 0.6f, 0.17f, yellow, steel, 0.04f);
        Walls.Pipe(builder, width, height - 1.15f, 0.11f, variant == 0 ? red : tank, steel);
        if (variant == 1)
            Walls.Pipe(builder, width, 0.75f, 0.1f, yellow, steel, 0.03f);
        if (variant == 2 && width > 3)
        {
            builder.Surface = yellow;
            // Branches off at the upper pipe's height, drops to 1.2, steps sideways and goes on to
            // the floor. It needs a height above 1.8 to run downwards. The red wheel sits at x
            // -0.2, halfway along the sideways step.
            builder.Pipe([new(-0.8f, height - 0.6f, 0.2f), new(-0.8f, 1.2f, 0.2f), new(0.4f, 1.2f, 0.2f), new(0.4f, 0, 0.2f)], 0.1f, 8);
            builder.Surface = red;
            builder.Ring(new(-0.2f, 1.2f, 0.32f), 0.2f, 0.02f, 12);
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = steel;
        builder.Box(new(0, height / 2, 0.05f), new(0.4f, height, 0.06f), 0.01f, Sides.Top | Sides.Bottom);
        builder.Box(new(0, height / 2, 0.4f), new(0.4f, height, 0.06f), 0.01f, Sides.Top | Sides.Bottom);
        // Joins the two plates into an H-shaped girder. It spans z 0.06 to 0.38 and so bites
        // slightly into both, leaving no seam; moving a plate means resizing this too.
        builder.Box(new(0, height / 2, 0.22f), new(0.07f, height, 0.32f), 0, Sides.Top | Sides.Bottom);
        builder.Surface = concrete;
        builder.Box(new(0, 0.2f, 0.2f), new(0.7f, 0.4f, 0.7f), 0.05f, Sides.Bottom);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // The trim shows the way: yellow on the path, plain steel elsewhere.
        Walls.Gate(builder, width, opening, height, concrete, isOnPath ? yellow : steel, 0.36f, 0.7f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, dark);
        builder.Surface = steel;
        builder.Box(new(0, -0.18f, depth / 2), new(width, 0.36f, 0.18f), 0.02f, Sides.Top | Sides.Left | Sides.Right);
        builder.Surface = variant == 0 ? yellow : red;
        // The pipe's place does not depend on the variant, so it runs on unbroken through panels
        // laid end to end; only its colour changes.
        builder.Pipe([new(-0.7f, -0.45f, -depth / 2), new(-0.7f, -0.45f, depth / 2)], 0.16f, 8, isClosed: true);
        builder.Surface = tank;
        builder.Detail(1, () => builder.Pipe([new(0.9f, -0.3f, -depth / 2), new(0.9f, -0.3f, depth / 2)], 0.1f, 7));
    }
}
