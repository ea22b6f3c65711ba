/*
 * Defines a snowbound harbour level for Theme: its light and fog, its lamps and portal, the props
 * that may be scattered in it, and the geometry of its walls, pillars, gates and ceiling panels.
 * Each prop carries a name, a placement, a footprint and a static lambda that models it on the
 * ModelBuilder it is handed. The builder keeps the current Surface between calls, so the order of
 * assignments decides which piece gets which material. Static surfaces are common to props and
 * structure, and Container and Hook hold the modelling that is too long or too often used for a
 * lambda.
 */
namespace GreyBastion.Art;

/// <summary>Floor 8, the frozen docks: open night sky, shipping containers, snow and sodium lamps.</summary>
internal sealed class FrozenDocksTheme : Theme
{
    /// <summary>
    /// Snow is split by where it lies: the light tone covers raised tops such as roofs, lamps and
    /// gates, while the darker trodden tone is for patches on the ground. Ice is split likewise,
    /// with frozenWater for the puddle and ice for blocks and icicles.
    /// </summary>
    private static readonly Surface rust = new(Colour.Hex(0x92604A), 0.75f, 0.2f),
        navy = new(Colour.Hex(0x5C748A), 0.6f, 0.15f),
        teal = new(Colour.Hex(0x5A8C80), 0.6f, 0.15f),
        steel = new(Colour.Hex(0x55606A), 0.5f, 0.5f),
        yellow = new(Colour.Hex(0xB88A20), 0.6f, 0.2f),
        snow = new(Colour.Hex(0xC8DCEA), 0.9f),
        trodden = new(Colour.Hex(0x95A7B6), 0.9f),
        ice = new(Colour.Hex(0x7A97A6), 0.08f),
        frozenWater = new(Colour.Hex(0x46545E), 0.12f),
        rope = new(Colour.Hex(0x9A865E), 0.95f);

