/*
 * Describes one floor's rooms as settings plus modelling callbacks that draw on a ModelBuilder.
 * The properties give mood, wear, lamps and the portal, CreateProps yields the furniture, and the
 * Build methods shape bays, pillars, gates and ceiling panels to the sizes they are given. The
 * builder keeps its Surface between calls, so each material must be set ahead of the shapes that
 * wear it. Glowing parts use a surface from Walls.Light, and props list their light sources
 * separately, so the two have to be kept in step by hand. The open cabinet also has two states,
 * with its own shapes and lights for each.
 */
namespace GreyBastion.Art;

/// <summary>Floor 4, the switch halls: rows of electrical cabinets, thick cables and flickering blue light.</summary>
internal sealed class SwitchHallsTheme : Theme
{
    /// <summary>
    /// The callbacks are static lambdas and cannot reach an instance, so the shared materials have
    /// to be static. So do those used by the property initialisers.
    /// </summary>
    private static readonly Surface tile = new(Colour.Hex(0x5D6E70), 0.4f),
        enamel = new(Colour.Hex(0x3E6468), 0.45f, 0.25f),
        dark = new(Colour.Hex(0x1D2429), 0.5f, 0.5f),
        grey = new(Colour.Hex(0x5A646B), 0.5f, 0.4f),
        rubber = new(Colour.Hex(0x111418), 0.75f),
        yellow = new(Colour.Hex(0xD2A21E), 0.55f),
        copper = new(Colour.Hex(0xC27A42), 0.3f, 1),
        china = new(Colour.Hex(0xC9CFCB), 0.25f);

    private static readonly Colour blue = Colour.Hex(0x5FD8FF),
        green = Colour.Hex(0x4AFF8A),
        amber = Colour.Hex(0xFFB030),
        red = Colour.Hex(0xFF3A2A);

