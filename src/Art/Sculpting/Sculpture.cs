namespace GreyBastion.Art;

/// <summary>
/// A shape made of signed-distance strokes. Strokes of one layer blend; layers, such as skin, shirt and boots, meet in a sharp seam. A coat is a layer offset
/// from everything before it, so clothes follow any body shape.
/// </summary>
public sealed class Sculpture
{
    private readonly List<Surface> surfaces = [];
    private DistanceField? cachedField;
    private int chain;

    internal List<Stroke> Strokes { get; } = [];

    internal List<SculptLayer> Layers { get; } = [];

    internal IReadOnlyList<Surface> Surfaces => surfaces;

    /// <summary>Strokes thinner than this are skipped, because a low-detail mesh could not show them.</summary>
    public float MinStrokeSize { get; init; }

    /// <summary>Whether it has detail for pictures that a face fills.</summary>
    public bool IsCloseUp { get; init; }

    /// <summary>Varies how the clothes lie on different people.</summary>
    public int Seed { get; init; }

    /// <summary>The middle of a thick collar, over which long hair falls, and how thick it is.</summary>
    public (Vector3[] Line, float Radius) Collar { get; set; } = ([], 0);

    /// <summary>Hard-surface parts in the same space.</summary>
    public HardSurfaceBuilder Parts { get; init; } = new();

    /// <summary>The places on the sewing pattern of parts that are cut on their own, such as collars, by their corners.</summary>
    internal Dictionary<Vector3, PatternPlace> Sewn { get; } = [];

    /// <summary>Hair in the same space.</summary>
    internal StrandMesh Strands { get; } = new();

    /// <summary>Colours that fade into the surface: skin tone, dirt, blood.</summary>
    internal List<Tint> Tints { get; } = [];

    /// <summary>Begins a layer with its own shape.</summary>
    public void Layer() => Layers.Add(new(float.NaN, 0));

    /// <summary>Begins a layer offset from everything so far by a thickness, limited to its <see cref="StrokeMode.Keep"/> strokes.</summary>
    public void Coat(Surface surface, float thickness, float folds = 0) => Layers.Add(new(thickness, IndexOf(surface), folds));

    /// <summary>Tells how the last layer is cut.</summary>
    internal void Cut(Garment garment) => Layers[^1] = Layers[^1] with { Garment = garment };

    /// <summary>A bar with round ends whose radius goes from one value to another.</summary>
    public void Cone(Brush brush, Vector3 a, Vector3 b, float startRadius, float endRadius) => Add(brush, NextChain(), RoundCone(a, b, startRadius, endRadius));

    public void Ball(Brush brush, Vector3 centre, float radius) => Cone(brush, centre, centre, radius, radius);

    /// <summary>An ellipsoid, optionally rotated.</summary>
    public void Ball(Brush brush, Vector3 centre, Vector3 radii, Quaternion? rotation = null)
    {
        var (u, v, w) = Axes(rotation ?? Quaternion.Identity);
        Add(
            brush,
            NextChain(),
            new()
            {
                Kind = StrokeKind.Ball,
                A = centre,
                U = u,
                V = w,
                W = v,
                Ru = radii.X,
                Rw = radii.Y,
                Rv = radii.Z,
                Bound = MathF.Max(radii.X, MathF.Max(radii.Y, radii.Z)),
            }
        );
    }

    /// <summary>A box with round edges.</summary>
    public void Box(Brush brush, Vector3 centre, Vector3 size, float round, Quaternion? rotation = null)
    {
        var (u, v, w) = Axes(rotation ?? Quaternion.Identity);
        var half = Vector3.Max(size / 2 - new Vector3(round), new(0.0005f));
        Add(
            brush,
            NextChain(),
            new()
            {
                Kind = StrokeKind.Box,
                A = centre,
                U = u,
                V = v,
                W = w,
                Ru = half.X,
                Rv = half.Y,
                Rw = half.Z,
                StepU = round,
                Bound = half.Length() + round,
            }
        );
    }

    /// <summary>A surface of its own, within a distance of a line.</summary>
    internal void Relief(Brush brush, Relief relief, Vector3 a, Vector3 b, float within) =>
        Add(
            brush,
            NextChain(),
            new()
            {
                Kind = StrokeKind.Relief,
                Relief = relief,
                A = a,
                Along = b - a,
                Bound = within,
            }
        );

