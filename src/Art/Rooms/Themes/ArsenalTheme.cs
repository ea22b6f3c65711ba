/*
 * Gives a floor of the tower its look by filling in what Theme leaves open: light, lamps, portal,
 * props and the pieces of its walls and ceilings. Theme calls the Build methods and keeps each
 * model by its size and variant, so they may depend on nothing but their arguments and fixed
 * values. Surface is state on the builder, and shapes take the one set last. Rifle and Shell set
 * their own, so a caller has to set its surface again before it draws on.
 */
namespace GreyBastion.Art;

/// <summary>Floor 13, the arsenal: rifle racks and artillery shells, brass and black under red light.</summary>
internal sealed class ArsenalTheme : Theme
{
    private static readonly Surface black = new(Colour.Hex(0x3A3A40), 0.5f, 0.4f),
        steel = new(Colour.Hex(0x50545A), 0.4f, 0.8f),
        brass = new(Colour.Hex(0xC89A3C), 0.25f, 1),
        oxblood = new(Colour.Hex(0x54201C), 0.6f, 0.1f),
        crate = new(Colour.Hex(0x4E5238), 0.75f),
        wood = new(Colour.Hex(0x5E3E26), 0.7f),
        tip = new(Colour.Hex(0x8E2A1E), 0.45f, 0.2f),
        chalk = new(Colour.Hex(0xC8C0A8), 0.9f),
        concrete = new(Colour.Hex(0x5A5654), 0.9f);

