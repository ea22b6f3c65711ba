namespace GreyBastion.Art;

/// <summary>
/// A soft shape made of strokes. Strokes of one layer melt together; layers, such as skin, shirt and boots, meet in a crisp seam.
/// A coat is a layer that lies over everything before it, so clothes follow the body whatever its shape.
/// </summary>
public sealed class Sculpture
{
    private readonly List<Surface> surfaces = [];
    private Field? known;
    private int chain;

    internal List<Stroke> Strokes { get; } = [];

    internal List<SculptLayer> Layers { get; } = [];

    internal IReadOnlyList<Surface> Surfaces => surfaces;

    /// <summary>Strokes thinner than this are left out: a rough mesh could not show them.</summary>
    public float Thinnest { get; init; }

    /// <summary>Hard parts that go along with the shape, in the same space.</summary>
    public Forge Parts { get; } = new();

    /// <summary>Colours that fade into the surface: skin tone, dirt, blood.</summary>
    internal List<Tint> Tints { get; } = [];

    /// <summary>Begins a layer of its own shape.</summary>
    public void Layer() => Layers.Add(new(float.NaN, 0));

    /// <summary>Begins a layer that lies over everything so far, as thick as told; only inside the strokes that <see cref="StrokeUse.Keep"/> it.</summary>
    public void Coat(Surface surface, float thickness, float folds = 0) => Layers.Add(new(thickness, Place(surface), folds));

    /// <summary>A bar with round ends whose radius goes from one value to another.</summary>
    public void Cone(Brush brush, Vector3 a, Vector3 b, float startRadius, float endRadius) => Add(brush, NextChain(), RoundCone(a, b, startRadius, endRadius));

    /// <summary>A ball.</summary>
    public void Ball(Brush brush, Vector3 centre, float radius) => Cone(brush, centre, centre, radius, radius);

