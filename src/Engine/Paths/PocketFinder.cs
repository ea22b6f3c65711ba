using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Searches a level for pockets, on a grid much finer than the walk map. A body can be pushed into a gap that is a little narrower than
/// itself; a long gap, or whatever is wider behind a short one, holds it.
/// </summary>
public sealed class PocketFinder
{
    /// <summary>The widths of gaps in metres: what a hard push gets an ordinary fighter through, what a run does, and where he walks.</summary>
    private const float Narrowest = 0.38f,
        Squeezing = 0.48f,
        Widest = 0.61f;

    private const float Coarse = 0.1f,
        Fine = 0.04f,
        HalfWidth = 0.3f,
        BodyHeight = 1.78f,
        HipHeight = 0.85f,
        StepHeight = 0.35f,
        DeepestFall = 2;

    /// <summary>How much wider a hollow is than the gap that leads there, and how far he can be squeezed into a gap before he sticks.</summary>
    private const float LeastHollow = 0.03f,
        SlitDepth = 0.7f;

    private readonly float cellSize;
    private readonly int width;
    private readonly int[] beside,
        around;
    private readonly Vector3 origin;
    private readonly uint layers;
    private readonly float[] floor,
        clearance;
    private readonly int[] parent;
    private readonly Queue<int> frontier = new();
    private readonly List<int> reached = [];

    private PocketFinder(Vector3 low, Vector3 high, uint layers, float cellSize)
    {
        (this.layers, this.cellSize, origin) = (layers, cellSize, low);
        width = (int)((high.X - low.X) / cellSize) + 1;
        var cells = width * ((int)((high.Z - low.Z) / cellSize) + 1);
        beside = [1, -1, width, -width];
        around = [.. beside, width + 1, width - 1, 1 - width, -1 - width];
        (floor, clearance, parent) = (new float[cells], new float[cells], new int[cells]);
        Array.Fill(floor, float.NaN);
    }

    /// <summary>All pockets that can be reached from a point on the floor.</summary>
    /// <param name="start">A walkable point.</param>
    /// <param name="low">The corner of the level with the least coordinates. Solid walls surround the level.</param>
    /// <param name="high">The opposite corner.</param>
    /// <param name="solidLayers">The layers that stop a walker.</param>
    public static List<Pocket> Find(Vector3 start, Vector3 low, Vector3 high, uint solidLayers)
    {
        // Gaps seem narrower on a coarse grid, so that it misses none.
        var pockets = Search(Coarse);
        return pockets.Count == 0 ? pockets : Search(Fine);

        List<Pocket> Search(float cellSize)
        {
            var finder = new PocketFinder(low, high, solidLayers, cellSize);
            finder.Measure(start);
            return [.. finder.FindHollows(), .. finder.FindSlits()];
        }
    }

    /// <summary>Measures how much room there is at every cell that a body can be squeezed to.</summary>
    private void Measure(Vector3 start)
    {
        var offset = (start - origin) / cellSize;
        var first = (int)offset.X + (int)offset.Z * width;
        floor[first] = start.Y;
        frontier.Enqueue(first);
        while (frontier.TryDequeue(out var at))
        {
            clearance[at] = World.Current.Physics.Clearance(
                PositionOf(at) + Vector3.UnitY * HalfWidth,
                BodyHeight - 2 * HalfWidth,
                1,
                layers
            );
            if (clearance[at] < Narrowest / 2)
                continue;
            reached.Add(at);
            foreach (var step in beside)
                if (float.IsNaN(floor[at + step]) && GroundAt(at + step, floor[at]) is { } height)
                {
                    floor[at + step] = height;
                    frontier.Enqueue(at + step);
                }
        }
    }

    /// <summary>
    /// Lets the free floor grow from where there is most room to where there is least. A part that joins the others only through a narrow
    /// gap is a pocket.
    /// </summary>
    private List<Pocket> FindHollows()
    {
        var pockets = new List<Pocket>();
        Array.Fill(parent, -1);
        foreach (var at in reached.OrderByDescending(at => clearance[at]))
        {
            parent[at] = at;
            foreach (var step in around)
            {
                if (parent[at + step] < 0)
                    continue;
                var (one, other) = (RootOf(at), RootOf(at + step));
                if (one == other)
                    continue;
                // A part is named after the cell with most room.
                var (wide, hollow) = clearance[one] > clearance[other] ? (one, other) : (other, one);
                parent[hollow] = wide;
                if (2 * clearance[at] < Widest && clearance[hollow] - clearance[at] > LeastHollow)
                    pockets.Add(new(PositionOf(hollow), PositionOf(at), 2 * clearance[at]));
            }
        }
        return pockets;
    }

    /// <summary>Finds gaps in which a body is held far from where it can walk.</summary>
    private List<Pocket> FindSlits()
    {
        var (pockets, mouths) = (new List<Pocket>(), new Dictionary<int, int>());
        foreach (var at in reached)
            if (2 * clearance[at] + cellSize > Widest)
            {
                mouths[at] = at;
                frontier.Enqueue(at);
            }
        while (frontier.TryDequeue(out var at))
        {
            var (mouth, gap) = (PositionOf(mouths[at]), 2 * clearance[at] + cellSize);
            if (
                gap > Squeezing
                && Vector3.Distance(PositionOf(at), mouth) > SlitDepth
                && !pockets.Exists(known => Vector3.Distance(known.WayIn, mouth) < SlitDepth)
            )
                pockets.Add(new(PositionOf(at), mouth, gap));
            foreach (var step in beside)
                if (clearance[at + step] >= Narrowest / 2 && mouths.TryAdd(at + step, mouths[at]))
                    frontier.Enqueue(at + step);
        }
        return pockets;
    }

    private int RootOf(int at)
    {
        while (parent[at] != at)
            at = parent[at] = parent[parent[at]];
        return at;
    }

    private float? GroundAt(int cell, float near) =>
        World.Current.Physics.Cast(PositionOf(cell) with { Y = near + HipHeight }, -Vector3.UnitY, HipHeight + DeepestFall, layers)
            is { } ground
        && ground.Point.Y - near <= StepHeight
            ? ground.Point.Y
            : null;

    private Vector3 PositionOf(int index) => new(origin.X + index % width * cellSize, floor[index], origin.Z + index / width * cellSize);
}
