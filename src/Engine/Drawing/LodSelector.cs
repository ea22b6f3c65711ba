namespace GreyBastion.Engine;

/// <summary>Chooses a mesh's level of detail.</summary>
internal static class LodSelector
{
    /// <summary>The vertex budget of a mesh next to the camera, by graphics level.</summary>
    private static readonly int[] maxVertices = [2_000, 6_000, 14_000, 40_000, MeshData.MaxVertices];

    /// <summary>The LOD of static geometry: the coarsest at level 0, the finest from level 2.</summary>
    public static MeshData PickStatic(MeshData mesh, int level) =>
        level >= 2 || mesh.Lods.Length == 0 ? mesh : mesh.Lods[level == 0 ? ^1 : 0];

    /// <summary>The finest LOD within the budget at a distance; the coarsest when none fits.</summary>
    public static MeshData Pick(MeshData mesh, int level, float distance)
    {
        if (mesh.Lods.Length == 0)
            return mesh;
        var allowed = maxVertices[level] / (1 + distance / (6 + level * 3));
        if (mesh.Vertices.Length <= allowed)
            return mesh;
        foreach (var coarser in mesh.Lods)
            if (coarser.Vertices.Length <= allowed)
                return coarser;
        return mesh.Lods[^1];
    }
}
