using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A mesh vertex. Occlusion is 1 in the open and 0 deep in a crease.</summary>
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, Surface Surface, float Occlusion = 1);

/// <summary>A vertex's up to four joints and their weights, which sum to 1, and where it lies on <see cref="MeshData.Pattern"/>.</summary>
public readonly record struct Skinning(byte A, byte B, byte C, byte D, Vector4 Weights, PatternPlace Place = default);

/// <summary>A place on a sewing pattern, in fractions of 65,535 from its upper left corner. That corner itself means none.</summary>
public readonly record struct PatternPlace(ushort X, ushort Y);

/// <summary>
/// An immutable mesh: plain data that can be built on any thread and shared. Triangles are clockwise from outside (x right, y up, z
/// forward).
/// </summary>
public sealed class MeshData
{
    /// <summary>A mesh can't have more vertices than this.</summary>
    public const int MaxVertices = 65_535;

    private (Vector3 Low, Vector3 High)? bounds;

    public required Vertex[] Vertices { get; init; }

    /// <summary>Three indices for each triangle.</summary>
    public required ushort[] Indices { get; init; }

    /// <summary>How many of the last indices are single hairs and threads, which are left out where they would be thinner than a pixel.</summary>
    public int HairIndices { get; init; }

    /// <summary>
    /// How many of the last indices, single hairs included, are hair whose edges are see-through. Its metalness tells how much of it.
    /// </summary>
    public int SoftIndices { get; init; }

    /// <summary>The joints of each vertex; null when the mesh is not skinned.</summary>
    public Skinning[]? Skin { get; init; }

    /// <summary>
    /// The folds and seams of a skinned mesh's clothes: red and green are the slopes in both directions, blue is the height, and alpha grows
    /// with the distance from a seam.
    /// </summary>
    public Picture? Pattern { get; init; }

    /// <summary>Lower levels of detail, finest first.</summary>
    public MeshData[] Lods { get; init; } = [];

    /// <summary>The box around all vertices.</summary>
    public (Vector3 Low, Vector3 High) Bounds =>
        bounds ??= (
            Vertices.Aggregate(new Vector3(float.MaxValue), static (low, v) => Vector3.Min(low, v.Position)),
            Vertices.Aggregate(new Vector3(float.MinValue), static (high, v) => Vector3.Max(high, v.Position))
        );
}
