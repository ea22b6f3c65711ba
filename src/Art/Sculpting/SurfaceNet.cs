using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace GreyBastion.Art;

/// <summary>
/// Finds the surface of a field as a closed net. Space is cut into bricks of 4 × 4 × 4 cells, small ones where strokes ask for detail.
/// Each edge of the finest cells that the surface crosses gives one face between the cells around it, so nothing can gape where sizes change.
/// </summary>
internal sealed class SurfaceNet
{
    private const int Cells = 4, Corners = Cells + 1, Deepest = 4;

    /// <summary>How far around a point other shapes can shade it.</summary>
    public const float Shade = 0.09f;

    private readonly Field field;
    private readonly int detail;
    private readonly List<Brick> bricks = [];
    private readonly List<ushort> lists = [];
    private readonly List<(Vector3 Sum, float Weight, int Brick)> points = [];
    private readonly List<int> faces = [];
    private readonly Vector3 low;
    private readonly (int X, int Y, int Z) roots;
    private readonly float finest;
    private readonly ushort[][] shading;
    private ushort[] found = [];
    private int[] cells = [];
    private int cellCount;

    /// <summary>A cube of space: a leaf with cells, or eight smaller ones.</summary>
    /// <param name="X">Place of its low corner, counted in the finest cells.</param>
    /// <param name="Size">Edge length of one of its cells, counted in the finest cells; an empty brick is one large cell.</param>
    private readonly record struct Brick(int X, int Y, int Z, int Size, int Children, int Cells, int ListStart, int ListCount, bool Empty);

