using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// Tracks the floor of a plan while objects are placed: which cells are occupied or reserved, and that no walkable cell is ever cut off.
/// </summary>
internal sealed class PlacementGrid
{
    private const float CellSize = 0.5f,
        Clearance = 0.8f;
    private const int Side = (int)(RoomPlan.Side * RoomPlan.Tile / CellSize);

    private readonly RoomPlan plan;
    private readonly bool[] open = new bool[Side * Side],
        taken = new bool[Side * Side],
        reserved = new bool[Side * Side],
        needed = new bool[Side * Side];
    private readonly int[] visits = new int[Side * Side];
    private readonly Queue<int> frontier = new();
    private readonly GapRule gaps;
    private readonly int start;
    private int visit;

    /// <param name="plan">The plan.</param>
    /// <param name="theme">The theme, whose pillars stand along the walls.</param>
    /// <param name="start">Where the player stands at first.</param>
    public PlacementGrid(RoomPlan plan, Theme theme, Vector3 start)
    {
        this.plan = plan;
        gaps = new(plan, theme);
        this.start = Index(start);
        for (var i = 0; i < open.Length; i++)
        {
            var at = At(i);
            taken[i] = plan.At(at) is not { } chamber || chamber.DistanceToCorner(at) < 0.1f;
            open[i] = !taken[i] && plan.At(at)!.DistanceToCorner(at) > Clearance && !IsAtWall(at);
        }
        foreach (var terrace in plan.Terraces)
            KeepOffSteps(terrace);
    }

    /// <summary>Reserves a circle, so that nothing is placed in it.</summary>
    public void Reserve(Vector3 at, float radius)
    {
        foreach (var i in Around(at, new(radius, 0, radius)))
            if (Vector3.Distance(At(i), at) <= radius)
                reserved[i] = true;
    }

    /// <summary>Reserves a strip along a line.</summary>
    public void ReserveLine(Vector3 from, Vector3 to, float radius)
    {
        for (var t = 0f; t <= 1; t += CellSize / Vector3.Distance(from, to))
            Reserve(Vector3.Lerp(from, to, t), radius);
    }

    /// <summary>Whether the floor has one height all the way between two points.</summary>
    public bool IsLevel(Vector3 from, Vector3 to)
    {
        for (var t = 0f; t <= 1; t += 0.125f)
            if (MathF.Abs(plan.FloorAt(Vector3.Lerp(from, to, t)) - plan.FloorAt(from)) > 0.01f)
                return false;
        return true;
    }

    /// <summary>Whether a point is walkable.</summary>
    public bool IsWalkable(Vector3 at) => Index(at) is >= 0 and var i && open[i];

    /// <summary>The nearest point with room to walk all round.</summary>
    public Vector3 Nearest(Vector3 at)
    {
        if (IsOpenAround(Index(at)))
            return at;
        var (best, shortest) = (at, float.MaxValue);
        for (var i = 0; i < open.Length; i++)
            if (open[i] && Vector3.DistanceSquared(At(i), at) is var distance && distance < shortest && IsOpenAround(i))
                (best, shortest) = (At(i), distance);
        return best;
    }

    private bool IsOpenAround(int i) => open[i] && open[i + 2] && open[i - 2] && open[i + 2 * Side] && open[i - 2 * Side];

    /// <summary>
    /// Places an object, and occupies the floor below it. It may move a little, so that it leaves no gap in which fighters get stuck.
    /// Returns where it stands; null, with nothing changed, when the floor is not free or the object would cut a region off.
    /// </summary>
    /// <param name="spot">Where it should stand.</param>
    /// <param name="size">How large it is.</param>
    /// <param name="solids">Its collision boxes, if it isn't a single one of its size.</param>
    public Spot? TryPlace(Spot spot, Vector3 size, params IReadOnlyList<(Vector3 Middle, Vector3 Size)> solids)
    {
        foreach (var place in gaps.Settle(spot, size, solids))
            if (TryOccupy(place, size, solids))
                return place;
        return null;
    }

    /// <summary>Like <see cref="TryPlace"/>, for an object that is used from the front: that place stays walkable for good.</summary>
    public Spot? TryPlaceReachable(Spot spot, Vector3 size, params IReadOnlyList<(Vector3 Middle, Vector3 Size)> solids)
    {
        foreach (var place in gaps.Settle(spot, size, solids))
        {
            var forward = Angles.Direction(place.Heading);
            var front = place.Position + forward * (size.Z / 2 + Clearance + CellSize * 0.75f);
            if (!IsWalkable(front) || !TryOccupy(place, size, solids))
                continue;
            needed[Index(front)] = true;
            Reserve(place.Position + forward, 1);
            return place;
        }
        return null;
    }

    /// <summary>Adds a prop that is part of a wall; false when it would come too close to something.</summary>
    public bool TryAddToWall(Spot spot, RoomProp prop)
    {
        if (prop.Colliders.Count == 0)
            return true;
        if (!gaps.FitsWall(spot, prop.Size, prop.Colliders))
            return false;
        gaps.Add(spot, prop.Size, prop.Colliders);
        return true;
    }

