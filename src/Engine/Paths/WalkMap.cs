using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Where a fighter can walk. It explores the level from a first point on, step by step as feet would, so that ramps, stairs,
/// holes and low ceilings come out right; when a door or another part of the level changes, only that region is looked at again.
/// </summary>
public sealed class WalkMap
{
    /// <summary>The distance between two neighbouring places, in metres.</summary>
    public const float Grain = 0.5f;

    private const int Side = 320;
    /// <summary>A body, and as much as a straight way may pass a place by.</summary>
    private const float BodyRadius = 0.48f;

    private const float StepHeight = 0.45f, HipHeight = 0.85f;
    private const float SecondsBetweenRepairs = 0.25f;

    private static readonly (int X, int Z, float Length)[] ways =
        [(1, 0, 1), (0, 1, 1), (-1, 0, 1), (0, -1, 1), (1, 1, 1.4142f), (-1, 1, 1.4142f), (-1, -1, 1.4142f), (1, -1, 1.4142f)];

    private readonly float[] floor = new float[Side * Side];
    private readonly byte[] links = new byte[Side * Side], tried = new byte[Side * Side];
    private readonly float[] cost = new float[Side * Side];
    private readonly int[] cameFrom = new int[Side * Side];
    private readonly int[] visitedIn = new int[Side * Side];
    private readonly PriorityQueue<int, float> open = new();
    private readonly Queue<int> frontier = new();
    private readonly List<(Vector3 Low, Vector3 High)> changes = [];
    private readonly List<int> places = [];
    private uint layers;
    private int search;
    private double nextRepair;
    private bool isExplored;

    /// <summary>Looks at the whole level from a point where somebody can stand.</summary>
    /// <param name="start">A point on, or a little above, the floor.</param>
    /// <param name="solidLayers">The layers that stop a walker.</param>
    public void Explore(Vector3 start, uint solidLayers)
    {
        layers = solidLayers;
        Origin = new Vector3(MathF.Round(start.X / Grain) * Grain - Side / 2 * Grain, 0, MathF.Round(start.Z / Grain) * Grain - Side / 2 * Grain);
        Array.Fill(floor, float.NaN);
        Array.Clear(links);
        Array.Clear(tried);
        changes.Clear();
        isExplored = true;
        var first = Index(start);
        if (World.Current.Physics.Cast(start + Vector3.UnitY * HipHeight, -Vector3.UnitY, 4, layers) is not { } ground)
        {
            Debug.LogError($"Nobody can stand at {start}");
            return;
        }
        floor[first] = ground.Point.Y;
        frontier.Enqueue(first);
        Spread();
    }

    /// <summary>Whether somebody can stand at a point.</summary>
    public bool IsWalkable(Vector3 point) => Index(point) is >= 0 and var index && !float.IsNaN(floor[index]) && links[index] != 0;