    /// <summary>
    /// The wall lamps are red. The hanging lamp is warm, and so are the guide lamps and arrows,
    /// which Theme colours by GuideColour; this sets the way on apart from the walls.
    /// </summary>
    private static readonly Colour red = Colour.Hex(0xFF3A24),
        warm = Colour.Hex(0xFFB870);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.45f, 1, -0.25f),
            Key = Colour.Hex(0xD8B8A0),
            KeyStrength = 0.5f,
            Sky = Colour.Hex(0x846A62),
            Ground = Colour.Hex(0x38241F),
            FillStrength = 1,
            Fog = Colour.Hex(0x1C100E),
            FogDensity = 0.75f,
            Rim = Colour.Hex(0xF0C8A8),
        };

    public override Colour GuideColour => warm;

    public override VentKind Vents => VentKind.Fire;

    public override ShutterKind Shutter => ShutterKind.Blast;

    public override Surface Floor { get; } = new(Colour.Hex(0x7E7268), 0.5f, 0.1f);

    public override Weathering FloorWear => new(0.6f, 0.4f, 0.15f, 2);

    public override Weathering WallWear => new(0.65f, 0.4f, 0, 1.6f);

    public override RoomProp WallLamp { get; } =
        new(
            "red lamp",
            PropPlacement.Wall,
            new(0.5f, 0.4f, 0.4f),
            static builder =>
            {
                builder.Surface = black;
                builder.Box(new(0, 3.1f, 0.05f), new(0.5f, 0.28f, 0.34f), 0.04f, Sides.Back);
                builder.Surface = Walls.Light(red, 6);
                // The lit face ends at z = 0.245, 2.5 cm beyond the housing, so it is not buried
                // in it.
                builder.Box(new(0, 3.08f, 0.23f), new(0.38f, 0.15f, 0.03f), 0.01f, Sides.Back);
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 2.9f, 0.7f), red, 1.05f, 8)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "work light",
            PropPlacement.Ceiling,
            new(2, 1.6f, 0.7f),
            static builder =>
            {
                // The ceiling is at y = 0, so the whole lamp has negative heights. The lit strip
                // ends 4.5 cm below the housing, and the light itself lies at -1.8, clear of both.
                builder.Surface = black;
                for (var i = -1; i <= 1; i += 2)
                    builder.Pipe([new(i * 0.7f, 0, 0), new(i * 0.7f, -1.2f, 0)], 0.015f, 5);
                builder.Box(new(0, -1.28f, 0), new(1.8f, 0.14f, 0.55f), 0.05f);
                builder.Surface = Walls.Light(warm, 6);
                builder.Box(new(0, -1.37f, 0), new(1.6f, 0.05f, 0.3f), 0.015f);
            }
        )
        {
            Lights = [new(new(0, -1.8f, 0), warm, 1.6f, 10)],
        };

    public override RoomProp Portal { get; } =
        new(
            "vault",
            PropPlacement.Wall,
            new(4, 3.8f, 0.8f),
            static builder =>
            {
                Walls.Gate(builder, 3.8f, 3.4f, 3.4f, concrete, black, 0.4f, 0.8f);
                builder.Surface = steel;
                // The quarter turn about x points the lathe's axis from +y to +z, into the room.
                // With a radius of 1.55 around y = 1.65, the door reaches from 0.1 to 3.2.
                builder.At(
                    Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 1.65f, 0),
                    () => builder.Lathe(Vector3.Zero, [(0, 1.55f), (0.2f, 1.55f), (0.26f, 1.45f), (0.28f, 0.5f), (0.36f, 0.46f)], 24)
                );
                builder.Surface = brass;
                // Eight bars, 45 degrees apart. Each turns about the origin before it is lifted to
                // the door's centre; lifted first, they would swing about the foot of the gate
                // instead.
                for (var i = 0; i < 8; i++)
                    builder.At(
                        Matrix4x4.CreateRotationZ(i * MathF.PI / 4) * Matrix4x4.CreateTranslation(0, 1.65f, 0.3f),
                        () => builder.Box(new(0, 1.1f, 0), new(0.12f, 0.5f, 0.08f), 0.02f)
                    );
                builder.Ring(new(0, 1.65f, 0.44f), 0.34f, 0.035f, 14);
            }
        );

    /// <summary>
    /// Runs when Theme.Props is first read. The list is kept there, so these props are not made
    /// anew for each room.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new(
            "rifle rack",
            PropPlacement.Wall,
            new(2, 1.7f, 0.55f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = wood;
                builder.Box(new(0, 0.12f, 0), new(1.95f, 0.24f, 0.5f), 0.02f, Sides.Hidden);
                builder.Box(new(0, 1.2f, -0.18f), new(1.95f, 0.12f, 0.12f), 0.02f, Sides.Back);
                // The posts end inside the base and the rail, so their top and bottom faces are
                // left out.
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 0.92f, 0.7f, -0.18f), new(0.1f, 0.96f, 0.1f), 0.01f, Sides.Top | Sides.Bottom);
                // Seven slots, 0.26 apart, from x = -0.78 to 0.78. The hash of the slot's number
                // decides whether a rifle stands there, so the gaps stay the same from build to
                // build. The lean of -0.16 rad tips the muzzle back towards the rail.
                for (var i = 0; i < 7; i++)
                    if (Noise.Hash(i + 2) > 0.2f)
                        builder.At(Matrix4x4.CreateRotationX(-0.16f) * Matrix4x4.CreateTranslation(i * 0.26f - 0.78f, 0.24f, 0.08f), () => Rifle(builder));
            }
        )
        {
            MaxInRow = 3,
            Weight = 1.6f,
        };
        yield return new(
            "shell",
            PropPlacement.Centre,
            new(2.6f, 3.6f, 4.6f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = steel;
                for (var end = -1; end <= 1; end += 2)
                {
                    builder.Box(new(0, 0.35f, end * 1.3f), new(1.9f, 0.7f, 0.3f), 0.04f, Sides.Bottom);
                    for (var side = -1; side <= 1; side += 2)
                        builder.Beam(new(side * 0.9f, 0.6f, end * 1.3f), new(side * 1.1f, 1.3f, end * 1.3f), 0.28f, 0.2f, 0.03f);
                }
                // The shell is drawn standing on its base and then tipped along +z. It is 4.45
                // long and starts at -2.2, which leaves it almost centred. The profiles share the
                // heights 2.6 and 2.75; if one of these changes, its neighbour must follow or a
                // gap opens.
                builder.At(
                    Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 1.55f, -2.2f),
                    () =>
                    {
                        builder.Surface = crate;
                        builder.Lathe(Vector3.Zero, [(0, 0.7f), (0.15f, 0.88f), (2.6f, 0.88f)], 20);
                        builder.Surface = brass;
                        builder.Lathe(Vector3.Zero, [(2.6f, 0.92f), (2.75f, 0.92f)], 20);
                        builder.Surface = tip;
                        builder.Lathe(Vector3.Zero, [(2.75f, 0.86f), (3.4f, 0.72f), (4, 0.45f), (4.35f, 0.18f), (4.45f, 0.02f)], 20);
                    }
                );
                builder.Surface = chalk;
                builder.Detail(
                    1,
                    () =>
                    {
                        // A smiley face in chalk.
                        for (var i = 0; i < 2; i++)
                            builder.Box(new(0.905f, 1.75f, i * 0.3f - 0.6f), new(0.01f, 0.12f, 0.05f), 0);
                        // The mouth is a parabola: i = 3 gives its lowest point, 1.42, and i = 0
                        // or 6 adds 0.02 * 9 to reach 1.6. Like the eyes it is centred on z =
                        // -0.45, and it lies just outside the body's radius of 0.88.
                        for (var i = 0; i < 7; i++)
                            builder.Box(new(0.905f, 1.42f + 0.02f * (i - 3) * (i - 3), i * 0.1f - 0.75f), new(0.01f, 0.04f, 0.1f), 0);
                    }
                );
            }
        );
        yield return new(
            "shells",
            PropPlacement.Wall,
            new(2, 1.3f, 0.7f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = black;
                builder.Box(new(0, 0.06f, 0), new(1.95f, 0.12f, 0.66f), 0.02f, Sides.Hidden);
                // Integer division gives the row and the remainder the column: i = 7 is column 2
                // of row 1, at x = 0 and z = 0.16.
                for (var i = 0; i < 10; i++)
                    Shell(builder, new(i % 5 * 0.38f - 0.76f, 0.12f, i / 5 * 0.32f - 0.16f));
            }
        )
        {
            MaxInRow = 2,
        };
        yield return new(
            "ammunition",
            PropPlacement.Free,
            new(1.9f, 1.2f, 1.4f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                // The first four crates form the lower layer, two by two. For i = 4 and 5, i / 4
                // is 1 and i / 2 % 2 is 0, so the upper pair lies at y = 0.6 over the back row.
                // The hash turns each crate a little, so that the stack looks handled.
                for (var i = 0; i < 6; i++)
                    builder.At(
                        new(i % 2 * 0.86f - 0.43f, 0.2f + i / 4 * 0.4f, i / 2 % 2 * 0.62f - 0.31f),
                        Noise.Hash(i) * 8 - 4,
                        () =>
                        {
                            builder.Surface = crate;
                            builder.Box(Vector3.Zero, new(0.82f, 0.38f, 0.56f), 0.015f);
                            builder.Surface = wood;
                            builder.Detail(1, () => builder.Box(new(0, 0.05f, 0.285f), new(0.86f, 0.06f, 0.03f), 0.008f));
                        }
                    );
                // A quarter turn about z lays +y towards -x, so each shell runs from its foot at x
                // = 0.2 to its tip at -0.75.
                for (var i = 0; i < 3; i++)
                    builder.At(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.2f, 0.9f, i * 0.2f), () => Shell(builder, Vector3.Zero));
            }
        );
        yield return new(
            "armour",
            PropPlacement.Free,
            new(0.9f, 1.9f, 0.7f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = wood;
                builder.Cylinder(Vector3.Zero, 0.3f, 0.05f, 10);
                builder.Cylinder(Vector3.Zero, 0.035f, 1.6f, 6);
                builder.Surface = steel;
                builder.Lathe(new(0, 0.95f, 0), [(0, 0.18f), (0.2f, 0.21f), (0.45f, 0.24f), (0.56f, 0.14f), (0.6f, 0.08f)], 12);
                for (var side = -1; side <= 1; side += 2)
                    builder.Lathe(new(side * 0.27f, 1.36f, 0), [(0, 0.12f), (0.08f, 0.13f), (0.16f, 0.05f)], 9);
                builder.Lathe(new(0, 1.6f, 0), [(0, 0.1f), (0.08f, 0.125f), (0.2f, 0.11f), (0.27f, 0.02f)], 12);
                builder.Surface = black;
                // The helmet's radius is about 0.12 at this height and the slit ends at z = 0.125,
                // so just half a centimetre of it shows.
                builder.Box(new(0, 1.72f, 0.11f), new(0.18f, 0.03f, 0.03f), 0.006f);
            }
        )
        {
            Weight = 0.8f,
        };
        yield return new(
            "gun",
            PropPlacement.Free,
            new(1.8f, 1.5f, 3),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = black;
                // The wheel's profile is symmetric about 0, so the same turn serves both sides.
                for (var side = -1; side <= 1; side += 2)
                    builder.At(
                        Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 0.75f, 0.5f, 0),
                        () => builder.Lathe(Vector3.Zero, [(-0.09f, 0.5f), (0.09f, 0.5f)], 16)
                    );
                builder.Surface = crate;
                builder.Box(new(0, 0.65f, 0), new(1.2f, 0.2f, 0.4f), 0.03f);
                builder.Box(new(0, 1.05f, 0.25f), new(1.7f, 1, 0.06f), 0.02f);
                for (var side = -1; side <= 1; side += 2)
                    builder.Beam(new(side * 0.2f, 0.6f, -0.1f), new(side * 0.6f, 0.08f, -1.6f), 0.12f, 0.14f, 0.02f);
                builder.Surface = steel;
                // The two pipes meet at (0, 1.02, 0.5), and that point has to be changed in both.
                // The thicker one passes through the shield at z = 0.25.
                builder.Pipe([new(0, 0.98f, -0.7f), new(0, 1.02f, 0.5f)], 0.15f, 10, isClosed: true);
                builder.Pipe([new(0, 1.02f, 0.5f), new(0, 1.08f, 1.7f)], 0.09f, 10, isClosed: true);
            }
        )
        {
            Weight = 0.7f,
            Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena,
        };
        yield return new(
            "cases",
            PropPlacement.Floor,
            new(1.2f, 0.1f, 1.2f),
            static builder =>
            {
                builder.Surface = brass;
                // The offsets 20 and 40 keep the hash inputs for x, z and turn apart. With the
                // same input, x and z would be equal and the cases would lie on a diagonal. Six
                // cases are at detail level 0, the other eight at 1.
                for (var i = 0; i < 14; i++)
                    builder.Detail(
                        i > 5 ? 1 : 0,
                        () =>
                            builder.At(
                                new(Noise.Hash(i) * 1.2f - 0.6f, 0.02f, Noise.Hash(i + 20) * 1.2f - 0.6f),
                                Noise.Hash(i + 40) * 360,
                                () => builder.Pipe([new(-0.04f, 0, 0), new(0.04f, 0, 0)], 0.014f, 5, isClosed: true)
                            )
                    );
            }
        )
        {
            Weight = 1.4f,
        };
        yield return StorageProps.Rubble(concrete);
        foreach (var fixture in Remains.Soldiers)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // Joints are meant for the concrete alone, so the switch goes back off before the panels
        // are built.
        builder.IsJointed = true;
        Walls.Plain(builder, width, 1.4f, height, concrete);
        builder.IsJointed = false;
        Walls.Panels(builder, width, 0, 1.4f, oxblood, black, 2);
        // Covers the seam at 1.4 between the panels and the concrete.
        Walls.Band(builder, width, 1.35f, 0.12f, 0.1f, brass, 0.02f);
        Walls.Band(builder, width, height - 0.4f, 0.3f, 0.16f, black, 0.03f);
        // The board hangs between 1.9 and 3.2, where the wall lamp at 3.1 would cut into it, so
        // variant 0 has to stay free. It is 2.6 wide, and bays of 3 or less stay plain.
        if (variant == 1 && width > 3)
        {
            builder.Surface = black;
            builder.Box(new(0, 2.55f, 0.07f), new(2.6f, 1.3f, 0.06f), 0.015f, Sides.Back);
            // The quarter turn about z puts the butt at x = 0.65 and the muzzle at -0.51. It
            // leaves z as it was, so the magazines point into the room.
            for (var i = 0; i < 4; i++)
                builder.Detail(
                    i % 2,
                    () => builder.At(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.65f, 2.1f + i * 0.3f, 0.14f), () => Rifle(builder))
                );
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = black;
        // The pillar reaches 0.35 into the room and 0.15 behind the wall's foot. Its ends meet
        // floor and ceiling and need no faces.
        builder.Box(new(0, height / 2, 0.1f), new(0.5f, height, 0.5f), 0.05f, Sides.Top | Sides.Bottom);
        builder.Surface = brass;
        builder.Box(new(0, 0.3f, 0.1f), new(0.56f, 0.1f, 0.56f), 0.02f);
        builder.Box(new(0, height - 0.7f, 0.1f), new(0.56f, 0.1f, 0.56f), 0.02f);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        Walls.Gate(builder, width, opening, height, concrete, black, 0.42f, 0.75f);
        // Brass strips mark the main path. Theme caches the two looks under different kinds,
        // "gate" and "door", so one is not returned for the other.
        if (!isOnPath)
            return;
        builder.Surface = brass;
        for (var side = -1; side <= 1; side += 2)
            builder.Box(new(side * (width / 2 - 0.33f), opening / 2, 0.36f), new(0.06f, opening, 0.04f), 0.01f, Sides.Bottom);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, black);
        builder.Surface = steel;
        // The beam is centred on the +z edge, so half of its 0.2 reaches past the panel. The
        // opposite edge gets none.
        builder.Box(new(0, -0.15f, depth / 2), new(width, 0.3f, 0.2f), 0.02f, Sides.Top | Sides.Left | Sides.Right);
        builder.Detail(1, () => builder.Box(new(0, -0.2f, 0), new(0.14f, 0.16f, depth), 0.02f, Sides.Front | Sides.Back));
    }

    /// <summary>
    /// Stands upright, with the butt at y = 0, the muzzle at 1.16 and the magazine towards +z;
    /// callers lean or lay it down through At. Stock, body and fore-end overlap by 2 to 5 cm, so no
    /// gap shows between them.
    /// </summary>
    private static void Rifle(ModelBuilder builder)
    {
        builder.Surface = wood;
        builder.Box(new(0, 0.16f, 0), new(0.05f, 0.32f, 0.13f), 0.015f);
        builder.Box(new(0, 0.62f, 0.01f), new(0.05f, 0.34f, 0.07f), 0.012f);
        builder.Surface = black;
        builder.Box(new(0, 0.4f, 0.01f), new(0.045f, 0.2f, 0.09f), 0.01f);
        builder.Detail(1, () => builder.Box(new(0, 0.42f, 0.11f), new(0.03f, 0.07f, 0.16f), 0.008f));
        builder.Pipe([new(0, 0.5f, -0.01f), new(0, 1.16f, -0.01f)], 0.013f, 5);
    }

    /// <summary>
    /// The foot is the middle of the base, and the shell rises 0.95 from it. Case and tip meet at
    /// 0.55, where the radius steps in from 0.11 to 0.105.
    /// </summary>
    private static void Shell(ModelBuilder builder, Vector3 foot)
    {
        builder.Surface = brass;
        builder.Lathe(foot, [(0, 0.13f), (0.03f, 0.13f), (0.04f, 0.115f), (0.55f, 0.11f)], 10);
        builder.Surface = tip;
        builder.Lathe(foot, [(0.55f, 0.105f), (0.75f, 0.085f), (0.95f, 0.01f)], 10);
    }
}