    private static readonly Colour sodium = Colour.Hex(0xFFA838),
        flame = Colour.Hex(0xFF8A30),
        moon = Colour.Hex(0xA8C8F0);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(-0.55f, 1, 0.35f),
            Key = moon,
            KeyStrength = 0.95f,
            Sky = Colour.Hex(0x506A8A),
            Ground = Colour.Hex(0x34404C),
            FillStrength = 0.85f,
            Fog = Colour.Hex(0x16263A),
            FogDensity = 0.9f,
            Rim = Colour.Hex(0xA0C8F0),
            AmbientParticles = new(Colour.Hex(0xE8F2FF), 2400, 0.05f, -0.9f),
        };

    public override Colour GuideColour => sodium;

    public override bool HasCeiling => false;

    public override Surface Floor { get; } = new(Colour.Hex(0x6A6460), 0.7f);

    public override FloorMaterial Ground => FloorMaterial.Snow;

    public override string Ambience => "Ice";

    public override Weathering FloorWear => new(0.5f, 0.3f, 0.5f, 0.32f, IsPlanked: true);

    public override Weathering WallWear => new(0.8f, 0.7f, 0, 0);

    public override RoomProp WallLamp { get; } =
        new(
            "mast light",
            PropPlacement.Wall,
            new(0.5f, 0.6f, 0.8f),
            static builder =>
            {
                builder.Surface = steel;
                builder.Pipe([new(0, 2.2f, 0.05f), new(0, 3.7f, 0.1f), new(0, 3.9f, 0.6f)], 0.04f, 6);
                // Both brackets have to lie on the upright part of the mast, which runs from 2.2
                // to 3.7 before the arm bends outwards.
                Walls.Mount(builder, 2.4f, steel);
                Walls.Mount(builder, 3.5f, steel);
                builder.Lathe(new(0, 3.72f, 0.66f), [(0, 0.26f), (0.08f, 0.2f), (0.2f, 0.08f)], 10);
                // The glowing part widens to a radius of 0.14 at 3.66 + 0.06 = 3.72, level with
                // the rim of the shade. The rim has a radius of 0.26, so the lamp fits inside it
                // and shows from below.
                builder.Surface = Walls.Light(sodium, 6);
                builder.Lathe(new(0, 3.66f, 0.66f), [(0, 0.06f), (0.06f, 0.14f)], 8);
                builder.Surface = snow;
                builder.Lathe(new(0, 3.86f, 0.66f), [(0, 0.14f), (0.08f, 0.08f), (0.11f, 0.01f)], 8);
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 3.3f, 0.9f), sodium, 1.4f, 11, 0.04f)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "crane hook",
            PropPlacement.Ceiling,
            new(1.4f, 3.4f, 1.4f),
            static builder =>
            {
                // Only this fixed head is modelled here, from 0 down to -0.24. The hook below it
                // is a separate moving part.
                builder.Surface = yellow;
                builder.Box(new(0, -0.12f, 0), new(0.7f, 0.24f, 0.5f), 0.04f);
            }
        )
        {
            // The hook's origin is 1.1 below the mount, and the rope starts at -0.2, just inside
            // the fixed head, so its end stays hidden. The light belongs to the part and is placed
            // relative to it: 0.1 above the hook's origin, which is -1 from the mount at rest.
            Moving =
            [
                new(PartMotion.Sway, new(0, -1.1f, 0), 5, Hook)
                {
                    Height = 0.5f,
                    HangsFrom = new(0, -0.2f, 0),
                    Lights = [new(new(0, 0.1f, 0.5f), sodium, 1.4f, 12)],
                },
            ],
        };

    /// <summary>The hook of a crane with its block and lamp. The rope holds it at the origin.</summary>
    private static void Hook(ModelBuilder builder)
    {
        // The block fills 0 to -0.6, so its top meets the rope end and the hook's pipe starts
        // right at its underside. Moving the block means moving both the pipe and the lamp box.
        builder.Surface = yellow;
        builder.Box(new(0, -0.3f, 0), new(0.5f, 0.6f, 0.3f), 0.05f);
        builder.Surface = steel;
        builder.Pipe([new(0, -0.6f, 0), new(0, -0.9f, 0), new(0.16f, -1.1f, 0), new(0, -1.3f, 0), new(-0.18f, -1.15f, 0)], 0.05f, 7);
        builder.Surface = Walls.Light(sodium, 5);
        builder.Box(new(0, -0.02f, 0.12f), new(0.2f, 0.08f, 0.1f), 0.02f);
    }

    public override RoomProp Portal { get; } =
        new(
            "dock gate",
            PropPlacement.Wall,
            new(4.4f, 4, 0.7f),
            static builder =>
            {
                Walls.Gate(builder, 4, 3.4f, 3.4f, steel, yellow, 0.4f, 0.7f);
                // The shutter is 3.3 wide in a gate of 4 and reaches 3.4, the value also passed as
                // the opening, so it fills the gateway to the top.
                Walls.Ribs(builder, 3.3f, 0, 3.4f, rust, 0.36f);
                builder.Surface = snow;
                builder.Box(new(0, 3.8f, 0.05f), new(4.2f, 0.1f, 0.7f), 0.04f);
            }
        );

    /// <summary>
    /// Props are created lazily, and anew on every enumeration where the entry is written with new.
    /// The lambdas are static, so they can use only the static surfaces and methods, not the state
    /// of a theme instance.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new("container", PropPlacement.Centre, new(2.7f, 2.7f, 6.2f), static builder => Container(builder, navy)) { Weight = 1 };
        yield return new("red container", PropPlacement.Centre, new(2.7f, 2.7f, 6.2f), static builder => Container(builder, rust)) { Weight = 1 };
        yield return new(
            "short container",
            PropPlacement.Free,
            new(2.6f, 2.7f, 3.1f),
            static builder => builder.At(Matrix4x4.CreateScale(1, 1, 0.5f), () => Container(builder, teal))
        )
        {
            // The lambda above halves z, so corner posts at 3 end up at 1.5 and the length of 6.2
            // becomes the declared 3.1. Suits limits the prop to halls and arenas.
            IsAligned = true,
            Weight = 0.6f,
            Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena,
        };
        yield return new(
            "bollard",
            PropPlacement.Free,
            new(1.1f, 0.9f, 1.1f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = steel;
                builder.Lathe(Vector3.Zero, [(0, 0.34f), (0.1f, 0.26f), (0.5f, 0.22f), (0.62f, 0.34f), (0.74f, 0.34f), (0.8f, 0.2f)], 14);
                builder.Surface = rope;
                for (var i = 0; i < 4; i++)
                {
                    // Thirteen points are needed for twelve steps of 30 degrees, since the last
                    // one repeats the first direction and closes the ring. Height grows by 0.004 a
                    // point, so the four coils climb from 0.18 to 0.405 + 0.048 = 0.453, within
                    // the narrow neck of the post below 0.5.
                    var coil = new Vector3[13];
                    for (var k = 0; k < coil.Length; k++)
                        coil[k] = Angles.Direction(k * 30) * (0.27f + 0.012f * i) + Vector3.UnitY * (0.18f + i * 0.075f + k * 0.004f);
                    builder.Pipe(coil, 0.04f, 5);
                }
                // The cap starts 0.02 below the post's top, with a radius of 0.26. The post is
                // about 0.247 wide there, so the snow just covers its edge.
                builder.Surface = snow;
                builder.Lathe(new(0, 0.78f, 0), [(0, 0.26f), (0.06f, 0.2f), (0.1f, 0.02f)], 10);
            }
        )
        {
            Weight = 0.9f,
        };
        yield return new(
            "nets",
            PropPlacement.Wall,
            new(2.2f, 1.4f, 1.1f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = rope;
                // Two falling curves multiply into a heap: the one across x leaves a tenth of the
                // height at the sides, the one along z reaches zero at the front. At x = 0.5 and z
                // = 0.5 the result is 0.85 * 0.75 = 0.64 before noise.
                builder.Patch(
                    10,
                    8,
                    static (x, z) =>
                        new(
                            (x - 0.5f) * 2.3f,
                            MathF.Max(0, 0.85f * (1 - 3.6f * (x - 0.5f) * (x - 0.5f)) * (1 - z * z)) + 0.15f * Noise.Value(x * 6, z * 5, 6),
                            (z - 0.5f) * 1.2f
                        )
                );
                // Six floats alternate between yellow and rust. Numbers 0 to 2 are built at detail
                // 0 and 3 to 5 at detail 1, and their positions come from hashes of the index, so
                // no random state is involved.
                for (var i = 0; i < 6; i++)
                {
                    builder.Surface = i % 2 == 0 ? yellow : rust;
                    builder.Detail(
                        i > 2 ? 1 : 0,
                        () =>
                            builder.Lathe(
                                new(Noise.Hash(i) * 1.6f - 0.8f, 0.35f + 0.3f * Noise.Hash(i + 3), 0.3f * Noise.Hash(i + 7)),
                                [(0, 0.02f), (0.05f, 0.13f), (0.17f, 0.13f), (0.22f, 0.02f)],
                                9
                            )
                    );
                }
            }
        );
        yield return new(
            "ice blocks",
            PropPlacement.Free,
            new(1.6f, 1.1f, 1.4f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = ice;
                // Blocks 0 to 3 fill the corners of a square. For block 4 the integer terms give x
                // = -0.35, z = -0.28 and a height of 0.75, so it rests over block 0: that one's
                // top is at 0.49 and the upper one's underside at 0.51.
                for (var i = 0; i < 5; i++)
                    builder.At(
                        new(i % 2 * 0.7f - 0.35f, 0.25f + i / 4 * 0.5f, i / 2 % 2 * 0.56f - 0.28f),
                        Noise.Hash(i) * 14 - 7,
                        () => builder.Box(Vector3.Zero, new(0.66f, 0.48f, 0.52f), 0.06f)
                    );
            }
        );
        yield return StorageProps.BurningDrum(rust, flame);
        yield return StorageProps.Drums(rust, teal);
        yield return StorageProps.Pallet;
        yield return new(
            "snow drift",
            PropPlacement.Wall,
            new(3, 0.5f, 1.4f),
            static builder =>
            {
                builder.Surface = trodden;
                builder.Stain(new(-0.6f, 0, -0.7f), 1.2f, 1, 0.5f);
                builder.Stain(new(0.8f, 0, -0.6f), 1, 2, 0.34f);
            }
        )
        {
            IsSolid = false,
            Weight = 1.6f,
        };
        yield return new(
            "snow",
            PropPlacement.Floor,
            new(3.4f, 0.2f, 3),
            static builder =>
            {
                builder.Surface = trodden;
                builder.Stain(new(-0.2f, 0, 0), 1, 5, 0.1f);
                builder.Stain(new(0.7f, 0, 0.4f), 0.6f, 6);
            }
        )
        {
            Weight = 2,
        };
        yield return new(
            "frozen water",
            PropPlacement.Floor,
            new(3.8f, 0.1f, 3.8f),
            static builder =>
            {
                builder.Surface = frozenWater;
                builder.Stain(Vector3.Zero, 1.3f, 6);
            }
        )
        {
            Weight = 0.8f,
        };
        foreach (var fixture in Remains.Frozen)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        var paint = variant switch
        {
            0 => navy,
            1 => rust,
            _ => teal,
        };
        // The steel backing lies 0.04 behind the ribs and reaches 2.8, a little past 2.75 where
        // the upper ribs begin, so the two overlap at the joint.
        Walls.Plain(builder, width, 0, 2.8f, steel, -0.04f);
        Walls.Ribs(builder, width, 0.2f, 2.6f, paint, 0.36f);
        Walls.Band(builder, width, 0, 0.22f, 0.16f, steel, 0.02f);
        // This band spans 2.55 to 2.75 and bridges the gap between the lower ribs, which end at
        // 2.6, and the upper ones. Shift all three together.
        Walls.Band(builder, width, 2.55f, 0.2f, 0.16f, steel, 0.02f);
        if (height > 4.5f)
        {
            // The order is rotated against the lower paint so that no variant stacks two
            // containers of one colour. Any variant other than 0 or 1 gives navy over teal.
            var upper = variant switch
            {
                0 => rust,
                1 => teal,
                _ => navy,
            };
            Walls.Ribs(builder, width, 2.75f, 5.1f, upper, 0.36f);
            Walls.Band(builder, width, 5.05f, 0.16f, 0.16f, steel, 0.02f);
        }
        else
            Walls.Ribs(builder, width, 2.75f, height, steel, 0.36f);
        builder.Surface = snow;
        // Max keeps the snow from dropping below 2.75 on a low wall. The sheet runs from 0.3
        // behind the wall line to 0.25 in front, and the noise fades out towards the front edge.
        builder.Patch(12, 2, (x, z) => new((x - 0.5f) * width, MathF.Max(height, 2.75f) + 0.12f * Noise.Value(x * 6, variant, 6) * (1 - z), -0.3f + z * 0.55f));
        builder.Surface = ice;
        // Icicles hang from 2.56, within the middle band, with a length of 0.12 plus a hashed
        // share of 0.3. With six of them, a seed step of 7 per variant never reuses a hash. The
        // lambda reads the loop's single i, so it relies on being run before the next pass.
        for (var i = 0; i < 6; i++)
            builder.Detail(
                1,
                () => builder.Lathe(new((i - 2.5f) * width / 6.5f, 2.56f, 0.2f), [(0, 0.035f), (-0.12f - 0.3f * Noise.Hash(i + variant * 7), 0.002f)], 5)
            );
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = steel;
        // Centring the box at half the height puts its foot at 0 for any height.
        builder.Box(new(0, height / 2, 0.06f), new(0.26f, height, 0.3f), 0.02f, Sides.Bottom);
        builder.Surface = yellow;
        builder.Detail(1, () => builder.Box(new(0, 0.4f, 0.06f), new(0.28f, 0.3f, 0.32f), 0.02f));
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // Yellow trim marks a gate on the path; on others the trim is steel like the frame and
        // does not stand out.
        Walls.Gate(builder, width, opening, height, steel, isOnPath ? yellow : steel, 0.32f, 0.6f);
        builder.Surface = snow;
        builder.Box(new(0, opening + 0.36f, 0), new(width + 0.2f, 0.1f, 0.6f), 0.04f);
    }

    /// <summary>
    /// The variant has no influence, so panels of equal size are alike.
    /// </summary>
    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant) => Walls.Slab(builder, width, depth, steel);

    private static void Container(ModelBuilder builder, Surface paint)
    {
        // The model is centred on the origin with its long axis along z and its foot at 0. It sets
        // each surface itself, so callers need only pass the paint and, if wanted, a surrounding
        // transform.
        builder.OccludeByPlane(Vector3.UnitY);
        for (var side = 0; side < 2; side++)
            builder.At(Vector3.Zero, 90 + side * 180, () => builder.At(new(0, 0, 1.2f), 0, () => Walls.Ribs(builder, 6, 0.15f, 2.5f, paint, 0.36f)));
        // Turning first and then moving 2.98 along the turned axis places the same door set at
        // both ends. The faces reach 3.03, so they sit 0.04 behind the corner posts, which reach
        // 3.07.
        for (var end = 0; end < 2; end++)
            builder.At(
                Vector3.Zero,
                end * 180,
                () =>
                    builder.At(
                        new(0, 0, 2.98f),
                        0,
                        () =>
                        {
                            builder.Surface = paint;
                            // A leaf spans 0.02 to 1.14 from the middle, which leaves a seam of
                            // 0.04 between the doors.
                            for (var leaf = -1; leaf <= 1; leaf += 2)
                                builder.Box(new(leaf * 0.58f, 1.3f, 0), new(1.12f, 2.3f, 0.1f), 0.02f, Sides.Back);
                            builder.Surface = steel;
                            for (var bar = -1; bar <= 1; bar += 2)
                                builder.Detail(1, () => builder.Pipe([new(bar * 0.35f, 0.2f, 0.08f), new(bar * 0.35f, 2.4f, 0.08f)], 0.025f, 5));
                        }
                    )
            );
        builder.Surface = steel;
        // The two signs give the four corner posts, and each side also gets a bottom and a top
        // rail of length 6 that joins its posts.
        for (var x = -1; x <= 1; x += 2)
        {
            for (var z = -1; z <= 1; z += 2)
                builder.Box(new(x * 1.22f, 1.3f, z * 3), new(0.14f, 2.6f, 0.14f), 0.02f, Sides.Bottom);
            builder.Box(new(x * 1.22f, 0.1f, 0), new(0.14f, 0.2f, 6), 0.02f, Sides.Bottom);
            builder.Box(new(x * 1.22f, 2.55f, 0), new(0.14f, 0.14f, 6), 0.02f);
        }
        builder.Surface = snow;
        builder.Patch(6, 14, static (x, z) => new((x - 0.5f) * 2.5f, 2.6f + 0.16f * Noise.Value(x * 4, z * 9, 9), (z - 0.5f) * 6.1f));
    }
}
