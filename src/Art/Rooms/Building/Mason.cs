namespace GreyBastion.Art;

/// <summary>
/// Builds rooms and the things in them from blocks, pipes, turned posts and cloth, in three levels of detail at once.
/// Corners are darkened by what stands around them.
/// </summary>
public sealed partial class Mason
{
    /// <summary>How many levels of detail there are; the first is the coarsest.</summary>
    public const int Levels = 3;

    private const float Small = 0.42f, Slight = 0.09f, Wire = 0.03f;

    private readonly List<Corner>[] plainCorners = [[], [], []], jointedCorners = [[], [], []];
    private readonly List<int>[] plainFaces = [[], [], []], jointedFaces = [[], [], []];
    private readonly Shading shading = new();
    private Matrix4x4 place = Matrix4x4.Identity;

    private List<Corner>[] corners => IsJointed ? jointedCorners : plainCorners;

    private List<int>[] faces => IsJointed ? jointedFaces : plainFaces;

    /// <summary>Whether it builds a wall or a ceiling, which stays whole without its narrow parts.</summary>
    public bool IsBackdrop { get; init; }

    /// <summary>What the next parts are made of.</summary>
    public Surface Surface { get; set; } = new(Colour.White);

    /// <summary>From which level of detail on the next parts are there: 0 always, 1 from the middle one, 2 only the finest.</summary>
    public int Since { get; set; }

    /// <summary>Whether the next parts are laid in courses or plates whose joints show.</summary>
    public bool IsJointed { get; set; }

    /// <summary>Whether the next parts darken what is near them.</summary>
    public bool Shades { get; set; } = true;

    /// <summary>Builds something at another place, turned by a heading in degrees.</summary>
    public void At(Vector3 at, float heading, Action build) => At(Matrix4x4.CreateFromQuaternion(Angles.Turn(heading)) * Matrix4x4.CreateTranslation(at), build);

    /// <summary>Builds something moved, turned and stretched.</summary>
    public void At(Matrix4x4 there, Action build)
    {
        var (before, surface, since, isJointed) = (place, Surface, Since, IsJointed);
        place = there * place;
        build();
        (place, Surface, Since, IsJointed) = (before, surface, since, isJointed);
    }

    /// <summary>Builds something that only a finer picture shows.</summary>
    public void Finer(int since, Action build)
    {
        var before = Since;
        Since = Math.Max(Since, since);
        build();
        Since = before;
    }

    /// <summary>An endless floor or wall that is not built here, but darkens what touches it.</summary>
    public void Against(Vector3 normal, float distance = 0) => shading.Add(Plane.Transform(new(normal, -distance), place));

    /// <summary>A block that is not built here, but darkens what is near it.</summary>
    public void Shade(Vector3 centre, Vector3 size) => shading.Add(new Solid(place, centre, size / 2));

    /// <summary>What was built, with its coarser versions.</summary>
    internal Model Finish() => new(Finish(plainCorners, plainFaces), Finish(jointedCorners, jointedFaces));

    private MeshData? Finish(List<Corner>[] corners, List<int>[] faces)
    {
        if (corners[^1].Count == 0)
            return null;
        var levels = Enumerable.Range(0, Levels).Select(level => Finish(corners[level], faces[level])).ToArray();
        return new() { Vertices = levels[2].Vertices, Indices = levels[2].Indices, Coarser = [levels[1], levels[0]] };
    }

    private MeshData Finish(List<Corner> corners, List<int> faces)
    {
        if (corners.Count > MeshData.MostVertices)
            throw new InvalidOperationException($"{corners.Count} vertices are too many for one mesh");
        var vertices = new Vertex[corners.Count];
        for (var i = 0; i < vertices.Length; i++)
        {
            var corner = corners[i];
            vertices[i] = new(corner.At, corner.Normal, corner.Surface, corner.Surface.Glow > 0.3f ? 1 : shading.At(corner.Probe, corner.Normal));
        }
        return new() { Vertices = vertices, Indices = [.. faces.Select(static i => (ushort)i)] };
    }

    /// <summary>
    /// The coarsest level that shows a part of such a size: small ones are not missed there, unless they shine.
    /// A thing may be nothing but planks and legs, so there a part's length counts too.
    /// </summary>
    private int From(float size, float length = 0)
    {
        if (!IsBackdrop && size >= Wire)
            size = MathF.Max(size, MathF.Sqrt(size * length) * 1.8f);
        return Surface.Glow > 0.5f ? Since : Math.Max(Since, size < Slight ? 2 : size < Small ? 1 : 0);
    }

    private int Put(int level, Vector3 at, Vector3 normal, Vector3? probe = null)
    {
        corners[level].Add(new(Vector3.Transform(at, place), Vector3.Normalize(Vector3.TransformNormal(normal, place)), Surface, Vector3.Transform(probe ?? at, place)));
        return corners[level].Count - 1;
    }

    // The normals tell which way a triangle looks.
    private void Triangle(int level, int a, int b, int c)
    {
        var (p, q, r) = (corners[level][a], corners[level][b], corners[level][c]);
        var isTurned = Vector3.Dot(Vector3.Cross(q.At - p.At, r.At - p.At), p.Normal + q.Normal + r.Normal) < 0;
        faces[level].Add(a);
        faces[level].Add(isTurned ? c : b);
        faces[level].Add(isTurned ? b : c);
    }

    private void Quad(int level, int a, int b, int c, int d)
    {
        Triangle(level, a, b, c);
        Triangle(level, a, c, d);
    }

    private readonly record struct Corner(Vector3 At, Vector3 Normal, Surface Surface, Vector3 Probe);
}
