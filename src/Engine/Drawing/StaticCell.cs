using System.Numerics;
using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>The static meshes of one grid cell, merged for each level of detail when first drawn.</summary>
internal sealed class StaticCell(int layer, bool isStain)
{
    /// <summary>The most cutaways that a cell can tell apart; pieces of further ones stay whole.</summary>
    public const int MaxCutaways = 64;

    private readonly List<MeshRenderer> pieces = [];
    private readonly List<Cutaway> cutaways = [];
    private readonly List<(GpuMesh Mesh, int Casting)>?[] merged = new List<(GpuMesh Mesh, int Casting)>?[LodSelector.StaticLods];
    private bool isStale;
    private ulong casters;

    public uint Layers { get; } = 1u << layer;

    /// <summary>Whether it holds stains, which are blended over what lies below.</summary>
    public bool IsStain => isStain;

    /// <summary>The centre of the cell's bounds.</summary>
    public Vector3 Centre { get; private set; }

    /// <summary>The half extents of the cell's bounds.</summary>
    public Vector3 HalfSize { get; private set; }

    /// <summary>Its cutaways that aren't whole, as bits by their number.</summary>
    public ulong Faded => Find(static cutaway => !cutaway.IsWhole);

    /// <summary>Those of which nothing is left.</summary>
    public ulong Gone => Find(static cutaway => cutaway.IsGone);

    /// <summary>Those whose nearest parts fade towards the camera.</summary>
    public ulong Near => Find(static cutaway => cutaway.IsNear);

    /// <summary>Those that cast no shadow for now, though they have one.</summary>
    public ulong Shadowless => Gone & casters;

    /// <summary>Whether any of its pieces is gone, or see-through in whole or in part.</summary>
    public bool IsCut => (Faded | Near) != 0;

    /// <summary>Whether a piece is see-through, at least where it almost touches the camera.</summary>
    public bool HasSeeThrough => ((Faded | Near) & ~Gone) != 0;

    /// <summary>Its distance from the camera at the last sort.</summary>
    public float Distance { get; set; }

    public void Add(MeshRenderer piece)
    {
        pieces.Add(piece);
        isStale = true;
    }

    public void Remove(MeshRenderer piece) => isStale |= pieces.Remove(piece);

    /// <summary>Drops what was merged before the pieces changed, and measures the bounds.</summary>
    public void Refresh()
    {
        if (!isStale)
            return;
        Free();
        isStale = false;
        cutaways.Clear();
        casters = 0;
        foreach (var piece in pieces)
        {
            if (piece.Cutaway is not { } cutaway)
                continue;
            if (cutaways.Count < MaxCutaways - 1 && !cutaways.Contains(cutaway))
                cutaways.Add(cutaway);
            if (piece.CastsShadow)
                casters |= 1ul << NumberOf(piece);
        }
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var piece in pieces)
        {
            if (piece.Mesh is not { Bounds: var (near, far) })
                continue;
            var pose = piece.Owner.WorldMatrix;
            for (var i = 0; i < 8; i++)
            {
                var corner = new Vector3((i & 1) == 0 ? near.X : far.X, (i & 2) == 0 ? near.Y : far.Y, (i & 4) == 0 ? near.Z : far.Z);
                (low, high) = (Vector3.Min(low, Vector3.Transform(corner, pose)), Vector3.Max(high, Vector3.Transform(corner, pose)));
            }
        }
        (Centre, HalfSize) = low.X <= high.X ? ((low + high) / 2, (high - low) / 2) : (Vector3.Zero, Vector3.Zero);
    }

    /// <summary>Writes how much is seen of its cutaways, by their number.</summary>
    public void GetOpacities(Span<Vector4> opacities)
    {
        for (var i = 1; i <= cutaways.Count; i++)
            opacities[i / 4][i % 4] = cutaways[i - 1].Opacity;
    }

    public bool IsMerged(int lod) => merged[lod] != null;

    /// <summary>The merged meshes of one level of detail, each with the number of indices that cast shadows.</summary>
    public List<(GpuMesh Mesh, int Casting)> GetMerged(int lod) => merged[lod] ??= Merge(lod);

    /// <summary>Frees its GPU meshes.</summary>
    public void Free()
    {
        foreach (var meshes in merged)
        foreach (var (mesh, _) in meshes ?? [])
            mesh.Dispose();
        Array.Clear(merged);
        isStale = true;
    }

    /// <summary>The number of a piece's cutaway; 0 is for those without.</summary>
    private int NumberOf(MeshRenderer piece) => piece.Cutaway == null ? 0 : cutaways.IndexOf(piece.Cutaway) + 1;

    private ulong Find(Func<Cutaway, bool> isWanted)
    {
        var found = 0ul;
        for (var i = 0; i < cutaways.Count; i++)
            if (isWanted(cutaways[i]))
                found |= 1ul << i + 1;
        return found;
    }

    private List<(GpuMesh Mesh, int Casting)> Merge(int lod)
    {
        using var _ = FrameParts.Time("merging the room");
        var meshes = new List<(GpuMesh Mesh, int Casting)>();
        var vertices = new List<GpuVertex>();
        var casting = new List<ushort>();
        var others = new List<ushort>();
        foreach (var piece in pieces)
        {
            if (piece.Mesh == null)
                continue;
            var mesh = LodSelector.Static(piece.Mesh, lod);
            if (vertices.Count + mesh.Vertices.Length > MeshData.MaxVertices)
                Flush();
            var first = vertices.Count;
            var pose = piece.Owner.WorldMatrix;
            var cutaway = NumberOf(piece);
            var tint = new Vector4(piece.Tint.R, piece.Tint.G, piece.Tint.B, 1);
            foreach (var vertex in mesh.Vertices)
            {
                var moved = vertex with
                {
                    Position = Vector3.Transform(vertex.Position, pose),
                    Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, pose)),
                };
                vertices.Add(new(moved, tint, piece.Weathering, cutaway));
            }
            var indices = piece.CastsShadow ? casting : others;
            foreach (var index in mesh.Indices)
                indices.Add((ushort)(index + first));
        }
        Flush();
        return meshes;

        void Flush()
        {
            if (vertices.Count == 0)
                return;
            var casters = casting.Count;
            casting.AddRange(others);
            meshes.Add((new GpuMesh(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(casting)), casters));
            vertices.Clear();
            casting.Clear();
            others.Clear();
        }
    }
}