    /// <summary>The nearest place where somebody can stand; the point itself when the map is empty.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        var best = NearestIndex(point);
        return best < 0 ? point : IsWalkable(point) ? point with { Y = floor[Index(point)] } : Place(best);
    }

    /// <summary>Whether one can walk from here to there in a straight line.</summary>
    public bool IsStraight(Vector3 from, Vector3 to)
    {
        Repair();
        var at = Index(from);
        var goal = Index(to);
        if (at < 0 || goal < 0)
            return false;
        var way = new Vector2(to.X - from.X, to.Z - from.Z);
        var steps = (int)MathF.Ceiling(way.Length() / (Grain * 0.5f));
        for (var i = 1; i <= steps; i++)
        {
            var next = Index(from + (to - from) * (i / (float)steps));
            if (next == at)
                continue;
            if (!AreLinked(at, next))
                return false;
            at = next;
        }
        return true;
    }

    /// <summary>Finds the corners of the shortest way, the goal last. False when there is none; the way then leads as near as one gets.</summary>
    public bool Find(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Clear();
        Repair();
        var start = NearestIndex(from);
        var goal = NearestIndex(to);
        if (start < 0 || goal < 0)
            return false;
        var nearest = Search(start, goal);
        places.Clear();
        for (var at = nearest; at != start; at = cameFrom[at])
            places.Add(at);
        places.Reverse();
        var isComplete = nearest == goal;
        var end = isComplete && IsWalkable(to) ? to : Place(nearest);
        var corner = from;
        for (var i = 0; i < places.Count; i++)
            if (i + 1 < places.Count && !IsStraight(corner, Place(places[i + 1])))
                corners.Add(corner = Place(places[i]));
        corners.Add(end);
        return isComplete;
    }

    /// <summary>A part of the level came, went or moved.</summary>
    internal void Changed(Vector3 low, Vector3 high)
    {
        if (isExplored)
            changes.Add((low, high));
    }

    private Vector3 Origin { get; set; }

    private int Search(int start, int goal)
    {
        search++;
        open.Clear();
        cost[start] = 0;
        visitedIn[start] = search;
        open.Enqueue(start, 0);
        var nearest = start;
        var shortest = Away(start, goal);
        while (open.TryDequeue(out var at, out var estimate))
        {
            if (at == goal)
                return goal;
            var left = Away(at, goal);
            if (estimate > cost[at] + left + 0.001f)
                continue;
            if (left < shortest)
                (nearest, shortest) = (at, left);
            for (var i = 0; i < ways.Length; i++)
            {
                if ((links[at] >> i & 1) == 0)
                    continue;
                var next = at + ways[i].X + ways[i].Z * Side;
                var reach = cost[at] + ways[i].Length;
                if (visitedIn[next] == search && cost[next] <= reach)
                    continue;
                visitedIn[next] = search;
                cost[next] = reach;
                cameFrom[next] = at;
                open.Enqueue(next, reach + Away(next, goal));
            }
        }
        return nearest;
    }

    private static float Away(int a, int b)
    {
        var x = Math.Abs(a % Side - b % Side);
        var z = Math.Abs(a / Side - b / Side);
        return Math.Max(x, z) + 0.4142f * Math.Min(x, z);
    }

    private void Repair()
    {
        if (changes.Count == 0 || Clock.Now < nextRepair)
            return;
        nextRepair = Clock.Now + SecondsBetweenRepairs;
        foreach (var (low, high) in changes)
        {
            var margin = new Vector3(Grain + BodyRadius);
            var (fromX, fromZ) = Cell(low - margin);
            var (toX, toZ) = Cell(high + margin);
            for (var z = Math.Max(1, fromZ); z <= Math.Min(Side - 2, toZ); z++)
                for (var x = Math.Max(1, fromX); x <= Math.Min(Side - 2, toX); x++)
                    if (!float.IsNaN(floor[x + z * Side]))
                    {
                        links[x + z * Side] = tried[x + z * Side] = 0;
                        frontier.Enqueue(x + z * Side);
                    }
        }
        changes.Clear();
        Spread();
    }

    /// <summary>Tries every step from the places in line, once for both ways; what it reaches for the first time gets in line too.</summary>
    private void Spread()
    {
        while (frontier.TryDequeue(out var at))
        {
            var (x, z) = (at % Side, at / Side);
            if (x < 1 || z < 1 || x > Side - 2 || z > Side - 2)
                continue;
            for (var i = 0; i < ways.Length; i++)
            {
                var (way, back) = ((byte)(1 << i), (byte)(1 << (i & 4 | i + 2 & 3)));
                if ((tried[at] & way) != 0)
                    continue;
                var next = at + ways[i].X + ways[i].Z * Side;
                var isNew = float.IsNaN(floor[next]);
                tried[at] |= way;
                if (CanStep(at, next))
                {
                    links[at] |= way;
                    links[next] |= back;
                    tried[next] |= back;
                    if (isNew)
                        frontier.Enqueue(next);
                }
                else if (!isNew)
                {
                    links[next] &= (byte)~back;
                    tried[next] |= back;
                }
            }
        }
    }

    private bool CanStep(int from, int to)
    {
        var physics = World.Current.Physics;
        var start = Place(from) + Vector3.UnitY * HipHeight;
        var end = Place(to) with { Y = start.Y };
        if (physics.CastBall(start, BodyRadius, end - start, (end - start).Length(), layers) != null)
            return false;
        if (physics.Cast(end, -Vector3.UnitY, HipHeight + StepHeight, layers) is not { } ground || MathF.Abs(ground.Point.Y - floor[from]) > StepHeight)
            return false;
        floor[to] = ground.Point.Y;
        return true;
    }

    private bool AreLinked(int from, int to)
    {
        if (from < 0 || to < 0)
            return false;
        for (var i = 0; i < ways.Length; i++)
            if (from + ways[i].X + ways[i].Z * Side == to)
                return (links[from] >> i & 1) != 0;
        return false;
    }

    private int NearestIndex(Vector3 point)
    {
        var (x, z) = Cell(point);
        for (var ring = 0; ring < 24; ring++)
        {
            var best = -1;
            var shortest = float.MaxValue;
            for (var dz = -ring; dz <= ring; dz++)
                for (var dx = -ring; dx <= ring; dx += Math.Abs(dz) == ring ? 1 : Math.Max(1, 2 * ring))
                {
                    var (cx, cz) = (x + dx, z + dz);
                    if (cx < 0 || cz < 0 || cx >= Side || cz >= Side || float.IsNaN(floor[cx + cz * Side]) || links[cx + cz * Side] == 0)
                        continue;
                    var distance = Vector3.DistanceSquared(Place(cx + cz * Side), point);
                    if (distance < shortest)
                        (best, shortest) = (cx + cz * Side, distance);
                }
            if (best >= 0)
                return best;
        }
        return -1;
    }

    private Vector3 Place(int index) => new(Origin.X + index % Side * Grain, floor[index], Origin.Z + index / Side * Grain);

    private (int X, int Z) Cell(Vector3 point) => ((int)MathF.Round((point.X - Origin.X) / Grain), (int)MathF.Round((point.Z - Origin.Z) / Grain));

    private int Index(Vector3 point)
    {
        var (x, z) = Cell(point);
        return x < 0 || z < 0 || x >= Side || z >= Side ? -1 : x + z * Side;
    }
}
