using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace GreyBastion.Art;

/// <summary>
/// Finds the surface of a field as a closed net. Space is cut into bricks of 4 × 4 × 4 cells, small ones where strokes ask for detail.
/// Each edge of the finest cells that the surface crosses gives one face between the cells around it, so nothing can gape where sizes change.
/// </summary>
internal sealed class SurfaceNet
{
    private const int Cells = 4,
        Corners = Cells + 1,
        Deepest = 5;
    private const float Diagonal = 1.7321f;

    /// <summary>The range of ambient occlusion, in metres.</summary>
    public const float OcclusionRange = 0.09f;

    /// <summary>For each axis, the corners of a brick where an edge along it begins; one bit for each.</summary>
    private static readonly UInt128[] edges =
    [
        .. ((int[])[1, Corners, Corners * Corners]).Select(static stride =>
            Enumerable
                .Range(0, Corners * Corners * Corners)
                .Where(corner => corner / stride % Corners < Cells)
                .Aggregate(UInt128.Zero, static (bits, corner) => bits | UInt128.One << corner)
        ),
    ];

    private readonly DistanceField field;
    private readonly int detail;
    private readonly ScratchList<Brick> bricks;
    private readonly ScratchList<ushort> lists;
    private readonly ScratchList<(Vector4 Sum, int Brick)> points;
    private readonly ScratchList<(int, int, int, int)> faces;
    private readonly Vector3 low;
    private readonly (int X, int Y, int Z) roots;
    private readonly float finest;
    private readonly ushort[][] shading;
    private readonly int[] cells;
    private readonly Vector3[] octants = new Vector3[8];
    private ushort[] found = [];
    private int cellCount;

    /// <summary>A cube of space: a leaf with cells, or eight smaller ones.</summary>
    /// <param name="X">Place of its low corner, counted in the finest cells.</param>
    /// <param name="Size">Edge length of one of its cells, counted in the finest cells; an empty brick is one large cell.</param>
    private readonly record struct Brick(int X, int Y, int Z, int Size, int Children, int Cells, int ListStart, int ListCount, bool Empty);

    /// <param name="field">The field to mesh.</param>
    /// <param name="cell">Size of the largest triangles, in metres.</param>
    /// <param name="detail">How many times strokes may halve it.</param>
    /// <param name="scratch">Lends the net's arrays.</param>
    public SurfaceNet(DistanceField field, float cell, int detail, Scratch scratch)
    {
        (bricks, lists) = (new(scratch, 1 << 13), new(scratch, 1 << 17));
        (this.field, this.detail) = (field, Math.Min(detail, Deepest));
        finest = cell / (1 << this.detail);
        var (from, to) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var stroke in field.Strokes)
            if (stroke.Mode == StrokeMode.Add)
            {
                var room = new Vector3(stroke.Bound + field.TotalCoatThickness + 0.02f);
                from = Vector3.Min(from, Vector3.Min(stroke.A, stroke.A + stroke.Along) - room);
                to = Vector3.Max(to, Vector3.Max(stroke.A, stroke.A + stroke.Along) + room);
            }
        low = from;
        var span = (to - from) / (cell * Cells);
        roots = ((int)span.X + 1, (int)span.Y + 1, (int)span.Z + 1);
        shading = new ushort[roots.X * roots.Y * roots.Z][];
        Divide();

