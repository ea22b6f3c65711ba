using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Where a fighter can walk. It explores the level from a first point on, step by step as feet would, so that ramps, stairs,
/// holes and low ceilings come out right, and knows of each place how much room a body has there. When a door or another
/// part of the level changes, only that region is looked at again.
/// </summary>
public sealed partial class WalkMap
{
    /// <summary>The distance between two neighbouring places, in metres.</summary>
    public const float Grain = 0.5f;

    /// <summary>The radius of an ordinary body.</summary>
    public const float Ordinary = 0.3f;

    private const int Side = 320;

    /// <summary>With so much room at two neighbouring places, an ordinary body also passes whatever juts out between them.</summary>
    private const float LeastRoom = 0.4f;

    /// <summary>More room than this makes no difference to anybody.</summary>
    private const float MostRoom = 1.25f;

    private const float StepHeight = 0.3f, ShinHeight = 0.2f, HipHeight = 0.85f, HeadHeight = 1.8f;
    private const float SecondsBetweenRepairs = 0.25f;

    private readonly float[] floor = new float[Side * Side], room = new float[Side * Side];
    private readonly bool[] isStale = new bool[Side * Side];
    private readonly Queue<int> frontier = new();
    private Vector3 origin;
    private uint layers;
    private double nextRepair;

    /// <summary>Looks at the whole level from a point where somebody can stand.</summary>
    /// <param name="start">A point on, or a little above, the floor.</param>
    /// <param name="solidLayers">The layers that stop a walker.</param>
    public void Explore(Vector3 start, uint solidLayers)
    {
        layers = solidLayers;
        origin = new Vector3(MathF.Round(start.X / Grain) * Grain - Side / 2 * Grain, 0, MathF.Round(start.Z / Grain) * Grain - Side / 2 * Grain);
        Array.Fill(floor, float.NaN);
        Array.Clear(room);
        Array.Clear(isStale);
        frontier.Clear();
        if (World.Current.Physics.Cast(start + Vector3.UnitY * HipHeight, -Vector3.UnitY, 4, layers) is not { } ground)
        {
            Debug.LogError($"Nobody can stand at {start}");
            return;
        }
        var first = Index(start);
        floor[first] = ground.Point.Y;
        Doubt(first);
        StepOn(first);
        Spread();
    }

    /// <summary>Whether somebody can stand at a point.</summary>
    public bool IsWalkable(Vector3 point) => Index(point) is >= 0 and var index && IsOpen(index);

