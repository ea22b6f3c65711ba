using System.Numerics;

namespace GreyBastion.Engine;

/// <content>A* pathfinding for a body of a given radius.</content>
public sealed partial class WalkMap
{
    /// <summary>The gap that a path keeps between a body and obstacles, since agents don't follow it exactly.</summary>
    private const float Margin = 0.15f;

    /// <summary>The cost factor of a step close to an obstacle, and the extra cost for each metre that the body is too wide.</summary>
    private const float BrushingCost = 2,
        SqueezingCost = 3000;

    private static readonly (int X, int Z, float Length)[] neighbours =
    [
        (1, 0, 1),
        (0, 1, 1),
        (-1, 0, 1),
        (0, -1, 1),
        (1, 1, 1.4142f),
        (-1, 1, 1.4142f),
        (-1, -1, 1.4142f),
        (1, -1, 1.4142f),
    ];

    private readonly float[] cost = new float[Side * Side];
    private readonly int[] cameFrom = new int[Side * Side],
        visitedIn = new int[Side * Side];
    private readonly PriorityQueue<int, float> open = new();
    private readonly List<int> cells = [];
    private int search;

    /// <summary>How many path searches it has run.</summary>
    public int Searches => search;

    /// <summary>Whether a body can walk from here to there in a straight line.</summary>
    public bool IsStraight(Vector3 from, Vector3 to, float radius = DefaultRadius)
    {
        const float Touching = DefaultRadius - 0.05f,
            Veering = 0.25f;
        Update();
        var length = ((to - from) with { Y = 0 }).Length();
        var steps = Math.Max(1, (int)MathF.Ceiling(length / (CellSize * 0.5f)));
        var (atStart, atEnd) = (MathF.Max(Touching, ClearanceAt(from)), MathF.Max(Touching, ClearanceAt(to)));
        var height = float.NaN;
        for (var i = 0; i <= steps; i++)
        {
            var (point, gone) = (Vector3.Lerp(from, to, i / (float)steps), length * i / steps);
            // Either end may lie close to something, if the line veers away from it.
            var needed = MathF.Min(radius + Margin, MathF.Min(atStart + gone * Veering, atEnd + (length - gone) * Veering));
            if (ClearanceAt(point) < needed - 0.01f || MathF.Abs(floor[Index(point)] - height) > StepHeight)
                return false;
            height = floor[Index(point)];
        }
        return true;
    }

    /// <summary>
    /// Finds the corners of the shortest path, the goal last. False when there is none; the path then ends as near as possible.
    /// </summary>
    public bool Find(Vector3 from, Vector3 to, List<Vector3> corners, float radius = DefaultRadius)
    {
        corners.Clear();
        Update();
        var goal = NearestIndex(to);
        if (goal < 0 || !Begin(from, goal))
            return false;
        var nearest = Search(goal, radius);
        cells.Clear();
        for (var at = nearest; ; at = cameFrom[at])
        {
            cells.Add(at);
            if (cameFrom[at] == at)
                break;
        }
        // The cell that the body stands in is no corner, or every search would lead it back to the middle of that cell.
        var first = cells[^1] == Index(from) ? cells.Count - 2 : cells.Count - 1;
        var corner = from;
        for (var i = cells.Count - 1; i > 0; i--)
            if (!IsStraight(corner, PositionOf(cells[i - 1]), radius))
                corners.Add(corner = PositionOf(cells[Math.Min(i, first)]));
        var isComplete = nearest == goal;
        var endsAtGoal = isComplete && (IsWalkable(to) || IsInSight(nearest, to));
        if (!endsAtGoal || !IsStraight(corner, to, radius))
            corners.Add(PositionOf(nearest));
        if (endsAtGoal)
            corners.Add(to);
        return isComplete;
    }

    /// <summary>
    /// Drops the corners that an agent has passed. A corner goes only when the line to the next is clear, or the agent would cut into door
    /// frames. A body that is too wide for a corner has passed it once it touches what is beside it.
    /// </summary>
    public void DropPassedCorners(Vector3 position, List<Vector3> corners, float radius = DefaultRadius)
    {
        const float Near = 1.5f,
            Reached = 0.2f;
        while (
            corners.Count > 1
            && ((corners[0] - position) with { Y = 0 }).Length() is var left
            && (left < Reached + MathF.Max(0, radius - ClearanceAt(corners[0])) || left < Near && IsStraight(position, corners[1], radius))
        )
            corners.RemoveAt(0);
    }

    /// <summary>
    /// Queues where a path may begin: the cell of a point, or all those beside it when that is too narrow. With the nearest alone, a body
    /// between two of them could be sent to and fro for ever.
    /// </summary>
    private bool Begin(Vector3 from, int goal)
    {
        const int Beside = 2;
        search++;
        open.Clear();
        if (IsWalkable(from))
        {
            Begin(Index(from), from, goal);
            return true;
        }
        var (x, z) = Cell(from);
        for (var dz = -Beside; dz <= Beside; dz++)
        for (var dx = -Beside; dx <= Beside; dx++)
            if (Index(x + dx, z + dz) is >= 0 and var cell && IsOpen(cell) && IsInSight(cell, from))
                Begin(cell, from, goal);
        if (open.Count == 0 && NearestIndex(from) is >= 0 and var nearest)
            Begin(nearest, from, goal);
        return open.Count > 0;
    }

    private void Begin(int cell, Vector3 from, int goal)
    {
        cost[cell] = ((PositionOf(cell) - from) with { Y = 0 }).Length() / CellSize;
        (visitedIn[cell], cameFrom[cell]) = (search, cell);
        open.Enqueue(cell, cost[cell] + Heuristic(cell, goal));
    }

    private int Search(int goal, float radius)
    {
        var (nearest, shortest) = (open.Peek(), float.MaxValue);
        while (open.TryDequeue(out var at, out var estimate))
        {
            if (at == goal)
                return goal;
            var left = Heuristic(at, goal);
            if (estimate > cost[at] + left)
                continue;
            if (left < shortest)
                (nearest, shortest) = (at, left);
            foreach (var (x, z, length) in neighbours)
            {
                var next = at + x + z * Side;
                if (!IsOpen(next) || !IsOpen(at + x) || !IsOpen(at + z * Side) || MathF.Abs(floor[next] - floor[at]) > StepHeight)
                    continue;
                var total =
                    cost[at]
                    + length
                        * (
                            clearance[next] < radius + 2 * Margin
                                ? BrushingCost + MathF.Max(0, radius - clearance[next]) * SqueezingCost
                                : 1
                        );
                if (visitedIn[next] == search && cost[next] <= total)
                    continue;
                visitedIn[next] = search;
                cost[next] = total;
                cameFrom[next] = at;
                open.Enqueue(next, total + Heuristic(next, goal));
            }
        }
        return nearest;
    }

    private static float Heuristic(int a, int b)
    {
        var x = Math.Abs(a % Side - b % Side);
        var z = Math.Abs(a / Side - b / Side);
        return Math.Max(x, z) + 0.4142f * Math.Min(x, z);
    }
}
