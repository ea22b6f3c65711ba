using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// The navigation grid. It is flood-filled from a start point, which gets ramps, stairs, holes and low ceilings right, and stores the
/// clearance of each cell. When a door or another part of the level changes, only that region is updated.
/// </summary>
public sealed partial class WalkMap
{
    /// <summary>The distance between two neighbouring cells, in metres.</summary>
    public const float CellSize = 0.5f;

    /// <summary>The radius of an ordinary fighter.</summary>
    public const float DefaultRadius = 0.3f;

    private const int Side = 320;

    /// <summary>With this clearance at two neighbouring cells, an ordinary fighter also passes whatever juts out between them.</summary>
    private const float MinClearance = 0.4f;

    /// <summary>Clearance is not measured beyond this.</summary>
    private const float MaxClearance = 1.25f;

    private const float StepHeight = 0.3f,
        ShinHeight = 0.2f,
        HipHeight = 0.85f,
        HeadHeight = 1.8f;
    private const float UpdateInterval = 0.25f;

    private readonly float[] floor = new float[Side * Side],
        clearance = new float[Side * Side];
    private readonly bool[] isStale = new bool[Side * Side];
    private readonly Queue<int> frontier = new();
    private Vector3 origin;
    private uint layers;
    private double nextUpdate;

    /// <summary>Builds the grid from a walkable point.</summary>
    /// <param name="start">A point on, or a little above, the floor.</param>
    /// <param name="solidLayers">The layers that stop a walker.</param>
    public void Build(Vector3 start, uint solidLayers)
    {
        layers = solidLayers;
        origin = new Vector3(
            MathF.Round(start.X / CellSize) * CellSize - Side / 2 * CellSize,
            0,
            MathF.Round(start.Z / CellSize) * CellSize - Side / 2 * CellSize
        );
        Array.Fill(floor, float.NaN);
        Array.Clear(clearance);
        Array.Clear(isStale);
        frontier.Clear();
        if (World.Current.Physics.Cast(start + Vector3.UnitY * HipHeight, -Vector3.UnitY, 4, layers) is not { } ground)
        {
            Debug.LogError($"There is no floor at {start}");
            return;
        }
        var first = Index(start);
        floor[first] = ground.Point.Y;
        MarkStale(first);
        QueueNeighbours(first);
        FloodFill();
    }

    public bool IsWalkable(Vector3 point) => Index(point) is >= 0 and var index && IsOpen(index);

