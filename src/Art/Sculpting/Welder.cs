using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>
/// Joins the loose triangles of a <see cref="Forge"/> into a mesh, and then into coarser ones, each with about half the points of the one before.
/// Corners that share place, stuff and a soft edge become one vertex.
/// </summary>
internal sealed class Welder
{
    private const float Grid = 20000;

    /// <summary>The coarsest level; further ones are like it.</summary>
    public const int Coarsest = 2;

    private readonly List<ForgeFace> faces;
    private readonly List<ForgeStuff> stuffs;
    private readonly List<Vector3> places = [];
    private readonly int[] points, first, next, made;
    private readonly (Vector3 Normal, float Size, int Joint)[] sides;
    private Thinner? thinner;
    private int reached;
    private int[] thinned = [];
    private List<int> thinnedFaces = [];

    /// <summary>Whether the coarsest level has no crisp edges, which cost vertices.</summary>
    public bool IsSoftAfar { get; init; }

    public Welder(List<Vector3> corners, List<ForgeFace> faces, List<ForgeStuff> stuffs)
    {
        (this.faces, this.stuffs, points) = (faces, stuffs, new int[faces.Count * 3]);
        var known = new Dictionary<long, int>(corners.Count / 4);
        for (var f = 0; f < faces.Count; f++)
        {
            points[f * 3] = Point(corners[faces[f].A]);
            points[f * 3 + 1] = Point(corners[faces[f].B]);
            points[f * 3 + 2] = Point(corners[faces[f].C]);
        }

        (first, next, made, sides) = (new int[places.Count], new int[points.Length], new int[places.Count], new (Vector3, float, int)[faces.Count]);

        // Corners that lie in the same place are one point.
        int Point(Vector3 at)
        {
            const long part = (1 << 21) - 1;
            var key = ((long)MathF.Round(at.X * Grid) & part) << 42 | ((long)MathF.Round(at.Y * Grid) & part) << 21 | (long)MathF.Round(at.Z * Grid) & part;
            ref var place = ref CollectionsMarshal.GetValueRefOrAddDefault(known, key, out var exists);
            if (exists)
                return place;
            places.Add(at);
            return place = places.Count - 1;
        }
    }

    /// <summary>One level of detail, 0 being the finest; ask for them in order.</summary>
    [MethodImpl(Hot.Loop)]
    public (Vertex[] Vertices, int[] Indices, int[] Joints) Level(int level)
    {
        var kept = Faces(level);
        Array.Fill(first, -1);
        foreach (var f in kept)
        {
            var normal = Vector3.Cross(places[points[f * 3 + 1]] - places[points[f * 3]], places[points[f * 3 + 2]] - places[points[f * 3]]);
            sides[f] = (normal, normal.Length(), stuffs[faces[f].Stuff].Joint);
            for (var i = f * 3; i < f * 3 + 3; i++)
                (next[i], first[points[i]]) = (first[points[i]], i);
        }

        Array.Fill(made, -1);
        var room = kept.Count * 3 / 4;
        var (vertices, joints, kinds, after) = (new List<Vertex>(room), new List<int>(room), new List<int>(room), new List<int>(room));
        var indices = new int[kept.Count * 3];
        var softer = IsSoftAfar && level >= Coarsest ? 0.9f : 0;
        var count = 0;
        foreach (var f in kept)
        {
            var stuff = stuffs[faces[f].Stuff];
            var flat = sides[f].Size > 0 ? sides[f].Normal / sides[f].Size : Vector3.UnitY;
            for (var i = f * 3; i < f * 3 + 3; i++)
            {
                var sum = new Vector3();
                for (var other = first[points[i]]; other >= 0; other = next[other])
                    if (sides[other / 3] is var side && side.Joint == stuff.Joint && Vector3.Dot(side.Normal, flat) > (stuff.Crease - softer) * side.Size)
                        sum += side.Normal;
                var normal = sum.LengthSquared() > 0 ? Vector3.Normalize(sum) : flat;
                var vertex = made[points[i]];
                while (vertex >= 0 && (kinds[vertex] != faces[f].Stuff || Vector3.Dot(vertices[vertex].Normal, normal) < 0.9995f - softer * 0.2f))
                    vertex = after[vertex];
                if (vertex < 0)
                {
                    vertex = vertices.Count;
                    after.Add(made[points[i]]);
                    made[points[i]] = vertex;
                    vertices.Add(new(places[points[i]], normal, stuff.Surface));
                    joints.Add(stuff.Joint);
                    kinds.Add(faces[f].Stuff);
                }
                indices[count++] = vertex;
            }
        }
        return ([.. vertices], indices, [.. joints]);
    }

    private List<int> Faces(int level)
    {
        var (kept, common) = (new List<int>(faces.Count), new List<int>());
        for (var f = 0; f < faces.Count; f++)
        {
            var of = faces[f].Level;
            if (points[f * 3] == points[f * 3 + 1] || points[f * 3 + 1] == points[f * 3 + 2] || points[f * 3 + 2] == points[f * 3])
                continue;
            if (of < 0 && level > 0)
                common.Add(f);
            else if (of < 0 || of == Math.Min(level, Coarsest) || of == Forge.Coarse && level > 0)
                kept.Add(f);
        }
        if (common.Count > 0)
            Thin(level, common, kept);
        return kept;
    }

    private void Thin(int level, List<int> common, List<int> kept)
    {
        if (thinner == null)
        {
            thinned = new int[common.Count * 3];
            var materials = new int[common.Count];
            for (var i = 0; i < common.Count; i++)
            {
                materials[i] = faces[common[i]].Stuff;
                Array.Copy(points, common[i] * 3, thinned, i * 3, 3);
            }
            var care = new float[places.Count];
            Array.Fill(care, 1);
            thinner = new([.. places], care, thinned, materials);
            thinnedFaces = common;
        }
        // Below that, plates would fall to pieces.
        if (level > reached && level <= Coarsest)
            thinner.To(thinner.Count * 11 / 20);
        reached = level;
        for (var i = 0; i < thinnedFaces.Count; i++)
            if (thinner.Has(i * 3))
            {
                Array.Copy(thinned, i * 3, points, thinnedFaces[i] * 3, 3);
                kept.Add(thinnedFaces[i]);
            }
    }
}

/// <summary>A triangle of a forge: its corners, what it is made of, and the level of detail that it belongs to.</summary>
internal readonly record struct ForgeFace(int A, int B, int C, int Stuff, int Level);

/// <summary>What triangles of a forge have in common: their surface, what carries them, and from which angle their edges are crisp.</summary>
internal readonly record struct ForgeStuff(Surface Surface, int Joint, float Crease);
