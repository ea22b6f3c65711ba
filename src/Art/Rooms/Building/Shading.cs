/*
 * Rates the light at a spot from 0.12 to 1 by probing outwards along its normal and comparing how
 * near things are to each probe with how far the probe has gone. Add files a solid under the cells
 * it can darken, so At reads one cell and all planes. Solids and planes must be added before At is
 * called.
 */
namespace GreyBastion.Art;

/// <summary>Finds how open a spot is to the light of a room: the nearer other things stand, the darker its corners.</summary>
internal sealed class Shading
{
    private const float Cell = 2, Reach = 1;
    private static readonly (float Away, float Weight)[] probes = [(0.06f, 0.2f), (0.18f, 0.26f), (0.45f, 0.3f), (1, 0.34f)];

    private readonly Dictionary<(int X, int Z), List<Solid>> near = [];
    private readonly List<Plane> planes = [];

    public void Add(Solid solid)
    {
        var reach = solid.Reach + Reach;
        var (fromX, toX, fromZ, toZ) = (Place(solid.Centre.X - reach), Place(solid.Centre.X + reach), Place(solid.Centre.Z - reach), Place(solid.Centre.Z + reach));
        for (var x = fromX; x <= toX; x++)
            for (var z = fromZ; z <= toZ; z++)
            {
                if (!near.TryGetValue((x, z), out var list))
                    near[(x, z)] = list = [];
                list.Add(solid);
            }
    }

    /// <summary>An endless floor or wall.</summary>
    public void Add(Plane plane) => planes.Add(plane);

    /// <summary>1 in the open, towards 0 deep in a corner.</summary>
    public float At(Vector3 point, Vector3 normal)
    {
        // Starting from the full probe lengths lets open probes add no darkness. A floor doesn't
        // darken its own spots either, since each probe is exactly its own length above it.
        Span<float> nearest = [probes[0].Away, probes[1].Away, probes[2].Away, probes[3].Away];
        foreach (var plane in planes)
            for (var i = 0; i < probes.Length; i++)
                nearest[i] = MathF.Min(nearest[i], MathF.Max(0, Plane.DotCoordinate(plane, point + normal * probes[i].Away)));
        foreach (var solid in near.GetValueOrDefault((Place(point.X), Place(point.Z))) ?? [])
        {
            // Beyond this the solid's skin is more than 2 away, and with a unit normal the last
            // probe moves only 1, so no value could drop.
            var reach = solid.Reach + Reach * 2;
            if (Vector3.DistanceSquared(solid.Centre, point) > reach * reach)
                continue;
            for (var i = 0; i < probes.Length; i++)
                nearest[i] = MathF.Min(nearest[i], solid.Distance(point + normal * probes[i].Away));
        }
        var closed = 0f;
        for (var i = 0; i < probes.Length; i++)
            closed += probes[i].Weight * (1 - nearest[i] / probes[i].Away);
        // The weights sum to 1.1, so a fully closed spot would come out at -0.1 without the lower
        // limit.
        return MathF.Max(0.12f, 1 - closed);
    }

    /// <summary>
    /// Rounds down, since a cast alone would put both -1 and 1 into cell 0.
    /// </summary>
    private static int Place(float at) => (int)MathF.Floor(at / Cell);
}
