using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace GreyBastion.Art;

/// <summary>
/// The signed distance field of a sculpture. Each stroke is evaluated once for all points of a query, so large queries are much cheaper per point. A result is
/// valid until the next query.
/// </summary>
internal sealed class DistanceField
{
    /// <summary>The maximum number of points in one query.</summary>
    public const int MaxPoints = 128;

    private const float Hem = 0.004f,
        Far = 10;

    private readonly Stroke[] strokes;
    private readonly SculptLayer[] layers;
    private readonly SampleBatch[] samples = new SampleBatch[MaxPoints / SampleBatch.Count];
    private readonly float[] distances = new float[MaxPoints];
    private readonly Hit[] hits = new Hit[MaxPoints];

    public DistanceField(Sculpture sculpture)
    {
        layers = [.. sculpture.Layers];
        TotalCoatThickness = layers.Where(layer => layer.IsCoat).Sum(layer => layer.Thickness + layer.Folds);
        strokes = Sort(sculpture.Strokes);

        // A stroke's influence extends by the widest blend of any later stroke in its layer.
        var (layer, widest) = (-1, 0f);
        for (var i = strokes.Length - 1; i >= 0; i--)
        {
            ref var stroke = ref strokes[i];
            widest = stroke.Layer == layer ? MathF.Max(widest, stroke.Blend) : stroke.Blend;
            layer = stroke.Layer;
            (stroke.Influence, stroke.Reach) = (widest * 1.5f + 0.004f, widest * 1.5f * stroke.Stretch + 0.004f);
        }
    }

    /// <summary>The layer, material and joint of the stroke nearest to a point.</summary>
    public readonly record struct Hit(int Layer, int Surface, int Joint);

    private enum Query
    {
        Distance,
        LayerAlone,
        Hit,
    }

    public ReadOnlySpan<Stroke> Strokes => strokes;

    /// <summary>The total thickness of all coats.</summary>
    public float TotalCoatThickness { get; }

    /// <summary>The thickness of the coats that may reach a sphere; strokes beneath them matter that much farther away.</summary>
    [MethodImpl(HotPath.Loop)]
    public float CoatThickness(Vector3 centre, float radius, ReadOnlySpan<ushort> near)
    {
        var (sum, last) = (0f, -1);
        foreach (var i in near)
        {
            ref readonly var stroke = ref strokes[i];
            if (stroke.Mode != StrokeMode.Keep || stroke.Layer == last || !stroke.IsWithin(centre, radius + stroke.Reach))
                continue;
            last = stroke.Layer;
            sum += layers[last].Thickness + layers[last].Folds;
        }
        return sum;
    }

