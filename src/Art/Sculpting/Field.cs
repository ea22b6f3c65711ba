using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace GreyBastion.Art;

/// <summary>Tells how far eight points at a time are from a sculpture's surface, and what they would touch there.</summary>
internal sealed class Field
{
    private const float Hem = 0.004f, Far = 10;

    private readonly Stroke[] strokes;
    private readonly SculptLayer[] layers;

    public Field(Sculpture sculpture)
    {
        layers = [.. sculpture.Layers];
        Thickest = layers.Where(layer => layer.IsCoat).Sum(layer => layer.Thickness + layer.Folds);
        strokes = InOrder(sculpture.Strokes);

        // A stroke matters as far as anything that comes after it in its layer may still melt into it.
        var (layer, widest) = (-1, 0f);
        for (var i = strokes.Length - 1; i >= 0; i--)
        {
            ref var stroke = ref strokes[i];
            widest = stroke.Layer == layer ? MathF.Max(widest, stroke.Melt) : stroke.Melt;
            layer = stroke.Layer;
            stroke.Reach = widest * 1.5f * stroke.Stretch + 0.004f;
        }
    }

    public ReadOnlySpan<Stroke> Strokes => strokes;

    /// <summary>All coats on top of each other.</summary>
    public float Thickest { get; }

    /// <summary>How thick the coats are that may lie in a ball around a point: what they cover must be known that much farther off.</summary>
    public float Coats(Vector3 centre, float radius, ReadOnlySpan<ushort> near)
    {
        var (sum, last) = (0f, -1);
        foreach (var i in near)
        {
            ref readonly var stroke = ref strokes[i];
            if (stroke.Use != StrokeUse.Keep || stroke.Layer == last || !stroke.IsWithin(centre, radius + stroke.Reach))
                continue;
            last = stroke.Layer;
            sum += layers[last].Thickness + layers[last].Folds;
        }
        return sum;
    }

    /// <summary>What lies at a point: the distance, and of the nearest stroke its layer, material and joint.</summary>
    public readonly record struct Touch(Lanes Distance, Lanes Layer, Lanes Surface, Lanes Joint);

    /// <summary>The distance to the surface.</summary>
    public Lanes Distance(Lanes x, Lanes y, Lanes z, ReadOnlySpan<ushort> near) => Walk<Plain>(x, y, z, near, Lanes.Zero).Distance;

    /// <summary>The distance to one layer by itself, which another may cover. A coat reads as if it had no hem, so that cloth looks thin.</summary>
    public Lanes Distance(Lanes x, Lanes y, Lanes z, ReadOnlySpan<ushort> near, Lanes layer) => Walk<Alone>(x, y, z, near, layer).Distance;

    /// <inheritdoc cref="Touch"/>
    public Touch Probe(Lanes x, Lanes y, Lanes z, ReadOnlySpan<ushort> near) => Walk<Full>(x, y, z, near, Lanes.Zero);

    // What melts widely comes first, so that fine strokes need not be known far around.
    private static Stroke[] InOrder(List<Stroke> strokes)
    {
        var all = CollectionsMarshal.AsSpan(strokes);
        var (keys, order) = (new long[all.Length], new int[all.Length]);
        var run = 0L;
        for (var i = 0; i < all.Length; i++)
        {
            run += i > 0 && (all[i].Layer != all[i - 1].Layer || all[i].Use != all[i - 1].Use) ? 1 : 0;
            var narrow = all[i].Use == StrokeUse.Paint ? 0 : 100_000 - (long)(MathF.Min(all[i].Melt, 0.99f) * 100_000);
            (keys[i], order[i]) = (run << 50 | narrow << 32 | (long)all[i].Chain << 14 | (long)i, i);
        }
        Array.Sort(keys, order);
        var sorted = new Stroke[all.Length];
        for (var i = 0; i < sorted.Length; i++)
            sorted[i] = all[order[i]];
        return sorted;
    }

    private struct Plain;

    private struct Alone;

    private struct Full;

    /// <summary>Whether a ball around a point lies deep inside the shape.</summary>
    public bool Buries(Vector3 centre, float radius, ReadOnlySpan<ushort> near)
    {
        foreach (var i in near)
            if (strokes[i].Use == StrokeUse.Add && strokes[i].Depth(centre) > radius)
            {
                foreach (var other in near)
                    if (strokes[other].Use == StrokeUse.Cut && strokes[other].Layer == strokes[i].Layer && strokes[other].Clearance(centre) < radius + strokes[other].Melt)
                        return false;
                return true;
            }
        return false;
    }

