/*
 * Defines an icy laboratory floor as a Theme: light, surfaces, wear and ambience values, lamps, a
 * portal, a list of props, and builders for the parts of a room whose sizes vary. Props hold
 * static delegates that draw into a ModelBuilder, and CreateProps mixes those made here with
 * shared ones from other classes. Shapes take whatever Surface was assigned last, so the order of
 * statements inside a delegate matters. Shard is the common source of crystals, called directly by
 * several props and through IceCluster by the ice growth.
 */
namespace GreyBastion.Art;

/// <summary>Floor 12, the ice laboratory: white panels, lit glass tanks and ice crystals.</summary>
internal sealed class IceLaboratoryTheme : Theme
{
    /// <summary>
    /// Static because the prop delegates are static lambdas and cannot reach instance members.
    /// </summary>
    private static readonly Surface white = new(Colour.Hex(0xB4C0C8), 0.3f, 0.1f),
        grey = new(Colour.Hex(0x6A7880), 0.35f, 0.4f),
        dark = new(Colour.Hex(0x242E36), 0.4f, 0.5f),
        ice = new(Colour.Hex(0x7CC8F0), 0.06f, 0, 0.25f),
        trodden = new(Colour.Hex(0xA2B6C4), 0.85f),
        glass = new(Colour.Hex(0x8CB8C8), 0.08f);

