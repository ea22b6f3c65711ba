using System.Numerics;
using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>The merged static meshes of one grid cell.</summary>
internal sealed class StaticCell(int layer)
{
    private readonly List<MeshRenderer> pieces = [];
    private readonly List<(GpuMesh Mesh, int Casting)> merged = [];
    private bool isStale;
    private int builtFor = -1;

    public uint Layers { get; } = 1u << layer;

    /// <summary>The centre of the cell's bounds.</summary>
    public Vector3 Centre { get; private set; }

    /// <summary>The half extents of the cell's bounds.</summary>
    public Vector3 HalfSize { get; private set; }

    /// <summary>Its squared distance from the camera at the last sort.</summary>
    public float Distance { get; set; }

    public void Add(MeshRenderer piece)
    {
        pieces.Add(piece);
        isStale = true;
    }

    public void Remove(MeshRenderer piece) => isStale |= pieces.Remove(piece);

    /// <summary>The merged meshes, each with the number of indices that cast shadows.</summary>
    public List<(GpuMesh Mesh, int Casting)> GetMerged(int level)
    {
        if (isStale || builtFor != level)
            Build(level);
        return merged;
    }

    /// <summary>Frees its GPU meshes.</summary>
    public void Free()
    {
        foreach (var (mesh, _) in merged)
            mesh.Dispose();
        merged.Clear();
        isStale = true;
    }

    private void Build(int level)
    {
        Free();
        (isStale, builtFor) = (false, level);
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var vertices = new List<GpuVertex>();
        var casting = new List<ushort>();
        var others = new List<ushort>();
        foreach (var piece in pieces)
        {
            if (piece.Mesh == null)
                continue;
            var mesh = LodSelector.PickStatic(piece.Mesh, level);
            if (vertices.Count + mesh.Vertices.Length > MeshData.MaxVertices)
                Flush();
            var first = vertices.Count;
            var pose = piece.Owner.WorldMatrix;
            var tint = new Vector4(piece.Tint.R, piece.Tint.G, piece.Tint.B, 1);
            foreach (var vertex in mesh.Vertices)
            {
                var moved = vertex with
                {
                    Position = Vector3.Transform(vertex.Position, pose),
                    Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, pose)),
                };
                vertices.Add(new(moved, tint, piece.Weathering));
                low = Vector3.Min(low, moved.Position);
                high = Vector3.Max(high, moved.Position);
            }
            var indices = piece.CastsShadow ? casting : others;
            foreach (var index in mesh.Indices)
                indices.Add((ushort)(index + first));
        }
        Flush();
        (Centre, HalfSize) = ((low + high) / 2, (high - low) / 2);

        void Flush()
        {
            if (vertices.Count == 0)
                return;
            var casters = casting.Count;
            casting.AddRange(others);
            merged.Add((new GpuMesh(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(casting)), casters));
            vertices.Clear();
            casting.Clear();
            others.Clear();
        }
    }
}
