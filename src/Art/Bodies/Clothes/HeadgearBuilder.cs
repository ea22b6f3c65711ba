namespace GreyBastion.Art;

/// <summary>Builds headgear for a head of any size. Coordinates are those of an average head, relative to the head joint.</summary>
internal sealed class HeadgearBuilder
{
    private readonly Vector3 origin;
    private readonly float size,
        width;

    public HeadgearBuilder(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        Sculpture = sculpture;
        origin = skeleton.Rest[Humanoid.Head];
        size = HeadSculptor.Size(recipe);
        width = HeadSculptor.Width(recipe);
        Fit = new(sculpture, skeleton.Rest, size);
    }

    public Sculpture Sculpture { get; }

    public GearBuilder Fit { get; }

    public float Size => size;

    public Vector3 At(float x, float y, float z) => origin + new Vector3(x * width, y, z) * size;

    private Vector3 Middle => At(0, 0.135f, -0.008f);

    /// <summary>A bowl over the skull, as a helmet has.</summary>
    /// <param name="surface">What it is made of.</param>
    /// <param name="room">How far it stands off the head.</param>
    /// <param name="open">Degrees from its top to its rim.</param>
    /// <param name="rim">What its rim is made of.</param>
    /// <param name="lean">How far its top leans back.</param>
    /// <param name="high">How much taller it is than round.</param>
    public void Bowl(Surface surface, float room = 0.012f, float open = 88, Surface? rim = null, float lean = 0.2f, float high = 0) =>
        Fit.Dome(
            Humanoid.Head,
            Middle,
            new(0, 1, -lean),
            new Vector3((0.0815f + room) * width, 0.09f + room + high, 0.099f + room),
            open,
            surface,
            rim,
            0.007f
        );

    /// <summary>A curved piece of a shell around the head: degrees to the side, and up from the middle.</summary>
    public void Shell(
        Surface surface,
        (float Middle, float Wide) around,
        (float From, float To) rise,
        float room = 0.014f,
        float thickness = 0.006f,
        Func<float, float, Vector3>? shape = null,
        (int, int)? resolution = null,
        Surface? rim = null
    ) =>
        Fit.Shell(
            Humanoid.Head,
            Middle,
            new Vector3((0.0815f + room) * width, 0.09f + room, 0.1f + room),
            around,
            rise,
            thickness,
            surface,
            shape,
            resolution,
            rim
        );

    /// <summary>Like <see cref="Shell"/>, but around the face and jaw: the chin lies 60 degrees down, the brow 10 up.</summary>
    public void FaceGuard(
        Surface surface,
        (float Middle, float Wide) around,
        (float From, float To) rise,
        float room = 0.014f,
        float thickness = 0.006f,
        Func<float, float, Vector3>? shape = null,
        (int, int)? resolution = null,
        Surface? rim = null
    ) =>
        Fit.Shell(
            Humanoid.Head,
            At(0, 0.1f, -0.004f),
            new Vector3((0.083f + room) * width, 0.117f + room, 0.1f + room),
            around,
            rise,
            thickness,
            surface,
            shape,
            resolution,
            rim
        );

    /// <summary>A visor brim over the eyes.</summary>
    public void Brim(Surface surface, float length, float height = 0.148f, float wide = 0.072f, float droop = 0.02f)
    {
        var parts = Sculpture.Parts;
        (parts.Surface, parts.Joint) = (surface, Humanoid.Head);
        const int count = 9;
        var rings = new Vector3[2][];
        for (var side = 0; side < 2; side++)
        {
            rings[side] = new Vector3[count * 2];
            for (var i = 0; i < count; i++)
            {
                var u = i * 2f / (count - 1) - 1;
                var (sin, cos) = MathF.SinCos(u * 1.15f);
                rings[side][i] = At(sin * wide * 1.12f, height - u * u * 0.012f - side * 0.005f, 0.03f + cos * 0.07f);
                rings[side][count * 2 - 1 - i] = At(
                    sin * wide * 1.06f,
                    height - droop * (1 - u * u) - u * u * 0.012f - side * 0.005f,
                    0.03f + cos * (0.07f + length)
                );
            }
        }
        parts.Loft(rings);
    }

    /// <summary>A brim all around, or a strap.</summary>
    public void Ring(Surface surface, float height, float bandWidth, float thickness, float lean = -14) =>
        Fit.Band(
            new BodyAxis(At(0, 0, -0.004f), At(0, 0.2f, -0.004f), Humanoid.Head, 1, 0.125f * size),
            height / 0.2f,
            bandWidth,
            thickness,
            surface,
            new(0, lean),
            24
        );

    /// <summary>Cloth that lies on the head, inside a region that the caller draws.</summary>
    public void Cloth(Surface cloth, float thickness, Action<Brush> region, float folds = 0.002f)
    {
        Sculpture.Coat(cloth, thickness * size, folds * size);
        region(new(cloth, Humanoid.Head, 0.006f, 2, StrokeMode.Keep));
    }

    /// <summary>A hood that leaves the face free.</summary>
    public void Hood(Surface cloth, float thickness = 0.012f, float face = 1, Surface? rim = null)
    {
        Cloth(
            cloth,
            thickness,
            keep =>
            {
                Sculpture.Ball(keep, At(0, 0.12f, -0.02f), new Vector3(0.16f, 0.16f, 0.15f) * size);
                Sculpture.Cone(keep with { Joint = Humanoid.Neck, Detail = 1 }, At(0, 0, -0.015f), At(0, -0.07f, -0.02f), 0.1f * size, 0.12f * size);
                Sculpture.Ball(
                    keep with
                    {
                        Mode = StrokeMode.Cut,
                        Blend = 0.004f,
                    },
                    At(0, 0.082f, 0.11f),
                    new Vector3(0.062f * face, 0.088f * face, 0.075f) * size
                );
            },
            0.004f
        );
        if (rim is not { } edge)
            return;
        var line = new Vector3[22];
        for (var i = 0; i < line.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / line.Length);
            line[i] = Sculpture.Raycast(At(sin * 0.062f * face, 0.082f + cos * 0.089f * face, 0.3f), -Vector3.UnitZ) + new Vector3(0, 0, 0.002f);
        }
        Fit.Cord(Humanoid.Head, edge, line, 0.007f);
    }

    /// <summary>A pair of round things at the sides: cups, filters, lamps.</summary>
    public void Pair(
        Surface surface,
        float x,
        float y,
        float z,
        Vector3 direction,
        ReadOnlySpan<(float, float)> profile,
        Func<int, Surface>? surfaces = null,
        int sides = 12
    )
    {
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            Fit.Lathe(Humanoid.Head, At(x * side, y, z), direction with { X = direction.X * side }, surface, profile, sides, 1, surfaces);
    }
}
