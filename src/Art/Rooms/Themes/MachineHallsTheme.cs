/*
 * Gives the machine halls their light, surfaces, furniture and wall dressing. The overridden
 * properties hold fixed settings and lamps, CreateProps yields the furniture, and the Build
 * methods draw walls, pipes, pillars, gates and ceilings into the ModelBuilder they are handed.
 * Drawing is a matter of order: the builder's Surface is set first and the shapes after it take
 * it. Gear is the shared shape behind the still gears and the turning ones; turning and stroking
 * pieces are listed under a prop's Moving, modelled round their own origin and placed by the
 * position given with them.
 */
namespace GreyBastion.Art;

/// <summary>Floor 14, the machine halls: huge brass gears, dark green pistons and oil.</summary>
internal sealed class MachineHallsTheme : Theme
{
    /// <summary>
    /// These surfaces are shared by props, walls, pillars and ceilings, so changing one recolours
    /// them together. Being static, they can be used inside the static build callbacks, which may
    /// not capture locals or instance members.
    /// </summary>
    private static readonly Surface green = new(Colour.Hex(0x44705F), 0.4f, 0.15f),
        brass = new(Colour.Hex(0xB88A3A), 0.28f, 1),
        bronze = new(Colour.Hex(0x7A5426), 0.35f, 1),
        iron = new(Colour.Hex(0x55585C), 0.45f, 0.5f),
        dark = new(Colour.Hex(0x2E3A37), 0.6f, 0.15f),
        oil = new(Colour.Hex(0x08090A), 0.05f),
        steel = new(Colour.Hex(0x9AA0A4), 0.2f, 1),
        brick = new(Colour.Hex(0x7A6254), 0.9f);

