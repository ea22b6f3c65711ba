using System.Runtime.CompilerServices;

namespace GreyBastion.Engine;

/// <summary>The cache of uploaded meshes. It drops those not drawn for a while, and doesn't keep the data of any that the game has dropped.</summary>
internal sealed class GpuMeshCache : IDisposable
{
    private const int KeptMilliseconds = 30_000,
        CheckEvery = 1000;

    private readonly ConditionalWeakTable<MeshData, GpuMesh> cache = [];
    private readonly List<(WeakReference<MeshData> Mesh, GpuMesh Uploaded)> all = [];
    private long now = Environment.TickCount64,
        checkedAt;

    /// <summary>The GPU mesh, uploaded on first use.</summary>
    public GpuMesh Get(MeshData mesh)
    {
        if (!cache.TryGetValue(mesh, out var found))
        {
            using var _ = FrameParts.Time("mesh upload");
            cache.Add(mesh, found = GpuMesh.From(mesh));
            all.Add((new(mesh), found));
        }
        found.LastUse = now;
        return found;
    }

    /// <summary>Draws something that is seen only once, and frees the meshes that were uploaded for it.</summary>
    public void DrawOnce(Action draw)
    {
        var known = all.Count;
        draw();
        for (var i = known; i < all.Count; i++)
            Free(all[i]);
        all.RemoveRange(known, all.Count - known);
    }

    public void EndFrame()
    {
        now = Environment.TickCount64;
        if (now - checkedAt < CheckEvery)
            return;
        checkedAt = now;
        all.RemoveAll(entry =>
        {
            var isUnused = now - entry.Uploaded.LastUse > KeptMilliseconds || !entry.Mesh.TryGetTarget(out _);
            if (isUnused)
                Free(entry);
            return isUnused;
        });
    }

    public void Dispose()
    {
        all.ForEach(Free);
        all.Clear();
    }

    private void Free((WeakReference<MeshData> Mesh, GpuMesh Uploaded) entry)
    {
        if (entry.Mesh.TryGetTarget(out var mesh))
            cache.Remove(mesh);
        entry.Uploaded.Dispose();
    }
}
