/*
 * Defines an open deck under a violet sky: its mood and materials, its props, and the wall pieces
 * drawn for each bay, pillar and gate. A prop's main delegate draws its fixed body, while moving
 * parts, live screens and switched states come with it as separate pieces. For the consoles,
 * Console draws the desk, Screens the monitors on it, and Screen places a live picture in front of
 * one monitor. Screens and Screen repeat the same positions and angles, so they have to change
 * together. The builder keeps its Surface from shape to shape, so it must be set before the shapes
 * that need it.
 */
namespace GreyBastion.Art;

/// <summary>Floor 10, the signal deck: dishes, aerials and consoles under an open violet sky.</summary>
internal sealed class SignalDeckTheme : Theme
{
    private static readonly Surface hull = new(Colour.Hex(0x4C4A5E), 0.45f, 0.5f),
        dark = new(Colour.Hex(0x22212E), 0.5f, 0.6f),
        white = new(Colour.Hex(0xA8A6B8), 0.4f, 0.3f),
        grate = new(Colour.Hex(0x3A3848), 0.5f, 0.7f),
        cable = new(Colour.Hex(0x121118), 0.8f),
        orange = new(Colour.Hex(0xC8541E), 0.55f);

    /// <summary>
    /// Static fields are set before an instance's property initialisers run, and the lamps below
    /// rely on that when they read these colours for their lights.
    /// </summary>
    private static readonly Colour violet = Colour.Hex(0xB45CFF),
        green = Colour.Hex(0x3CFFB0),
        red = Colour.Hex(0xFF2E4A);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.5f, 1, 0.5f),
            Key = Colour.Hex(0xB0A8E8),
            KeyStrength = 0.8f,
            Sky = Colour.Hex(0x62549A),
            Ground = Colour.Hex(0x2C2A4A),
            FillStrength = 1,
            Fog = Colour.Hex(0x1E1634),
            FogDensity = 0.85f,
            Rim = Colour.Hex(0xC0A8FF),
        };

    /// <summary>
    /// Shares its field with the portal bar, the dish and the live consoles, so a new guide colour
    /// that should leave those alone needs a field of its own.
    /// </summary>
    public override Colour GuideColour => green;

    public override VentKind Vents => VentKind.Steam;

    public override bool HasCeiling => false;

    public override ShutterKind Shutter => ShutterKind.Panels;

    public override Surface Floor { get; } = new(Colour.Hex(0x66647E), 0.4f, 0.2f);

    public override FloorMaterial Ground => FloorMaterial.Steel;

    public override string Ambience => "Wires";

    public override Weathering FloorWear => new(0.45f, 0.5f, 0.4f, 1);

    public override Weathering WallWear => new(0.5f, 0.6f, 0, 0);

    public override RoomProp WallLamp { get; } =
        new(
            "strip",
            PropPlacement.Wall,
            new(0.4f, 2.6f, 0.3f),
            static builder =>
            {
                builder.Surface = dark;
                // The housing reaches from -0.1 to 0.16, so its back is sunk behind the wall plane
                // at z = 0 and no gap shows where the wall's face lies a little deeper.
                builder.Box(new(0, 1.9f, 0.03f), new(0.2f, 2.4f, 0.26f), 0.03f, Sides.Back);
                builder.Surface = Walls.Light(violet, 5);
                builder.Box(new(0, 1.9f, 0.17f), new(0.07f, 2.2f, 0.03f), 0.01f, Sides.Back);
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 2, 0.7f), violet, 1.1f, 8)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "mast",
            PropPlacement.Ceiling,
            new(1, 1, 1),
            static builder =>
            {
                // The deck has no ceiling, so the lamp hangs on wires between the walls.
                builder.Surface = cable;
                // Four wires on the diagonals, each ending 8 units out and 0.3 above the lamp's
                // origin. They sag from a shared knot at -1.
                for (var i = 0; i < 4; i++)
                    builder.Rope(new(0, -1, 0), Angles.Direction(45 + i * 90) * 8 + Vector3.UnitY * 0.3f, 0.5f, 0.015f, 5);
                builder.Surface = dark;
                // The shade spans -1.25 to -0.99 and so closes over the knot of the wires. The
                // bulb below it ends at -1.24, just inside the shade's lower edge.
                builder.Lathe(new(0, -1.25f, 0), [(0, 0.26f), (0.1f, 0.3f), (0.26f, 0.1f)], 12);
                builder.Surface = Walls.Light(red, 6);
                builder.Lathe(new(0, -1.4f, 0), [(0, 0.06f), (0.08f, 0.16f), (0.16f, 0.14f)], 10);
            }
        )
        {
            Lights = [new(new(0, -1.8f, 0), red, 1.1f, 10, 0.5f)],
        };

    public override RoomProp Portal { get; } =
        new(
            "airlock",
            PropPlacement.Wall,
            new(4, 3.8f, 0.7f),
            static builder =>
            {
                builder.Surface = hull;
                // The outline is centred on zero with its lowest edge at -1.9, so lifting it by
                // 1.9 sets the frame on the floor. The door plate below does the same with 1.65;
                // change outline and lift together.
                builder.At(
                    Matrix4x4.CreateTranslation(0, 1.9f, 0),
                    () =>
                        builder.Plate([new(-1.9f, -1.9f), new(1.9f, -1.9f), new(1.9f, 1.1f), new(1.1f, 1.9f), new(-1.1f, 1.9f), new(-1.9f, 1.1f)], 0.3f, -0.2f)
                );
                builder.Surface = white;
                builder.At(
                    Matrix4x4.CreateTranslation(0, 1.65f, 0),
                    () =>
                        builder.Plate(
                            [new(-1.4f, -1.65f), new(1.4f, -1.65f), new(1.4f, 0.9f), new(0.9f, 1.4f), new(-0.9f, 1.4f), new(-1.4f, 0.9f)],
                            0.36f,
                            0.2f
                        )
                );
                builder.Surface = dark;
                builder.Box(new(0, 1.6f, 0.36f), new(0.05f, 3.1f, 0.03f), 0, Sides.Back);
                builder.Surface = Walls.Light(green, 5);
                // Placed above the door, whose top is at 1.65 + 1.4 = 3.05, and below the frame's
                // upper edge at 3.8.
                builder.Box(new(0, 3.35f, 0.33f), new(0.9f, 0.1f, 0.04f), 0.02f, Sides.Back);
            }
        );

    /// <summary>
    /// As an iterator this runs again for each enumeration and makes new props. The order of the
    /// yields is the order in which a caller receives them.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new(
            "dish",
            PropPlacement.Centre,
            new(3, 4.4f, 3),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = dark;
                // Only the fixed foot, given as pairs of height and radius up to 2.1. The bowl is
                // a moving part with its origin at 2.5, so it can turn while the foot stands
                // still.
                builder.Lathe(Vector3.Zero, [(0, 1.3f), (0.25f, 1.2f), (0.35f, 0.7f), (1.7f, 0.42f), (1.8f, 0.6f), (2.1f, 0.6f)], 14);
            }
        )
        {
            // The box covers the foot up to 2.4 and leaves out the bowl, whose rim reaches a
            // radius of 1.95 and sweeps past it.
            Colliders = [(new(0, 1.2f, 0), new(2, 2.4f, 2))],
            Moving = [new(PartMotion.Turn, new(0, 2.5f, 0), 30, DishHead) { Lights = [new(new(0, 1.1f, 1.6f), green, 1.5f, 9, 0.2f)] }],
        };
        yield return new("console", PropPlacement.Wall, new(1.9f, 1.5f, 0.9f), static builder => Console(builder, green, 3))
        {
            Screens = [Screen(-1, ScreenPictures.Log), Screen(0, ScreenPictures.Radar), Screen(1, ScreenPictures.Scope)],
            MaxInRow = 3,
            Weight = 1.5f,
            Lights = [new(new(0, 1.2f, 0.9f), green, 0.55f, 4, 0.1f)],
        };
        // The desk is built without monitors because the switched states draw them. With
        // hasScreens left at true, lit monitors would stay in the fixed body underneath the dark
        // ones.
        yield return new("dead console", PropPlacement.Free, new(1.9f, 1.5f, 0.9f), static builder => Console(builder, violet, 7, hasScreens: false))
        {
            IsAligned = true,
            Weight = 0.7f,
            Switched = new(
                SwitchCause.Standing,
                static builder => Screens(builder, violet, 7, areOn: false),
                static builder => Screens(builder, violet, 7, areOn: true)
            )
            {
                OffLights = [new(new(0, 1.2f, 0.9f), violet, 0.2f, 3, 0.9f)],
                OnLights = [new(new(0, 1.2f, 0.9f), violet, 0.9f, 5, 0.05f)],
            },
        };
        yield return new(
            "aerial",
            PropPlacement.Free,
            new(1.2f, 5, 1.2f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = grate;
                for (var i = 0; i < 3; i++)
                    builder.Pipe([Angles.Direction(i * 120) * 0.5f, Angles.Direction(i * 120) * 0.16f + Vector3.UnitY * 6.5f], 0.035f, 5);
                // Each brace goes from one leg to the next and up one row, so three of them wind
                // around the mast together. The inner lambda reads the loop variables themselves,
                // so it gives the right brace only if it runs before the loops step on.
                for (var row = 0; row < 9; row++)
                for (var i = 0; i < 3; i++)
                    builder.Detail(row % 2, () => builder.Beam(Rung(i, row), Rung(i + 1, row + 1), 0.025f, 0.025f));

                // Gives a point on a leg at a given row. Row 9 comes out at radius 0.16 and height
                // 6.48, which meets the leg tops; a change to the legs' lean or height has to be
                // repeated here.
                static Vector3 Rung(int leg, int row) => Angles.Direction(leg * 120) * (0.5f - 0.34f * row / 9) + Vector3.UnitY * (row * 0.72f);
            }
        )
        {
            Weight = 0.9f,
            Moving =
            [
                new(
                    PartMotion.Blink,
                    new(0, 6.5f, 0),
                    1.1f,
                    static builder =>
                    {
                        builder.Surface = Walls.Light(red, 7);
                        // Drawn around zero, since the part's own origin already lifts it to 6.5.
                        builder.Lathe(Vector3.Zero, [(0, 0.05f), (0.08f, 0.1f), (0.18f, 0.03f)], 8);
                    }
                )
                {
                    // Measured from the part's origin, not from the floor: 6.5 - 2 puts the light
                    // at 4.5.
                    Lights = [new(new(0, -2, 0), red, 0.8f, 7)],
                },
            ],
            Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Exit,
        };
        yield return new(
            "vent",
            PropPlacement.Free,
            new(1.5f, 1.2f, 1.5f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = hull;
                builder.Box(new(0, 0.5f, 0), new(1.4f, 1, 1.4f), 0.05f, Sides.Bottom);
                builder.Surface = dark;
                // i % 4 chooses the side and i / 4, in whole numbers, the row. So i = 5 gives 90
                // degrees and height 0.25 + 0.4 = 0.65, and the upper row has slats on two sides
                // only.
                for (var i = 0; i < 6; i++)
                    builder.At(
                        Vector3.Zero,
                        i % 4 * 90,
                        () => builder.Detail(1, () => builder.Box(new(0, 0.25f + i / 4 * 0.4f, 0.7f), new(1, 0.06f, 0.04f), 0.01f, Sides.Back))
                    );
                // The profile rises to a rim at 1.1, then steps in and down to 1.03, which leaves
                // a shallow well of radius 0.48 for the fan.
                builder.Lathe(new(0, 1, 0), [(0, 0.6f), (0.1f, 0.6f), (0.1f, 0.5f), (0.03f, 0.48f)], 16);
            }
        )
        {
            Moving =
            [
                new(
                    PartMotion.Turn,
                    new(0, 1.06f, 0),
                    0.7f,
                    static builder =>
                    {
                        builder.Surface = white;
                        // The blades end at 0.46, which leaves 0.02 to the wall of the well.
                        // Longer blades would cut into the rim as they turn.
                        for (var i = 0; i < 4; i++)
                            builder.At(Vector3.Zero, i * 90, () => builder.Beam(new(0, 0, 0.04f), new(0, 0, 0.46f), 0.15f, 0.015f));
                        builder.Surface = orange;
                        // The hub starts 0.03 below the part's origin, at 1.06 - 0.03 = 1.03, and
                        // so rests on the floor of the well.
                        builder.Lathe(Vector3.Zero, [(-0.03f, 0.09f), (0.03f, 0.09f), (0.06f, 0.03f)], 8);
                    }
                ),
            ],
        };
        yield return new(
            "cables",
            PropPlacement.Floor,
            new(1.2f, 0.2f, 4),
            static builder =>
            {
                for (var i = 0; i < 3; i++)
                {
                    builder.Surface = i == 1 ? orange : cable;
                    var line = new Vector3[9];
                    // The points run along z from -2 to 2. The sine swings each cable 0.3 to
                    // either side, and its phase differs by 0.5 from cable to cable, so that they
                    // stray across one another.
                    for (var k = 0; k < line.Length; k++)
                        line[k] = new(i * 0.14f - 0.15f + 0.3f * MathF.Sin(k * 0.9f + i * 0.5f), 0.035f, k * 0.5f - 2);
                    builder.Pipe(line, 0.032f, 6);
                }
            }
        );
        yield return StorageProps.Papers;
        foreach (var fixture in Remains.Robots)
            yield return fixture;
    }

    /// <summary>
    /// Variant 1 is a closed wall; the others get windows. Those need a height above 2.3, or the
    /// range over which the specks are spread turns negative.
    /// </summary>
    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // A low parapet with windows above it.
        Walls.Plain(builder, width, 0, 1.7f, dark, -0.04f);
        // Panels from 0.2 to 1.5 stand in front of the plain dark sheet, which is set back by 0.04
        // and goes on to 1.7. The sheet backs the joint at 1.6, where the upper half of the bay
        // begins.
        Walls.Panels(builder, width, 0.2f, 1.5f, hull, dark, 2);
        Walls.Band(builder, width, 0, 0.2f, 0.14f, dark, 0.02f);
        Walls.Band(builder, width, 1.45f, 0.16f, 0.24f, white, 0.03f);
        if (variant == 1)
            Walls.Panels(builder, width, 1.6f, height, hull, dark, 1);
        else
        {
            builder.Surface = new(Colour.Hex(0x1C1838), 0.05f, 0.3f);
            // All faces but the front are left out. The pane's front lies at z = 0, and the window
            // bars and specks are placed ahead of it.
            builder.Box(new(0, (1.6f + height) / 2, -0.02f), new(width, height - 1.6f, 0.04f), 0, Sides.All & ~Sides.Front);
            builder.Surface = dark;
            builder.Keep(() =>
            {
                // Bars at the middle and at width / 3.2 to either side; a bay 3.2 wide has them at
                // -1, 0 and 1.
                for (var i = -1; i <= 1; i++)
                    builder.Box(
                        new(i * width / 3.2f, (1.6f + height) / 2, 0.04f),
                        new(0.06f, height - 1.6f, 0.08f),
                        0.01f,
                        Sides.Top | Sides.Bottom | Sides.Back
                    );
            });
            builder.Surface = Walls.Light(Colour.Hex(0x8A7AFF), 1.5f);
            // Subtracting 0.5 centres the noise, so x stays within 0.47 of the width on either
            // side for noise from 0 to 1. Heights run from 2 to height - 0.3, and only x depends
            // on the variant.
            for (var i = 0; i < 9; i++)
                builder.Detail(
                    1,
                    () =>
                        builder.Box(
                            new((Noise.Hash(i + variant * 20) - 0.5f) * width * 0.94f, 2 + Noise.Hash(i + 40) * (height - 2.3f), 0.003f),
                            new(0.02f, 0.02f, 0.004f),
                            0,
                            Sides.Back
                        )
                );
        }
        Walls.Band(builder, width, height - 0.14f, 0.2f, 0.16f, dark, 0.02f);
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = white;
        // Leans towards the wall on its way up, from z = 0.35 to 0.02. The dark block below hides
        // its foot.
        builder.Beam(new(0, 0, 0.35f), new(0, height + 0.3f, 0.02f), 0.3f, 0.24f, 0.03f);
        builder.Surface = dark;
        builder.Box(new(0, 0.15f, 0.2f), new(0.5f, 0.3f, 0.6f), 0.03f, Sides.Bottom);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // The path shows only in the choice of surface: a gate on it is trimmed in white, others
        // in dark, with the same shape.
        Walls.Gate(builder, width, opening, height, hull, isOnPath ? white : dark, 0.34f, 0.6f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant) => Walls.Slab(builder, width, depth, dark);

    /// <summary>
    /// Draws the bowl, its three struts and the glowing tip around the origin of the moving part.
    /// The tilt belongs to the geometry, so the motion carries an already slanted bowl around.
    /// </summary>
    private static void DishHead(ModelBuilder builder)
    {
        builder.At(
            Matrix4x4.CreateRotationX(0.75f) * Matrix4x4.CreateTranslation(0, 0, 0.1f),
            () =>
            {
                builder.Surface = white;
                builder.Lathe(Vector3.Zero, [(-0.1f, 0.3f), (0.05f, 0.9f), (0.5f, 1.9f), (0.56f, 1.95f), (0.56f, 1.88f), (0.16f, 0.9f), (0.05f, 0.05f)], 22);
                builder.Surface = dark;
                // The struts start on the inside of the bowl at radius 1.7 and meet at 1.7 on its
                // axis, within the tip, which spans 1.6 to 1.84.
                for (var i = 0; i < 3; i++)
                    builder.Beam(Angles.Direction(i * 120) * 1.7f + Vector3.UnitY * 0.5f, new(0, 1.7f, 0), 0.05f, 0.05f);
                builder.Surface = Walls.Light(green, 6);
                builder.Lathe(new(0, 1.6f, 0), [(0, 0.1f), (0.12f, 0.14f), (0.24f, 0.05f)], 8);
            }
        );
    }

    /// <summary>One of a console's three screens, from left to right as it sees them.</summary>
    private static PropScreen Screen(int index, Lazy<Picture> show)
    {
        var heading = -index * 16f;
        // Must match the place and angle that Screens gives the same monitor. Index 1 is at (0.6,
        // 1.28, -0.12) with a heading of -16 degrees.
        var glass = new Vector3(index * 0.6f, 1.28f, -0.2f + index * index * 0.08f);
        // Moves the picture out along the monitor's own facing, not along z. At 0.064 it clears
        // the text lines, whose fronts are at 0.061; a smaller step would let them poke through.
        return new(glass + Angles.Direction(heading) * 0.064f, heading, new(0.5f, 0.36f), green * 1.5f, show);
    }

    /// <summary>
    /// The seed decides which buttons glow and is passed on to Screens. Callers that supply
    /// monitors some other way turn hasScreens off.
    /// </summary>
    private static void Console(ModelBuilder builder, Colour light, int seed, bool hasScreens = true)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = hull;
        builder.Box(new(0, 0.4f, -0.12f), new(1.8f, 0.8f, 0.6f), 0.03f, Sides.Bottom);
        builder.Surface = dark;
        // Tilts the desk about its own centre by 0.3 radians, about 17 degrees, which lowers the
        // front edge, and only then moves it onto the cabinet.
        builder.At(
            Matrix4x4.CreateRotationX(0.3f) * Matrix4x4.CreateTranslation(0, 0.86f, 0.14f),
            () =>
            {
                builder.Box(Vector3.Zero, new(1.8f, 0.06f, 0.6f), 0.015f);
                for (var i = 0; i < 16; i++)
                {
                    // Two separate draws: the first, with the seed, decides whether a button is
                    // lit, the second whether it takes the console's colour or red. The second
                    // ignores the seed, so a button index has the same lit colour on both kinds of
                    // console.
                    builder.Surface = Noise.Hash(i + seed) > 0.6f ? Walls.Light(Noise.Hash(i * 3) > 0.5f ? light : red, 3) : white;
                    builder.Detail(1, () => builder.Box(new(i % 8 * 0.2f - 0.7f, 0.04f, i / 8 * 0.2f - 0.1f), new(0.08f, 0.02f, 0.08f), 0.005f));
                }
            }
        );
        if (hasScreens)
            Screens(builder, light, seed, areOn: true);
    }

    /// <summary>
    /// Draws all three monitors in one state. When areOn is false the glass is unlit, no text is
    /// drawn and the seed has no effect.
    /// </summary>
    private static void Screens(ModelBuilder builder, Colour light, int seed, bool areOn)
    {
        for (var i = -1; i <= 1; i++)
            builder.At(
                new(i * 0.6f, 1.28f, -0.2f + i * i * 0.08f),
                -i * 16,
                () =>
                {
                    builder.Surface = dark;
                    builder.Box(Vector3.Zero, new(0.58f, 0.44f, 0.1f), 0.025f);
                    // The neck spans 0.78 to 1.1 above the floor, so it sinks 0.02 into the
                    // cabinet and 0.04 into the monitor. Its ends are buried, which is why their
                    // faces are left out.
                    builder.Keep(() => builder.Box(new(0, -0.34f, -0.02f), new(0.16f, 0.32f, 0.06f), 0.01f, Sides.Top | Sides.Bottom));
                    builder.Surface = areOn ? Walls.Light(light, Noise.Hash(i + seed) > 0.3f ? 1.4f : 0.2f) : Walls.Unlit(light);
                    builder.Box(new(0, 0, 0.052f), new(0.5f, 0.36f, 0.01f), 0, Sides.Back);
                    builder.Surface = Walls.Light(light, 4);
                    // areOn is part of the loop condition, so a dark monitor gets no lines.
                    // Lengths vary from 0.18 to 0.38 with the noise, and the rows step down by
                    // 0.07.
                    for (var line = 0; areOn && line < 4; line++)
                        builder.Detail(
                            1,
                            () =>
                                builder.Box(
                                    new(0.05f * Noise.Hash(line + i) - 0.08f, 0.11f - line * 0.07f, 0.059f),
                                    new(0.18f + 0.2f * Noise.Hash(line * 5 + i + seed), 0.02f, 0.004f),
                                    0,
                                    Sides.Back
                                )
                        );
                }
            );
    }
}
