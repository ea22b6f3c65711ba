using System.Numerics;
using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>The unmoving pieces of one part of a room, melted together.</summary>
internal sealed class StaticCell(int layer)
{
    private readonly List<MeshRenderer> pieces = [];
    private readonly List<(GpuMesh Mesh, int Casting)> melted = [];
    private bool isStale;
    private int builtFor = -1;

    public uint Layers { get; } = 1u << layer;

    /// <summary>The middle of the box around all pieces.</summary>
    public Vector3 Middle { get; private set; }

    /// <summary>Half the size of that box.</summary>
    public Vector3 Reach { get; private set; }

    /// <summary>How far it was from the eye when somebody last put the cells in order, squared.</summary>
    public float Distance { get; set; }

    public void Add(MeshRenderer piece)
    {
        pieces.Add(piece);
        isStale = true;
    }

    public void Remove(MeshRenderer piece) => isStale |= pieces.Remove(piece);

    /// <summary>The meshes to draw, and how many indices of each belong to pieces that throw shadows.</summary>
    public List<(GpuMesh Mesh, int Casting)> Melt(int level)
    {
        if (isStale || builtFor != level)
            Build(level);
        return melted;
    }

    /// <summary>Gives its meshes back to the graphics card.</summary>
    public void Free()
    {
        foreach (var (mesh, _) in melted)
            mesh.Dispose();
        melted.Clear();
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
            var mesh = Detail.PickPiece(piece.Mesh, level);
            if (vertices.Count + mesh.Vertices.Length > MeshData.MostVertices)
                Finish();
            var first = vertices.Count;
            var pose = piece.Owner.WorldMatrix;
            var tint = new Vector4(piece.Tint.R, piece.Tint.G, piece.Tint.B, 1);
            foreach (var vertex in mesh.Vertices)
            {
                var moved = vertex with { Position = Vector3.Transform(vertex.Position, pose), Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, pose)) };
                vertices.Add(new(moved, tint, piece.Weathering));
                low = Vector3.Min(low, moved.Position);
                high = Vector3.Max(high, moved.Position);
            }
            var indices = piece.CastsShadow ? casting : others;
            foreach (var index in mesh.Indices)
                indices.Add((ushort)(index + first));
        }
        Finish();
        (Middle, Reach) = ((low + high) / 2, (high - low) / 2);

        void Finish()
        {
            if (vertices.Count == 0)
                return;
            var casters = casting.Count;
            casting.AddRange(others);
            melted.Add((new GpuMesh(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(casting)), casters));
            vertices.Clear();
            casting.Clear();
            others.Clear();
        }
    }
}
