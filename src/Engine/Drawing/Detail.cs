namespace GreyBastion.Engine;

/// <summary>Chooses how finely a thing is drawn.</summary>
internal static class Detail
{
    /// <summary>The most vertices of a thing next to the camera, by graphics level.</summary>
    private static readonly int[] most = [2_000, 6_000, 14_000, 40_000, MeshData.MostVertices];

    /// <summary>The version of a room's piece: the coarsest on a processor alone, the finest from the middle level on.</summary>
    public static MeshData PickPiece(MeshData mesh, int level) => level >= 2 || mesh.Coarser.Length == 0 ? mesh : mesh.Coarser[level == 0 ? ^1 : 0];

    /// <summary>The finest version of a mesh that a level allows so far away; the coarsest when all have too much.</summary>
    public static MeshData Pick(MeshData mesh, int level, float distance)
    {
        if (mesh.Coarser.Length == 0)
            return mesh;
        var allowed = most[level] / (1 + distance / (6 + level * 3));
        if (mesh.Vertices.Length <= allowed)
            return mesh;
        foreach (var coarser in mesh.Coarser)
            if (coarser.Vertices.Length <= allowed)
                return coarser;
        return mesh.Coarser[^1];
    }
}