    /// <summary>A smooth sweep through round or oval cross-sections.</summary>
    /// <param name="brush">The stroke settings.</param>
    /// <param name="side">The direction of each section's first radius; the second is perpendicular to it and to the sweep.</param>
    /// <param name="sections">The cross-sections, from one end to the other.</param>
    public void Sweep(Brush brush, Vector3 side, params ReadOnlySpan<SweepSection> sections)
    {
        var chain = NextChain();
        var steps =
            sections.Length > 2
                ? MinStrokeSize > 0
                    ? 2
                    : 3
                : 1;
        var from = sections[0];
        for (var i = 0; i + 1 < sections.Length; i++)
        for (var step = 1; step <= steps; step++)
        {
            var to = SweepSection.Between(
                sections[Math.Max(0, i - 1)],
                sections[i],
                sections[i + 1],
                sections[Math.Min(sections.Length - 1, i + 2)],
                (float)step / steps
            );
            var joint = (sections[i].Joint, sections[i + 1].Joint) switch
            {
                (< 0, _) => brush.Joint,
                var (a, b) => step * 2 <= steps || b < 0 ? a : b,
            };
            Add(brush.On(joint), chain, OvalCone(from, to, side));
            from = to;
        }
    }

    /// <summary>A colour that fades in around a line between two points.</summary>
    /// <param name="colour">The target colour.</param>
    /// <param name="a">One end of the line.</param>
    /// <param name="b">The other end.</param>
    /// <param name="radius">The distance at which it has faded out.</param>
    /// <param name="strength">How much of the colour shows on the line itself.</param>
    /// <param name="roughness">How rough the surface becomes; below 0 it stays as it is.</param>
    /// <param name="hard">Falloff sharpness: 1 fades over the whole radius.</param>
    /// <param name="layer">The layer that it colours; the last one when left out.</param>
    /// <param name="only">The only kind of material it colours; all when left out.</param>
    public void Tint(
        Colour colour,
        Vector3 a,
        Vector3 b,
        float radius,
        float strength = 1,
        float roughness = -1,
        float hard = 1,
        int layer = -1,
        Grain? only = null
    ) => Tints.Add(new(colour, a, b, radius, strength, roughness, hard, layer < 0 ? Layers.Count - 1 : layer, only));

    /// <summary>Casts a ray at the current surface; returns the ray's end if it hits nothing.</summary>
    public Vector3 Raycast(Vector3 from, Vector3 direction)
    {
        var (field, near) = (CurrentField, AllStrokes());
        for (var step = 0; step < 40; step++)
        {
            var distance = field.Distances([from], near)[0];
            // A slanted surface may be nearer than it seemed.
            if (distance < 0.0005f)
                return step == 0 ? from : from + direction * distance;
            from += direction * MathF.Min(distance, 0.1f);
        }
        return from;
    }

    /// <summary>Measures the distance from inner points to the surface, each along its own direction, up to a maximum.</summary>
    public void MeasureOutward(ReadOnlySpan<Vector3> from, ReadOnlySpan<Vector3> directions, float maxDistance, Span<float> distances)
    {
        var field = CurrentField;
        var (middle, spread) = (from[from.Length / 2], 0f);
        foreach (var point in from)
            spread = MathF.Max(spread, Vector3.Distance(point, middle));
        var (near, count) = (AllStrokes(), 0);
        for (var i = 0; i < near.Length; i++)
            if (field.Strokes[i].Clearance(middle) < spread + maxDistance + field.Strokes[i].Reach + field.TotalCoatThickness)
                near[count++] = near[i];

        // Rays that have converged drop out.
        Span<int> active = stackalloc int[DistanceField.MaxPoints];
        Span<Vector3> ends = stackalloc Vector3[DistanceField.MaxPoints];
        distances[..directions.Length].Fill(maxDistance * 0.25f);
        for (var start = 0; start < directions.Length; start += DistanceField.MaxPoints)
        {
            var left = Math.Min(DistanceField.MaxPoints, directions.Length - start);
            for (var i = 0; i < left; i++)
                active[i] = start + i;
            for (var step = 0; step < 14 && left > 0; step++)
            {
                for (var i = 0; i < left; i++)
                    ends[i] = from[active[i]] + directions[active[i]] * distances[active[i]];
                var gaps = field.Distances(ends[..left], near.AsSpan(0, count));
                left = 0;
                for (var i = 0; i < gaps.Length; i++)
                {
                    distances[active[i]] = Math.Clamp(distances[active[i]] - gaps[i], 0, maxDistance);
                    if (MathF.Abs(gaps[i]) >= 0.0002f)
                        active[left++] = active[i];
                }
            }
        }
    }

    /// <summary>Removes the hard-surface parts that lie below the surface between two heights.</summary>
    internal void RemoveCoveredParts(float from, float to)
    {
        const float Depth = 0.001f;
        var (field, near, points) = (CurrentField, AllStrokes(), Parts.CornersBetween(from, to));
        var covered = new HashSet<Vector3>();
        for (var start = 0; start < points.Length; start += DistanceField.MaxPoints)
        {
            var some = points.AsSpan(start, Math.Min(DistanceField.MaxPoints, points.Length - start));
            var distances = field.Distances(some, near);
            for (var i = 0; i < some.Length; i++)
                if (distances[i] < -Depth)
                    covered.Add(some[i]);
        }
        Parts.Remove(covered);
    }

