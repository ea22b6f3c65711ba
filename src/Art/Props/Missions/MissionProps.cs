/*
 * Builds the meshes and models of mission objects from boxes, lathes, pipes and rocks. Each
 * breakable prop pairs a name, a box size and a light colour with one build method, which
 * BreakableProp calls with true or false when the intact or wrecked shape is first read; the
 * boulder and the riot shield are likewise built on first use and then kept. The build methods
 * share only the builder: the Surface set last applies to the shapes that follow, also inside At,
 * so setting it and drawing must stay in order. Shapes inside At use local coordinates, which At
 * then places.
 */
namespace GreyBastion.Art;

/// <summary>Models of the objects that missions are about.</summary>
public static class MissionProps
{
    /// <summary>The radius of a death run's boulder, in metres.</summary>
    public const float BoulderRadius = 1.25f;

    /// <summary>
    /// Must stay above the breakable props: static initialisers run in textual order, and
    /// Incubator, Generator and StoreStock take toxic or power as an argument while they are
    /// initialised. The surfaces below are read only once a build method runs.
    /// </summary>
    private static readonly Colour toxic = Colour.Hex(0x8CFF3A),
        power = Colour.Hex(0x4CC8FF);
    private static readonly Surface steel = new(Colour.Hex(0x59606A), 0.4f, 0.8f);
    private static readonly Surface dark = new(Colour.Hex(0x1E2024), 0.55f, 0.5f);
    private static readonly Surface soot = new(Colour.Hex(0x17150F), 0.95f);
    private static readonly Surface yellow = new(Colour.Hex(0xD8A018), 0.55f);
    private static readonly Surface ember = new(Colour.Hex(0xFF6A18), 0.5f, 0, 3);

    /// <summary>A glass vat with something growing in it: what destroy missions are about.</summary>
    public static BreakableProp Incubator { get; } = new("Incubator", new(1.3f, 2.2f, 1.3f), toxic, BuildIncubator);

    /// <summary>A generator on a skid: what a defend mission protects when there is no NPC.</summary>
    public static BreakableProp Generator { get; } = new("Generator", new(1.7f, 1.35f, 1.1f), power, BuildGenerator);

    /// <summary>A store's goods on a pallet, under a beacon: what invaders are after.</summary>
    public static BreakableProp StoreStock { get; } = new("StoreStock", new(1.3f, 1.35f, 1.1f), power, BuildStoreStock);

    /// <summary>A boulder of slag with glowing cracks and iron studs, centred on the origin.</summary>
    public static MeshData Boulder => field ??= Model.Of(BuildBoulder).Plain!;

    /// <summary>A riot shield that faces +z, centred on the origin.</summary>
    public static MeshData RiotShield => field ??= Model.Of(BuildRiotShield).Plain!;

    /// <summary>
    /// Three upright panels make one bent shield. The outer two sit 0.235 to the side and are
    /// turned by 22 degrees; their half width of 0.13 then spans about 0.12, so they reach in to
    /// 0.115, past the middle panel's edge at 0.13, and leave no slit.
    /// </summary>
    private static void BuildRiotShield(ModelBuilder builder)
    {
        for (var side = -1; side <= 1; side++)
        {
            builder.At(
                new(side * 0.235f, 0, Math.Abs(side) * -0.04f),
                side * 22,
                () =>
                {
                    builder.Surface = new(Colour.Hex(0x2C3644), 0.35f, 0.6f);
                    builder.Box(Vector3.Zero, new(0.26f, 1.2f, 0.04f), 0.015f);
                    builder.Surface = yellow;
                    builder.Box(new(0, -0.05f, 0.02f), new(0.26f, 0.1f, 0.012f), 0);
                    builder.Surface = steel;
                    builder.Box(new(0, 0.6f, 0), new(0.27f, 0.05f, 0.06f), 0.01f);
                    builder.Box(new(0, -0.6f, 0), new(0.27f, 0.05f, 0.06f), 0.01f);
                }
            );
        }
        // Drawn once, outside the loop, so it sits on the middle panel alone. At 0.05 deep against
        // the panel's 0.04 it stands 0.005 proud on both faces.
        builder.Surface = new(power, 0.2f, 0, 1.2f);
        builder.Box(new(0, 0.4f, 0), new(0.22f, 0.08f, 0.05f), 0.005f);
    }

