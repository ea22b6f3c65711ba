namespace GreyBastion.Engine;

/// <summary>The meshes that the graphics card holds. What nobody drew for a while makes room.</summary>
internal sealed class GpuMeshes : IDisposable
{
    private const int KeptFrames = 1800;

    private readonly Dictionary<MeshData, GpuMesh> held = [];
    private readonly List<MeshData> unused = [];
    private long frame;

    /// <summary>A mesh, sent to the card on first use.</summary>
    public GpuMesh Get(MeshData mesh)
    {
        if (!held.TryGetValue(mesh, out var found))
            held[mesh] = found = GpuMesh.From(mesh);
        found.LastUse = frame;
        return found;
    }

    /// <summary>Ends a frame.</summary>
    public void Turn()
    {
        if (++frame % 600 != 0)
            return;
        foreach (var (mesh, sent) in held)
            if (frame - sent.LastUse > KeptFrames)
                unused.Add(mesh);
        foreach (var mesh in unused)
        {
            held[mesh].Dispose();
            held.Remove(mesh);
        }
        unused.Clear();
    }

    public void Dispose()
    {
        foreach (var mesh in held.Values)
            mesh.Dispose();
        held.Clear();
    }
}