    /// <summary>The nearest place where somebody can stand; the point itself when the map is empty.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        var best = NearestIndex(point);
        return best < 0 ? point : best == Index(point) && RoomAt(point) >= LeastRoom ? point with { Y = floor[best] } : Place(best);
    }

    /// <summary>Something solid came, went or moved.</summary>
    internal void Changed(int layer, Vector3 low, Vector3 high)
    {
        if ((layers >> layer & 1) == 0)
            return;
        var (fromX, fromZ) = Cell(low - new Vector3(MostRoom));
        var (toX, toZ) = Cell(high + new Vector3(MostRoom));
        for (var z = Math.Max(0, fromZ); z <= Math.Min(Side - 1, toZ); z++)
            for (var x = Math.Max(0, fromX); x <= Math.Min(Side - 1, toX); x++)
                if (!float.IsNaN(floor[x + z * Side]))
                    Doubt(x + z * Side);
    }

    private bool IsOpen(int place) => room[place] >= LeastRoom;

    private void Doubt(int place)
    {
        if (isStale[place])
            return;
        isStale[place] = true;
        frontier.Enqueue(place);
    }

    private void Repair()
    {
        if (frontier.Count == 0 || Clock.Now < nextRepair)
            return;
        nextRepair = Clock.Now + SecondsBetweenRepairs;
        Spread();
    }

    /// <summary>Measures the places in line, and steps on from those where a body fits.</summary>
    private void Spread()
    {
        var physics = World.Current.Physics;
        while (frontier.TryDequeue(out var at))
        {
            isStale[at] = false;
            var isAtRim = at % Side is 0 or Side - 1 || at / Side is 0 or Side - 1;
            room[at] = isAtRim || Ground(at, floor[at]) == null ? 0 : physics.RoomAround(Place(at) + Vector3.UnitY * ShinHeight, HeadHeight - ShinHeight, MostRoom, layers);
            if (IsOpen(at))
                StepOn(at);
        }
    }

    /// <summary>Puts the neighbours in line that are reached for the first time.</summary>
    private void StepOn(int from)
    {
        foreach (var next in (ReadOnlySpan<int>)[from + 1, from + Side, from - 1, from - Side])
            if (float.IsNaN(floor[next]) && Ground(next, floor[from]) is { } height)
            {
                floor[next] = height;
                Doubt(next);
            }
    }

    /// <summary>How high the floor of a place is, if that is within a step of the given height.</summary>
    private float? Ground(int place, float near) =>
        World.Current.Physics.Cast(Place(place) with { Y = near + HipHeight }, -Vector3.UnitY, HipHeight + StepHeight, layers) is { } ground && ground.Point.Y - near <= StepHeight
            ? ground.Point.Y
            : null;

    /// <summary>How far the next solid thing is from any point, judged by the four places around it.</summary>
    private float RoomAt(Vector3 point)
    {
        var (x, z) = ((point.X - origin.X) / Grain, (point.Z - origin.Z) / Grain);
        if (!(x >= 0 && z >= 0 && x < Side - 1 && z < Side - 1))
            return 0;
        var (first, across, along) = ((int)x + (int)z * Side, x - (int)x, z - (int)z);
        return float.Lerp(float.Lerp(room[first], room[first + 1], across), float.Lerp(room[first + Side], room[first + Side + 1], across), along);
    }

    /// <summary>From a gap that is too narrow to be on the map, the nearest place may lie behind something: one in sight goes first.</summary>
    private int NearestIndex(Vector3 point)
    {
        const int RingsInSight = 5, Rings = 24;
        return IsWalkable(point) ? Index(point) : NearestIndex(point, RingsInSight, true) is >= 0 and var seen ? seen : NearestIndex(point, Rings, false);
    }

    private int NearestIndex(Vector3 point, int rings, bool isInSight)
    {
        var (x, z) = Cell(point);
        var (best, shortest) = (-1, float.MaxValue);
        for (var ring = 1; ring < rings && best < 0; ring++)
            for (var dz = -ring; dz <= ring; dz++)
                for (var dx = -ring; dx <= ring; dx += Math.Abs(dz) == ring ? 1 : 2 * ring)
                    if (Index(x + dx, z + dz) is >= 0 and var place && IsOpen(place)
                        && Vector3.DistanceSquared(Place(place), point) is var distance && distance < shortest && (!isInSight || Sees(place, point)))
                        (best, shortest) = (place, distance);
        return best;
    }

    /// <summary>Whether a slim body gets from a place to a point nearby.</summary>
    private bool Sees(int place, Vector3 point)
    {
        const float Slim = 0.2f, KneeHeight = 0.45f;
        var way = (point - Place(place)) with { Y = 0 };
        return way.Length() < 0.01f || World.Current.Physics.CastBall(Place(place) + Vector3.UnitY * KneeHeight, Slim, way, way.Length(), layers) == null;
    }

    private Vector3 Place(int index) => new(origin.X + index % Side * Grain, floor[index], origin.Z + index / Side * Grain);

    private (int X, int Z) Cell(Vector3 point) => ((int)MathF.Round((point.X - origin.X) / Grain), (int)MathF.Round((point.Z - origin.Z) / Grain));

    private int Index(Vector3 point)
    {
        var (x, z) = Cell(point);
        return Index(x, z);
    }

    private static int Index(int x, int z) => x < 0 || z < 0 || x >= Side || z >= Side ? -1 : x + z * Side;
}