    /// <summary>
    /// The lamps, the portal and the core take both their glowing surfaces and their lights from
    /// these colours, though the core's moving ring glows teal while its lights are blue.
    /// </summary>
    private static readonly Colour blue = Colour.Hex(0x4AC8FF),
        pure = Colour.Hex(0xE0F4FF),
        teal = Colour.Hex(0x3CFFE0);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(-0.2f, 1, -0.35f),
            Key = Colour.Hex(0xD8ECFF),
            KeyStrength = 0.4f,
            Sky = Colour.Hex(0x547088),
            Ground = Colour.Hex(0x2C3E4E),
            FillStrength = 0.62f,
            Fog = Colour.Hex(0x1E3444),
            FogDensity = 0.8f,
            Rim = Colour.Hex(0xB0E4FF),
            AmbientParticles = new(Colour.Hex(0xD8F0FF), 900, 0.02f, -0.12f),
        };

    public override Colour GuideColour => teal;

    public override VentKind Vents => VentKind.Steam;

    public override ShutterKind Shutter => ShutterKind.Panels;

    public override Surface Floor { get; } = new(Colour.Hex(0x8C9AA4), 0.18f);

    public override FloorMaterial Ground => FloorMaterial.Tile;

    public override string Ambience => "Ice";

    /// <summary>
    /// This and the two wear values after it are built on each read, while Floor is created once
    /// per theme.
    /// </summary>
    public override Weathering FloorWear => new(0.2f, 0.05f, 0.7f, 1.5f);

    public override Weathering WallWear => new(0.2f, 0.1f, 0, 0);

    public override Weathering Wear => new(0.25f, 0.2f, 0);

    public override RoomProp WallLamp { get; } =
        new(
            "light seam",
            PropPlacement.Wall,
            new(2.4f, 0.3f, 0.2f),
            static builder =>
            {
                builder.Surface = Walls.Light(pure, 5);
                // The box runs from z -0.105 to 0.105, so it reaches back through the recess that
                // BuildBay sets at -0.04 and shows no gap behind it. At y 2.75 it sits midway
                // between the two panel rows.
                builder.Box(new(0, 2.75f, 0), new(2.4f, 0.07f, 0.21f), 0.015f, Sides.Back);
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 2.7f, 0.6f), pure, 0.8f, 8)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "ring light",
            PropPlacement.Ceiling,
            new(2.4f, 0.8f, 2.4f),
            static builder =>
            {
                // The pipe is an open path, so the loop is closed by repeating its start: 21
                // points at 18 degree steps end at 360 degrees. A changed step needs a changed
                // count.
                var hoop = new Vector3[21];
                for (var i = 0; i < hoop.Length; i++)
                    hoop[i] = Angles.Direction(i * 18) * 1.15f - Vector3.UnitY * 0.7f;
                builder.Surface = Walls.Light(blue, 5);
                builder.Pipe(hoop, 0.05f, 6);
                builder.Surface = grey;
                // Picks points 0, 5, 10 and 15, a quarter turn apart, and runs a wire from each up
                // to y 0, where the lamp meets the ceiling. Only these wires go through Keep, not
                // the hoop.
                for (var i = 0; i < 4; i++)
                    builder.Keep(() => builder.Pipe([hoop[i * 5], hoop[i * 5] with { Y = 0 }], 0.01f, 4));
            }
        )
        {
            Lights = [new(new(0, -1, 0), blue, 1.6f, 10)],
        };

    public override RoomProp Portal { get; } =
        new(
            "clean lock",
            PropPlacement.Wall,
            new(3.8f, 3.6f, 0.6f),
            static builder =>
            {
                Walls.Gate(builder, 3.4f, 3, 3, white, white, 0.4f, 0.6f);
                builder.Surface = glass;
                // The leaves are centred at x -0.65 and 0.65 and are 1.24 wide, so 0.06 stays open
                // between them. The teal strip added afterwards begins at z 0.07, flush with the
                // front of the glass, and marks that gap.
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 0.65f, 1.5f, 0.04f), new(1.24f, 2.96f, 0.06f), 0.02f, Sides.Hidden);
                builder.Surface = Walls.Light(teal, 4);
                builder.Box(new(0, 1.5f, 0.08f), new(0.03f, 2.9f, 0.02f), 0, Sides.Back);
            }
        )
        {
            Lights = [new(new(0, 1.8f, 1), teal, 0.7f, 5)],
        };

    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return HospitalProps.Tank(blue, 0);
        yield return HospitalProps.Tank(teal, 1);
        yield return new(
            "core",
            PropPlacement.Centre,
            new(3.4f, 5, 3.4f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = white;
                // Lathe points are (height, radius) pairs. The lower housing stops at y 0.7 and
                // the upper one starts at 3.6, and the 2.9 long column and struts fill the space
                // between, so these heights belong together.
                builder.Lathe(Vector3.Zero, [(0, 1.6f), (0.3f, 1.5f), (0.4f, 1), (0.7f, 0.9f)], 20);
                builder.Lathe(Vector3.Zero, [(3.6f, 0.9f), (3.9f, 1), (4, 1.4f), (5.4f, 1.5f)], 20);
                builder.Surface = Walls.Light(blue, 2.2f);
                builder.Cylinder(new(0, 0.7f, 0), 0.55f, 2.9f, 14);
                builder.Surface = dark;
                // Struts stand 60 degrees apart with their inner faces 0.775 from the axis, which
                // leaves room for the moving ring inside them.
                for (var i = 0; i < 6; i++)
                    builder.At(Vector3.Zero, i * 60, () => builder.Box(new(0, 2.15f, 0.82f), new(0.09f, 2.9f, 0.09f), 0.02f));
                // Ice has burst out of it on one side.
                builder.Surface = ice;
                // Angles run from -60 to 132 degrees, so the crystals break out on one side only.
                // The same angle sets the foot and the heading, which turns the lean away from the
                // column.
                for (var i = 0; i < 9; i++)
                    Shard(builder, Angles.Direction(i * 24 - 60) * (0.9f + 0.5f * Noise.Hash(i)), 0.9f + 1.7f * Noise.Hash(i + 3), i * 24 - 60, i);
            }
        )
        {
            Lights = [new(new(0, 2, 1.8f), blue, 1.5f, 9), new(new(0, 2, -1.8f), blue, 1.5f, 9)],
            Moving =
            [
                new(
                    PartMotion.Float,
                    new(0, 0.9f, 0),
                    2.6f,
                    static builder =>
                    {
                        builder.Surface = Walls.Light(teal, 6);
                        // The ring must pass between column and struts: its inner radius of 0.57
                        // clears the column's 0.55, and its outer radius of 0.72 clears the struts
                        // at 0.775. The profile has no inner wall, as that side faces the column
                        // 0.02 away.
                        builder.Lathe(Vector3.Zero, [(0, 0.57f), (0.02f, 0.72f), (0.14f, 0.72f), (0.16f, 0.57f)], 20);
                    }
                )
                {
                    Height = 2.4f,
                },
            ],
        };
        yield return new("ice growth", PropPlacement.Free, new(2, 1.8f, 2), static builder => IceCluster(builder, 3))
        {
            Weight = 1.2f,
            Lights = [new(new(0, 1, 0), blue, 0.5f, 4)],
        };
        yield return new(
            "wall of ice",
            PropPlacement.Wall,
            new(2.8f, 2.4f, 1.1f),
            static builder =>
            {
                builder.Surface = ice;
                // Places ten crystals along the wall, 0.28 apart, the first six at detail level 0
                // and the other four at level 1. The lambda reads the loop's shared i, so Detail
                // has to run it before the next pass; a delayed call would see 10. The same holds
                // for the other Detail loops here.
                for (var i = 0; i < 10; i++)
                    builder.Detail(
                        i > 5 ? 1 : 0,
                        () =>
                            Shard(
                                builder,
                                new(i * 0.28f - 1.25f, 0, -0.4f + 0.3f * Noise.Hash(i)),
                                0.7f + 1.9f * Noise.Hash(i + 8),
                                Noise.Hash(i + 4) * 60 - 30,
                                i + 20
                            )
                    );
            }
        )
        {
            Weight = 0.9f,
        };
        yield return new(
            "bench",
            PropPlacement.Free,
            new(2.6f, 1.3f, 1),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = white;
                builder.Box(new(0, 0.45f, 0), new(2.4f, 0.86f, 0.7f), 0.03f, Sides.Bottom);
                builder.Surface = dark;
                builder.Box(new(0, 0.92f, 0), new(2.5f, 0.05f, 0.84f), 0.015f);
                builder.Surface = glass;
                // The flasks rest at y 0.945, the top of the dark slab, and i % 3 steps them
                // through three depths. The last one's widest part ends at x 0.75, level with the
                // side of the instrument box, so there is no room for another in this row.
                for (var i = 0; i < 6; i++)
                    builder.Detail(
                        i > 2 ? 1 : 0,
                        () =>
                            builder.Lathe(new(i * 0.32f - 0.95f, 0.945f, 0.15f * (i % 3 - 1)), [(0, 0.09f), (0.05f, 0.1f), (0.16f, 0.03f), (0.24f, 0.035f)], 9)
                    );
                builder.Surface = white;
                builder.Box(new(0.95f, 1.12f, -0.1f), new(0.4f, 0.34f, 0.3f), 0.03f);
                builder.Surface = Walls.Light(teal, 1.8f);
                // The screen's back is at z 0.05, the front face of the instrument box, so moving
                // the box means moving this too.
                builder.Box(new(0.95f, 1.14f, 0.055f), new(0.3f, 0.2f, 0.01f), 0, Sides.Back);
            }
        )
        {
            IsAligned = true,
        };
        yield return HospitalProps.Trolley;
        yield return new(
            "frost",
            PropPlacement.Floor,
            new(2, 0.1f, 2),
            static builder =>
            {
                builder.Surface = trodden;
                // The stain goes down first in its own surface; the crystals, at 71 degree steps,
                // then need the switch to ice.
                builder.Stain(Vector3.Zero, 0.9f, 5);
                builder.Surface = ice;
                for (var i = 0; i < 5; i++)
                    builder.Detail(1, () => Shard(builder, Angles.Direction(i * 71) * 0.5f, 0.14f + 0.16f * Noise.Hash(i), i * 71, i));
            }
        )
        {
            Weight = 1.6f,
        };
        yield return StorageProps.Papers;
        foreach (var fixture in Remains.Frozen)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        Walls.Panels(builder, width, 0.25f, 2.6f, white, grey, 1);
        Walls.Panels(builder, width, 2.9f, height, white, grey, 1);
        // The dark backing runs from the floor to 2.9, set back by 0.04, so it lies behind the
        // lower panels and shows in the gap from 2.6 to 2.9. The upper panels start at 2.9, so
        // height must be greater than that.
        Walls.Plain(builder, width, 0, 2.9f, dark, -0.04f);
        Walls.Band(builder, width, 0, 0.25f, 0.05f, dark, 0.01f);
        // The dark pane is 2.2 wide, so bays of width 3 or less go without it.
        if (variant == 1 && width > 3)
        {
            builder.Surface = new(Colour.Hex(0x0E2A3A), 0.05f, 0.2f, 0.3f);
            builder.Box(new(0, 1.5f, 0.1f), new(2.2f, 1.1f, 0.05f), 0.01f, Sides.Back);
        }
        if (variant == 2)
        {
            builder.Surface = ice;
            // Seven icicles are spread over three quarters of the bay, at x -1.5 to 1.5 for a
            // width of 4. Their second profile height is negative, so the 0.004 tip hangs below
            // the ceiling line.
            for (var i = 0; i < 7; i++)
                builder.Detail(
                    i > 3 ? 1 : 0,
                    () =>
                        builder.Lathe(
                            new((i - 3) * width / 8, height, 0.18f),
                            [(0, 0.1f + 0.06f * Noise.Hash(i)), (-0.4f - 0.9f * Noise.Hash(i + 4), 0.004f)],
                            6
                        )
                );
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = grey;
        builder.Box(new(0, height / 2, 0.1f), new(0.36f, height, 0.4f), 0.08f, Sides.Top | Sides.Bottom);
        builder.Surface = Walls.Light(blue, 3);
        // Sits on the pillar's front face at z 0.3. Its length of height - 1 leaves 0.5 dark at
        // both ends and requires a height above 1.
        builder.Box(new(0, height / 2, 0.305f), new(0.03f, height - 1, 0.01f), 0, Sides.Back | Sides.Top | Sides.Bottom);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // Only the second surface changes for a gate on the path, from grey to white.
        Walls.Gate(builder, width, opening, height, white, isOnPath ? white : grey, 0.36f, 0.68f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, grey);
        builder.Surface = white;
        // The white panel hangs from y 0 down to -0.1 and leaves a 0.15 grey border on each side.
        // Its top face is left out because it lies against the slab.
        builder.Box(new(0, -0.05f, 0), new(width - 0.3f, 0.1f, depth - 0.3f), 0.03f, Sides.Top);
    }

    private static void IceCluster(ModelBuilder builder, int seed)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = ice;
        // Eleven crystals 33 degrees apart reach 330 degrees without repeating a direction, and
        // seed shifts their noise so another seed gives another cluster. Shard multiplies tilt,
        // heading and position in that order: the tilt must come first or the heading would no
        // longer steer the lean, and the move must come last or the foot would be rotated away.
        // The crystal starts 0.1 below its foot to hide the tilted base, and is widest at 70
        // percent of its length.
        for (var i = 0; i < 11; i++)
            builder.Detail(
                i > 6 ? 1 : 0,
                () => Shard(builder, Angles.Direction(i * 33) * (0.25f + 0.5f * Noise.Hash(i + seed)), 0.5f + 1.5f * Noise.Hash(i + seed * 2), i * 33, i)
            );
        builder.Surface = trodden;
        builder.Stain(Vector3.Zero, 1, seed);
    }

    // An ice crystal that leans outwards from its base.
    private static void Shard(ModelBuilder builder, Vector3 foot, float length, float heading, int seed) =>
        builder.At(
            Matrix4x4.CreateRotationX(0.25f + 0.5f * Noise.Hash(seed))
                * Matrix4x4.CreateFromQuaternion(Angles.Rotation(heading))
                * Matrix4x4.CreateTranslation(foot),
            () => builder.Lathe(Vector3.Zero, [(-0.1f, length * 0.11f), (length * 0.7f, length * 0.14f), (length, 0.004f)], 5 + seed % 2)
        );
}
