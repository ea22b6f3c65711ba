using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Chooses a mesh's level of detail, so that triangles stay larger than pixels.</summary>
internal static class LodSelector
{
    /// <summary>The number of versions that static geometry has.</summary>
    public const int StaticLods = 3;

    /// <summary>
    /// By graphics level, the most vertices of a mesh, and for each square pixel that a body or a thing could cover. Of a thing's few
    /// vertices, most shape a part that would be missed.
    /// </summary>
    private static readonly (int Most, float BodyDensity, float ThingDensity)[] budgets =
    [
        (2_000, 0.02f, 0.1f),
        (6_000, 0.04f, 0.2f),
        (14_000, 0.04f, 0.5f),
        (MeshData.MaxVertices, 0.12f, 0.5f),
        (MeshData.MaxVertices, 0.4f, 0.5f),
    ];

    /// <summary>By graphics level, how far the finest and the middle version of static geometry are used, in metres.</summary>
    private static readonly Vector2[] staticReaches = [new(-1, -1), new(-1, 14), new(9, 20), new(20, 40), new(60, 120)];

    /// <summary>How many pixels a body covers from head to foot when its single hairs are wider than one.</summary>
    private const float PixelsForHairs = 1500;

    /// <summary>How many indices of a mesh are drawn at a size on the screen in pixels.</summary>
    public static int Count(MeshData mesh, float pixels) => mesh.Indices.Length - (pixels < PixelsForHairs ? mesh.HairIndices : 0);

    /// <summary>The version of static geometry for a distance, from 0 for the finest.</summary>
    public static int PickStatic(int level, float distance) =>
        distance <= staticReaches[level].X ? 0
        : distance <= staticReaches[level].Y ? 1
        : 2;

    /// <summary>A version of a static mesh.</summary>
    public static MeshData Static(MeshData mesh, int lod) => lod == 0 || mesh.Lods.Length == 0 ? mesh : mesh.Lods[lod == 1 ? 0 : ^1];

    /// <summary>The finest version within the budget for its size on the screen in pixels; the coarsest when none fits.</summary>
    public static MeshData Pick(MeshData mesh, int level, float pixels)
    {
        var (most, body, thing) = budgets[level];
        var allowed = MathF.Min(most, (mesh.Skin == null ? thing : body) * pixels * pixels);
        var picked = mesh;
        foreach (var coarser in mesh.Lods)
            // Nothing is left of a lever or of stripes in the coarsest version.
            if (picked.Vertices.Length > allowed && coarser.Vertices.Length > 0)
                picked = coarser;
        return picked;
    }
}