    /// <summary>
    /// Each lamp uses gold for both its glowing shape and its entry in Lights, so the bulb and the
    /// light it casts keep the same tint.
    /// </summary>
    private static readonly Colour gold = Colour.Hex(0xFFC05A),
        spark = Colour.Hex(0xFF8A30);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(-0.4f, 1, 0.3f),
            Key = Colour.Hex(0xE0C898),
            KeyStrength = 0.6f,
            Sky = Colour.Hex(0x76725C),
            Ground = Colour.Hex(0x54462F),
            FillStrength = 0.95f,
            Fog = Colour.Hex(0x1A1810),
            FogDensity = 0.8f,
            Rim = Colour.Hex(0xF0D8A0),
        };

    public override Colour GuideColour => Colour.Hex(0x6AFFC0);

    public override VentKind Vents => VentKind.Steam;

    public override ShutterKind Shutter => ShutterKind.Bars;

    public override Surface Floor { get; } = new(Colour.Hex(0x74705F), 0.45f, 0.2f);

    public override FloorMaterial Ground => FloorMaterial.Steel;

    public override string Ambience => "Works";

    public override Weathering FloorWear => new(0.7f, 0.6f, 0.4f, 1);

    public override Weathering WallWear => new(0.75f, 0.5f, 0, 0.6f);

    public override RoomProp WallLamp { get; } =
        new(
            "globe",
            PropPlacement.Wall,
            new(0.4f, 0.6f, 0.5f),
            static builder =>
            {
                Walls.Mount(builder, 2.6f, brass);
                builder.Pipe([new(0, 2.6f, 0), new(0, 2.5f, 0.3f), new(0, 2.77f, 0.4f)], 0.04f, 6);
                // Lathe points are height and radius, measured from the position. The cup rises
                // 0.04 from 2.75 to 2.79, which is where the globe starts, so the two must move
                // together.
                builder.Lathe(new(0, 2.75f, 0.4f), [(0, 0.06f), (0.04f, 0.1f)], 10);
                builder.Surface = Walls.Light(gold, 5);
                builder.Lathe(new(0, 2.79f, 0.4f), [(0, 0.07f), (0.08f, 0.13f), (0.17f, 0.12f), (0.25f, 0.03f)], 10);
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 2.8f, 0.75f), gold, 1.1f, 8)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "great wheel",
            PropPlacement.Ceiling,
            new(3, 1.6f, 3),
            static builder =>
            {
                builder.Surface = bronze;
                builder.Pipe([Vector3.Zero, new(0, -1.3f, 0)], 0.09f, 8);
                // System.Numerics applies the left matrix first: the gear is laid flat, facing
                // down, and then lowered by 1. Swapped, the offset would be turned as well and the
                // wheel would end up at z -1 instead of y -1.
                builder.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -1, 0), () => Gear(builder, 1.4f, 18, 0.2f, brass));
                builder.Surface = Walls.Light(gold, 5);
                builder.Lathe(new(0, -1.5f, 0), [(0, 0.08f), (0.1f, 0.17f), (0.22f, 0.1f)], 10);
            }
        )
        {
            Lights = [new(new(0, -1.8f, 0), gold, 1.7f, 11)],
        };

    public override RoomProp Portal { get; } =
        new(
            "geared gate",
            PropPlacement.Wall,
            new(4.2f, 4, 0.8f),
            static builder =>
            {
                Walls.Gate(builder, 3.8f, 3.3f, 3.3f, brick, green, 0.45f, 0.8f);
                builder.Surface = iron;
                // The door's front face lies at z 0.04 + 0.06 = 0.10. The gears are 0.12 thick and
                // centred at 0.16, so their backs rest exactly on it; a thicker door or gear needs
                // a new z.
                builder.Box(new(0, 1.65f, 0.04f), new(3, 3.3f, 0.12f), 0.02f, Sides.Hidden);
                builder.At(new(-0.55f, 1.9f, 0.16f), 0, () => Gear(builder, 0.85f, 14, 0.12f, brass));
                builder.At(new(0.72f, 1.1f, 0.16f), 0, () => Gear(builder, 0.55f, 10, 0.12f, bronze));
            }
        );

    /// <summary>
    /// As an iterator this runs only while it is being enumerated, and enumerating it again makes
    /// new RoomProp objects. A caller that needs the same instances has to keep them.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new(
            "engine",
            PropPlacement.Centre,
            new(3.6f, 4.4f, 5.4f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = iron;
                builder.Box(new(0, 0.25f, 0), new(2.8f, 0.5f, 5), 0.05f, Sides.Bottom);
                builder.Surface = green;
                builder.Box(new(0, 1, -1.2f), new(1.8f, 1, 2.2f), 0.06f);
                for (var i = 0; i < 2; i++)
                {
                    // Each pass starts with green still set, from before the loop or from the end
                    // of the last pass. The cylinder stands on the block's top at 1.5 and ends at
                    // 2.9, where the steel rod begins. The rods are 0.5 and 1 long, as if stopped
                    // at different points of their stroke.
                    builder.Lathe(new(0, 1.5f, -1.8f + i * 1.2f), [(0, 0.5f), (0.1f, 0.42f), (1.2f, 0.42f), (1.3f, 0.52f), (1.4f, 0.52f)], 16);
                    builder.Surface = steel;
                    builder.Cylinder(new(0, 2.9f, -1.8f + i * 1.2f), 0.1f, 0.5f + i * 0.5f, 8);
                    builder.Surface = brass;
                    builder.Lathe(new(0, 1.5f, -1.8f + i * 1.2f), [(0.5f, 0.45f), (0.62f, 0.45f)], 16);
                    builder.Surface = green;
                }
                builder.Surface = steel;
                // The shaft runs along x at the height and depth of the larger moving gear's
                // middle, so that gear turns about it. Move one and the other must follow.
                builder.Pipe([new(-1.2f, 2.1f, 1.3f), new(1.2f, 2.1f, 1.3f)], 0.14f, 10, isClosed: true);
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 1.08f, 1.1f, 1.3f), new(0.16f, 2.2f, 0.36f), 0.03f, Sides.Bottom);
                builder.Beam(new(0.3f, 3.3f, -1.8f), new(0.3f, 2.5f, 1.2f), 0.14f, 0.2f, 0.03f);
            }
        )
        {
            // The collider has the iron base's footprint, 2.8 by 5, and reaches from the floor to
            // 4.
            Lights = [new(new(0, 2.4f, 2.6f), gold, 0.9f, 7), new(new(2.2f, 1.5f, 0), spark, 0.8f, 6, 0.2f)],
            Colliders = [(new(0, 2, 0), new(2.8f, 4, 5))],
            Moving =
            [
                new(PartMotion.Turn, new(-0.75f, 2.1f, 1.3f), 13, static builder => builder.At(default, 90, () => Gear(builder, 1.9f, 26, 0.3f, bronze)))
                {
                    // The gear is modelled facing +z and turned 90 degrees to face along x, so its
                    // axis has to be x too or it would tumble. Its 26 teeth in 13 seconds and the
                    // other's 18 in 9 both make two teeth a second, the ratio Wheel works out
                    // itself. The opposite axis below makes the pair turn against each other.
                    Axis = Vector3.UnitX,
                },
                new(PartMotion.Turn, new(0.75f, 1.5f, 1.1f), 9, static builder => builder.At(default, 90, () => Gear(builder, 1.2f, 18, 0.22f, brass)))
                {
                    Axis = -Vector3.UnitX,
                },
            ],
        };
        yield return new(
            "wheels",
            PropPlacement.Wall,
            new(2.6f, 3, 0.8f),
            static builder =>
            {
                // Only the stand is drawn here. The wheels come from Moving, and the two posts sit
                // close behind their middles to carry them.
                builder.Surface = iron;
                builder.Box(new(0, 0.2f, 0), new(2.4f, 0.4f, 0.7f), 0.03f, Sides.Hidden);
                builder.Box(new(-0.4f, 0.95f, -0.2f), new(0.24f, 1.4f, 0.2f), 0.02f);
                builder.Box(new(0.8f, 1.5f, -0.28f), new(0.24f, 2.4f, 0.14f), 0.02f);
            }
        )
        {
            MaxInRow = 2,
            Weight = 1.5f,
            Moving =
            [
                Wheel(new(-0.4f, 1.55f, 0.05f), 1.15f, 18, 0.2f, brass, Vector3.UnitZ),
                Wheel(new(0.9f, 0.85f, 0.05f), 0.62f, 11, 0.2f, bronze, -Vector3.UnitZ),
                Wheel(new(0.75f, 2.5f, -0.1f), 0.5f, 10, 0.16f, steel, -Vector3.UnitZ),
            ],
        };
        yield return new(
            "pistons",
            PropPlacement.Wall,
            new(2.2f, 2.8f, 0.9f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                for (var i = 0; i < 3; i++)
                {
                    // The cylinders stand at x -0.7, 0 and 0.7, the same values that are passed to
                    // Piston below. Their top at 1.26 is also the height at which Piston places
                    // its part, so spacing and height must be changed in both places.
                    var x = i * 0.7f - 0.7f;
                    builder.Surface = green;
                    builder.Lathe(new(x, 0, 0), [(0, 0.32f), (0.1f, 0.26f), (1.1f, 0.26f), (1.16f, 0.32f), (1.26f, 0.32f)], 12);
                    builder.Surface = brass;
                    builder.Lathe(new(x, 0.5f, 0), [(0, 0.29f), (0.1f, 0.29f)], 12);
                }
                builder.Surface = iron;
                builder.Box(new(0, 2.6f, -0.1f), new(2.2f, 0.2f, 0.4f), 0.03f);
                // The legs run from the floor to 2.5, the underside of the crossbar, so neither
                // end shows.
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 1.03f, 1.25f, -0.24f), new(0.12f, 2.5f, 0.12f), 0.02f, Sides.Top | Sides.Bottom);
            }
        )
        {
            Moving = [Piston(-0.7f, 0.55f), Piston(0, 0.7f), Piston(0.7f, 0.62f)],
        };
        yield return new(
            "fallen gear",
            PropPlacement.Free,
            new(2, 0.9f, 2),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                // Turning 0.35 radians (about 20 degrees) short of flat leaves the gear leaning,
                // with its +z edge high. With radius 0.95 and the middle at 0.4, its edges lie at
                // roughly 0.07 and 0.73, so the low side just meets the floor.
                builder.At(
                    Matrix4x4.CreateRotationX(MathF.PI / 2 - 0.35f) * Matrix4x4.CreateTranslation(0, 0.4f, 0),
                    () => Gear(builder, 0.95f, 15, 0.2f, bronze)
                );
                builder.Surface = iron;
                builder.Box(new(0.2f, 0.2f, -0.6f), new(0.7f, 0.4f, 0.4f), 0.03f, Sides.Bottom);
            }
        );
        yield return new(
            "tool bench",
            PropPlacement.Wall,
            new(2.2f, 1.8f, 0.8f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = green;
                builder.Box(new(-0.65f, 0.42f, 0), new(0.7f, 0.84f, 0.66f), 0.02f, Sides.Hidden);
                builder.Surface = iron;
                builder.Box(new(0, 0.88f, 0), new(2.1f, 0.08f, 0.76f), 0.015f, Sides.Back);
                builder.Box(new(0.9f, 0.42f, 0), new(0.1f, 0.84f, 0.6f), 0.01f, Sides.Bottom);
                builder.Surface = dark;
                builder.Box(new(0, 1.4f, -0.35f), new(2.1f, 1, 0.05f), 0.01f, Sides.Back);
                for (var i = 0; i < 7; i++)
                {
                    builder.Surface = i % 2 == 0 ? steel : brass;
                    // The lambda reads i when it runs, and a for loop has one i for all its
                    // passes, so the spacing relies on Detail running it before the next pass.
                    // Hashing i + 5 for the width keeps it from following the tool's length.
                    builder.Detail(
                        1,
                        () =>
                            builder.Beam(
                                new(i * 0.26f - 0.8f, 1.7f, -0.3f),
                                new(i * 0.26f - 0.8f, 1.3f - 0.12f * Noise.Hash(i), -0.3f),
                                0.03f + 0.02f * Noise.Hash(i + 5),
                                0.02f,
                                0.005f
                            )
                    );
                }
                // Laid flat at 0.96, the gear's hub reaches down 0.048 to 0.912, just into the
                // bench top at 0.92, so it rests there without a gap.
                builder.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.4f, 0.96f, 0), () => Gear(builder, 0.2f, 9, 0.06f, brass));
            }
        );
        yield return new(
            "oil",
            PropPlacement.Floor,
            new(1.8f, 0.1f, 1.8f),
            static builder =>
            {
                builder.Surface = oil;
                builder.Stain(Vector3.Zero, 0.8f, 8);
                builder.Stain(new(-0.8f, 0, 0.6f), 0.2f, 5);
                builder.Stain(new(-0.45f, 0, 0.9f), 0.12f, 6);
            }
        )
        {
            Weight = 1.4f,
        };
        yield return StorageProps.Drums(green, iron);
        yield return StorageProps.Rubble(brick);
        foreach (var fixture in Remains.Robots)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // Joints are wanted on the brick alone, so the flag is cleared before the panels and bands
        // are drawn with the same builder.
        builder.IsJointed = true;
        Walls.Plain(builder, width, 1.3f, height, brick);
        builder.IsJointed = false;
        Walls.Panels(builder, width, 0, 1.3f, green, iron, 3);
        // Covers the seam at 1.3 where the panels end and the brick begins; all three heights
        // belong together.
        Walls.Band(builder, width, 1.25f, 0.12f, 0.12f, brass, 0.025f);
        Walls.Band(builder, width, height - 0.5f, 0.4f, 0.2f, green, 0.04f);
    }

    protected override void BuildPipes(ModelBuilder builder, float width, float height, int variant)
    {
        // The pair spans x from -1.35 to 1.32, hence the width test. Their middles are about 1.39
        // apart against radii adding up to 1.37, so the teeth just clear. These gears are part of
        // the wall and stand still. Variant 0, and variant 1 in a narrow bay, get nothing.
        if (variant == 1 && width > 3)
        {
            builder.At(new(-0.5f, 2.7f, 0.2f), 0, () => Gear(builder, 0.85f, 15, 0.12f, bronze));
            builder.At(new(0.8f, 2.2f, 0.2f), 0, () => Gear(builder, 0.52f, 10, 0.12f, brass));
        }
        if (variant == 2)
            Walls.Pipe(builder, width, height - 0.85f, 0.14f, brass, iron);
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = green;
        // The foot is fixed and the capital is measured down from height, so the points stay in
        // rising order only if height is above 0.9. The brass ring below needs more than 1.62 to
        // sit wholly on the shaft.
        builder.Lathe(new(0, 0, 0.15f), [(0, 0.4f), (0.2f, 0.4f), (0.3f, 0.27f), (height - 0.6f, 0.23f), (height - 0.4f, 0.36f), (height, 0.4f)], 12);
        builder.Surface = brass;
        builder.Lathe(new(0, 0, 0.15f), [(0.9f, 0.29f), (1.02f, 0.29f)], 12);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        Walls.Gate(builder, width, opening, height, brick, isOnPath ? green : iron, 0.42f, 0.75f);
        builder.Surface = brass;
        builder.Box(new(0, opening + 0.38f, 0.3f), new(width + 0.34f, 0.08f, 0.2f), 0.02f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, dark);
        builder.Surface = green;
        // Centred on the panel's +z edge and drawn at that edge only, so panels laid end to end
        // along z get one beam at each seam, not two.
        builder.Box(new(0, -0.2f, depth / 2), new(width, 0.4f, 0.2f), 0.03f, Sides.Top | Sides.Left | Sides.Right);
        builder.Surface = brass;
        builder.Detail(1, () => builder.Box(new(0, -0.42f, depth / 2), new(width, 0.05f, 0.3f), 0.01f, Sides.Left | Sides.Right));
        builder.Surface = steel;
        // The variant moves the pipe sideways: 0 puts it at x -0.5, 1 at 0.5. It runs the panel's
        // full depth and so lines up only with a neighbour of the same variant.
        builder.Pipe([new(variant - 0.5f, -0.5f, -depth / 2), new(variant - 0.5f, -0.5f, depth / 2)], 0.07f, 7, isClosed: true);
    }

    /// <summary>A gear on a wall. Meshing gears pass as many teeth a second.</summary>
    private static MovingPart Wheel(Vector3 middle, float radius, int teeth, float thickness, Surface metal, Vector3 axis) =>
        new(PartMotion.Turn, middle, teeth * 0.5f, builder => Gear(builder, radius, teeth, thickness, metal)) { Axis = axis };

    /// <summary>A piston's rod and head above its cylinder.</summary>
    private static MovingPart Piston(float x, float seconds) =>
        new(
            PartMotion.Stroke,
            new(x, 1.26f, 0),
            seconds,
            static builder =>
            {
                builder.Surface = steel;
                // The rod goes from 0.6 below the cylinder's top to 0.4 above it, ending inside
                // the head, which starts at 0.38.
                builder.Cylinder(new(0, -0.6f, 0), 0.08f, 1, 8);
                builder.Surface = brass;
                builder.Box(new(0, 0.46f, 0), new(0.3f, 0.16f, 0.3f), 0.03f);
            }
        )
        {
            // A rise of 0.45 brings the rod's foot from -0.6 to -0.15, still hidden in the
            // cylinder. A longer stroke needs a longer rod.
            Height = 0.45f,
        };

    /// <summary>A spoked gear that faces +z.</summary>
    private static void Gear(ModelBuilder builder, float radius, int teeth, float thickness, Surface metal)
    {
        // Gear replaces the caller's surface and does not put it back, so set Surface again before
        // drawing anything else after it.
        builder.Surface = metal;
        var rim = new Vector2[teeth * 4];
        for (var i = 0; i < rim.Length; i++)
        {
            // Four points make a tooth: root, tip, tip, root. Moving points 1 and 3 on by 0.12 of
            // a step puts them at 0, 1.12, 2 and 3.12, so both flanks take 1.12 steps, and the tip
            // and the gap 0.88 each.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + (i % 4 is 1 or 3 ? 0.12f : 0)) / rim.Length);
            // Tooth depth shrinks as the count grows: 10 teeth put the root at 0.84 of the radius,
            // 18 at about 0.91. The count must be at least 2, or the root radius turns negative.
            rim[i] = new Vector2(sin, cos) * (i % 4 is 1 or 2 ? radius : radius * (1 - 1.6f / teeth));
        }
        builder.Plate(rim, thickness / 2, -thickness / 2, hasBack: true);
        builder.Surface = dark;
        builder.Detail(
            1,
            () =>
            {
                for (var i = 0; i < 5; i++)
                {
                    var angle = MathF.Tau * i / 5;
                    var at = new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0) * radius * 0.5f;
                    // The openings are dark discs, not cuts. Each is turned to face out of its
                    // side, sunk 0.01 into the plate and raised 0.006 above it, so it never shares
                    // a plane with the metal and flickers.
                    for (var side = -1; side <= 1; side += 2)
                        builder.At(
                            Matrix4x4.CreateRotationX(side * MathF.PI / 2) * Matrix4x4.CreateTranslation(at + new Vector3(0, 0, side * thickness / 2)),
                            () => builder.Lathe(Vector3.Zero, [(-0.01f, radius * 0.19f), (0.006f, radius * 0.19f)], 9)
                        );
                }
            }
        );
        builder.Surface = iron;
        // The hub reaches 0.8 of the thickness to either side, past the plate's half, and so
        // stands out on both faces.
        builder.At(
            Matrix4x4.CreateRotationX(MathF.PI / 2),
            () => builder.Lathe(Vector3.Zero, [(-thickness * 0.8f, radius * 0.14f), (thickness * 0.8f, radius * 0.14f)], 10)
        );
    }
}