    /// <summary>
    /// The mood is built once per theme object, whereas the wear properties further down make a new
    /// value on each read.
    /// </summary>
    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.3f, 1, 0.4f),
            Key = Colour.Hex(0xA8D8E0),
            KeyStrength = 0.45f,
            Sky = Colour.Hex(0x46707E),
            Ground = Colour.Hex(0x24343C),
            FillStrength = 0.75f,
            Fog = Colour.Hex(0x0E1C22),
            FogDensity = 0.85f,
            Rim = Colour.Hex(0x70D0E8),
        };

    public override Colour GuideColour => amber;

    public override VentKind Vents => VentKind.Steam;

    public override Surface Floor { get; } = new(Colour.Hex(0x667476), 0.35f);

    public override FloorMaterial Ground => FloorMaterial.Tile;

    public override string Ambience => "Wires";

    public override Weathering FloorWear => new(0.55f, 0.2f, 0.3f, 0.6f);

    public override Weathering WallWear => new(0.5f, 0.3f, 0, 0.4f);

    /// <summary>
    /// The light hangs in front of the wall at z 0.6 while the tube itself sits close to it at
    /// 0.07, so the glow falls on the wall and into the room.
    /// </summary>
    public override RoomProp WallLamp { get; } =
        new("tube", PropPlacement.Wall, new(1.4f, 0.3f, 0.3f), static builder => Walls.Tube(builder, new(0, 3.1f, 0.07f), 1.2f, dark, blue))
        {
            IsSolid = false,
            Lights = [new(new(0, 2.9f, 0.6f), blue, 1, 8, 0.05f)],
        };

    /// <summary>
    /// The prop is measured downwards from its mounting point: y 0 is the ceiling and the parts
    /// have negative heights, down to -1.05 at the tubes.
    /// </summary>
    public override RoomProp HangingLamp { get; } =
        new(
            "tubes",
            PropPlacement.Ceiling,
            new(2.6f, 1, 0.6f),
            static builder =>
            {
                builder.Surface = dark;
                // The wires stand at x -1 and 1, inside the housing's half width of 1.2, and stop
                // at y -0.9, which is the top of the housing.
                for (var side = -1; side <= 1; side += 2)
                    builder.Keep(() => builder.Pipe([new(side, 0, 0), new(side, -0.9f, 0)], 0.012f, 5));
                builder.Box(new(0, -0.95f, 0), new(2.4f, 0.1f, 0.5f), 0.02f);
                builder.Surface = Walls.Light(blue);
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(0, -1.02f, side * 0.13f), new(2.2f, 0.06f, 0.07f), 0.02f);
            }
        )
        {
            Lights = [new(new(0, -1.4f, 0), blue, 1.3f, 10, 0.35f)],
        };

    /// <summary>
    /// The opening is 3 wide and 3 high, and the green sign at y 3.12 sits above it. The light
    /// below shares its colour.
    /// </summary>
    public override RoomProp Portal { get; } =
        new(
            "lift",
            PropPlacement.Wall,
            new(3.8f, 3.6f, 0.6f),
            static builder =>
            {
                Walls.Gate(builder, 3.4f, 3, 3, tile, dark, 0.4f, 0.7f);
                builder.Surface = grey;
                // The leaves run from 0.02 to 1.28 on either side of the middle. The 0.04 between
                // them is hidden by the yellow strip, which is 0.1 wide.
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 0.65f, 1.5f, 0.03f), new(1.26f, 3, 0.1f), 0.02f, Sides.Hidden);
                builder.Surface = yellow;
                builder.Box(new(0, 1.5f, 0.09f), new(0.1f, 3, 0.02f), 0, Sides.Back);
                builder.Surface = Walls.Light(green);
                builder.Box(new(0, 3.12f, 0.4f), new(0.5f, 0.14f, 0.05f), 0.02f);
            }
        )
        {
            Lights = [new(new(0, 2.9f, 0.9f), green, 0.9f, 6)],
        };

    /// <summary>
    /// The body runs as the caller enumerates, and the callbacks are only passed along, so no shape
    /// is drawn by this method itself.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new(
            "transformer",
            PropPlacement.Centre,
            new(3.6f, 3.4f, 3),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = grey;
                builder.Box(new(0, 0.15f, 0), new(3.4f, 0.3f, 2.8f), 0.04f, Sides.Bottom);
                builder.Surface = enamel;
                // The tank spans y 0.22 to 2.1. It sinks 0.08 into the plinth, whose top is at
                // 0.3, so the plinth's rounded edge leaves no gap. The top at 2.1 must stay level
                // with the foot of the insulators.
                builder.Box(new(0, 1.16f, 0), new(2, 1.88f, 1.5f), 0.06f, Sides.Bottom);
                // Each side gets seven fins, 0.3 apart from x -0.9 to 0.9. Their inner edge at
                // 0.74 lies just within the tank's face at 0.75.
                for (var side = -1; side <= 1; side += 2)
                for (var i = 0; i < 7; i++)
                    builder.Box(new(i * 0.3f - 0.9f, 1.15f, side * 1.05f), new(0.07f, 1.5f, 0.62f), 0.015f);
                for (var i = -1; i <= 1; i++)
                {
                    builder.Surface = china;
                    // The pairs are height above the foot and radius; the swings between wide and
                    // narrow make the ribs of the insulator. The last height, 0.64, added to 2.1
                    // gives the 2.74 at which the glowing cap stands.
                    builder.Lathe(
                        new(i * 0.62f, 2.1f, 0),
                        [
                            (0, 0.16f),
                            (0.1f, 0.2f),
                            (0.16f, 0.1f),
                            (0.26f, 0.18f),
                            (0.32f, 0.09f),
                            (0.42f, 0.16f),
                            (0.48f, 0.08f),
                            (0.58f, 0.14f),
                            (0.64f, 0.05f),
                        ],
                        12
                    );
                    builder.Surface = Walls.Light(blue, 5);
                    builder.Lathe(new(i * 0.62f, 2.74f, 0), [(0, 0.06f), (0.07f, 0.1f), (0.14f, 0.05f)], 8);
                    builder.Surface = rubber;
                    // The factors 0.62, 0.7 and 0.8 spread the three cables as they rise: the
                    // outer ones go from x 0.62 to 0.8, while the middle one stays at x 0. They
                    // end at y 5.6, beyond the prop's own height.
                    builder.Pipe([new(i * 0.62f, 2.85f, 0), new(i * 0.7f, 3.7f, 0.2f), new(i * 0.8f, 5.6f, 0.3f)], 0.05f, 6);
                }
                builder.Surface = yellow;
                builder.Box(new(0, 1.35f, 0.77f), new(0.5f, 0.4f, 0.02f), 0, Sides.Back);
            }
        )
        {
            Lights = [new(new(0, 3, 0), blue, 1.6f, 9, 0.7f)],
        };
        yield return new("cabinet", PropPlacement.Wall, new(1.1f, 2.3f, 0.7f), static builder => Cabinet(builder, enamel, 1))
        {
            MaxInRow = 5,
            Weight = 1.6f,
            Lights = [new(new(0, 1.9f, 0.9f), green, 0.16f, 2.5f)],
        };
        // This callback draws what is common to both states: shell, door and wires. Whatever
        // differs between them belongs in Switched, or it would show in both.
        yield return new(
            "open cabinet",
            PropPlacement.Wall,
            new(1.1f, 2.3f, 0.7f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = dark;
                builder.Box(new(0, 1.15f, -0.28f), new(1, 2.3f, 0.06f), 0.01f, Sides.Hidden);
                builder.Surface = enamel;
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 0.5f, 1.15f, 0), new(0.05f, 2.3f, 0.62f), 0.01f, Sides.Bottom);
                builder.Box(new(0, 2.27f, 0), new(1.04f, 0.06f, 0.62f), 0.01f);
                // The panel's centre is shifted by half its width, 0.48, so that its edge lies on
                // the pivot. Without the shift the door would turn about its middle and cut
                // through the cabinet.
                builder.At(new(0.52f, 1.15f, 0.3f), -62, () => builder.Box(new(0.48f, 0, 0), new(0.96f, 2.2f, 0.04f), 0.01f));
                for (var i = 0; i < 9; i++)
                {
                    // The nine wires fall into three of each colour, as i % 3 runs through 0, 1
                    // and 2 three times.
                    builder.Surface = (i % 3) switch
                    {
                        0 => copper,
                        1 => rubber,
                        _ => new(Colour.Hex(0x8A1F1A), 0.6f),
                    };
                    // Wires start at one height, 2, and end at different ones. With noise from 0
                    // to 1 the ends lie at y 0.3 to 1.3 and z 0.05 to 0.35, in front of their
                    // starts at z -0.2.
                    builder.Rope(
                        new(Noise.Hash(i) * 0.8f - 0.4f, 2, -0.2f),
                        new(Noise.Hash(i + 9) * 0.9f - 0.45f, 0.3f + Noise.Hash(i + 5), 0.05f + Noise.Hash(i + 3) * 0.3f),
                        0.25f,
                        0.014f,
                        5
                    );
                }
            }
        )
        {
            Weight = 0.5f,
            // A blow sets the sparking wires on fire.
            Switched = new(
                SwitchCause.Blow,
                static builder =>
                {
                    // The spark sets its own Surface, so it doesn't depend on which wire colour
                    // was used last.
                    builder.Surface = Walls.Light(blue, 6);
                    builder.Box(new(0.1f, 1.2f, -0.1f), new(0.04f, 0.12f, 0.04f), 0.01f);
                },
                static builder => builder.Fire(new(0, 0.5f, 0), 0.9f)
            )
            {
                // The lights are listed per state and not under Lights, so the blue one goes with
                // the spark and the orange one with the fire.
                OffLights = [new(new(0.1f, 1.2f, 0.4f), blue, 1, 5, 1)],
                OnLights = [new(new(0, 1.2f, 0.5f), Colour.Hex(0xFF8A3A), 1.2f, 6, 0.15f)],
            },
        };
        yield return new(
            "reel",
            PropPlacement.Free,
            new(1.6f, 1.5f, 1.2f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                // System.Numerics applies the left factor first. The quarter turn lays the y axis
                // along z, and the lift then raises the reel by its flange radius of 0.74, so it
                // stands on the floor on its rims.
                builder.At(
                    Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.74f, 0),
                    () =>
                    {
                        builder.Surface = new(Colour.Hex(0x7A6040), 0.85f);
                        builder.Lathe(Vector3.Zero, [(-0.5f, 0.74f), (-0.42f, 0.74f)], 18);
                        builder.Lathe(Vector3.Zero, [(0.42f, 0.74f), (0.5f, 0.74f)], 18);
                        builder.Surface = rubber;
                        // The cable drum fills the space between the flanges, from -0.42 to 0.42.
                        // The radius moves between 0.55 and 0.57, which keeps it below the
                        // flanges' 0.74 and gives it a slight wave.
                        builder.Lathe(Vector3.Zero, [(-0.42f, 0.55f), (-0.21f, 0.57f), (0, 0.55f), (0.21f, 0.57f), (0.42f, 0.55f)], 16);
                    }
                );
            }
        );
        yield return new(
            "desk",
            PropPlacement.Free,
            new(2.4f, 1.3f, 1.1f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = enamel;
                builder.Box(new(0, 0.42f, -0.1f), new(2.3f, 0.84f, 0.7f), 0.03f, Sides.Bottom);
                // The tilt happens about the panel's own centre because it comes before the move
                // to y 0.93. The lamps are drawn in the same frame, so they follow the slope
                // without sums of their own.
                builder.At(
                    Matrix4x4.CreateRotationX(0.45f) * Matrix4x4.CreateTranslation(0, 0.93f, 0.02f),
                    () =>
                    {
                        builder.Surface = grey;
                        builder.Box(Vector3.Zero, new(2.3f, 0.08f, 0.8f), 0.02f);
                        for (var i = 0; i < 18; i++)
                        {
                            // Seven steps on modulo five scatter the colours: i = 0 to 4 give 0,
                            // 2, 4, 1 and 3, so red, green, green, amber, green, and then the run
                            // starts again.
                            builder.Surface = Walls.Light(
                                (i * 7 % 5) switch
                                {
                                    0 => red,
                                    1 => amber,
                                    _ => green,
                                },
                                3
                            );
                            // Six of the 18 lamps, i = 0, 3 and so on to 15, get level 0, three in
                            // each row. The lambda captures the loop's one i, so Detail must call
                            // it within the same pass for the lamps to land apart.
                            builder.Detail(
                                i % 3 == 0 ? 0 : 1,
                                () => builder.Box(new(i % 9 * 0.24f - 0.96f, 0.05f, i / 9 * 0.26f - 0.12f), new(0.07f, 0.03f, 0.07f), 0.008f)
                            );
                        }
                    }
                );
                builder.Surface = dark;
                builder.Box(new(0, 1.15f, -0.35f), new(2.3f, 0.5f, 0.16f), 0.03f);
                builder.Surface = Walls.Light(green, 1.6f);
                // Three screens, 0.56 wide and 0.72 apart, leave gaps of 0.16. Their fronts at z
                // -0.255 stand 0.015 out from the dark casing, which ends at -0.27.
                for (var i = -1; i <= 1; i++)
                    builder.Box(new(i * 0.72f, 1.17f, -0.265f), new(0.56f, 0.34f, 0.02f), 0, Sides.Back);
            }
        )
        {
            IsAligned = true,
            Lights = [new(new(0, 1.3f, 0.5f), green, 0.7f, 4)],
        };
        yield return new(
            "cables",
            PropPlacement.Floor,
            new(1.2f, 0.2f, 4.4f),
            static builder =>
            {
                for (var i = 0; i < 4; i++)
                {
                    builder.Surface = i == 2 ? yellow : rubber;
                    var line = new Vector3[10];
                    // The ten points run along z from -2.2 to 2.3 in steps of 0.5. The height of
                    // 0.04 is just over the radius of 0.035, so the cable lies on the floor
                    // without cutting into it.
                    for (var k = 0; k < line.Length; k++)
                        line[k] = new(i * 0.13f - 0.2f + 0.3f * MathF.Sin(k * 0.8f + i * 0.4f), 0.04f, k * 0.5f - 2.2f);
                    builder.Pipe(line, 0.035f, 6);
                }
            }
        )
        {
            Weight = 1.2f,
        };
        yield return StorageProps.Papers;
        yield return StorageProps.Rubble(tile);
        // The shared remains are passed on one by one, since an iterator can yield only single
        // items.
        foreach (var fixture in Remains.Robots)
            yield return fixture;
    }

    /// <summary>
    /// The bay is centred on x 0 and rises from y 0 to height. The tiled dado is fixed at 2.2, and
    /// only the wall above it stretches with the height.
    /// </summary>
    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.IsJointed = true;
        Walls.Plain(builder, width, 0, 2.2f, tile);
        // Clearing the flag here keeps the joints off the upper wall and the pieces after it.
        builder.IsJointed = false;
        Walls.Plain(builder, width, 2.2f, height, grey);
        // The yellow band begins at 2.2 and so covers the line where tile and grey wall meet.
        Walls.Band(builder, width, 2.2f, 0.1f, 0.06f, yellow, 0.01f);
        Walls.Band(builder, width, 0, 0.16f, 0.06f, dark, 0.01f);
        builder.Surface = dark;
        // The tray reaches from z 0.04 to 0.40. The four pipes, at z 0.10 to 0.34 with radius
        // 0.038, fit inside it; a change to their spacing or radius has to respect that.
        builder.Box(new(0, height - 0.9f, 0.22f), new(width, 0.05f, 0.36f), 0.01f, Sides.Left | Sides.Right);
        for (var i = 0; i < 4; i++)
        {
            builder.Surface = i == 1 ? copper : rubber;
            // The first two pipes get level 0 and the last two level 1. As width and height are
            // parameters, the pipes move with the bay's size.
            builder.Detail(
                i > 1 ? 1 : 0,
                () => builder.Pipe([new(-width / 2, height - 0.82f, 0.1f + i * 0.08f), new(width / 2, height - 0.82f, 0.1f + i * 0.08f)], 0.038f, 6)
            );
        }
        // The box needs both variant 1 and more than 3 of width; the other bays keep a bare wall.
        if (variant == 1 && width > 3)
        {
            builder.Surface = enamel;
            builder.Box(new(0, 1.5f, 0.12f), new(0.8f, 1, 0.2f), 0.02f, Sides.Back);
            builder.Surface = yellow;
            builder.Plate([new(-0.13f, 1.5f), new(0.13f, 1.5f), new(0, 1.74f)], 0.23f, 0.2f);
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = grey;
        builder.Box(new(0, height / 2, 0.1f), new(0.55f, height, 0.5f), 0.03f, Sides.Top | Sides.Bottom);
        builder.Surface = yellow;
        // The stripe is slightly larger than the pillar all round, by 0.01 a side, so that the two
        // surfaces don't flicker against each other.
        builder.Box(new(0, 0.5f, 0.1f), new(0.57f, 0.22f, 0.52f), 0.02f);
        builder.Surface = rubber;
        builder.Detail(1, () => builder.Pipe([new(0.16f, 0.1f, 0.4f), new(0.16f, height, 0.4f)], 0.04f, 6));
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // Only the trim tells the player's path: yellow when the gate is on it, dark otherwise.
        Walls.Gate(builder, width, opening, height, grey, isOnPath ? yellow : dark, 0.35f, 0.6f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, dark);
        builder.Surface = grey;
        // The beam hangs from y 0 down to -0.24 and straddles the panel's edge at depth / 2, so it
        // covers the seam to a panel laid behind it.
        builder.Box(new(0, -0.12f, depth / 2), new(width, 0.24f, 0.3f), 0.02f, Sides.Top | Sides.Left | Sides.Right);
        builder.Surface = rubber;
        // The pipes lie at x -0.8, -0.66 and -0.52 whatever the width, and run the full depth so
        // that they carry on into a neighbouring panel.
        for (var i = 0; i < 3; i++)
            builder.Detail(i, () => builder.Pipe([new(i * 0.14f - 0.8f, -0.2f, -depth / 2), new(i * 0.14f - 0.8f, -0.2f, depth / 2)], 0.05f, 6));
    }

    /// <summary>
    /// Draws a closed cabinet that faces +z with its front at z 0.3. Paint colours the body alone,
    /// and seed alters only the lamps.
    /// </summary>
    private static void Cabinet(ModelBuilder builder, Surface paint, int seed)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = paint;
        builder.Box(new(0, 1.15f, 0), new(1.08f, 2.3f, 0.6f), 0.025f, Sides.Hidden);
        builder.Surface = dark;
        builder.Box(new(0, 1.9f, 0.3f), new(0.86f, 0.5f, 0.03f), 0.01f, Sides.Back);
        // Six slats climb from y 0.3 to 0.65 in steps of 0.07. Each is 0.03 high, which leaves
        // 0.04 between them.
        for (var i = 0; i < 6; i++)
            builder.Detail(1, () => builder.Box(new(0, 0.3f + i * 0.07f, 0.305f), new(0.8f, 0.03f, 0.02f), 0.004f, Sides.Back));
        for (var i = 0; i < 15; i++)
        {
            // Arms are tried from the top, so each limit needs only an upper bound: 0.5 passes
            // over red and amber and gives green.
            var colour = Noise.Hash(i * 3 + seed) switch
            {
                < 0.12f => red,
                < 0.4f => amber,
                < 0.8f => green,
                _ => blue,
            };
            // Brightness reads a different noise index from the colour: for seed 1 and i = 2 the
            // colour uses index 7 and this uses 7 as well, but for i = 3 they are 10 and 8.
            builder.Surface = Walls.Light(colour, Noise.Hash(i + seed * 5) > 0.35f ? 4 : 0.4f);
            // The lamps fill a grid of five by three, from y 1.76 to 2.04, within the dark panel
            // that spans 1.65 to 2.15.
            builder.Detail(
                i % 4 == 0 ? 0 : 1,
                () => builder.Box(new(i % 5 * 0.15f - 0.3f, 1.76f + i / 5 * 0.14f, 0.32f), new(0.05f, 0.05f, 0.02f), 0.006f, Sides.Back)
            );
        }
        builder.Surface = grey;
        builder.Box(new(0.42f, 1.1f, 0.33f), new(0.04f, 0.24f, 0.05f), 0.01f);
        builder.Surface = yellow;
        // The sign runs from z 0.29, behind the door's face at 0.3, to 0.31 in front of it.
        builder.Detail(1, () => builder.Plate([new(-0.1f, 1.15f), new(0.1f, 1.15f), new(0, 1.33f)], 0.31f, 0.29f));
    }
}
