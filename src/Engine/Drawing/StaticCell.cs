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

    /// <summary>Whether a piece is see-through, at least where it almost touches the camera.</summary>
    public bool HasSeeThrough => cutaways.Exists(static cutaway => cutaway.DrawnOpacity > 0);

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
            if (piece.CastsShadow && cutaways.IndexOf(cutaway) is >= 0 and var index)
                casters |= 1ul << index;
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

    /// <summary>
    /// Writes how high its pieces reach, by their cutaway's index; 0 is for those without. See-through ones are left out. Returns whether
    /// any is cut.
    /// </summary>
    public bool GetTops(Span<Vector4> tops)
    {
        var isCut = false;
        foreach (var cutaway in cutaways)
            isCut |= cutaway.DrawnTop < Cutaway.Whole;
        if (!isCut)
            return false;
        tops.Fill(new(Cutaway.Whole));
        for (var i = 1; i <= cutaways.Count; i++)
            tops[i / 4][i % 4] = cutaways[i - 1].DrawnTop;
        return true;
    }

    /// <summary>
    /// Writes how its see-through pieces are drawn, by their cutaway's index, and 0 for others. Returns whether there are any.
    /// </summary>
    /// <param name="areWhole">Whether it's for those that are only see-through where they almost touch the camera.</param>
    public bool GetOpacities(Span<Vector4> opacities, bool areWhole)
    {
        var isAny = false;
        opacities.Clear();
        for (var i = 1; i <= cutaways.Count; i++)
            if (cutaways[i - 1] is { DrawnOpacity: > 0 and var opacity } cutaway && cutaway.IsSeeThrough != areWhole)
                (opacities[i / 4][i % 4], isAny) = (opacity, true);
        return isAny;
    }

    /// <summary>Which of its cutaways cast no shadow for now, as bits.</summary>
    public ulong GetShadowless()
    {
        var shadowless = 0ul;
        for (var i = 0; i < cutaways.Count; i++)
            if (!cutaways[i].IsWhole)
                shadowless |= 1ul << i;
        return shadowless & casters;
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

    private List<(GpuMesh Mesh, int Casting)> Merge(int lod)
    {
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
            var cutaway = piece.Cutaway == null ? 0 : cutaways.IndexOf(piece.Cutaway) + 1;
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
