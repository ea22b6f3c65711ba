using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace GreyBastion.Art;

/// <summary>
/// Tells how far points are from a sculpture's surface, and what they would touch there. It takes up each stroke once for
/// all points that it is asked for, so many at a time cost far less than one by one. An answer holds until the next question.
/// </summary>
internal sealed class Field
{
    /// <summary>How many points one question may have.</summary>
    public const int Most = 128;

    private const float Hem = 0.004f, Far = 10;

    private readonly Stroke[] strokes;
    private readonly SculptLayer[] layers;
    private readonly Samples[] samples = new Samples[Most / Samples.Count];
    private readonly float[] distances = new float[Most];
    private readonly Touch[] touches = new Touch[Most];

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
            (stroke.Sway, stroke.Reach) = (widest * 1.5f + 0.004f, widest * 1.5f * stroke.Stretch + 0.004f);
        }
    }

    /// <summary>What lies at a point: of the nearest stroke its layer, material and joint.</summary>
    public readonly record struct Touch(int Layer, int Surface, int Joint);

    private enum Question { Distance, LayerAlone, Touch }

    public ReadOnlySpan<Stroke> Strokes => strokes;

    /// <summary>All coats on top of each other.</summary>
    public float Thickest { get; }

    /// <summary>How thick the coats are that may lie in a ball around a point: what they cover must be known that much farther off.</summary>
    [MethodImpl(Hot.Loop)]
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

    /// <summary>Moves those strokes to the front that change anything within some distance of a few points, and tells how many they are.</summary>
    [MethodImpl(Hot.Loop)]
    public int Sift(ReadOnlySpan<Vector3> eight, float distance, Span<ushort> near)
    {
        var asked = Take(eight[..Samples.Count]);
        var count = 0;
        foreach (var i in near)
        {
            asked[0].Chain = Vector256.Create(Far);
            Shapes.Measure(in strokes[i], asked);
            near[count] = i;
            count += Vector256.LessThanAny(asked[0].Chain, Vector256.Create(distance + strokes[i].Sway)) ? 1 : 0;
        }
        return count;
    }

    /// <summary>The distances to the surface.</summary>
    [MethodImpl(Hot.Loop)]
    public ReadOnlySpan<float> Distances(ReadOnlySpan<Vector3> points, ReadOnlySpan<ushort> near)
    {
        var asked = Take(points);
        Walk(asked, near, Question.Distance);
        for (var i = 0; i < asked.Length; i++)
            asked[i].All.CopyTo(distances, i * Samples.Count);
        return distances.AsSpan(0, points.Length);
    }

    /// <summary>The distances to one layer by itself, which another may cover. A coat reads as if it had no hem, so that cloth looks thin.</summary>
    /// <param name="points">From where.</param>
    /// <param name="near">The strokes that matter there.</param>
    /// <param name="wanted">For each point its layer.</param>
    [MethodImpl(Hot.Loop)]
    public ReadOnlySpan<float> Distances(ReadOnlySpan<Vector3> points, ReadOnlySpan<ushort> near, ReadOnlySpan<int> wanted)
    {
        var asked = Take(points);
        for (var i = 0; i < wanted.Length; i++)
            Samples.Lane(ref asked[i / Samples.Count].Layer, i) = wanted[i];
        Walk(asked, near, Question.LayerAlone);
        for (var i = 0; i < asked.Length; i++)
            asked[i].Shown.CopyTo(distances, i * Samples.Count);
        return distances.AsSpan(0, points.Length);
    }

    /// <inheritdoc cref="Touch"/>
    [MethodImpl(Hot.Loop)]
    public ReadOnlySpan<Touch> Touches(ReadOnlySpan<Vector3> points, ReadOnlySpan<ushort> near)
    {
        var asked = Take(points);
        foreach (ref var at in asked)
            at.Layer = at.Surface = at.Joint = Lanes.Zero;
        Walk(asked, near, Question.Touch);
        for (var i = 0; i < points.Length; i++)
        {
            ref var at = ref asked[i / Samples.Count];
            touches[i] = new((int)Samples.Lane(ref at.Layer, i), (int)Samples.Lane(ref at.Surface, i), (int)Samples.Lane(ref at.Joint, i));
        }
        return touches.AsSpan(0, points.Length);
    }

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

    [MethodImpl(Hot.Loop)]
    private Span<Samples> Take(ReadOnlySpan<Vector3> points)
    {
        var asked = samples.AsSpan(0, (points.Length + Samples.Count - 1) / Samples.Count);
        for (var i = 0; i < asked.Length; i++)
        {
            ref var at = ref asked[i];
            at.All = at.Shown = Vector256.Create(Far);
            var own = points[(i * Samples.Count)..];
            for (var lane = 0; lane < Samples.Count && lane < own.Length; lane++)
                (Samples.Lane(ref at.X, lane), Samples.Lane(ref at.Y, lane), Samples.Lane(ref at.Z, lane)) = (own[lane].X, own[lane].Y, own[lane].Z);
        }
        return asked;
    }

    // Strokes make chains, chains melt into layers, and the nearest layer is the surface.
    [MethodImpl(Hot.Loop)]
    private void Walk(Span<Samples> asked, ReadOnlySpan<ushort> near, Question question)
    {
        for (var i = 0; i < near.Length;)
        {
            var layer = strokes[near[i]].Layer;
            Open(asked, in strokes[near[i]]);
            while (i < near.Length && strokes[near[i]].Layer == layer)
            {
                ref readonly var first = ref strokes[near[i]];
                for (; i < near.Length && strokes[near[i]].Chain == first.Chain; i++)
                    if (question == Question.Touch)
                        Reach(asked, in strokes[near[i]]);
                    else if (first.Use != StrokeUse.Paint)
                        Shapes.Measure(in strokes[near[i]], asked);
                Apply(asked, in first, question);
                if (first.Use == StrokeUse.Keep && (i == near.Length || strokes[near[i]].Use != StrokeUse.Keep || strokes[near[i]].Layer != layer))
                    Trim(asked);
            }
            Close(asked, layer, question);
        }
    }

    // A coat is there only where something keeps it.
    [MethodImpl(Hot.Loop)]
    private void Open(Span<Samples> asked, in Stroke first)
    {
        var (layer, far) = (layers[first.Layer], Vector256.Create(Far));
        var isWorn = layer.IsCoat && first.Use == StrokeUse.Keep;
        foreach (ref var at in asked)
        {
            at.Chain = at.Kept = at.Closest = far;
            at.Own = at.Bare = !isWorn ? far : at.All - Vector256.Create(layer.Thickness) - (layer.Folds > 0 ? Folds(at.X, at.Y, at.Z) * layer.Folds : Lanes.Zero);
            if (isWorn)
                (at.OwnSurface, at.OwnJoint) = (Vector256.Create((float)layer.Surface), at.Joint);
        }
    }

    // Measures a stroke, and notes its joint wherever it is the nearest of its chain.
    [MethodImpl(Hot.Loop)]
    private static void Reach(Span<Samples> asked, in Stroke stroke)
    {
        foreach (ref var at in asked)
            at.ChainBefore = at.Chain;
        Shapes.Measure(in stroke, asked);
        foreach (ref var at in asked)
            at.ChainJoint = Vector256.ConditionalSelect(Vector256.LessThan(at.Chain, at.ChainBefore), Vector256.Create((float)stroke.Joint), at.ChainJoint);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Apply(Span<Samples> asked, in Stroke chain, Question question)
    {
        var (melt, surface, far) = (new Melting(chain.Melt), Vector256.Create((float)chain.Surface), Vector256.Create(Far));
        var use = chain.Use;
        foreach (ref var at in asked)
        {
            var distance = at.Chain;
            at.Chain = far;
            if (use == StrokeUse.Add)
            {
                at.Own = melt.Of(at.Own, distance);
                if (question == Question.LayerAlone)
                    at.Bare = melt.Of(at.Bare, distance);
                else if (question == Question.Touch)
                {
                    var nearer = Vector256.LessThan(distance, at.Closest);
                    at.Closest = Vector256.MinNative(at.Closest, distance);
                    at.OwnSurface = Vector256.ConditionalSelect(nearer, surface, at.OwnSurface);
                    at.OwnJoint = Vector256.ConditionalSelect(nearer, at.ChainJoint, at.OwnJoint);
                }
            }
            else if (use == StrokeUse.Keep)
                at.Kept = melt.Of(at.Kept, distance);
            else if (use == StrokeUse.Cut)
            {
                at.Own = -melt.Of(-at.Own, distance);
                if (question == Question.LayerAlone && !layers[chain.Layer].IsCoat)
                    at.Bare = at.Own;
            }
            else
                at.OwnSurface = Vector256.ConditionalSelect(Vector256.LessThan(distance, Lanes.Zero), surface, at.OwnSurface);
        }
    }

    [MethodImpl(Hot.Loop)]
    private static void Trim(Span<Samples> asked)
    {
        var hem = new Melting(Hem);
        foreach (ref var at in asked)
            at.Closest = at.Own = -hem.Of(-at.Own, -at.Kept);
    }

    [MethodImpl(Hot.Loop)]
    private static void Close(Span<Samples> asked, int layer, Question question)
    {
        var number = Vector256.Create((float)layer);
        foreach (ref var at in asked)
        {
            if (question == Question.LayerAlone)
                at.Shown = Vector256.ConditionalSelect(Vector256.Equals(at.Layer, number), at.Bare, at.Shown);
            else if (question == Question.Touch)
            {
                var nearer = Vector256.LessThan(at.Own, at.All);
                at.Layer = Vector256.ConditionalSelect(nearer, number, at.Layer);
                at.Surface = Vector256.ConditionalSelect(nearer, at.OwnSurface, at.Surface);
                at.Joint = Vector256.ConditionalSelect(nearer, at.OwnJoint, at.Joint);
            }
            at.All = Vector256.MinNative(at.All, at.Own);
        }
    }

    // Soft cloth never hangs quite smooth.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Folds(Lanes x, Lanes y, Lanes z)
    {
        var wave = Wave(y * 9.7f + x * 3.7f + Wave(x * 5.9f + z * 3f) * 0.27f) * Wave(z * 4.6f - x * 4.9f + Wave(y * 4.3f) * 0.21f);
        return wave * 0.5f + Vector256.Create(0.5f);
    }

    // Goes up and down once from one whole number to the next, almost like a sine.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Wave(Lanes t)
    {
        t -= Vector256.Round(t);
        return t * (Vector256.Create(8f) - Vector256.Abs(t) * 16);
    }

    /// <summary>The nearer of two distances, rounded where they differ by less than a width.</summary>
    private readonly struct Melting(float width)
    {
        private readonly Lanes over = Vector256.Create(width), depth = Vector256.Create(-0.25f / width);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Lanes Of(Lanes a, Lanes b)
        {
            var h = Vector256.MaxNative(over - Vector256.Abs(a - b), Lanes.Zero);
            return Vector256.MultiplyAddEstimate(h * h, depth, Vector256.MinNative(a, b));
        }
    }
}