    /// <summary>Occupies the floor below an object that can't stand anywhere else; false when it is not free.</summary>
    public bool TryOccupy(Spot spot, Vector3 size, params IReadOnlyList<(Vector3 Middle, Vector3 Size)> solids)
    {
        var (at, heading) = spot;
        var (along, across, half) = (Angles.Direction(heading), Angles.Direction(heading + 90), size / 2);
        var closed = new List<int>();
        var own = new List<int>();
        foreach (var i in Around(at, new(half.Length() + Clearance)))
        {
            var offset = At(i) - at;
            var away = new Vector2(MathF.Abs(Vector3.Dot(offset, across)) - half.X, MathF.Abs(Vector3.Dot(offset, along)) - half.Z);
            var distance = Vector2.Max(away, Vector2.Zero).Length();
            if (distance < CellSize * 0.45f)
            {
                if (taken[i] || reserved[i])
                    return false;
                own.Add(i);
            }
            if (distance < Clearance && needed[i])
                return false;
            if (distance < Clearance && open[i])
                closed.Add(i);
        }
        foreach (var i in closed)
            open[i] = false;
        if (CutsOff(closed))
        {
            foreach (var i in closed)
                open[i] = true;
            return false;
        }
        foreach (var i in own)
            taken[i] = true;
        gaps.Add(spot, size, solids);
        return true;
    }

    /// <summary>The corners of the shortest path between two points, both ends included; empty when there is none.</summary>
    public List<Vector3> FindPath(Vector3 from, Vector3 to)
    {
        var (first, last) = (Index(from), Index(to));
        var cameFrom = new int[open.Length];
        visit++;
        frontier.Clear();
        frontier.Enqueue(last);
        visits[last] = visit;
        while (frontier.TryDequeue(out var at) && at != first)
            foreach (var step in (ReadOnlySpan<int>)[1, -1, Side, -Side, 1 + Side, 1 - Side, Side - 1, -1 - Side])
                if (open[at + step] && visits[at + step] != visit)
                {
                    visits[at + step] = visit;
                    cameFrom[at + step] = at;
                    frontier.Enqueue(at + step);
                }
        if (visits[first] != visit)
            return [];
        var corners = new List<Vector3> { from };
        for (var at = first; at != last; at = cameFrom[at])
            if (cameFrom[at] == last || !IsStraight(corners[^1], At(cameFrom[cameFrom[at]])))
                corners.Add(cameFrom[at] == last ? to : At(cameFrom[at]));
        return corners;
    }

    private bool IsStraight(Vector3 from, Vector3 to)
    {
        var steps = (int)MathF.Ceiling(Vector3.Distance(from, to) / (CellSize * 0.4f));
        for (var i = 0; i <= steps; i++)
            if (!IsWalkable(Vector3.Lerp(from, to, i / (float)Math.Max(1, steps))))
                return false;
        return true;
    }

    // Every walkable cell next to the newly closed ones must still be reachable from the start.
    private bool CutsOff(List<int> closed)
    {
        var edge = new List<int>();
        foreach (var i in closed)
        foreach (var step in (ReadOnlySpan<int>)[1, -1, Side, -Side])
            if (open[i + step])
                edge.Add(i + step);
        if (edge.Count == 0)
            return closed.Count > 0 && closed.Contains(start);
        visit++;
        Visit(start);
        while (frontier.TryDequeue(out var at))
            foreach (var step in (ReadOnlySpan<int>)[1, -1, Side, -Side])
                if (open[at + step])
                    Visit(at + step);
        return !open[start] || edge.Exists(i => visits[i] != visit);

        void Visit(int i)
        {
            if (visits[i] == visit)
                return;
            visits[i] = visit;
            frontier.Enqueue(i);
        }
    }

    /// <summary>Keeps objects off steps and edges, and walkers off upright edges.</summary>
    private void KeepOffSteps(Terrace terrace)
    {
        const float Upright = 0.35f;
        foreach (var i in Around(terrace.Centre, new(terrace.Foot.High.Length() + 1)))
        {
            var (at, rise) = (At(i), 0f);
            foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(CellSize, 0), (-CellSize, 0), (0, CellSize), (0, -CellSize)])
                if (at + new Vector3(x, 0, z) is var beside && plan.At(beside) != null)
                    rise = MathF.Max(rise, MathF.Abs(plan.FloorAt(beside) - plan.FloorAt(at)));
            taken[i] |= rise > 0.01f;
            open[i] &= rise < Upright;
        }
    }

    private bool IsAtWall(Vector3 at)
    {
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(CellSize, 0), (-CellSize, 0), (0, CellSize), (0, -CellSize)])
            if (plan.At(at + new Vector3(x, 0, z)) == null)
                return true;
        return false;
    }

    private static IEnumerable<int> Around(Vector3 at, Vector3 reach)
    {
        var (fromX, toX, fromZ, toZ) = (Cell(at.X - reach.X), Cell(at.X + reach.X), Cell(at.Z - reach.Z), Cell(at.Z + reach.Z));
        for (var z = Math.Max(0, fromZ); z <= Math.Min(Side - 1, toZ); z++)
        for (var x = Math.Max(0, fromX); x <= Math.Min(Side - 1, toX); x++)
            yield return x + z * Side;
    }

    private static int Cell(float at) => (int)MathF.Floor(at / CellSize);

    private static int Index(Vector3 at) =>
        Cell(at.X) is >= 0 and < Side and var x && Cell(at.Z) is >= 0 and < Side and var z ? x + z * Side : -1;

    private static Vector3 At(int i) => new((i % Side + 0.5f) * CellSize, 0, (i / Side + 0.5f) * CellSize);
}
