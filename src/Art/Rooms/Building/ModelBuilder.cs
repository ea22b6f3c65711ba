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
    private readonly List<Vertex> stainVertices = [];
    private readonly List<ushort> stainFaces = [];
    private readonly List<Fire> fires = [];
    private readonly OcclusionBaker occlusion = new();
    private Matrix4x4 transform = Matrix4x4.Identity;

    private List<Corner>[] corners => IsJointed ? jointedCorners : plainCorners;

    private List<int>[] faces => IsJointed ? jointedFaces : plainFaces;

    private bool isKept;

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
        transform = before;
        Surface = surface;
        MinDetail = minDetail;
        IsJointed = isJointed;
    }

    /// <summary>Builds parts that only the finer levels of detail show.</summary>
    public void Detail(int minDetail, Action build)
    {
        var before = MinDetail;
        MinDetail = Math.Max(MinDetail, minDetail);
        build();
        MinDetail = before;
    }

    /// <summary>Builds parts that all levels of detail show, however thin: without them, what they hold would hang in the air.</summary>
    public void Keep(Action build)
    {
        var before = isKept;
        isKept = true;
        build();
        isKept = before;
    }

    /// <summary>Adds an infinite floor or wall that only casts ambient occlusion.</summary>
    public void OccludeByPlane(Vector3 normal, float distance = 0) => occlusion.Add(Plane.Transform(new(normal, -distance), transform));

    /// <summary>Adds a fire.</summary>
    public void Fire(Vector3 foot, float height) => fires.Add(new(Vector3.Transform(foot, transform), height));

    /// <summary>Adds a stain of the current material, or with a height a drift. It frays out towards its rim.</summary>
    public void Stain(Vector3 at, float radius, int seed, float height = 0)
    {
        const int Sides = 14;
        const float Lift = 0.012f,
            Fringe = 1.3f;
        var middle = stainVertices.Count;
        Add(Vector3.UnitY * height, Vector3.UnitY, 1);
        var rings = height > 0 ? 3 : 1;
        for (var ring = 1; ring <= rings; ring++)
        for (var side = 0; side < Sides; side++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * side / Sides);
            var (out_, reach) = (ring / (float)rings, radius * Fringe * (0.75f + 0.4f * Noise.Hash(seed * 31 + side)));
            var (low, steep) = (1 - out_ * out_, 4 * height * out_ * (1 - out_ * out_) / reach);
            Add(new(cos * out_ * reach, height * low * low, sin * out_ * reach), new(cos * steep, 1, sin * steep), 1 - out_);
            var (first, next) = (middle + 1 + (ring - 1) * Sides, (side + 1) % Sides);
            if (ring == 1)
                AddFace(middle, first + next, first + side);
            else
            {
                AddFace(first + side, first + side - Sides, first + next - Sides);
                AddFace(first + side, first + next - Sides, first + next);
            }
        }

        void Add(Vector3 offset, Vector3 normal, float thickness) =>
            stainVertices.Add(
                new(
                    Vector3.Transform(at + offset + Vector3.UnitY * Lift, transform),
                    Vector3.Normalize(Vector3.TransformNormal(normal, transform)),
                    Surface,
                    thickness
                )
            );

        void AddFace(int a, int b, int c) => stainFaces.AddRange([(ushort)a, (ushort)b, (ushort)c]);
    }

    /// <summary>What was built, with its coarser versions.</summary>
    internal Model Finish() =>
        new(Finish(plainCorners, plainFaces), Finish(jointedCorners, jointedFaces))
        {
            Stains = stainVertices.Count == 0 ? null : new() { Vertices = [.. stainVertices], Indices = [.. stainFaces] },
            Fires = fires,
        };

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
    /// The coarsest level of detail that shows a part of this size; kept and glowing parts always show. A prop may be nothing but planks
    /// and legs, so there a part's length counts too.
    /// </summary>
    private int FirstLevel(float size, float length = 0)
    {
        if (!IsBackdrop && size >= ThinPart)
            size = MathF.Max(size, MathF.Sqrt(size * length) * 1.8f);
        return isKept || Surface.Glow > 0.5f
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
