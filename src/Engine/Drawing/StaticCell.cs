using System.Numerics;
using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>The static meshes of one grid cell, merged for each level of detail when first drawn.</summary>
internal sealed class StaticCell(int layer, bool isStain)
{
    private readonly List<MeshRenderer> pieces = [];
    private readonly List<(GpuMesh Mesh, int Casting)>?[] merged = new List<(GpuMesh Mesh, int Casting)>?[LodSelector.StaticLods];
    private bool isStale;

    public uint Layers { get; } = 1u << layer;

    /// <summary>Whether it holds stains, which are blended over what lies below.</summary>
    public bool IsStain => isStain;

    /// <summary>The centre of the cell's bounds.</summary>
    public Vector3 Centre { get; private set; }

    /// <summary>The half extents of the cell's bounds.</summary>
    public Vector3 HalfSize { get; private set; }

    /// <summary>Whether any of its pieces may be see-through, as it is in the way of the camera.</summary>
    public bool IsCut { get; set; }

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

    /// <summary>The number that tells the shaders how a piece hides others: as a low thing, a wall by where it faces, a tall thing or a ceiling.</summary>
    private static byte HidesAs(MeshRenderer piece)
    {
        const int Low = 0,
            FirstWall = 1,
            WallHeadings = 240,
            Tall = 254,
            Ceiling = 255;
        if (piece.Inward is not { } inward)
            return piece.IsTall ? (byte)Tall : (byte)Low;
        var turn = (int)MathF.Round(MathF.Atan2(inward.X, inward.Z) / MathF.Tau * WallHeadings);
        return inward.Y < -0.5f ? (byte)Ceiling : (byte)(FirstWall + (turn + WallHeadings) % WallHeadings);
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
            var hides = HidesAs(piece);
            var tint = new Vector4(piece.Tint.R, piece.Tint.G, piece.Tint.B, 1);
            foreach (var vertex in mesh.Vertices)
            {
                var moved = vertex with
                {
                    Position = Vector3.Transform(vertex.Position, pose),
                    Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, pose)),
                };
                vertices.Add(new(moved, tint, piece.Weathering, hides));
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
