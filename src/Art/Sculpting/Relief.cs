using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace GreyBastion.Art;

/// <summary>A surface as a radius for each direction from a point inside it, alike on both sides of the middle.</summary>
internal sealed class Relief
{
    private const float MaxAside = 1.4f,
        Behind = -0.7f,
        Lowest = -0.97f,
        Highest = 0.72f,
        Nothing = 0.015f;

    private readonly int columns,
        rows;
    private readonly float perColumn,
        perRow;

    // The radius and the slant for each direction.
    private readonly Vector2[] cells;
    private readonly Vector3 centre,
        scale;

    /// <param name="centre">Where the directions begin.</param>
    /// <param name="scale">The size of a unit of the points along each axis.</param>
    /// <param name="points">Points on the right half of the surface, seen from the centre, as rows from above to below.</param>
    /// <param name="pointsPerRow">The number of points in a row, from the middle to the side.</param>
    /// <param name="detail">How fine it is: 1 for close-ups, and half of that has half as many radii along each axis.</param>
    public Relief(Vector3 centre, Vector3 scale, ReadOnlySpan<Vector3> points, int pointsPerRow, float detail)
    {
        (this.centre, this.scale) = (centre, scale);
        (columns, rows) = ((int)(190 * detail), (int)(200 * detail));
        (perColumn, perRow) = ((columns - 1.001f) / MaxAside, (rows - 1.001f) / (Highest - Lowest));
        var radii = new float[columns * rows];
        Array.Fill(radii, Nothing);
        var places = new Vector3[points.Length];
        for (var i = 0; i < places.Length; i++)
            places[i] = Place(points[i]);
        for (var i = pointsPerRow; i < places.Length; i++)
        {
            if (i % pointsPerRow == 0)
                continue;
            var (a, b, c, d) = (places[i - pointsPerRow - 1], places[i - pointsPerRow], places[i - 1], places[i]);
            Fill(radii, a, b, c);
            Fill(radii, b, d, c);
        }
        // Behind the last column, the surface goes on as it ends.
        for (var i = columns - 1; i < radii.Length; i += columns)
            radii[i] = radii[i - 1];
        var slants = Slants(radii, (int)(4 * detail));
        cells = new Vector2[radii.Length];
        for (var i = 0; i < cells.Length; i++)
            cells[i] = new(radii[i], slants[i]);
    }

    /// <summary>The joint of the lower part, which begins below a height and lower down at the sides.</summary>
    public (int Joint, float Below, float Aside) Lower { get; init; }

    // A point's column, row and radius.
    private Vector3 Place(Vector3 point)
    {
        var flat = MathF.Sqrt(point.X * point.X + point.Z * point.Z);
        var radius = point.Length();
        var aside = point.Z < Behind * flat ? MaxAside : MathF.Abs(point.X) / (flat - Behind * point.Z);
        return new(MathF.Min(aside, MaxAside) * perColumn, (point.Y / (radius + 0.5f * flat) - Lowest) * perRow, radius);
    }