    /// <summary>A ball with three radii, turned if wished.</summary>
    public void Ball(Brush brush, Vector3 centre, Vector3 radii, Quaternion? turn = null)
    {
        var (u, v, w) = Axes(turn ?? Quaternion.Identity);
        Add(brush, NextChain(), new()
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
        });
    }

    /// <summary>A box with round edges.</summary>
    public void Box(Brush brush, Vector3 centre, Vector3 size, float round, Quaternion? turn = null)
    {
        var (u, v, w) = Axes(turn ?? Quaternion.Identity);
        var half = Vector3.Max(size / 2 - new Vector3(round), new(0.0005f));
        Add(brush, NextChain(), new() { Kind = StrokeKind.Box, A = centre, U = u, V = v, W = w, Ru = half.X, Rv = half.Y, Rw = half.Z, StepU = round, Bound = half.Length() + round });
    }

    /// <summary>A smooth sweep through stations, round or oval.</summary>
    /// <param name="brush">How it is made.</param>
    /// <param name="side">Where the first radius of a station points; the second one is square to it and to the sweep.</param>
    /// <param name="stations">Places with their two radii, from one end to the other.</param>
    public void Sweep(Brush brush, Vector3 side, params ReadOnlySpan<Station> stations)
    {
        var chain = NextChain();
        var steps = stations.Length > 2 ? Thinnest > 0 ? 2 : 3 : 1;
        var from = stations[0];
        for (var i = 0; i + 1 < stations.Length; i++)
            for (var step = 1; step <= steps; step++)
            {
                var to = Station.Between(stations[Math.Max(0, i - 1)], stations[i], stations[i + 1], stations[Math.Min(stations.Length - 1, i + 2)], (float)step / steps);
                var joint = (stations[i].Joint, stations[i + 1].Joint) switch { ( < 0, _) => brush.Joint, var (a, b) => step * 2 <= steps || b < 0 ? a : b };
                Add(brush.On(joint), chain, OvalCone(from, to, side));
                from = to;
            }
    }

    /// <summary>A colour that fades in around a line between two points.</summary>
    /// <param name="colour">What it turns into.</param>
    /// <param name="a">One end of the line.</param>
    /// <param name="b">The other end.</param>
    /// <param name="radius">How far away it ends.</param>
    /// <param name="strength">How much of the colour shows on the line itself.</param>
    /// <param name="roughness">How rough the surface becomes; below 0 it stays as it is.</param>
    /// <param name="hard">1 fades all the way, more keeps its strength longer and ends sooner.</param>
    /// <param name="layer">The layer that it colours; the last one when left out.</param>
    /// <param name="only">What it colours there; everything when left out.</param>
    public void Tint(Colour colour, Vector3 a, Vector3 b, float radius, float strength = 1, float roughness = -1, float hard = 1, int layer = -1, Grain? only = null) =>
        Tints.Add(new(colour, a, b, radius, strength, roughness, hard, layer < 0 ? Layers.Count - 1 : layer, only));

    /// <summary>Where a ray from outside meets what was sculpted so far; its end when it meets nothing.</summary>
    public Vector3 Touch(Vector3 from, Vector3 way)
    {
        var (field, near) = (Known, Every());
        for (var step = 0; step < 40; step++)
        {
            var distance = field.Distances([from], near)[0];
            if (distance < 0.0005f)
                break;
            from += way * MathF.Min(distance, 0.1f);
        }
        return from;
    }

    /// <summary>How far it is from points inside to the surface, each in its own direction; never farther than told.</summary>
    public void Girth(ReadOnlySpan<Vector3> from, ReadOnlySpan<Vector3> ways, float most, Span<float> distances)
    {
        var field = Known;
        var (middle, spread) = (from[from.Length / 2], 0f);
        foreach (var point in from)
            spread = MathF.Max(spread, Vector3.Distance(point, middle));
        var (near, count) = (Every(), 0);
        for (var i = 0; i < near.Length; i++)
            if (field.Strokes[i].Clearance(middle) < spread + most + field.Strokes[i].Reach + field.Thickest)
                near[count++] = near[i];

        // Those who have arrived leave the line.
        Span<int> going = stackalloc int[Field.Most];
        Span<Vector3> ends = stackalloc Vector3[Field.Most];
        distances[..ways.Length].Fill(most * 0.25f);
        for (var start = 0; start < ways.Length; start += Field.Most)
        {
            var left = Math.Min(Field.Most, ways.Length - start);
            for (var i = 0; i < left; i++)
                going[i] = start + i;
            for (var step = 0; step < 14 && left > 0; step++)
            {
                for (var i = 0; i < left; i++)
                    ends[i] = from[going[i]] + ways[going[i]] * distances[going[i]];
                var gaps = field.Distances(ends[..left], near.AsSpan(0, count));
                left = 0;
                for (var i = 0; i < gaps.Length; i++)
                {
                    distances[going[i]] = Math.Clamp(distances[going[i]] - gaps[i], 0, most);
                    if (MathF.Abs(gaps[i]) >= 0.0002f)
                        going[left++] = going[i];
                }
            }
        }
    }

    // What was sculpted so far, for those who measure it.
    private Field Known => known is { } same && same.Strokes.Length == Strokes.Count ? same : known = new(this);

    private ushort[] Every()
    {
        var every = new ushort[Strokes.Count];
        for (var i = 0; i < every.Length; i++)
            every[i] = (ushort)i;
        return every;
    }

    private static Stroke RoundCone(Vector3 a, Vector3 b, float startRadius, float endRadius) => new()
    {
        Kind = StrokeKind.Round,
        A = a,
        Along = b - a,
        Ru = startRadius,
        StepU = endRadius - startRadius,
        Bound = MathF.Max(startRadius, endRadius),
    };

    private static Stroke OvalCone(Station from, Station to, Vector3 side)
    {
        if (from.Across == from.Deep && to.Across == to.Deep)
            return RoundCone(from.Place, to.Place, from.Across, to.Across);
        var along = to.Place - from.Place;
        var w = along.LengthSquared() > 1e-10f ? Vector3.Normalize(along) : Vector3.UnitY;
        var u = side - w * Vector3.Dot(side, w);
        u = u.LengthSquared() > 1e-6f ? Vector3.Normalize(u) : Vector3.Normalize(Vector3.Cross(w, Vector3.UnitX + Vector3.UnitZ * 0.1f));
        return new()
        {
            Kind = StrokeKind.Oval,
            A = from.Place,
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

    private static (Vector3 U, Vector3 V, Vector3 W) Axes(Quaternion turn) =>
        (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn), Vector3.Transform(Vector3.UnitZ, turn));

    private int NextChain() => ++chain;

    private void Add(Brush brush, int chain, Stroke stroke)
    {
        if (stroke.Bound < Thinnest)
            return;
        var layer = Layers.Count - 1;
        stroke.Use = brush.Use;
        stroke.Layer = layer;
        stroke.Chain = chain;
        stroke.Surface = Place(brush.Surface);
        stroke.Joint = brush.Joint;
        stroke.Detail = brush.Detail;
        stroke.Melt = MathF.Max(brush.Melt, 0.0005f);
        stroke.PerLength = 1 / MathF.Max(stroke.Along.LengthSquared(), 1e-9f);
        Strokes.Add(stroke);
    }

    private int Place(Surface surface)
    {
        var place = surfaces.IndexOf(surface);
        if (place >= 0)
            return place;
        surfaces.Add(surface);
        return surfaces.Count - 1;
    }
}

/// <summary>A layer: its thickness when it is a coat, else not a number.</summary>
internal readonly record struct SculptLayer(float Thickness, int Surface, float Folds = 0)
{
    public bool IsCoat => !float.IsNaN(Thickness);
}
