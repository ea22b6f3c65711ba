using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>
/// Welds the triangles of a <see cref="HardSurfaceBuilder"/> into a mesh and its levels of detail, each with about half the vertices of the one before. Corners
/// that share position, material and a smooth edge become one vertex.
/// </summary>
internal sealed class VertexWelder
{
    private const float Grid = 20000;

    /// <summary>Most parts of a body lose half their vertices for less. Where many small ones can't, a large one, like a drum, would pay for them and vanish.</summary>
    private const float MaxBodyError = 3e-5f;

    /// <summary>The coarsest level; further ones are like it.</summary>
    public const int Coarsest = 2;

    private readonly List<PartFace> faces;
    private readonly List<PartMaterial> materialIds;
    private readonly List<Vector3> positions = [];
    private readonly int[] points,
        first,
        next,
        made;
    private readonly (Vector3 Normal, float Size, int Joint)[] sides;
    private MeshDecimator? decimator;
    private int reached;
    private int[] decimated = [];
    private List<int> decimatedFaces = [];

    /// <summary>Whether the lowest level of detail smooths hard edges to save vertices.</summary>
    public bool SmoothLowestLod { get; init; }

    public VertexWelder(List<Vector3> corners, List<PartFace> faces, List<PartMaterial> materialIds)
    {
        (this.faces, this.materialIds, points) = (faces, materialIds, new int[faces.Count * 3]);
        var known = new Dictionary<long, int>(corners.Count / 4);
        for (var f = 0; f < faces.Count; f++)
        {
            points[f * 3] = Point(corners[faces[f].A]);
            points[f * 3 + 1] = Point(corners[faces[f].B]);
            points[f * 3 + 2] = Point(corners[faces[f].C]);
        }

        first = new int[positions.Count];
        next = new int[points.Length];
        made = new int[positions.Count];
        sides = new (Vector3, float, int)[faces.Count];

        // Corners that lie in the same place are one point.
        int Point(Vector3 at)
        {
            const long part = (1 << 21) - 1;
            var key = ((long)MathF.Round(at.X * Grid) & part) << 42 | ((long)MathF.Round(at.Y * Grid) & part) << 21 | (long)MathF.Round(at.Z * Grid) & part;
            ref var place = ref CollectionsMarshal.GetValueRefOrAddDefault(known, key, out var exists);
            if (exists)
                return place;
            positions.Add(at);
            return place = positions.Count - 1;
        }
    }

    /// <summary>One level of detail, 0 being the finest; ask for them in order.</summary>
    [MethodImpl(HotPath.Loop)]
    public WeldedParts Level(int level)
    {
        var (kept, hairs) = Faces(level);
        Array.Fill(first, -1);
        foreach (var f in kept)
        {
            var normal = Vector3.Cross(positions[points[f * 3 + 1]] - positions[points[f * 3]], positions[points[f * 3 + 2]] - positions[points[f * 3]]);
            sides[f] = (normal, normal.Length(), materialIds[faces[f].Material].Joint);
            for (var i = f * 3; i < f * 3 + 3; i++)
                (next[i], first[points[i]]) = (first[points[i]], i);
        }

        Array.Fill(made, -1);
        var room = kept.Count * 3 / 4;
        var (vertices, joints, kinds, after) = (new List<Vertex>(room), new List<int>(room), new List<int>(room), new List<int>(room));
        var indices = new int[kept.Count * 3];
        var softer = SmoothLowestLod && level >= Coarsest ? 0.9f : 0;
        var count = 0;
        foreach (var f in kept)
        {
            var kind = faces[f].Material;
            var material = materialIds[kind];
            var smooth = material.Crease - softer;
            var flat = sides[f].Size > 0 ? sides[f].Normal / sides[f].Size : Vector3.UnitY;
            for (var i = f * 3; i < f * 3 + 3; i++)
            {
                var sum = new Vector3();
                for (var other = first[points[i]]; other >= 0; other = next[other])
                {
                    ref readonly var side = ref sides[(uint)other / 3];
                    if (side.Joint == material.Joint && Vector3.Dot(side.Normal, flat) > smooth * side.Size)
                        sum += side.Normal;
                }
                var normal = sum.LengthSquared() > 0 ? Vector3.Normalize(sum) : flat;
                var vertex = made[points[i]];
                while (
                    vertex >= 0 && (kinds[vertex] != kind || Vector3.Dot(CollectionsMarshal.AsSpan(vertices)[vertex].Normal, normal) < 0.9995f - softer * 0.2f)
                )
                    vertex = after[vertex];
                if (vertex < 0)
                {
                    vertex = vertices.Count;
                    after.Add(made[points[i]]);
                    made[points[i]] = vertex;
                    vertices.Add(new(positions[points[i]], normal, material.Surface));
                    joints.Add(material.Joint);
                    kinds.Add(kind);
                }
                indices[count++] = vertex;
            }
        }
        return new([.. vertices], indices, [.. joints], hairs * 3);
    }

    private (List<int> Kept, int Hairs) Faces(int level)
    {
        var (kept, common, hairs) = (new List<int>(faces.Count), new List<int>(), new List<int>());
        for (var f = 0; f < faces.Count; f++)
        {
            var of = faces[f].Level;
            if (points[f * 3] == points[f * 3 + 1] || points[f * 3 + 1] == points[f * 3 + 2] || points[f * 3 + 2] == points[f * 3])
                continue;
            if (of == HardSurfaceBuilder.Hair && level > 0)
                continue;
            if (of < 0 && level > 0)
                common.Add(f);
            else if (of == HardSurfaceBuilder.Hair)
                hairs.Add(f);
            else if (of < 0 || of == Math.Min(level, Coarsest) || of == HardSurfaceBuilder.Coarse && level > 0)
                kept.Add(f);
        }
        if (common.Count > 0)
            Decimate(level, common, kept);
        kept.AddRange(hairs);
        return (kept, hairs.Count);
    }

    private void Decimate(int level, List<int> common, List<int> kept)
    {
        if (decimator == null)
        {
            decimated = new int[common.Count * 3];
            var materials = new int[common.Count];
            for (var i = 0; i < common.Count; i++)
            {
                materials[i] = faces[common[i]].Material;
                Array.Copy(points, common[i] * 3, decimated, i * 3, 3);
            }
            var importance = new float[positions.Count];
            Array.Fill(importance, 1);
            // Nobody tells when the last level was asked for, so its arrays aren't passed on.
            decimator = new([.. positions], importance, decimated, materials, new()) { MaxError = SmoothLowestLod ? MaxBodyError : float.MaxValue };
            decimatedFaces = common;
        }
        // Below that, plates would fall to pieces.
        if (level > reached && level <= Coarsest)
            decimator.ReduceTo(decimator.Count * 11 / 20);
        reached = level;
        for (var i = 0; i < decimatedFaces.Count; i++)
            if (decimator.Has(i * 3))
            {
                Array.Copy(decimated, i * 3, points, decimatedFaces[i] * 3, 3);
                kept.Add(decimatedFaces[i]);
            }
    }
}

/// <summary>A level of detail of hard-surface parts: its vertices with their joints, and its triangles, of which the last are single hairs.</summary>
internal readonly record struct WeldedParts(Vertex[] Vertices, int[] Indices, int[] Joints, int HairIndices);

/// <summary>A hard-surface triangle: its corners, material and level of detail.</summary>
internal readonly record struct PartFace(int A, int B, int C, int Material, int Level);

/// <summary>What hard-surface triangles share: surface, joint and crease angle.</summary>
internal readonly record struct PartMaterial(Surface Surface, int Joint, float Crease);
