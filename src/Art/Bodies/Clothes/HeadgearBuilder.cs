namespace GreyBastion.Art;

/// <summary>Builds headgear for a head of any size. Coordinates are those of an average head, relative to the head joint.</summary>
internal sealed partial class HeadgearBuilder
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
        scalp = new(() => new(sculpture, skeleton, recipe));
    }

    public Sculpture Sculpture { get; }

    public GearBuilder Fit { get; }

    public float Size => size;

    public Vector3 At(float x, float y, float z) => origin + new Vector3(x * width, y, z) * size;

    private Vector3 Middle => At(0, 0.135f, -0.008f);

    private Vector3 Radii(float room) => new((0.079f + room) * width, 0.081f + room, 0.096f + room);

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
    ) => Fit.Shell(Humanoid.Head, Middle, Radii(room), around, rise, thickness, surface, shape, resolution, rim);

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
    )
    {
        Fit.Shell(
            Humanoid.Head,
            At(0, 0.1f, -0.004f),
            new Vector3((0.083f + room) * width, 0.117f + room, 0.1f + room),
            around,
            rise,
            thickness,
            surface,
            BulgedAtChin,
            resolution,
            rim
        );

        // The chin stands out of the oval.
        Vector3 BulgedAtChin(float u, float v)
        {
            var moved = shape?.Invoke(u, v) ?? new(u, v, 0);
            var (aside, up) = ((around.Middle + around.Wide * moved.X) / 44, (float.Lerp(rise.From, rise.To, moved.Y) + 48) / 28);
            return moved with { Z = moved.Z + 0.014f * MathF.Max(0, 1 - aside * aside) * MathF.Max(0, 1 - up * up) };
        }
    }

    /// <summary>A strap around the head.</summary>
    public void Ring(Surface surface, float height, float bandWidth, float thickness, float lean = -14) =>
        Fit.Band(
            new BodyAxis(At(0, 0, -0.004f), At(0, 0.2f, -0.004f), Humanoid.Head, 1, 0.125f * size),
            height / 0.2f,
            bandWidth,
            thickness,
            surface,
            new(0, lean),
            40
        );

    /// <summary>Cloth that lies on the head, inside a region that the caller draws.</summary>
    public void Cloth(Surface cloth, float thickness, Action<Brush> region, float folds = 0.002f)
    {
        Sculpture.Coat(cloth, thickness * size, folds * size);
        region(new(cloth, Humanoid.Head, 0.006f, 2, StrokeMode.Keep));
    }

    /// <summary>A hood that leaves the face free.</summary>
    public void Hood(Surface cloth, float thickness = 0.012f, float face = 1, Surface? rim = null, bool isFurred = false)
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
        if (isFurred)
            Fur(
                edge,
                Enumerable
                    .Range(0, 176)
                    .Select(i =>
                    {
                        var (from, to) = (line[i / 8], line[(i / 8 + 1) % line.Length]);
                        var at = Vector3.Lerp(from, to, i % 8 / 8f);
                        var outward = Vector3.Normalize((at - At(0, 0.082f, 0)) with { Z = 0 });
                        return (at, i % 2 == 0 ? Vector3.UnitZ : outward, outward + new Vector3(0, 0, 0.5f * (i % 3)));
                    }),
                0.02f
            );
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
