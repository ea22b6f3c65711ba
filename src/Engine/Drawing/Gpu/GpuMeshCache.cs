namespace GreyBastion.Engine;

/// <summary>The cache of uploaded meshes. Meshes not drawn for a while are evicted.</summary>
internal sealed class GpuMeshCache : IDisposable
{
    private const int KeptFrames = 1800;

    private readonly Dictionary<MeshData, GpuMesh> cache = [];
    private readonly List<MeshData> unused = [];
    private long frame;

    /// <summary>The GPU mesh, uploaded on first use.</summary>
    public GpuMesh Get(MeshData mesh)
    {
        if (!cache.TryGetValue(mesh, out var found))
            cache[mesh] = found = GpuMesh.From(mesh);
        found.LastUse = frame;
        return found;
    }

    public void EndFrame()
    {
        if (++frame % 600 != 0)
            return;
        foreach (var (mesh, uploaded) in cache)
            if (frame - uploaded.LastUse > KeptFrames)
                unused.Add(mesh);
        foreach (var mesh in unused)
        {
            cache[mesh].Dispose();
            cache.Remove(mesh);
        }
        unused.Clear();
    }

    public void Dispose()
    {
        foreach (var mesh in cache.Values)
            mesh.Dispose();
        cache.Clear();
    }
}
