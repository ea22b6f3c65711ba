/*
 * Measures signed distances, negative inside a stroke, for several samples at once in vector
 * lanes. Measure picks the routine for the stroke's kind, and each routine here keeps the smaller
 * of its result and the sample's Chain. Chain therefore needs a starting value before the first
 * stroke, and the order of strokes in a chain does not matter to these routines. Oval and Ball
 * share one ellipsoid formula, while Round and Box work out their distances themselves.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace GreyBastion.Art;

/// <summary>The distance to each kind of stroke.</summary>
internal static class StrokeDistances
{
    /// <summary>Lowers each sample's chain distance to its distance from a stroke.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static void Measure(in Stroke stroke, Span<SampleBatch> samples)
    {
        switch (stroke.Kind)
        {
            case StrokeKind.Round:
                Round(in stroke, samples);
                break;
            case StrokeKind.Oval:
                Oval(in stroke, samples);
                break;
            case StrokeKind.Ball:
                Ball(in stroke, samples);
                break;
            // A stroke of this kind must carry a Relief, which measures the samples itself.
            case StrokeKind.Relief:
                stroke.Relief!.Measure(samples);
                break;
            default:
                Box(in stroke, samples);
                break;
        }
    }

    /// <summary>
    /// Finds the nearest point of the line, as a fraction h from 0 to 1, and subtracts the radius
    /// there. For a line of length 2 and a sample 1 beside its middle, h is 0.5; with Ru 0.5 and
    /// StepU -0.2 the radius is 0.4 and the distance 0.6.
    /// </summary>
    [MethodImpl(HotPath.Loop)]
    private static void Round(in Stroke s, Span<SampleBatch> samples)
    {
        foreach (ref var at in samples)
        {
            var (x, y, z) = (at.X - Broadcast(s.A.X), at.Y - Broadcast(s.A.Y), at.Z - Broadcast(s.A.Z));
            var h = Vector256.ClampNative(Dot(x, y, z, in s.Along) * s.PerLength, Lanes.Zero, Lanes.One);
            (x, y, z) = (x - h * s.Along.X, y - h * s.Along.Y, z - h * s.Along.Z);
            at.Chain = Vector256.MinNative(at.Chain, Vector256.Sqrt(Squared(x, y, z)) - Step(s.Ru, s.StepU, h));
        }
    }

    [MethodImpl(HotPath.Loop)]
    private static void Oval(in Stroke s, Span<SampleBatch> samples)
    {
        // Its line runs along W.
        var (pw, length) = (Broadcast(1 / s.Rw), s.Along.Length());
        var (end, perLength) = (Broadcast(length), Broadcast(length * s.PerLength));
        foreach (ref var at in samples)
        {
            var (u, v, w) = ToLocal(in s, in at);
            // Between the ends, w - along is 0 and only the cross-section counts; beyond them the
            // rest is measured against Rw, which rounds the caps.
            var along = Vector256.ClampNative(w, Lanes.Zero, end);
            var (ru, rv) = (Step(s.Ru, s.StepU, along * perLength), Step(s.Rv, s.StepV, along * perLength));
            // One division serves both reciprocals: for radii 2 and 4 this is 0.125, which gives
            // 0.5 and 0.25.
            var both = Lanes.One / (ru * rv);
            at.Chain = Vector256.MinNative(at.Chain, Ellipsoid(u, v, w - along, both * rv, both * ru, pw));
        }
    }

    [MethodImpl(HotPath.Loop)]
    private static void Ball(in Stroke s, Span<SampleBatch> samples)
    {
        var (pu, pv, pw) = (Broadcast(1 / s.Ru), Broadcast(1 / s.Rv), Broadcast(1 / s.Rw));
        foreach (ref var at in samples)
        {
            var (u, v, w) = ToLocal(in s, in at);
            at.Chain = Vector256.MinNative(at.Chain, Ellipsoid(u, v, w, pu, pv, pw));
        }
    }

    /// <summary>
    /// Here the radii are half the box's sizes, and StepU is no step but a rounding that grows it
    /// on all sides. Excesses of 3, 4 and -1 give an outside of 5 and an inside of 0; where all are
    /// negative, the one nearest to 0 is the depth.
    /// </summary>
    [MethodImpl(HotPath.Loop)]
    private static void Box(in Stroke s, Span<SampleBatch> samples)
    {
        foreach (ref var at in samples)
        {
            var (u, v, w) = ToLocal(in s, in at);
            (u, v, w) = (Vector256.Abs(u) - Broadcast(s.Ru), Vector256.Abs(v) - Broadcast(s.Rv), Vector256.Abs(w) - Broadcast(s.Rw));
            var inside = Vector256.MinNative(Vector256.MaxNative(u, Vector256.MaxNative(v, w)), Lanes.Zero);
            var outside = Vector256.Sqrt(Squared(Vector256.MaxNative(u, Lanes.Zero), Vector256.MaxNative(v, Lanes.Zero), Vector256.MaxNative(w, Lanes.Zero)));
            at.Chain = Vector256.MinNative(at.Chain, outside + inside - Broadcast(s.StepU));
        }
    }

    // Transforms points into a stroke's local axes.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static (Lanes U, Lanes V, Lanes W) ToLocal(in Stroke s, in SampleBatch at)
    {
        // The axes have to be perpendicular and of unit length, or local coordinates would not
        // keep distances.
        var (x, y, z) = (at.X - Broadcast(s.A.X), at.Y - Broadcast(s.A.Y), at.Z - Broadcast(s.A.Z));
        return (Dot(x, y, z, in s.U), Dot(x, y, z, in s.V), Dot(x, y, z, in s.W));
    }

    // Approximate distance to an ellipsoid (radii given as reciprocals), exact on the surface.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Ellipsoid(Lanes u, Lanes v, Lanes w, Lanes pu, Lanes pv, Lanes pw)
    {
        (u, v, w) = (u * pu, v * pv, w * pw);
        // Length is 1 on the surface, since the coordinates are now in radii. For a ball of radius
        // 2 and a point 3 from its centre, it is 1.5 and the root of slope 0.75, so the result is
        // 0.5 * 1.5 / 0.75 = 1.
        var length = Vector256.Sqrt(Squared(u, v, w) + Broadcast(1e-6f));
        // The small term keeps slope above 0 at the centre, where the result comes to about minus
        // the smaller of the U and V radii.
        var slope = Squared(u * pu, v * pv, w * pw) + Vector256.MaxNative(pu * pu, pv * pv) * 1e-6f;
        return (length - Lanes.One) * length * PerSqrt(slope);
    }

    // Its small error only scales a distance, so the surface stays where it is.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes PerSqrt(Lanes value) => Avx.IsSupported ? Avx.ReciprocalSqrt(value) : Lanes.One / Vector256.Sqrt(value);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Broadcast(float value) => Vector256.Create(value);

    /// <summary>
    /// The estimate may or may not fuse its multiplication and addition, so the last bits can
    /// differ between processors.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Step(float from, float by, Lanes part) => Vector256.MultiplyAddEstimate(part, Broadcast(by), Broadcast(from));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Squared(Lanes x, Lanes y, Lanes z) => Vector256.MultiplyAddEstimate(x, x, Vector256.MultiplyAddEstimate(y, y, z * z));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Dot(Lanes x, Lanes y, Lanes z, in Vector3 axis) =>
        Vector256.MultiplyAddEstimate(x, Broadcast(axis.X), Vector256.MultiplyAddEstimate(y, Broadcast(axis.Y), z * axis.Z));
}