    private void Fill(float[] radii, Vector3 a, Vector3 b, Vector3 c)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
        if (MathF.Abs(area) < 1e-6f)
            return;
        var (left, right) = (
            Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.X, MathF.Min(b.X, c.X)))),
            Math.Min(columns - 1, (int)MathF.Max(a.X, MathF.Max(b.X, c.X)))
        );
        var (low, high) = (Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)))), Math.Min(rows - 1, (int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y))));
        for (var y = low; y <= high; y++)
        for (var x = left; x <= right; x++)
        {
            var v = ((x - a.X) * (c.Y - a.Y) - (c.X - a.X) * (y - a.Y)) / area;
            var w = ((b.X - a.X) * (y - a.Y) - (x - a.X) * (b.Y - a.Y)) / area;
            if (v < -1e-4f || w < -1e-4f || v + w > 1.0002f)
                continue;
            ref var radius = ref radii[y * columns + x];
            radius = MathF.Max(radius, a.Z + v * (b.Z - a.Z) + w * (c.Z - a.Z));
        }
    }

    // How much nearer a slanted surface is than it looks from the centre. Sudden steps would leave creases where shapes blend.
    private float[] Slants(float[] radii, int soft)
    {
        var slants = new float[radii.Length];
        var around = new float[columns];
        for (var x = 0; x < columns; x++)
        {
            var cos = Cosine(x / perColumn, -Behind);
            var per = 1 - cos * Behind;
            around[x] = perColumn * (cos - Behind) / (per * per);
        }
        for (var y = 0; y < rows; y++)
        {
            var cos = Cosine(y / perRow + Lowest, 0.5f);
            var per = 1 + cos * 0.5f;
            var (up, low, top) = (perRow * (cos + 0.5f) / (per * per), Math.Max(0, y - 1), Math.Min(rows - 1, y + 1));
            for (var x = 0; x < columns; x++)
            {
                var (left, right) = (Math.Max(0, x - 1), Math.Min(columns - 1, x + 1));
                var aside = (radii[y * columns + right] - radii[y * columns + left]) / (right - left) * around[x] / cos;
                var above = (radii[top * columns + x] - radii[low * columns + x]) / (top - low) * up;
                var radius = radii[y * columns + x];
                slants[y * columns + x] = 1 / MathF.Sqrt(1 + MathF.Min(8, (aside * aside + above * above) / (radius * radius)));
            }
        }
        return Blur(Blur(slants, columns, rows, 1, columns, soft), rows, columns, columns, 1, soft);

        static float Cosine(float place, float pull)
        {
            var (square, pulled) = (place * place, place * place * pull * pull);
            return (MathF.Sqrt(MathF.Max(0, 1 + pulled - square)) - square * pull) / (1 + pulled);
        }
    }

    private static float[] Blur(float[] values, int count, int lines, int next, int line, int reach)
    {
        var blurred = new float[values.Length];
        for (var l = 0; l < lines; l++)
        {
            var sum = 0f;
            for (var i = -reach; i < reach; i++)
                sum += At(i);
            for (var i = 0; i < count; i++)
            {
                sum += At(i + reach);
                blurred[l * line + i * next] = sum / (2 * reach + 1);
                sum -= At(i - reach);
            }

            float At(int i) => values[l * line + Math.Clamp(i, 0, count - 1) * next];
        }
        return blurred;
    }

    /// <summary>Lowers each sample's chain distance to its distance from the surface.</summary>
    [MethodImpl(HotPath.Loop)]
    public void Measure(Span<SampleBatch> samples)
    {
        var size = Vector256.Create(scale.Y);
        var tiny = Vector256.Create(1e-5f);
        var (cells, columns) = (this.cells, this.columns);
        foreach (ref var at in samples)
        {
            var x = Vector256.Abs(at.X - Vector256.Create(centre.X)) * (1 / scale.X);
            var y = (at.Y - Vector256.Create(centre.Y)) * (1 / scale.Y);
            var z = (at.Z - Vector256.Create(centre.Z)) * (1 / scale.Z);
            var flat = Vector256.Sqrt(x * x + z * z) + tiny;
            var radius = Vector256.Sqrt(flat * flat + y * y);
            var (ahead, above) = (flat - z * Behind, radius + flat * 0.5f);
            var per = Lanes.One / (ahead * above);
            var column = Vector256.ConditionalSelect(Vector256.LessThan(z, flat * Behind), Vector256.Create(MaxAside), x * above * per) * perColumn;
            var row = (y * ahead * per - Vector256.Create(Lowest)) * perRow;
            column = Vector256.ClampNative(column, Lanes.Zero, Vector256.Create(columns - 1.001f));
            row = Vector256.ClampNative(row, Lanes.Zero, Vector256.Create(rows - 1.001f));
            var (left, low) = (Vector256.Floor(column), Vector256.Floor(row));
            var places = Vector256.ConvertToInt32(low * columns + left);
            var (u, v) = (column - left, row - low);
            Lanes surface = default,
                slant = default;
            for (var i = 0; i < SampleBatch.Count; i++)
            {
                // Two neighbours at once, each with its radius and slant.
                ref var cell = ref Unsafe.As<Vector2, float>(ref cells[places.GetElement(i)]);
                var (bottom, top) = (Vector128.LoadUnsafe(ref cell), Vector128.LoadUnsafe(ref cell, (nuint)columns * 2));
                var both = bottom + (top - bottom) * SampleBatch.Lane(ref v, i);
                both += (Vector128.Shuffle(both, Vector128.Create(2, 3, 0, 1)) - both) * SampleBatch.Lane(ref u, i);
                (SampleBatch.Lane(ref surface, i), SampleBatch.Lane(ref slant, i)) = (both.GetElement(0), both.GetElement(1));
            }
            at.Chain = Vector256.MinNative(at.Chain, (radius - surface) * size * slant);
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
