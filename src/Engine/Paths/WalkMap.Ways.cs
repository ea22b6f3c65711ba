using System.Numerics;

namespace GreyBastion.Engine;

/// <content>Ways from here to there, for a body of some radius.</content>
public sealed partial class WalkMap
{
    /// <summary>What a way leaves between a body and the things that it passes: nobody walks a line exactly.</summary>
    private const float Margin = 0.15f;

    /// <summary>How many ordinary steps one is worth that brushes past something, and how many more for each metre that the body is too broad.</summary>
    private const float BrushingCost = 2, SqueezingCost = 3000;

    private static readonly (int X, int Z, float Length)[] ways =
        [(1, 0, 1), (0, 1, 1), (-1, 0, 1), (0, -1, 1), (1, 1, 1.4142f), (-1, 1, 1.4142f), (-1, -1, 1.4142f), (1, -1, 1.4142f)];

    private readonly float[] cost = new float[Side * Side];
    private readonly int[] cameFrom = new int[Side * Side], visitedIn = new int[Side * Side];
    private readonly PriorityQueue<int, float> open = new();
    private readonly List<int> places = [];
    private int search;

    /// <summary>How many times it had to search for a way round something.</summary>
    public int Searches => search;

    /// <summary>Whether a body can walk from here to there in a straight line.</summary>
    public bool IsStraight(Vector3 from, Vector3 to, float radius = Ordinary)
    {
        const float Touching = Ordinary - 0.05f, Veering = 0.25f;
        Repair();
        var length = ((to - from) with { Y = 0 }).Length();
        var steps = Math.Max(1, (int)MathF.Ceiling(length / (Grain * 0.5f)));
        var (atStart, atEnd) = (MathF.Max(Touching, RoomAt(from)), MathF.Max(Touching, RoomAt(to)));
        var height = float.NaN;
        for (var i = 0; i <= steps; i++)
        {
            var (point, gone) = (Vector3.Lerp(from, to, i / (float)steps), length * i / steps);
            // Either end may lie close to something, if the line veers away from it.
            var needed = MathF.Min(radius + Margin, MathF.Min(atStart + gone * Veering, atEnd + (length - gone) * Veering));
            if (RoomAt(point) < needed - 0.01f || MathF.Abs(floor[Index(point)] - height) > StepHeight)
                return false;
            height = floor[Index(point)];
        }
        return true;
    }

    /// <summary>Finds the corners of the shortest way, the goal last. False when there is none; the way then leads as near as one gets.</summary>
    public bool Find(Vector3 from, Vector3 to, List<Vector3> corners, float radius = Ordinary)
    {
        corners.Clear();
        Repair();
        var start = NearestIndex(from);
        var goal = NearestIndex(to);
        if (start < 0 || goal < 0)
            return false;
        var nearest = Search(start, goal, radius);
        places.Clear();
        for (var at = nearest; at != start; at = cameFrom[at])
            places.Add(at);
        places.Add(start);
        var corner = from;
        for (var i = places.Count - 1; i > 0; i--)
            if (!IsStraight(corner, Place(places[i - 1]), radius))
                corners.Add(corner = Place(places[i]));
        var isComplete = nearest == goal;
        var endsAtGoal = isComplete && (IsWalkable(to) || Sees(nearest, to));
        if (!endsAtGoal || !IsStraight(corner, to, radius))
            corners.Add(Place(nearest));
        if (endsAtGoal)
            corners.Add(to);
        return isComplete;
    }

    /// <summary>Drops the corners that a walker is done with. He turns one only when the way to the next is free, or he would cut into a door's frame.</summary>
    public void Pass(Vector3 here, List<Vector3> corners, float radius = Ordinary)
    {
        const float Near = 1.5f, There = 0.2f;
        while (corners.Count > 1 && ((corners[0] - here) with { Y = 0 }).Length() is var left && (left < There || left < Near && IsStraight(here, corners[1], radius)))
            corners.RemoveAt(0);
    }

    private int Search(int start, int goal, float radius)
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
            if (estimate > cost[at] + left)
                continue;
            if (left < shortest)
                (nearest, shortest) = (at, left);
            foreach (var (x, z, length) in ways)
            {
                var next = at + x + z * Side;
                if (!IsOpen(next) || !IsOpen(at + x) || !IsOpen(at + z * Side) || MathF.Abs(floor[next] - floor[at]) > StepHeight)
                    continue;
                var reach = cost[at] + length * (room[next] < radius + 2 * Margin ? BrushingCost + MathF.Max(0, radius - room[next]) * SqueezingCost : 1);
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
}
