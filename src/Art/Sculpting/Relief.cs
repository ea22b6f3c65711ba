using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace GreyBastion.Art;

/// <summary>A surface as a radius for each direction from a point inside it, alike on both sides of the middle.</summary>
internal sealed class Relief
{
    private const int Columns = 190,
        Rows = 200;
    private const float MaxAside = 1.4f,
        Behind = -0.7f,
        Lowest = -0.97f,
        Highest = 0.72f,
        PerColumn = (Columns - 1.001f) / MaxAside,
        PerRow = (Rows - 1.001f) / (Highest - Lowest),
        Nothing = 0.015f;

    private readonly float[] radii = new float[Columns * Rows],
        slants;
    private readonly Vector3 centre,
        scale;

    /// <param name="centre">Where the directions begin.</param>
    /// <param name="scale">The size of a unit of the points along each axis.</param>
    /// <param name="points">Points on the right half of the surface, seen from the centre, as rows from above to below.</param>
    /// <param name="columns">The number of points in a row, from the middle to the side.</param>
    public Relief(Vector3 centre, Vector3 scale, ReadOnlySpan<Vector3> points, int columns)
    {
        (this.centre, this.scale) = (centre, scale);
        Array.Fill(radii, Nothing);
        var places = new Vector3[points.Length];
        for (var i = 0; i < places.Length; i++)
            places[i] = Place(points[i]);
        for (var i = columns; i < places.Length; i++)
        {
            if (i % columns == 0)
                continue;
            var (a, b, c, d) = (places[i - columns - 1], places[i - columns], places[i - 1], places[i]);
            Fill(a, b, c);
            Fill(b, d, c);
        }
        // Behind the last column, the surface goes on as it ends.
        for (var i = Columns - 1; i < radii.Length; i += Columns)
            radii[i] = radii[i - 1];
        slants = Slants();
    }

    /// <summary>The joint of the lower part, which begins below a height and lower down at the sides.</summary>
    public (int Joint, float Below, float Aside) Lower { get; init; }

    // A point's column, row and radius.
    private static Vector3 Place(Vector3 point)
    {
        var flat = MathF.Sqrt(point.X * point.X + point.Z * point.Z);
        var radius = point.Length();
        var aside = point.Z < Behind * flat ? MaxAside : MathF.Abs(point.X) / (flat - Behind * point.Z);
        return new(MathF.Min(aside, MaxAside) * PerColumn, (point.Y / (radius + 0.5f * flat) - Lowest) * PerRow, radius);
    }