    /// <summary>Measures the distances of eight points to the surface, and moves the strokes that shape it beside them to the front.</summary>
    /// <param name="eight">The points.</param>
    /// <param name="around">How much a distance beside a point may differ from its own.</param>
    /// <param name="depth">How far below the surface strokes still matter.</param>
    /// <param name="near">The strokes that may affect the points.</param>
    /// <returns>The distances, how many strokes shape the surface, and the finest detail that any of those beside the points asks for.</returns>
    [MethodImpl(HotPath.Loop)]
    public (Lanes Distances, int Count, int Detail) Cull(ReadOnlySpan<Vector3> eight, float around, float depth, Span<ushort> near)
    {
        var batch = Load(eight[..SampleBatch.Count]);
        ref var at = ref batch[0];
        Span<Lanes> alone = stackalloc Lanes[near.Length];
        // Both of two distances may differ.
        var (margin, far) = (Vector256.Create(around * 2), Vector256.Create(Far));
        var (count, detail) = (0, 0);
        for (var i = 0; i < near.Length; )
        {
            var layer = strokes[near[i]].Layer;
            BeginLayer(batch, in strokes[near[i]]);
            while (i < near.Length && strokes[near[i]].Layer == layer)
            {
                ref readonly var first = ref strokes[near[i]];
                var (start, nearest) = (i, far);
                for (; i < near.Length && strokes[near[i]].Chain == first.Chain; i++)
                {
                    at.Chain = far;
                    StrokeDistances.Measure(in strokes[near[i]], batch);
                    alone[i] = at.Chain;
                    nearest = Vector256.MinNative(nearest, at.Chain);
                }

                // What lies behind others by more than a blend changes nothing.
                var rival = first.Mode switch
                {
                    StrokeMode.Add => Vector256.MaxNative(at.Own + Vector256.Create(first.Blend), at.Closest),
                    StrokeMode.Cut => Vector256.Create(first.Blend) - at.Own,
                    StrokeMode.Keep => at.Kept + Vector256.Create(first.Blend),
                    _ => far,
                };
                if (Vector256.LessThanAny(nearest, rival + margin))
                    for (var j = start; j < i; j++)
                    {
                        ref readonly var stroke = ref strokes[near[j]];
                        if (
                            !Vector256.LessThanAny(alone[j], nearest + margin)
                            || !Vector256.LessThanAny(alone[j], Vector256.Create(around + depth + stroke.Influence))
                        )
                            continue;
                        near[count++] = near[j];
                        if (stroke.Detail > detail && Vector256.LessThanAny(Vector256.Abs(alone[j]), Vector256.Create(around)))
                            detail = stroke.Detail;
                    }
                at.Chain = nearest;
                Apply(batch, in first, Query.Hit);
                if (first.Mode == StrokeMode.Keep && (i == near.Length || strokes[near[i]].Mode != StrokeMode.Keep || strokes[near[i]].Layer != layer))
                    Trim(batch);
            }
            EndLayer(batch, layer, Query.Distance);
        }
        return (at.All, count, detail);
    }

    /// <summary>The distances to the surface.</summary>
    [MethodImpl(HotPath.Loop)]
    public ReadOnlySpan<float> Distances(ReadOnlySpan<Vector3> points, ReadOnlySpan<ushort> near)
    {
        var batch = Load(points);
        Evaluate(batch, near, Query.Distance);
        for (var i = 0; i < batch.Length; i++)
            batch[i].All.CopyTo(distances, i * SampleBatch.Count);
        return distances.AsSpan(0, points.Length);
    }

    /// <summary>The distances to one layer alone, even if covered. Coats are measured without hems, so that cloth looks thin.</summary>
    /// <param name="points">The query points.</param>
    /// <param name="near">The strokes that affect them.</param>
    /// <param name="wanted">The layer for each point.</param>
    [MethodImpl(HotPath.Loop)]
    public ReadOnlySpan<float> Distances(ReadOnlySpan<Vector3> points, ReadOnlySpan<ushort> near, ReadOnlySpan<int> wanted)
    {
        var batch = Load(points);
        for (var i = 0; i < wanted.Length; i++)
            SampleBatch.Lane(ref batch[i / SampleBatch.Count].Layer, i) = wanted[i];
        Evaluate(batch, near, Query.LayerAlone);
        for (var i = 0; i < batch.Length; i++)
            batch[i].Shown.CopyTo(distances, i * SampleBatch.Count);
        return distances.AsSpan(0, points.Length);
    }

    /// <inheritdoc cref="Hit"/>
    [MethodImpl(HotPath.Loop)]
    public ReadOnlySpan<Hit> Hits(ReadOnlySpan<Vector3> points, ReadOnlySpan<ushort> near)
    {
        var batch = Load(points);
        foreach (ref var at in batch)
            at.Layer = at.Surface = at.Joint = Lanes.Zero;
        Evaluate(batch, near, Query.Hit);
        for (var i = 0; i < points.Length; i++)
        {
            ref var at = ref batch[i / SampleBatch.Count];
            hits[i] = new((int)SampleBatch.Lane(ref at.Layer, i), (int)SampleBatch.Lane(ref at.Surface, i), (int)SampleBatch.Lane(ref at.Joint, i));
        }
        return hits.AsSpan(0, points.Length);
    }