    private Touch Walk<TMode>(Lanes x, Lanes y, Lanes z, ReadOnlySpan<ushort> near, Lanes wanted) where TMode : struct
    {
        var far = Vector256.Create(Far);
        var (all, bestLayer, bestSurface, bestJoint) = (far, Lanes.Zero, Lanes.Zero, Lanes.Zero);
        var (shown, bare) = (far, far);
        var (d, surface, joint, closest) = (far, Lanes.Zero, Lanes.Zero, far);
        var (chainDistance, keep) = (far, far);
        var (layer, chain, keeping) = (-1, -1, false);
        var (use, melt, chainSurface) = (StrokeUse.Add, 0f, 0);
        var chainJoint = Lanes.Zero;

        for (var i = 0; i <= near.Length; i++)
        {
            var ended = i == near.Length;
            ref readonly var s = ref strokes[ended ? near[^1] : near[i]];
            if (ended || s.Chain != chain)
            {
                if (chain >= 0)
                {
                    switch (use)
                    {
                        case StrokeUse.Keep:
                            keep = Melt(keep, chainDistance, melt);
                            keeping = true;
                            break;
                        case StrokeUse.Add:
                            if (typeof(TMode) == typeof(Full))
                            {
                                var nearer = Vector256.LessThan(chainDistance, closest);
                                closest = Vector256.Min(closest, chainDistance);
                                surface = Vector256.ConditionalSelect(nearer, Vector256.Create((float)chainSurface), surface);
                                joint = Vector256.ConditionalSelect(nearer, chainJoint, joint);
                            }
                            d = Melt(d, chainDistance, melt);
                            if (typeof(TMode) == typeof(Alone))
                                bare = Melt(bare, chainDistance, melt);
                            break;
                        case StrokeUse.Cut:
                            d = -Melt(-d, chainDistance, melt);
                            if (typeof(TMode) == typeof(Alone) && !layers[layer].IsCoat)
                                bare = d;
                            break;
                        case StrokeUse.Paint:
                            if (typeof(TMode) == typeof(Full))
                                surface = Vector256.ConditionalSelect(Vector256.LessThan(chainDistance, Lanes.Zero), Vector256.Create((float)chainSurface), surface);
                            break;
                    }
                }
                if (keeping && (ended || s.Use != StrokeUse.Keep || s.Layer != layer))
                {
                    d = -Melt(-d, -keep, Hem);
                    if (typeof(TMode) == typeof(Full))
                        closest = d;
                    keeping = false;
                }
                if (ended || s.Layer != layer)
                {
                    if (layer >= 0)
                    {
                        var nearer = Vector256.LessThan(d, all);
                        if (typeof(TMode) == typeof(Full))
                        {
                            bestLayer = Vector256.ConditionalSelect(nearer, Vector256.Create((float)layer), bestLayer);
                            bestSurface = Vector256.ConditionalSelect(nearer, surface, bestSurface);
                            bestJoint = Vector256.ConditionalSelect(nearer, joint, bestJoint);
                        }
                        if (typeof(TMode) == typeof(Alone))
                            shown = Vector256.ConditionalSelect(Vector256.Equals(wanted, Vector256.Create((float)layer)), bare, shown);
                        all = Vector256.Min(all, d);
                    }
                    if (ended)
                        break;
                    layer = s.Layer;
                    ref readonly var opened = ref layers[layer];
                    (d, bare, closest, keep) = (far, far, far, far);
                    if (opened.IsCoat && s.Use == StrokeUse.Keep)
                    {
                        d = all - Vector256.Create(opened.Thickness);
                        if (opened.Folds > 0)
                            d -= Folds(x, y, z) * opened.Folds;
                        (bare, surface, joint) = (d, Vector256.Create((float)opened.Surface), bestJoint);
                    }
                }
                (chain, use, melt, chainSurface, chainDistance) = (s.Chain, s.Use, s.Melt, s.Surface, far);
            }

            var e = Raw(in s, x, y, z);
            if (typeof(TMode) == typeof(Full))
                chainJoint = Vector256.ConditionalSelect(Vector256.LessThan(e, chainDistance), Vector256.Create((float)s.Joint), chainJoint);
            chainDistance = Vector256.Min(chainDistance, e);
        }
        return typeof(TMode) == typeof(Full)
            ? new(all, bestLayer, bestSurface, bestJoint)
            : new(typeof(TMode) == typeof(Alone) ? shown : all, default, default, default);
    }