    /// <summary>The nearest walkable point; the point itself when the map is empty.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        var best = NearestIndex(point);
        return best < 0 ? point
            : best == Index(point) && ClearanceAt(point) >= MinClearance ? point with { Y = floor[best] }
            : PositionOf(best);
    }

    /// <summary>Marks a region for update after a collider was added, removed or moved.</summary>
    internal void Invalidate(int layer, Vector3 low, Vector3 high)
    {
        if ((layers >> layer & 1) == 0)
            return;
        var (fromX, fromZ) = Cell(low - new Vector3(MaxClearance));
        var (toX, toZ) = Cell(high + new Vector3(MaxClearance));
        for (var z = Math.Max(0, fromZ); z <= Math.Min(Side - 1, toZ); z++)
        for (var x = Math.Max(0, fromX); x <= Math.Min(Side - 1, toX); x++)
            if (!float.IsNaN(floor[x + z * Side]))
                MarkStale(x + z * Side);
    }

    private bool IsOpen(int cell) => clearance[cell] >= MinClearance;

    private void MarkStale(int cell)
    {
        if (isStale[cell])
            return;
        isStale[cell] = true;
        frontier.Enqueue(cell);
    }

    private void Update()
    {
        if (frontier.Count == 0 || Clock.Now < nextUpdate)
            return;
        nextUpdate = Clock.Now + UpdateInterval;
        FloodFill();
    }

    /// <summary>Measures the queued cells, and expands from those that are walkable.</summary>
    private void FloodFill()
    {
        var physics = World.Current.Physics;
        while (frontier.TryDequeue(out var at))
        {
            isStale[at] = false;
            var isAtRim = at % Side is 0 or Side - 1 || at / Side is 0 or Side - 1;
            clearance[at] =
                isAtRim || Ground(at, floor[at]) == null
                    ? 0
                    : physics.Clearance(PositionOf(at) + Vector3.UnitY * ShinHeight, HeadHeight - ShinHeight, MaxClearance, layers);
            if (IsOpen(at))
                QueueNeighbours(at);
        }
    }

    /// <summary>Queues the neighbours that are reached for the first time.</summary>
    private void QueueNeighbours(int from)
    {
        foreach (var next in (ReadOnlySpan<int>)[from + 1, from + Side, from - 1, from - Side])
            if (float.IsNaN(floor[next]) && Ground(next, floor[from]) is { } height)
            {
                floor[next] = height;
                MarkStale(next);
            }
    }

    /// <summary>The floor height of a cell, if it is within a step of the given height.</summary>
    private float? Ground(int cell, float near) =>
        World.Current.Physics.Cast(PositionOf(cell) with { Y = near + HipHeight }, -Vector3.UnitY, HipHeight + StepHeight, layers)
            is { } ground
        && ground.Point.Y - near <= StepHeight
            ? ground.Point.Y
            : null;

    /// <summary>The clearance at a point, interpolated from the four cells around it.</summary>
    private float ClearanceAt(Vector3 point)
    {
        var (x, z) = ((point.X - origin.X) / CellSize, (point.Z - origin.Z) / CellSize);
        if (!(x >= 0 && z >= 0 && x < Side - 1 && z < Side - 1))
            return 0;
        var (first, across, along) = ((int)x + (int)z * Side, x - (int)x, z - (int)z);
        return float.Lerp(
            float.Lerp(clearance[first], clearance[first + 1], across),
            float.Lerp(clearance[first + Side], clearance[first + Side + 1], across),
            along
        );
    }

    /// <summary>From a gap too narrow for the grid, the nearest cell may lie behind an obstacle, so one in sight is preferred.</summary>
    private int NearestIndex(Vector3 point)
    {
        const int RingsInSight = 5,
            Rings = 24;
        return IsWalkable(point) ? Index(point)
            : NearestIndex(point, RingsInSight, true) is >= 0 and var seen ? seen
            : NearestIndex(point, Rings, false);
    }

    private int NearestIndex(Vector3 point, int rings, bool isInSight)
    {
        var (x, z) = Cell(point);
        var (best, shortest) = (-1, float.MaxValue);
        for (var ring = 1; ring < rings && best < 0; ring++)
        for (var dz = -ring; dz <= ring; dz++)
        for (var dx = -ring; dx <= ring; dx += Math.Abs(dz) == ring ? 1 : 2 * ring)
            if (
                Index(x + dx, z + dz) is >= 0 and var cell
                && IsOpen(cell)
                && Vector3.DistanceSquared(PositionOf(cell), point) is var distance
                && distance < shortest
                && (!isInSight || IsInSight(cell, point))
            )
                (best, shortest) = (cell, distance);
        return best;
    }

    /// <summary>Whether a slim body gets from a cell to a point nearby.</summary>
    private bool IsInSight(int cell, Vector3 point)
    {
        const float Slim = 0.2f,
            KneeHeight = 0.45f;
        var direction = (point - PositionOf(cell)) with { Y = 0 };
        return direction.Length() < 0.01f
            || World.Current.Physics.SphereCast(PositionOf(cell) + Vector3.UnitY * KneeHeight, Slim, direction, direction.Length(), layers)
                == null;
    }

    private Vector3 PositionOf(int index) => new(origin.X + index % Side * CellSize, floor[index], origin.Z + index / Side * CellSize);

    private (int X, int Z) Cell(Vector3 point) =>
        ((int)MathF.Round((point.X - origin.X) / CellSize), (int)MathF.Round((point.Z - origin.Z) / CellSize));

    private int Index(Vector3 point)
    {
        var (x, z) = Cell(point);
        return Index(x, z);
    }

    private static int Index(int x, int z) => x < 0 || z < 0 || x >= Side || z >= Side ? -1 : x + z * Side;
}
