using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>One corner of a mesh. Occlusion is 1 in the open and 0 deep in a crease.</summary>
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, Surface Surface, float Occlusion = 1);

/// <summary>The up to four joints that carry a vertex, and how much each does; the weights add up to 1.</summary>
public readonly record struct Skinning(byte A, byte B, byte C, byte D, Vector4 Weights);

/// <summary>
/// A mesh as art makes it: plain data, made on any thread, shared by all who look alike and never changed.
/// Triangles run clockwise as seen from outside (x right, y up, z forward).
/// </summary>
public sealed class MeshData
{
    /// <summary>A mesh can't have more vertices than this.</summary>
    public const int MostVertices = 65_535;

    private (Vector3 Low, Vector3 High)? bounds;

    /// <summary>The corners.</summary>
    public required Vertex[] Vertices { get; init; }

    /// <summary>Three indices for each triangle.</summary>
    public required ushort[] Indices { get; init; }

    /// <summary>For each vertex its joints, when the mesh hangs on a skeleton.</summary>
    public Skinning[]? Skin { get; init; }

    /// <summary>The same thing with fewer triangles, for a distance or a slow machine; finest first.</summary>
    public MeshData[] Coarser { get; init; } = [];

    /// <summary>The box around all vertices.</summary>
    public (Vector3 Low, Vector3 High) Bounds => bounds ??=
    (
        Vertices.Aggregate(new Vector3(float.MaxValue), static (low, v) => Vector3.Min(low, v.Position)),
        Vertices.Aggregate(new Vector3(float.MinValue), static (high, v) => Vector3.Max(high, v.Position))
    );
}