    /// <summary>The strokes that shape the surface within some distance of a point.</summary>
    internal ushort[] StrokesNear(Vector3 middle, float radius)
    {
        var field = CurrentField;
        return [.. AllStrokes().Where(i => field.Strokes[i].Clearance(middle) < radius + field.Strokes[i].Reach + field.TotalCoatThickness)];
    }

    /// <summary>Moves a point that is inside the surface, or closer to it than a gap, out to that gap.</summary>
    internal Vector3 PushOut(Vector3 point, float gap, ushort[] near)
    {
        const float step = 0.002f;
        Span<Vector3> around = stackalloc Vector3[FieldGradient.Corners];
        for (var round = 0; round < 2; round++)
        {
            FieldGradient.Around(point, step, around);
            var (growth, distance) = FieldGradient.From(CurrentField.Distances(around, near), step);
            if (distance >= gap)
                break;
            point += growth * ((gap - distance) / MathF.Max(growth.LengthSquared(), 0.3f));
        }
        return point;
    }

    // The distance field of the strokes so far.
    private DistanceField CurrentField => cachedField is { } same && same.Strokes.Length == Strokes.Count ? same : cachedField = new(this);

    private ushort[] AllStrokes()
    {
        var every = new ushort[Strokes.Count];
        for (var i = 0; i < every.Length; i++)
            every[i] = (ushort)i;
        return every;
    }

    private static Stroke RoundCone(Vector3 a, Vector3 b, float startRadius, float endRadius) =>
        new()
        {
            Kind = StrokeKind.Round,
            A = a,
            Along = b - a,
            Ru = startRadius,
            StepU = endRadius - startRadius,
            Bound = MathF.Max(startRadius, endRadius),
        };

    private static Stroke OvalCone(SweepSection from, SweepSection to, Vector3 side)
    {
        if (from.Across == from.Deep && to.Across == to.Deep)
            return RoundCone(from.Position, to.Position, from.Across, to.Across);
        var along = to.Position - from.Position;
        var w = along.LengthSquared() > 1e-10f ? Vector3.Normalize(along) : Vector3.UnitY;
        var u = side - w * Vector3.Dot(side, w);
        u = u.LengthSquared() > 1e-6f ? Vector3.Normalize(u) : Vector3.Normalize(Vector3.Cross(w, Vector3.UnitX + Vector3.UnitZ * 0.1f));
        return new()
        {
            Kind = StrokeKind.Oval,
            A = from.Position,
            Along = along,
            U = u,
            V = Vector3.Cross(w, u),
            W = w,
            Ru = from.Across,
            StepU = to.Across - from.Across,
            Rv = from.Deep,
            StepV = to.Deep - from.Deep,
            Rw = (from.Across + from.Deep + to.Across + to.Deep) / 4 * 0.85f,
            Bound = MathF.Max(MathF.Max(from.Across, from.Deep), MathF.Max(to.Across, to.Deep)),
        };
    }

    private static (Vector3 U, Vector3 V, Vector3 W) Axes(Quaternion rotation) =>
        (Vector3.Transform(Vector3.UnitX, rotation), Vector3.Transform(Vector3.UnitY, rotation), Vector3.Transform(Vector3.UnitZ, rotation));

    private int NextChain() => ++chain;

    private void Add(Brush brush, int chain, Stroke stroke)
    {
        if (stroke.Bound < MinStrokeSize)
            return;
        var layer = Layers.Count - 1;
        stroke.Mode = brush.Mode;
        stroke.Layer = layer;
        stroke.Chain = chain;
        stroke.Surface = IndexOf(brush.Surface);
        stroke.Joint = brush.Joint;
        stroke.Detail = brush.Detail;
        stroke.Blend = MathF.Max(brush.Blend, 0.0005f);
        stroke.PerLength = 1 / MathF.Max(stroke.Along.LengthSquared(), 1e-9f);
        Strokes.Add(stroke);
    }

    private int IndexOf(Surface surface)
    {
        var place = surfaces.IndexOf(surface);
        if (place >= 0)
            return place;
        surfaces.Add(surface);
        return surfaces.Count - 1;
    }
}

/// <summary>A layer; its thickness is NaN unless it is a coat.</summary>
internal readonly record struct SculptLayer(float Thickness, int Surface, float Folds = 0, Garment Garment = Garment.None)
{
    public bool IsCoat => !float.IsNaN(Thickness);
}