    private void Fill(Vector3 a, Vector3 b, Vector3 c)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
        if (MathF.Abs(area) < 1e-6f)
            return;
        var (left, right) = (
            Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.X, MathF.Min(b.X, c.X)))),
            Math.Min(Columns - 1, (int)MathF.Max(a.X, MathF.Max(b.X, c.X)))
        );
        var (low, high) = (Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)))), Math.Min(Rows - 1, (int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y))));
        for (var y = low; y <= high; y++)
        for (var x = left; x <= right; x++)
        {
            var v = ((x - a.X) * (c.Y - a.Y) - (c.X - a.X) * (y - a.Y)) / area;
            var w = ((b.X - a.X) * (y - a.Y) - (x - a.X) * (b.Y - a.Y)) / area;
            if (v < -1e-4f || w < -1e-4f || v + w > 1.0002f)
                continue;
            ref var radius = ref radii[y * Columns + x];
            radius = MathF.Max(radius, a.Z + v * (b.Z - a.Z) + w * (c.Z - a.Z));
        }
    }

    // How much nearer a slanted surface is than it looks from the centre. Sudden steps would leave creases where shapes blend.
    private float[] Slants()
    {
        var slants = new float[radii.Length];
        for (var y = 0; y < Rows; y++)
        for (var x = 0; x < Columns; x++)
        {
            var (left, right) = (Math.Max(0, x - 1), Math.Min(Columns - 1, x + 1));
            var (low, high) = (Math.Max(0, y - 1), Math.Min(Rows - 1, y + 1));
            var (cosAround, cosUp) = (Cosine(x / PerColumn, -Behind), Cosine(y / PerRow + Lowest, 0.5f));
            var (perAround, perUp) = (1 - cosAround * Behind, 1 + cosUp * 0.5f);
            var around = (radii[y * Columns + right] - radii[y * Columns + left]) / (right - left);
            var up = (radii[high * Columns + x] - radii[low * Columns + x]) / (high - low);
            around *= PerColumn * (cosAround - Behind) / (perAround * perAround * cosUp);
            up *= PerRow * (cosUp + 0.5f) / (perUp * perUp);
            var radius = radii[y * Columns + x];
            slants[y * Columns + x] = 1 / MathF.Sqrt(1 + MathF.Min(8, (around * around + up * up) / (radius * radius)));
        }
        return Blur(Blur(slants, Columns, Rows, 1, Columns), Rows, Columns, Columns, 1);

        static float Cosine(float place, float pull)
        {
            var (square, pulled) = (place * place, place * place * pull * pull);
            return (MathF.Sqrt(MathF.Max(0, 1 + pulled - square)) - square * pull) / (1 + pulled);
        }
    }

    private static float[] Blur(float[] values, int count, int lines, int next, int line)
    {
        const int Reach = 4;
        var blurred = new float[values.Length];
        for (var l = 0; l < lines; l++)
        for (var i = 0; i < count; i++)
        {
            var sum = 0f;
            for (var by = -Reach; by <= Reach; by++)
                sum += values[l * line + Math.Clamp(i + by, 0, count - 1) * next];
            blurred[l * line + i * next] = sum / (2 * Reach + 1);
        }
        return blurred;
    }

    /// <summary>Lowers each sample's chain distance to its distance from the surface.</summary>
    [MethodImpl(HotPath.Loop)]
    public void Measure(Span<SampleBatch> samples)
    {
        var size = Vector256.Create(scale.Y);
        var tiny = Vector256.Create(1e-5f);
        foreach (ref var at in samples)
        {
            var x = Vector256.Abs(at.X - Vector256.Create(centre.X)) * (1 / scale.X);
            var y = (at.Y - Vector256.Create(centre.Y)) * (1 / scale.Y);
            var z = (at.Z - Vector256.Create(centre.Z)) * (1 / scale.Z);
            var flat = Vector256.Sqrt(x * x + z * z) + tiny;
            var radius = Vector256.Sqrt(flat * flat + y * y);
            var (cosAround, cosUp) = (z / flat, flat / radius);
            var (perAround, perUp) = (Lanes.One - cosAround * Behind, Lanes.One + cosUp * 0.5f);
            var behind = Vector256.LessThan(cosAround, Vector256.Create(Behind));
            var column = Vector256.ConditionalSelect(behind, Vector256.Create(MaxAside), x / (flat * perAround)) * PerColumn;
            var row = (y / (radius * perUp) - Vector256.Create(Lowest)) * PerRow;
            column = Vector256.ClampNative(column, Lanes.Zero, Vector256.Create(Columns - 1.001f));
            row = Vector256.ClampNative(row, Lanes.Zero, Vector256.Create(Rows - 1.001f));
            var (left, low) = (Vector256.Floor(column), Vector256.Floor(row));
            var cells = Vector256.ConvertToInt32(low * Columns + left);
            Lanes a = default,
                b = default,
                c = default,
                d = default,
                e = default,
                f = default,
                g = default,
                h = default;
            for (var i = 0; i < SampleBatch.Count; i++)
            {
                ref var cell = ref radii[cells.GetElement(i)];
                SampleBatch.Lane(ref a, i) = cell;
                SampleBatch.Lane(ref b, i) = Unsafe.Add(ref cell, 1);
                SampleBatch.Lane(ref c, i) = Unsafe.Add(ref cell, Columns);
                SampleBatch.Lane(ref d, i) = Unsafe.Add(ref cell, Columns + 1);
                ref var slant = ref slants[cells.GetElement(i)];
                SampleBatch.Lane(ref e, i) = slant;
                SampleBatch.Lane(ref f, i) = Unsafe.Add(ref slant, 1);
                SampleBatch.Lane(ref g, i) = Unsafe.Add(ref slant, Columns);
                SampleBatch.Lane(ref h, i) = Unsafe.Add(ref slant, Columns + 1);
            }
            var (u, v) = (column - left, row - low);
            var (bottom, top) = (a + (b - a) * u, c + (d - c) * u);
            var (flatter, steeper) = (e + (f - e) * u, g + (h - g) * u);
            at.Chain = Vector256.MinNative(at.Chain, (radius - bottom - (top - bottom) * v) * size * (flatter + (steeper - flatter) * v));
        }
    }

    /// <summary>The joint of each sample.</summary>
    public Lanes Joints(in SampleBatch at, int upper)
    {
        var aside = Vector256.MaxNative(Vector256.Abs(at.X - Vector256.Create(centre.X)) - Vector256.Create(Lower.Aside), Lanes.Zero);
        var line = Vector256.Create(Lower.Below) - Vector256.MinNative(aside * 0.8f, Vector256.Create(0.012f));
        return Vector256.ConditionalSelect(Vector256.LessThan(at.Y, line), Vector256.Create((float)Lower.Joint), Vector256.Create((float)upper));
    }
}