    private static void BuildIncubator(ModelBuilder builder, bool isIntact)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = isIntact ? steel : dark;
        builder.Lathe(Vector3.Zero, [(0, 0.76f), (0.14f, 0.76f), (0.22f, 0.64f), (0.46f, 0.62f), (0.5f, 0.54f)], 18);
        // Twelve plates at 30 degrees close the circle: at a radius of 0.625 that angle spans
        // about 0.33, the width of a plate. An even count keeps the two colours alternating across
        // the join.
        for (var i = 0; i < 12; i++)
        {
            builder.Surface = i % 2 == 0 ? yellow : soot;
            builder.At(Vector3.Zero, i * 30, () => builder.Box(new(0, 0.34f, 0.625f), new(0.33f, 0.14f, 0.03f), 0));
        }
        if (isIntact)
            BuildVat(builder);
        else
            BuildShatteredVat(builder);
    }

    /// <summary>
    /// The vat starts at 0.5, where the base ends, and is 1.3 high, so the lid goes on at 1.8. A
    /// change to these heights has to move the lid and the posts too, which run from 0.47 to 1.83.
    /// </summary>
    private static void BuildVat(ModelBuilder builder)
    {
        builder.Surface = new(toxic * 0.75f, 0.15f, 0, 1.3f);
        builder.Lathe(new(0, 0.5f, 0), [(0, 0.46f), (0.25f, 0.54f), (1.05f, 0.54f), (1.3f, 0.46f)], 18);
        builder.At(new(0, 1.8f, 0), 0, () => BuildLid(builder, steel));
        for (var side = 0; side < 4; side++)
        {
            // A for loop has one variable for all its rounds, so the action captures this copy and
            // keeps its own side whenever it runs.
            var seed = side;
            builder.At(
                Vector3.Zero,
                45 + side * 90,
                () =>
                {
                    builder.Surface = dark;
                    builder.Box(new(0, 1.15f, 0.58f), new(0.1f, 1.36f, 0.08f), 0.015f);
                    builder.Pipe([new(0, 2.05f, 0.3f), new(0, 2, 0.66f), new(0, 1.6f, 0.74f), new(0, 0.3f, 0.72f)], 0.035f, 6);
                }
            );
            // The growth presses against the glass.
            builder.At(
                Vector3.Zero,
                side * 90,
                () =>
                {
                    builder.Surface = new(Colour.Hex(0x3A1218), 0.35f);
                    for (var lump = 0; lump < 3; lump++)
                    {
                        // Lumps shrink from 0.42 to 0.33 and 0.24 as they rise. The hash input
                        // runs from 0 to 11 over the four sides and the rock seeds differ too, so
                        // no two lumps share an input.
                        var size = 0.42f - lump * 0.09f;
                        builder.Rock(
                            new((Noise.Hash(seed * 3 + lump) - 0.5f) * 0.26f, 0.86f + lump * 0.3f, 0.5f),
                            new(size, size * 1.2f, 0.2f),
                            seed * 5 + lump
                        );
                    }
                }
            );
        }
    }

    private static void BuildShatteredVat(ModelBuilder builder)
    {
        builder.Surface = new(toxic * 0.3f, 0.15f);
        for (var i = 0; i < 11; i++)
        {
            // The foot of a shard lies at 0.48, just below the base's top at 0.5, so that it looks
            // rooted. Hashes between 0 and 1 put the tip between 0.65 and 1.2.
            var height = 0.15f + 0.55f * Noise.Hash(i);
            builder.At(
                Vector3.Zero,
                i * 33,
                () => builder.Plate([new(-0.14f, 0.48f), new(0.14f, 0.48f), new(0.05f, 0.5f + height)], 0.51f, 0.49f, hasBack: true)
            );
        }
        builder.Surface = soot;
        builder.Rock(new(0, 0.6f, 0), new(0.8f, 0.5f, 0.75f), 4);
        for (var side = 0; side < 3; side++)
        {
            // Three of the intact vat's four posts remain, at the same angles of 45, 135 and 225
            // degrees. The bend grows from 0.15 to 0.55, which lowers the tip from 1.35 to 0.95
            // and pushes it further out.
            var bend = 0.15f + 0.2f * side;
            builder.At(
                Vector3.Zero,
                45 + side * 90,
                () => builder.Pipe([new(0, 0.45f, 0.58f), new(0, 1, 0.6f), new(bend, 1.5f - bend, 0.62f + bend)], 0.05f, 5)
            );
        }
        // The left matrix applies first: the lid tips about its own foot and then moves onto the
        // debris. Swapped, the rotation would swing the offset as well.
        builder.At(Matrix4x4.CreateRotationZ(0.6f) * Matrix4x4.CreateTranslation(0.12f, 0.82f, -0.1f), () => BuildLid(builder, dark));
        builder.Surface = new(toxic * 0.5f, 0.1f, 0, 0.6f);
        builder.Stain(new(0.25f, 0, 0.2f), 1.5f, 7);
    }

    private static void BuildLid(ModelBuilder builder, Surface surface)
    {
        builder.Surface = surface;
        builder.Lathe(Vector3.Zero, [(0, 0.54f), (0.04f, 0.62f), (0.2f, 0.62f), (0.32f, 0.36f), (0.42f, 0.3f)], 18);
    }

    private static void BuildGenerator(ModelBuilder builder, bool isIntact)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = dark;
        builder.Box(new(0, 0.08f, 0), new(1.7f, 0.16f, 1.1f), 0.03f);
        foreach (var x in (ReadOnlySpan<float>)[-0.8f, 0.8f])
            builder.Pipe([new(x, 0.1f, -0.5f), new(x, 1.3f, -0.5f), new(x, isIntact ? 1.3f : 0.9f, 0.5f), new(x, 0.1f, 0.5f)], 0.035f, 6);
        // Only the machine goes through this matrix; the skid and the frame stay outside it.
        // Wrecked, it first tilts by 0.16 radians about the origin on the floor and is then
        // squashed to 70 percent of its height, so its parts lean and slump as one piece.
        builder.At(
            isIntact ? Matrix4x4.Identity : Matrix4x4.CreateRotationZ(0.16f) * Matrix4x4.CreateScale(1, 0.7f, 1),
            () =>
            {
                builder.Surface = isIntact ? yellow : soot;
                builder.Box(new(-0.25f, 0.62f, 0), new(0.95f, 0.9f, 0.86f), 0.06f);
                builder.Surface = isIntact ? steel : dark;
                builder.Pipe([new(0.2f, 0.56f, 0), new(0.74f, 0.56f, 0)], 0.38f, 16, isClosed: true);
                builder.Cylinder(new(-0.5f, 1.05f, -0.2f), 0.07f, 0.45f);
                builder.Surface = isIntact ? new(power, 0.3f, 0, 3) : ember;
                // The strips are 0.88 deep against the body's 0.86, so they show 0.01 proud at the
                // front and the back.
                for (var i = 0; i < 3; i++)
                    builder.Box(new(-0.25f, 0.5f + i * 0.15f, 0), new(0.6f, 0.04f, 0.88f), 0.005f);
            }
        );
    }

    private static void BuildStoreStock(ModelBuilder builder, bool isIntact)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = dark;
        builder.Box(new(0, 0.07f, 0), new(1.3f, 0.14f, 1.1f), 0.02f);
        // Intact, the lower crates' centre at 0.42 less half of 0.56 gives 0.14, the pallet's top,
        // and the third crate's underside, 0.98 - 0.28, meets their tops at 0.7. Wrecked, the
        // centres drop to half and the turns grow fivefold, so 14 degrees becomes 70.
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-0.32f, 0.42f, 3), (0.32f, 0.42f, -4), (0, 0.98f, 14)])
            builder.At(
                new(x, isIntact ? y : y * 0.5f, 0),
                isIntact ? turn : turn * 5,
                () =>
                {
                    // The crate and its bands share this height, so the bands stay 0.01 proud
                    // above and below in both states.
                    var height = isIntact ? 0.56f : 0.24f;
                    builder.Surface = isIntact ? new(Colour.Hex(0x5C6B45), 0.7f) : soot;
                    builder.Box(Vector3.Zero, new(0.6f, height, 0.94f), 0.03f);
                    builder.Surface = isIntact ? yellow : ember;
                    foreach (var z in (ReadOnlySpan<float>)[-0.28f, 0.28f])
                        builder.Box(new(0, 0, z), new(0.62f, height + 0.02f, 0.06f), 0.005f);
                }
            );
        // The beacon belongs to the intact stock only; its 1.26 is the top of the third crate,
        // 0.98 + 0.28.
        if (!isIntact)
            return;
        builder.Surface = new(power, 0.3f, 0, 3);
        builder.Cylinder(new(0, 1.26f, 0), 0.08f, 0.2f);
    }

    private static void BuildBoulder(ModelBuilder builder)
    {
        const int plates = 44;
        builder.Occludes = false;
        builder.Surface = ember;
        // The glowing core is a ball of radius 1.06, with its profile taken from pole to pole in
        // eight steps: i = 0 gives (-1.06, 0) and i = 4 gives (0, 1.06). It shows as cracks
        // between the plates laid over it.
        builder.Lathe(
            Vector3.Zero,
            [.. Enumerable.Range(0, 9).Select(static i => MathF.SinCos(MathF.PI * i / 8)).Select(static at => (-at.Cos * 1.06f, at.Sin * 1.06f))],
            14
        );
        // The arc cosine steps evenly in height, which cuts a sphere into bands of equal area, so
        // the plates don't crowd at the poles. The half step keeps the first plate about 12
        // degrees off the pole.
        for (var i = 0; i < plates; i++)
        {
            // A spiral by the golden angle spreads the plates evenly.
            var rotation = Matrix4x4.CreateRotationX(MathF.Acos(1 - 2 * (i + 0.5f) / plates)) * Matrix4x4.CreateRotationY(i * 2.39996f);
            var seed = i;
            builder.At(
                rotation,
                () =>
                {
                    builder.Surface = new(Colour.Hex(0x5C5650) * (0.7f + 0.5f * Noise.Hash(seed)), 0.9f);
                    // 1.04 plus half of 0.42 is 1.25, the value of BoulderRadius; keep them in
                    // step.
                    builder.Rock(new(0, 1.04f, 0), new(0.78f, 0.42f, 0.78f), seed);
                    builder.Surface = steel;
                    // Plates 0, 3, 6 and so on get a stud, 15 of the 44.
                    if (seed % 3 == 0)
                        builder.Lathe(new(0, 1.16f, 0), [(0, 0.11f), (0.22f, 0.01f)], 6);
                }
            );
        }
    }
}