    // Sorts wide blends first, so that fine strokes have a small range of influence.
    private static Stroke[] Sort(List<Stroke> strokes)
    {
        var all = CollectionsMarshal.AsSpan(strokes);
        var (keys, order) = (new long[all.Length], new int[all.Length]);
        var run = 0L;
        for (var i = 0; i < all.Length; i++)
        {
            run += i > 0 && (all[i].Layer != all[i - 1].Layer || all[i].Mode != all[i - 1].Mode) ? 1 : 0;
            var narrow = all[i].Mode == StrokeMode.Paint ? 0 : 100_000 - (long)(MathF.Min(all[i].Blend, 0.99f) * 100_000);
            (keys[i], order[i]) = (run << 50 | narrow << 32 | (long)all[i].Chain << 14 | (long)i, i);
        }
        Array.Sort(keys, order);
        var sorted = new Stroke[all.Length];
        for (var i = 0; i < sorted.Length; i++)
            sorted[i] = all[order[i]];
        return sorted;
    }

    [MethodImpl(HotPath.Loop)]
    private Span<SampleBatch> Load(ReadOnlySpan<Vector3> points)
    {
        var batch = samples.AsSpan(0, (points.Length + SampleBatch.Count - 1) / SampleBatch.Count);
        for (var i = 0; i < batch.Length; i++)
        {
            ref var at = ref batch[i];
            at.All = at.Shown = Vector256.Create(Far);
            var own = points[(i * SampleBatch.Count)..];
            for (var lane = 0; lane < SampleBatch.Count && lane < own.Length; lane++)
                (SampleBatch.Lane(ref at.X, lane), SampleBatch.Lane(ref at.Y, lane), SampleBatch.Lane(ref at.Z, lane)) = (
                    own[lane].X,
                    own[lane].Y,
                    own[lane].Z
                );
        }
        return batch;
    }

    // Strokes form chains, chains blend into layers, and the nearest layer is the surface.
    [MethodImpl(HotPath.Loop)]
    private void Evaluate(Span<SampleBatch> batch, ReadOnlySpan<ushort> near, Query query)
    {
        for (var i = 0; i < near.Length; )
        {
            var layer = strokes[near[i]].Layer;
            BeginLayer(batch, in strokes[near[i]]);
            while (i < near.Length && strokes[near[i]].Layer == layer)
            {
                ref readonly var first = ref strokes[near[i]];
                for (; i < near.Length && strokes[near[i]].Chain == first.Chain; i++)
                    if (query == Query.Hit)
                        MeasureWithJoint(batch, in strokes[near[i]]);
                    else if (first.Mode != StrokeMode.Paint)
                        StrokeDistances.Measure(in strokes[near[i]], batch);
                Apply(batch, in first, query);
                if (first.Mode == StrokeMode.Keep && (i == near.Length || strokes[near[i]].Mode != StrokeMode.Keep || strokes[near[i]].Layer != layer))
                    Trim(batch);
            }
            EndLayer(batch, layer, query);
        }
    }

    // A coat exists only inside its Keep strokes.
    [MethodImpl(HotPath.Loop)]
    private void BeginLayer(Span<SampleBatch> batch, in Stroke first)
    {
        var (layer, far) = (layers[first.Layer], Vector256.Create(Far));
        var isWorn = layer.IsCoat && first.Mode == StrokeMode.Keep;
        foreach (ref var at in batch)
        {
            at.Chain = at.Kept = at.Closest = far;
            at.Own = at.Bare = !isWorn
                ? far
                : at.All - Vector256.Create(layer.Thickness) - (layer.Folds > 0 ? Folds(at.X, at.Y, at.Z) * layer.Folds : Lanes.Zero);
            if (isWorn)
                (at.OwnSurface, at.OwnJoint) = (Vector256.Create((float)layer.Surface), at.Joint);
        }
    }