        // About as many as the surface has in a brick, with all those that it only comes near.
        var expected = cellCount / 4;
        (cells, points, faces) = (scratch.Take<int>(cellCount), new(scratch, expected), new(scratch, expected));
        for (var i = 0; i < bricks.Count; i++)
            if (bricks[i] is { Children: 0, Empty: false })
                FindCrossings(i);
    }

    /// <summary>How many points the net has.</summary>
    public int Count => points.Count;

    /// <summary>How many bricks there are.</summary>
    public int BrickCount => bricks.Count;

    /// <summary>Four points for each face, clockwise from outside; the third and fourth are the same in a triangle.</summary>
    public ReadOnlySpan<(int A, int B, int C, int D)> Faces => faces.Items;

    /// <summary>Where a point of the net lies, and the brick that it belongs to.</summary>
    public (Vector3 Place, int Brick) Point(int point) => (points[point].Sum.AsVector3() / points[point].Sum.W, points[point].Brick);

    /// <summary>The size of a brick's cells, in metres.</summary>
    public float CellOf(int brick) => bricks[brick].Size * finest;

    /// <summary>The strokes that affect a brick.</summary>
    public ReadOnlySpan<ushort> Near(int brick) => lists.Items.Slice(bricks[brick].ListStart, bricks[brick].ListCount);

    /// <summary>The strokes that can shade something in a brick.</summary>
    public ReadOnlySpan<ushort> Around(int brick) => shading[Root(bricks[brick].X, bricks[brick].Y, bricks[brick].Z)];

    /// <summary>The largest brick that a point lies in; -1 outside of all.</summary>
    public int BrickAt(Vector3 point)
    {
        var at = Vector3.Round((point - low) / finest, MidpointRounding.ToNegativeInfinity);
        return Root((int)at.X, (int)at.Y, (int)at.Z);
    }

    // The largest brick that holds one of the finest cells; -1 outside of all.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private int Root(int x, int y, int z)
    {
        var shift = int.Log2(Cells) + detail;
        (x, y, z) = (x >> shift, y >> shift, z >> shift);
        return (uint)x < roots.X && (uint)y < roots.Y && (uint)z < roots.Z ? x + roots.X * (y + roots.Y * z) : -1;
    }

    [MethodImpl(HotPath.Loop)]
    private void Divide()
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
                Subdivide(i, x, y, z, 1 << detail, shading[i]);
            else
                bricks[i] = new(x, y, z, step, 0, cellCount++, 0, 0, true);
        }
    }

    [MethodImpl(HotPath.Loop)]
    private ushort[] Reaching(Vector3 corner, ushort[] every)
    {
        var half = (Cells << detail) * finest / 2;
        var (centre, reach) = (corner + new Vector3(half), half * Diagonal + OcclusionRange + field.TotalCoatThickness);
        var strokes = field.Strokes;
        var count = 0;
        foreach (var i in every)
        {
            found[count] = i;
            count += strokes[i].IsWithin(centre, reach + strokes[i].Reach) ? 1 : 0;
        }
        return count == 0 ? [] : found.AsSpan(0, count).ToArray();
    }

    [MethodImpl(HotPath.Loop)]
    private void Subdivide(int place, int x, int y, int z, int size, ReadOnlySpan<ushort> candidates)
    {
        var half = size * Cells * finest / 2;
        var centre = low + new Vector3(x, y, z) * finest + new Vector3(half);
        var around = half * Diagonal;
        var strokes = field.Strokes;
        var (cell, coats) = (size * finest, field.CoatThickness(centre, around, candidates));
        Span<ushort> near = stackalloc ushort[candidates.Length];
        var count = 0;
        foreach (var i in candidates)
        {
            near[count] = i;
            count += strokes[i].IsWithin(centre, strokes[i].Reach + around + coats + cell) ? 1 : 0;
        }

        var unseen = Octants(centre, half);
        (var distances, count, var wanted) = field.Cull(octants, unseen, coats + cell, near[..count]);
        var empty = Vector256.GreaterThanAll(Vector256.Abs(distances), Vector256.Create(unseen + 0.002f));
        near = near[..count];
        var start = lists.Count;
        lists.AddRange(near);
        var level = detail - int.Log2(size);
        if (!empty && level < Math.Min(wanted, detail))
        {
            var first = bricks.Count;
            bricks[place] = new(x, y, z, size, first, 0, start, lists.Count - start, false);
            for (var i = 0; i < 8; i++)
                bricks.Add(default);
            var next = size * Cells / 2;
            for (var i = 0; i < 8; i++)
                Subdivide(first + i, x + (i & 1) * next, y + (i >> 1 & 1) * next, z + (i >> 2) * next, size / 2, near);
            return;
        }
        bricks[place] = new(x, y, z, empty ? size * Cells : size, 0, cellCount, start, lists.Count - start, empty);
        cellCount += empty ? 1 : Cells * Cells * Cells;
    }

    // Stores the centres of a cube's octants and returns how much a distance inside the cube can differ from the nearest of theirs.
    [MethodImpl(HotPath.Loop)]
    private float Octants(Vector3 centre, float half)
    {
        // Ellipsoid distances can have a gradient above 1.
        const float steepest = 1.25f;
        for (var i = 0; i < 8; i++)
            octants[i] = centre + new Vector3((i & 1) - 0.5f, (i >> 1 & 1) - 0.5f, (i >> 2) - 0.5f) * half;
        return half / 2 * Diagonal * steepest;
    }

    [MethodImpl(HotPath.Loop)]
    private void FindCrossings(int place)
    {
        var brick = bricks[place];
        Span<Vector3> corners = stackalloc Vector3[Corners * Corners * Corners];
        var count = 0;
        for (var z = 0; z < Corners; z++)
        for (var y = 0; y < Corners; y++)
        for (var x = 0; x < Corners; x++)
            corners[count++] = low + new Vector3(brick.X + x * brick.Size, brick.Y + y * brick.Size, brick.Z + z * brick.Size) * finest;
        var values = field.Distances(corners, Near(place));
        var inside = UInt128.Zero;
        for (var i = values.Length - 1; i >= 0; i--)
            inside = inside << 1 | (values[i] < 0 ? 1u : 0u);

        Span<int> around = stackalloc int[4],
            owners = stackalloc int[4];
        for (var (axis, stride) = (0, 1); axis < 3; axis++, stride *= Corners)
        for (var crossed = (inside ^ inside >> stride) & edges[axis]; crossed != 0; crossed &= crossed - 1)
        {
            var from = (int)UInt128.TrailingZeroCount(crossed);
            var (start, end) = (values[from], values[from + stride]);
            if (Surround(place, in brick, from, axis, around, owners))
                Join(around, owners, corners[from] + (corners[from + stride] - corners[from]) * (start / (start - end)), brick.Size, start < 0);
        }
    }

    // Finds the four cells around an edge, and their bricks. False when the edge is another brick's: the finest has it, and among equals the first.
    [MethodImpl(HotPath.Loop)]
    private bool Surround(int place, in Brick brick, int corner, int axis, Span<int> around, Span<int> owners)
    {
        // For each axis, the steps from the corner to the four cells.
        ReadOnlySpan<sbyte> steps = [0, -1, -1, 0, 0, -1, 0, 0, 0, 0, -1, 0, -1, 0, -1, -1, 0, 0, 0, 0, 0, 0, 0, -1, -1, -1, 0, 0, -1, 0, 0, 0, 0, -1, 0, 0];
        var (atX, atY, atZ) = (corner % Corners, corner / Corners % Corners, corner / (Corners * Corners));
        for (var side = 0; side < 4; side++)
        {
            var step = steps.Slice((axis * 4 + side) * 3, 3);
            var (x, y, z) = (atX + step[0], atY + step[1], atZ + step[2]);
            if ((uint)(x | y | z) < Cells)
            {
                (around[side], owners[side]) = (brick.Cells + x + Cells * (y + Cells * z), place);
                continue;
            }
            around[side] = Find(
                brick.X + atX * brick.Size + step[0],
                brick.Y + atY * brick.Size + step[1],
                brick.Z + atZ * brick.Size + step[2],
                out owners[side]
            );
            if (around[side] < 0)
                return false;
            var other = bricks[owners[side]];
            if (!other.Empty && (other.Size < brick.Size || (other.Size == brick.Size && owners[side] < place)))
                return false;
        }
        return true;
    }

    // The cell that holds one of the finest cells, as a place in the list of cells; -1 outside of all.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private int Find(int x, int y, int z, out int owner)
    {
        owner = Root(x, y, z);
        if (owner < 0)
            return -1;
        var all = bricks.Items;
        var shift = detail;
        for (; all[owner].Children > 0; shift--)
            owner = all[owner].Children + (x >> shift + 1 & 1) + (y >> shift + 1 & 1) * 2 + (z >> shift + 1 & 1) * 4;
        return all[owner].Cells + (all[owner].Empty ? 0 : (x >> shift & Cells - 1) + Cells * ((y >> shift & Cells - 1) + Cells * (z >> shift & Cells - 1)));
    }

    [MethodImpl(HotPath.Loop)]
    private void Join(ReadOnlySpan<int> around, ReadOnlySpan<int> owners, Vector3 crossing, float weight, bool inward)
    {
        Span<int> corners = stackalloc int[4];
        var count = 0;
        for (var i = 0; i < 4; i++)
        {
            if (cells[around[i]] == 0)
            {
                points.Add((Vector4.Zero, owners[i]));
                cells[around[i]] = points.Count;
            }
            var point = cells[around[i]] - 1;
            if (count > 0 && (corners[count - 1] == point || corners[0] == point))
                continue;
            corners[count++] = point;
            points[point].Sum += new Vector4(crossing, 1) * weight;
        }
        if (count < 3)
            return;
        if (count == 3)
            corners[3] = corners[2];
        if (inward)
            faces.Add((corners[0], corners[1], corners[2], corners[3]));
        else if (count == 3)
            faces.Add((corners[0], corners[2], corners[1], corners[1]));
        else
            faces.Add((corners[0], corners[3], corners[2], corners[1]));
    }
}
