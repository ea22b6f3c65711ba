using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// Keeps account of the floor of a plan while it is furnished: what is taken, what must stay free, and that no spot where somebody
/// could stand is ever cut off from the rest.
/// </summary>
internal sealed class Site
{
    private const float Grain = 0.5f, ElbowRoom = 0.72f;
    private const int Side = (int)(RoomPlan.Side * RoomPlan.Tile / Grain);

    private readonly RoomPlan plan;
    private readonly bool[] open = new bool[Side * Side], taken = new bool[Side * Side], kept = new bool[Side * Side];
    private readonly int[] visits = new int[Side * Side];
    private readonly Queue<int> frontier = new();
    private readonly int start;
    private int visit;

    /// <param name="plan">The plan.</param>
    /// <param name="start">Where the player stands at first.</param>
    public Site(RoomPlan plan, Vector3 start)
    {
        this.plan = plan;
        this.start = Index(start);
        for (var i = 0; i < open.Length; i++)
        {
            var at = At(i);
            taken[i] = plan.At(at) is not { } chamber || chamber.FromSlant(at) < 0.1f;
            open[i] = !taken[i] && plan.At(at)!.FromSlant(at) > ElbowRoom && !IsAtWall(at);
        }
    }

    /// <summary>Keeps everything off a spot.</summary>
    public void Keep(Vector3 at, float radius)
    {
        foreach (var i in Around(at, new(radius, 0, radius)))
            if (Vector3.Distance(At(i), at) <= radius)
                kept[i] = true;
    }

    /// <summary>Whether somebody can stand there and walk on.</summary>
    public bool IsOpen(Vector3 at) => Index(at) is >= 0 and var i && open[i];

    /// <summary>Takes the floor below a thing; false, and nothing taken, when it is not free or the thing would cut something off.</summary>
    public bool Take(Vector3 at, float heading, Vector3 size)
    {
        var (along, across, half) = (Angles.Direction(heading), Angles.Direction(heading + 90), size / 2);
        var closed = new List<int>();
        var own = new List<int>();
        foreach (var i in Around(at, new(half.Length() + ElbowRoom)))
        {
            var way = At(i) - at;
            var away = new Vector2(MathF.Abs(Vector3.Dot(way, across)) - half.X, MathF.Abs(Vector3.Dot(way, along)) - half.Z);
            var distance = Vector2.Max(away, Vector2.Zero).Length();
            if (distance < Grain * 0.45f)
            {
                if (taken[i] || kept[i])
                    return false;
                own.Add(i);
            }
            if (distance < ElbowRoom && open[i])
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
        return true;
    }

    /// <summary>The corners of the shortest way between two spots, both ends included; empty when there is none.</summary>
    public List<Vector3> Way(Vector3 from, Vector3 to)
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
        var steps = (int)MathF.Ceiling(Vector3.Distance(from, to) / (Grain * 0.4f));
        for (var i = 0; i <= steps; i++)
            if (!IsOpen(Vector3.Lerp(from, to, i / (float)Math.Max(1, steps))))
                return false;
        return true;
    }

    // What can still be reached from the start must be all that is open around what was just closed.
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

    private bool IsAtWall(Vector3 at)
    {
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(Grain, 0), (-Grain, 0), (0, Grain), (0, -Grain)])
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

    private static int Cell(float at) => (int)MathF.Floor(at / Grain);

    private static int Index(Vector3 at) => Cell(at.X) is >= 0 and < Side and var x && Cell(at.Z) is >= 0 and < Side and var z ? x + z * Side : -1;

    private static Vector3 At(int i) => new((i % Side + 0.5f) * Grain, 0, (i / Side + 0.5f) * Grain);
}