    // Soft cloth never hangs quite smooth.
    private static Lanes Folds(Lanes x, Lanes y, Lanes z)
    {
        var wave = Wave(y * 9.7f + x * 3.7f + Wave(x * 5.9f + z * 3f) * 0.27f) * Wave(z * 4.6f - x * 4.9f + Wave(y * 4.3f) * 0.21f);
        return wave * 0.5f + Vector256.Create(0.5f);
    }

    // Goes up and down once from one whole number to the next, almost like a sine.
    private static Lanes Wave(Lanes t)
    {
        t -= Vector256.Round(t);
        return t * (Vector256.Create(8f) - Vector256.Abs(t) * 16);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Melt(Lanes a, Lanes b, float over)
    {
        var h = Vector256.Max(Vector256.Create(over) - Vector256.Abs(a - b), Lanes.Zero);
        return Vector256.MultiplyAddEstimate(h * h, Vector256.Create(-0.25f / over), Vector256.Min(a, b));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Raw(in Stroke s, Lanes x, Lanes y, Lanes z)
    {
        x -= Vector256.Create(s.A.X);
        y -= Vector256.Create(s.A.Y);
        z -= Vector256.Create(s.A.Z);
        if (s.Kind == StrokeKind.Ball)
        {
            var (iu, iv, iw) = (1 / s.Ru, 1 / s.Rv, 1 / s.Rw);
            return Oval(Dot(x, y, z, s.U * iu), Dot(x, y, z, s.V * iv), Dot(x, y, z, s.W * iw), Vector256.Create(iu), Vector256.Create(iv), iw);
        }
        if (s.Kind == StrokeKind.Box)
        {
            var bu = Vector256.Abs(Dot(x, y, z, s.U)) - Vector256.Create(s.Ru);
            var bv = Vector256.Abs(Dot(x, y, z, s.V)) - Vector256.Create(s.Rv);
            var bw = Vector256.Abs(Dot(x, y, z, s.W)) - Vector256.Create(s.Rw);
            var inside = Vector256.Min(Vector256.Max(bu, Vector256.Max(bv, bw)), Lanes.Zero);
            (bu, bv, bw) = (Vector256.Max(bu, Lanes.Zero), Vector256.Max(bv, Lanes.Zero), Vector256.Max(bw, Lanes.Zero));
            return Vector256.Sqrt(Squared(bu, bv, bw)) + inside - Vector256.Create(s.StepU);
        }

        var h = Vector256.Min(Vector256.Max(Dot(x, y, z, s.Along * s.PerLength), Lanes.Zero), Lanes.One);
        x = Vector256.MultiplyAddEstimate(h, Vector256.Create(-s.Along.X), x);
        y = Vector256.MultiplyAddEstimate(h, Vector256.Create(-s.Along.Y), y);
        z = Vector256.MultiplyAddEstimate(h, Vector256.Create(-s.Along.Z), z);
        var ru = Vector256.MultiplyAddEstimate(h, Vector256.Create(s.StepU), Vector256.Create(s.Ru));
        if (s.Kind == StrokeKind.Round)
            return Vector256.Sqrt(Squared(x, y, z)) - ru;

        var rv = Vector256.MultiplyAddEstimate(h, Vector256.Create(s.StepV), Vector256.Create(s.Rv));
        var both = Lanes.One / (ru * rv);
        var (pu, pv, pw) = (both * rv, both * ru, 1 / s.Rw);
        return Oval(Dot(x, y, z, s.U) * pu, Dot(x, y, z, s.V) * pv, Dot(x, y, z, s.W * pw), pu, pv, pw);
    }

    // An oval has no simple distance: this one is exact on the surface and good around it.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Oval(Lanes u, Lanes v, Lanes w, Lanes pu, Lanes pv, float pw)
    {
        var length = Vector256.Sqrt(Squared(u, v, w) + Vector256.Create(1e-6f));
        var slope = Squared(u * pu, v * pv, w * pw) + Vector256.Max(pu * pu, pv * pv) * 1e-6f;
        return (length - Lanes.One) * length / Vector256.Sqrt(slope);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Squared(Lanes x, Lanes y, Lanes z) => Vector256.MultiplyAddEstimate(x, x, Vector256.MultiplyAddEstimate(y, y, z * z));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Dot(Lanes x, Lanes y, Lanes z, Vector3 axis) =>
        Vector256.MultiplyAddEstimate(x, Vector256.Create(axis.X), Vector256.MultiplyAddEstimate(y, Vector256.Create(axis.Y), z * axis.Z));
}
