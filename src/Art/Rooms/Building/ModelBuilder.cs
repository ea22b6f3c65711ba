namespace GreyBastion.Art;

/// <summary>
/// Builds rooms and props from boxes, pipes, lathed shapes and patches, in three levels of detail at once, with ambient occlusion baked into the vertices.
/// </summary>
public sealed partial class ModelBuilder
{
    /// <summary>How many levels of detail there are; the first is the coarsest.</summary>
    public const int Levels = 3;

    private const float SmallPart = 0.42f,
        TinyPart = 0.09f,
        ThinPart = 0.03f;

    private readonly List<Corner>[] plainCorners =

        [
            [],
            [],
            [],
        ],
        jointedCorners =

        [
            [],
            [],
            [],
        ];
    private readonly List<int>[] plainFaces =

        [
            [],
            [],
            [],
        ],
        jointedFaces =

        [
            [],
            [],
            [],
        ];
    private readonly OcclusionBaker occlusion = new();
    private Matrix4x4 transform = Matrix4x4.Identity;

    private List<Corner>[] corners => IsJointed ? jointedCorners : plainCorners;

    private List<int>[] faces => IsJointed ? jointedFaces : plainFaces;

    /// <summary>Whether it builds a wall or a ceiling, whose narrow parts may be dropped at coarse levels.</summary>
    public bool IsBackdrop { get; init; }

    /// <summary>The material of the next parts.</summary>
    public Surface Surface { get; set; } = new(Colour.White);

    /// <summary>The coarsest level of detail that has the next parts: 0 all levels, 2 only the finest.</summary>
    public int MinDetail { get; set; }

    /// <summary>Whether the next parts are bricks or plates with visible joints.</summary>
    public bool IsJointed { get; set; }

    /// <summary>Whether the next parts cast ambient occlusion.</summary>
    public bool Occludes { get; set; } = true;

    /// <summary>Builds at another position, turned by a heading in degrees.</summary>
    public void At(Vector3 at, float heading, Action build) =>
        At(Matrix4x4.CreateFromQuaternion(Angles.Rotation(heading)) * Matrix4x4.CreateTranslation(at), build);

    /// <summary>Builds with a transform applied.</summary>
    public void At(Matrix4x4 local, Action build)
    {
        var (before, surface, minDetail, isJointed) = (transform, Surface, MinDetail, IsJointed);
        transform = local * transform;
        build();
        (transform, Surface, MinDetail, IsJointed) = (before, surface, minDetail, isJointed);
    }

    /// <summary>Builds parts that only the finer levels of detail show.</summary>
    public void Detail(int minDetail, Action build)
    {
        var before = MinDetail;
        MinDetail = Math.Max(MinDetail, minDetail);
        build();
        MinDetail = before;
    }

    /// <summary>Adds an infinite floor or wall that only casts ambient occlusion.</summary>
    public void OccludeByPlane(Vector3 normal, float distance = 0) => occlusion.Add(Plane.Transform(new(normal, -distance), transform));

    /// <summary>What was built, with its coarser versions.</summary>
    internal Model Finish() => new(Finish(plainCorners, plainFaces), Finish(jointedCorners, jointedFaces));

    private MeshData? Finish(List<Corner>[] corners, List<int>[] faces)
    {
        if (corners[^1].Count == 0)
            return null;
        var levels = Enumerable.Range(0, Levels).Select(level => Finish(corners[level], faces[level])).ToArray();
        return new()
        {
            Vertices = levels[2].Vertices,
            Indices = levels[2].Indices,
            Lods = [levels[1], levels[0]],
        };
    }

    private MeshData Finish(List<Corner> corners, List<int> faces)
    {
        if (corners.Count > MeshData.MaxVertices)
            throw new InvalidOperationException($"{corners.Count} vertices are too many for one mesh");
        var vertices = new Vertex[corners.Count];
        for (var i = 0; i < vertices.Length; i++)
        {
            var corner = corners[i];
            vertices[i] = new(corner.At, corner.Normal, corner.Surface, corner.Surface.Glow > 0.3f ? 1 : occlusion.At(corner.Probe, corner.Normal));
        }
        return new() { Vertices = vertices, Indices = [.. faces.Select(static i => (ushort)i)] };
    }

    /// <summary>
    /// The coarsest level of detail that shows a part of this size; glowing parts always show. A prop may be nothing but planks and legs, so there a part's
    /// length counts too.
    /// </summary>
    private int FirstLevel(float size, float length = 0)
    {
        if (!IsBackdrop && size >= ThinPart)
            size = MathF.Max(size, MathF.Sqrt(size * length) * 1.8f);
        return Surface.Glow > 0.5f
            ? MinDetail
            : Math.Max(
                MinDetail,
                size < TinyPart ? 2
                    : size < SmallPart ? 1
                    : 0
            );
    }

    private int AddVertex(int level, Vector3 at, Vector3 normal, Vector3? probe = null)
    {
        corners[level]
            .Add(
                new(
                    Vector3.Transform(at, transform),
                    Vector3.Normalize(Vector3.TransformNormal(normal, transform)),
                    Surface,
                    Vector3.Transform(probe ?? at, transform)
                )
            );
        return corners[level].Count - 1;
    }

    // The winding follows from the normals.
    private void Triangle(int level, int a, int b, int c)
    {
        var (p, q, r) = (corners[level][a], corners[level][b], corners[level][c]);
        var isFlipped = Vector3.Dot(Vector3.Cross(q.At - p.At, r.At - p.At), p.Normal + q.Normal + r.Normal) < 0;
        faces[level].Add(a);
        faces[level].Add(isFlipped ? c : b);
        faces[level].Add(isFlipped ? b : c);
    }

    private void Quad(int level, int a, int b, int c, int d)
    {
        Triangle(level, a, b, c);
        Triangle(level, a, c, d);
    }

    private readonly record struct Corner(Vector3 At, Vector3 Normal, Surface Surface, Vector3 Probe);
}