    /// <param name="field">What to find.</param>
    /// <param name="cell">Size of the largest triangles, in metres.</param>
    /// <param name="detail">How many times strokes may halve it.</param>
    public SurfaceNet(Field field, float cell, int detail)
    {
        (this.field, this.detail) = (field, Math.Min(detail, Deepest));
        finest = cell / (1 << this.detail);
        var (from, to) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var stroke in field.Strokes)
            if (stroke.Use == StrokeUse.Add)
            {
                var room = new Vector3(stroke.Bound + field.Thickest + 0.02f);
                from = Vector3.Min(from, Vector3.Min(stroke.A, stroke.A + stroke.Along) - room);
                to = Vector3.Max(to, Vector3.Max(stroke.A, stroke.A + stroke.Along) + room);
            }
        low = from;
        var span = (to - from) / (cell * Cells);
        roots = ((int)span.X + 1, (int)span.Y + 1, (int)span.Z + 1);
        shading = new ushort[roots.X * roots.Y * roots.Z][];
        Walk();
    }

    /// <summary>Points of the net, each with the brick it belongs to.</summary>
    public (Vector3 Position, int Brick)[] Points => [.. points.Select(point => (point.Sum / point.Weight, point.Brick))];

    /// <summary>Four points for each face, clockwise from outside; the third and fourth are the same in a triangle.</summary>
    public List<int> Faces => faces;

    /// <summary>The size of a brick's cells, in metres.</summary>
    public float CellOf(int brick) => bricks[brick].Size * finest;

    /// <summary>The strokes that matter in a brick.</summary>
    public ReadOnlySpan<ushort> Near(int brick) => CollectionsMarshal.AsSpan(lists).Slice(bricks[brick].ListStart, bricks[brick].ListCount);

    /// <summary>The strokes that can shade something in a brick.</summary>
    public ReadOnlySpan<ushort> Around(int brick)
    {
        var (root, at) = (Cells << detail, bricks[brick]);
        return shading[at.X / root + roots.X * (at.Y / root + roots.Y * (at.Z / root))];
    }

    /// <summary>The strokes that can shade something at a point.</summary>
    public ReadOnlySpan<ushort> Around(Vector3 point)
    {
        var at = (point - low) / (finest * (Cells << detail));
        var (x, y, z) = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y), (int)MathF.Floor(at.Z));
        return x < 0 || y < 0 || z < 0 || x >= roots.X || y >= roots.Y || z >= roots.Z ? [] : shading[x + roots.X * (y + roots.Y * z)];
    }

    private void Walk()
    {
        var every = new ushort[field.Strokes.Length];
        found = new ushort[every.Length];
        for (var i = 0; i < every.Length; i++)
            every[i] = (ushort)i;
        var step = Cells << detail;
        var count = roots.X * roots.Y * roots.Z;
        for (var i = 0; i < count; i++)
            bricks.Add(default);
        for (var i = 0; i < count; i++)
        {
            var (x, y, z) = (i % roots.X * step, i / roots.X % roots.Y * step, i / roots.X / roots.Y * step);
            shading[i] = Reaching(low + new Vector3(x, y, z) * finest, every);
            if (shading[i].Length > 0)
                Grow(i, x, y, z, 1 << detail, shading[i]);
            else
                bricks[i] = new(x, y, z, step, 0, cellCount++, 0, 0, true);
        }
        cells = new int[cellCount];
        Span<float> values = stackalloc float[Corners * Corners * Corners + 8];
        for (var i = 0; i < bricks.Count; i++)
            if (bricks[i] is { Children: 0, Empty: false })
                Cross(i, values);
    }

    private ushort[] Reaching(Vector3 corner, ushort[] every)
    {
        var half = (Cells << detail) * finest / 2;
        var (centre, reach) = (corner + new Vector3(half), half * 1.7321f + Shade + field.Thickest);
        var strokes = field.Strokes;
        var count = 0;
        foreach (var i in every)
            if (strokes[i].IsWithin(centre, reach + strokes[i].Reach))
                found[count++] = i;
        return count == 0 ? [] : found.AsSpan(0, count).ToArray();
    }

    private void Grow(int place, int x, int y, int z, int size, ReadOnlySpan<ushort> candidates)
    {
        var half = size * Cells * finest / 2;
        var centre = low + new Vector3(x, y, z) * finest + new Vector3(half);
        var around = half * 1.7321f;
        var start = lists.Count;
        var wanted = 0;
        var strokes = field.Strokes;
        var slack = around + field.Coats(centre, around, candidates) + size * finest;
        foreach (var i in candidates)
        {
            ref readonly var stroke = ref strokes[i];
            if (!stroke.IsWithin(centre, stroke.Reach + slack))
                continue;
            lists.Add(i);
            if (stroke.Detail > wanted && stroke.IsWithin(centre, around))
                wanted = stroke.Detail;
        }

        var near = CollectionsMarshal.AsSpan(lists)[start..];
        var empty = near.Length == 0;
        if (!empty)
        {
            var distance = field.Distance(Vector256.Create(centre.X), Vector256.Create(centre.Y), Vector256.Create(centre.Z), near).ToScalar();
            empty = distance > around * 1.25f + 0.01f || (distance < 0 && field.Buries(centre, around, near));
        }
        var level = detail - int.Log2(size);
        if (!empty && level < Math.Min(wanted, detail))
        {
            var first = bricks.Count;
            bricks[place] = new(x, y, z, size, first, 0, start, lists.Count - start, false);
            for (var i = 0; i < 8; i++)
                bricks.Add(default);
            var own = near.ToArray();
            var next = size * Cells / 2;
            for (var i = 0; i < 8; i++)
                Grow(first + i, x + (i & 1) * next, y + (i >> 1 & 1) * next, z + (i >> 2) * next, size / 2, own);
            return;
        }
        bricks[place] = new(x, y, z, empty ? size * Cells : size, 0, cellCount, start, lists.Count - start, empty);
        cellCount += empty ? 1 : Cells * Cells * Cells;
    }

    private void Cross(int place, Span<float> values)
    {
        var brick = bricks[place];
        var near = Near(place);
        Span<float> xs = stackalloc float[8], ys = stackalloc float[8], zs = stackalloc float[8];
        var (negative, positive) = (false, false);
        for (var i = 0; i < Corners * Corners * Corners; i += 8)
        {
            for (var lane = 0; lane < 8; lane++)
            {
                var corner = Math.Min(i + lane, Corners * Corners * Corners - 1);
                xs[lane] = low.X + (brick.X + corner % Corners * brick.Size) * finest;
                ys[lane] = low.Y + (brick.Y + corner / Corners % Corners * brick.Size) * finest;
                zs[lane] = low.Z + (brick.Z + corner / (Corners * Corners) * brick.Size) * finest;
            }
            var distance = field.Distance(Vector256.Create<float>(xs), Vector256.Create<float>(ys), Vector256.Create<float>(zs), near);
            distance.CopyTo(values[i..]);
            negative |= Vector256.LessThanAny(distance, Vector256<float>.Zero);
            positive |= Vector256.GreaterThanOrEqualAny(distance, Vector256<float>.Zero);
        }
        if (!negative || !positive)
            return;

        ReadOnlySpan<int> stride = [1, Corners, Corners * Corners];
        Span<int> at = stackalloc int[3], cell = stackalloc int[3], around = stackalloc int[4], owners = stackalloc int[4];
        for (var axis = 0; axis < 3; axis++)
        {
            var (b, c) = ((axis + 1) % 3, (axis + 2) % 3);
            for (var i = 0; i < Cells; i++)
                for (var j = 0; j <= Cells; j++)
                    for (var k = 0; k <= Cells; k++)
                    {
                        var from = i * stride[axis] + j * stride[b] + k * stride[c];
                        var (start, end) = (values[from], values[from + stride[axis]]);
                        if (start < 0 == end < 0)
                            continue;

                        (at[axis], at[b], at[c]) = (i * brick.Size, j * brick.Size, k * brick.Size);
                        var mine = true;
                        for (var side = 0; side < 4 && mine; side++)
                        {
                            // Around the edge: low-low, high-low, high-high, low-high.
                            var (high, up) = (side is 1 or 2, side is 2 or 3);
                            at.CopyTo(cell);
                            cell[b] += high ? 0 : -1;
                            cell[c] += up ? 0 : -1;
                            around[side] = Find(brick.X + cell[0], brick.Y + cell[1], brick.Z + cell[2], out var owner);
                            owners[side] = owner;
                            var other = owner < 0 ? default : bricks[owner];
                            mine = owner < 0 || other.Empty || other.Size > brick.Size || (other.Size == brick.Size && owner >= place);
                        }
                        if (!mine)
                            continue;

                        var crossing = low + new Vector3(brick.X + at[0], brick.Y + at[1], brick.Z + at[2]) * finest;
                        crossing[axis] += start / (start - end) * brick.Size * finest;
                        Join(around, owners, crossing, brick.Size, start < 0);
                    }
        }
    }

    // The cell that holds one of the finest cells, as a place in the list of cells.
    private int Find(int x, int y, int z, out int owner)
    {
        owner = -1;
        var root = Cells << detail;
        if (x < 0 || y < 0 || z < 0 || x >= roots.X * root || y >= roots.Y * root || z >= roots.Z * root)
            return -1;
        owner = x / root + roots.X * (y / root + roots.Y * (z / root));
        while (bricks[owner] is { Children: > 0 } parent)
        {
            var middle = parent.Size * Cells / 2;
            owner = parent.Children + (x - parent.X >= middle ? 1 : 0) + (y - parent.Y >= middle ? 2 : 0) + (z - parent.Z >= middle ? 4 : 0);
        }
        var brick = bricks[owner];
        return brick.Cells + (brick.Empty ? 0 : (x - brick.X) / brick.Size + Cells * ((y - brick.Y) / brick.Size + Cells * ((z - brick.Z) / brick.Size)));
    }

    private void Join(ReadOnlySpan<int> around, ReadOnlySpan<int> owners, Vector3 crossing, float weight, bool inward)
    {
        Span<int> corners = stackalloc int[4];
        var count = 0;
        for (var i = 0; i < 4; i++)
        {
            if (around[i] < 0)
                return;
            if (cells[around[i]] == 0)
            {
                points.Add((Vector3.Zero, 0, owners[i]));
                cells[around[i]] = points.Count;
            }
            var point = cells[around[i]] - 1;
            if (count > 0 && (corners[count - 1] == point || corners[0] == point))
                continue;
            corners[count++] = point;
            var (sum, total, brick) = points[point];
            points[point] = (sum + crossing * weight, total + weight, brick);
        }
        if (count < 3)
            return;
        if (count == 3)
            corners[3] = corners[2];
        if (inward)
            faces.AddRange([corners[0], corners[1], corners[2], corners[3]]);
        else if (count == 3)
            faces.AddRange([corners[0], corners[2], corners[1], corners[1]]);
        else
            faces.AddRange([corners[0], corners[3], corners[2], corners[1]]);
    }

}