    // Measures a stroke, and notes its joint wherever it is the nearest of its chain.
    [MethodImpl(HotPath.Loop)]
    private static void MeasureWithJoint(Span<SampleBatch> batch, in Stroke stroke)
    {
        foreach (ref var at in batch)
            at.ChainBefore = at.Chain;
        StrokeDistances.Measure(in stroke, batch);
        foreach (ref var at in batch)
            at.ChainJoint = Vector256.ConditionalSelect(
                Vector256.LessThan(at.Chain, at.ChainBefore),
                stroke.Relief?.Joints(in at, stroke.Joint) ?? Vector256.Create((float)stroke.Joint),
                at.ChainJoint
            );
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Apply(Span<SampleBatch> batch, in Stroke chain, Query query)
    {
        var (blend, surface, far) = (new SmoothMin(chain.Blend), Vector256.Create((float)chain.Surface), Vector256.Create(Far));
        var use = chain.Mode;
        foreach (ref var at in batch)
        {
            var distance = at.Chain;
            at.Chain = far;
            if (use == StrokeMode.Add)
            {
                at.Own = blend.Of(at.Own, distance);
                if (query == Query.LayerAlone)
                    at.Bare = blend.Of(at.Bare, distance);
                else if (query == Query.Hit)
                {
                    var nearer = Vector256.LessThan(distance, at.Closest);
                    at.Closest = Vector256.MinNative(at.Closest, distance);
                    at.OwnSurface = Vector256.ConditionalSelect(nearer, surface, at.OwnSurface);
                    at.OwnJoint = Vector256.ConditionalSelect(nearer, at.ChainJoint, at.OwnJoint);
                }
            }
            else if (use == StrokeMode.Keep)
                at.Kept = blend.Of(at.Kept, distance);
            else if (use == StrokeMode.Cut)
            {
                at.Own = -blend.Of(-at.Own, distance);
                if (query == Query.LayerAlone && !layers[chain.Layer].IsCoat)
                    at.Bare = at.Own;
            }
            else
                at.OwnSurface = Vector256.ConditionalSelect(Vector256.LessThan(distance, Lanes.Zero), surface, at.OwnSurface);
        }
    }

    [MethodImpl(HotPath.Loop)]
    private static void Trim(Span<SampleBatch> batch)
    {
        var hem = new SmoothMin(Hem);
        foreach (ref var at in batch)
            at.Closest = at.Own = -hem.Of(-at.Own, -at.Kept);
    }

    [MethodImpl(HotPath.Loop)]
    private static void EndLayer(Span<SampleBatch> batch, int layer, Query query)
    {
        var number = Vector256.Create((float)layer);
        foreach (ref var at in batch)
        {
            if (query == Query.LayerAlone)
                at.Shown = Vector256.ConditionalSelect(Vector256.Equals(at.Layer, number), at.Bare, at.Shown);
            else if (query == Query.Hit)
            {
                var nearer = Vector256.LessThan(at.Own, at.All);
                at.Layer = Vector256.ConditionalSelect(nearer, number, at.Layer);
                at.Surface = Vector256.ConditionalSelect(nearer, at.OwnSurface, at.Surface);
                at.Joint = Vector256.ConditionalSelect(nearer, at.OwnJoint, at.Joint);
            }
            at.All = Vector256.MinNative(at.All, at.Own);
        }
    }

    // Procedural cloth wrinkles.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Folds(Lanes x, Lanes y, Lanes z)
    {
        // Long and nearly upright, as cloth hangs.
        var wave = Wave(x * 13f + z * 9f + Wave(y * 1.9f + z * 2f) * 0.3f) * Wave(y * 1.3f + x * 3.1f);
        return wave * 0.25f + Vector256.Create(0.3f);
    }

    // A fast approximation of a sine with period 1.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Wave(Lanes t)
    {
        t -= Vector256.Round(t);
        return t * (Vector256.Create(8f) - Vector256.Abs(t) * 16);
    }

    /// <summary>A smooth minimum of two distances.</summary>
    private readonly struct SmoothMin(float width)
    {
        private readonly Lanes over = Vector256.Create(width),
            depth = Vector256.Create(-0.25f / width);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Lanes Of(Lanes a, Lanes b)
        {
            var h = Vector256.MaxNative(over - Vector256.Abs(a - b), Lanes.Zero);
            return Vector256.MultiplyAddEstimate(h * h, depth, Vector256.MinNative(a, b));
        }
    }
}
