/*
 * Estimates how much light reaches a surface point by stepping out along its normal at four
 * distances and measuring how near the registered solids and planes are to each step. Solids are
 * filed in a grid of cells 2 wide over X and Z, while planes are checked for every point. At sees
 * only what was added before it is called.
 */
namespace GreyBastion.Art;

/// <summary>Computes ambient occlusion for vertices from the boxes and planes around them.</summary>
internal sealed class OcclusionBaker
{
    private const float CellSize = 2,
        Range = 1;
    private static readonly (float Away, float Weight)[] probes = [(0.06f, 0.2f), (0.18f, 0.26f), (0.45f, 0.3f), (1, 0.34f)];

    private readonly Dictionary<(int X, int Z), List<Occluder>> grid = [];
    private readonly List<Plane> planes = [];

    public void Add(Occluder solid)
    {
        // The margin equals the longest probe, so At need look only in the point's own cell. A
        // solid with centre X 5 and radius 1 is filed under X cells 1 to 3.
        var reach = solid.Radius + Range;
        var (fromX, toX, fromZ, toZ) = (
            CellOf(solid.Centre.X - reach),
            CellOf(solid.Centre.X + reach),
            CellOf(solid.Centre.Z - reach),
            CellOf(solid.Centre.Z + reach)
        );
        for (var x = fromX; x <= toX; x++)
        for (var z = fromZ; z <= toZ; z++)
        {
            if (!grid.TryGetValue((x, z), out var list))
                grid[(x, z)] = list = [];
            list.Add(solid);
        }
    }

    /// <summary>Adds an infinite floor or wall.</summary>
    public void Add(Plane plane) => planes.Add(plane);

    /// <summary>1 in the open, towards 0 deep in a corner.</summary>
    public float At(Vector3 point, Vector3 normal)
    {
        Span<float> nearest = [probes[0].Away, probes[1].Away, probes[2].Away, probes[3].Away];
        foreach (var plane in planes)
            for (var i = 0; i < probes.Length; i++)
                nearest[i] = MathF.Min(nearest[i], MathF.Max(0, Plane.DotCoordinate(plane, point + normal * probes[i].Away)));
        foreach (var solid in grid.GetValueOrDefault((CellOf(point.X), CellOf(point.Z))) ?? [])
        {
            var reach = solid.Radius + Range * 2;
            if (Vector3.DistanceSquared(solid.Centre, point) > reach * reach)
                continue;
            for (var i = 0; i < probes.Length; i++)
                nearest[i] = MathF.Min(nearest[i], solid.Distance(point + normal * probes[i].Away));
        }
        // On a floor 0.3 from a wall, nearest is 0.06, 0.18, 0.3 and 0.3, so occluded is 0.1 +
        // 0.238 and the result about 0.66.
        var occluded = 0f;
        for (var i = 0; i < probes.Length; i++)
            occluded += probes[i].Weight * (1 - nearest[i] / probes[i].Away);
        return MathF.Max(0.12f, 1 - occluded);
    }

    private static int CellOf(float at) => (int)MathF.Floor(at / CellSize);
}
