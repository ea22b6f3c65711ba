namespace GreyBastion.Art;

/// <summary>
/// Builds rigid parts on a humanoid skeleton. On a limb, y runs from its joint to the next, z forward and x outward; on torso and head y is up. Measurements
/// are those of a robot as tall as a man.
/// </summary>
internal sealed class RobotPartBuilder
{
    private readonly HardSurfaceBuilder mesh = new();

    /// <param name="size">Height relative to a man's.</param>
    /// <param name="shoulders">How much broader its shoulders are than a man's.</param>
    /// <param name="arms">How much longer its arms are.</param>
    /// <param name="legs">How much longer its legs are.</param>
    /// <param name="hips">How much farther apart its legs are.</param>
    public RobotPartBuilder(float size, float shoulders = 1.5f, float arms = 1.1f, float legs = 0.9f, float hips = 1.5f)
    {
        Size = size;
        var joints = Humanoid.Standard.Joints.Select((joint, place) => joint with { Offset = joint.Offset * size * Stretch(place) }).ToArray();
        var foot = joints[Humanoid.RightUpLeg].Offset.Y + joints[Humanoid.RightLeg].Offset.Y + joints[Humanoid.RightFoot].Offset.Y;
        joints[0] = joints[0] with { Offset = new(0, 0.08f * size - foot, 0) };
        Skeleton = new(joints);

        Vector3 Stretch(int joint) =>
            joint switch
            {
                Humanoid.RightArm or Humanoid.LeftArm => new(shoulders, 1, 1),
                Humanoid.RightForeArm or Humanoid.LeftForeArm or Humanoid.RightHand or Humanoid.LeftHand => new(arms),
                Humanoid.RightUpLeg or Humanoid.LeftUpLeg => new(hips, 1, 1),
                Humanoid.RightLeg or Humanoid.LeftLeg or Humanoid.RightFoot or Humanoid.LeftFoot => new(1, legs, 1),
                _ => Vector3.One,
            };
    }

    public static ReadOnlySpan<int> Sides => [1, -1];

    public float Size { get; }

    public Skeleton Skeleton { get; }

    /// <summary>Selects the joint that the next parts are attached to.</summary>
    /// <param name="rightJoint">The joint; for limbs, the right-side one.</param>
    /// <param name="side">1 on the right, -1 on the left.</param>
    public RobotPartBuilder On(int rightJoint, int side = 1)
    {
        var joint = side > 0 || rightJoint < Humanoid.RightShoulder ? rightJoint : ClothingBuilder.On(side, rightJoint);
        var isLimb = rightJoint is Humanoid.RightArm or Humanoid.RightForeArm or Humanoid.RightUpLeg or Humanoid.RightLeg or Humanoid.RightHand;
        var y = isLimb ? Vector3.Normalize(Skeleton.Rest[joint + 1] - Skeleton.Rest[joint]) : Vector3.UnitY;
        var z = Vector3.Normalize(Vector3.UnitZ - y * y.Z);
        var x = Vector3.Cross(y, z);
        if (x.X * side < 0)
            x = -x;
        var at = Skeleton.Rest[joint];
        mesh.Joint = joint;
        frame = Matrix4x4.CreateScale(Size) * new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, at.X, at.Y, at.Z, 1);
        Length = isLimb ? Vector3.Distance(Skeleton.Rest[joint + 1], at) / Size : 0;
        return this;
    }

    private Matrix4x4 frame;

    /// <summary>The length of the current limb.</summary>
    public float Length { get; private set; }

    public RobotPartBuilder Box(Surface surface, Vector3 centre, Vector3 size, float bevel = 0.012f, Quaternion? turn = null)
    {
        Begin(surface, Matrix4x4.CreateFromQuaternion(turn ?? Quaternion.Identity) * Matrix4x4.CreateTranslation(centre));
        mesh.Box(default, size, bevel);
        return this;
    }

    /// <summary>A box that narrows upward: the second size is that of its top.</summary>
    public RobotPartBuilder Wedge(Surface surface, Vector3 centre, Vector3 low, Vector2 high, float bevel = 0.014f, Vector2 shift = default)
    {
        Begin(surface, Matrix4x4.CreateTranslation(centre));
        var h = low.Y / 2;
        mesh.Loft([
            Ring(low.X - bevel * 2, low.Z - bevel * 2, -h, default),
            Ring(low.X, low.Z, -h + bevel, shift * 0.05f),
            Ring(high.X, high.Y, h - bevel, shift),
            Ring(high.X - bevel * 2, high.Y - bevel * 2, h, shift),
        ]);
        return this;

        Vector3[] Ring(float x, float z, float y, Vector2 by)
        {
            var c = MathF.Min(x, z) * 0.16f;
            (x, z) = (x / 2, z / 2);
            return
            [
                .. (
                    (ReadOnlySpan<Vector2>)
                        [new(x, z - c), new(x - c, z), new(-x + c, z), new(-x, z - c), new(-x, -z + c), new(-x + c, -z), new(x - c, -z), new(x, -z + c)]
                )
                    .ToArray()
                    .Select(p => new Vector3(p.X + by.X, y, p.Y + by.Y)),
            ];
        }
    }

    public RobotPartBuilder Tube(Surface surface, Vector3 from, Vector3 to, float radius, int sides = 12)
    {
        var length = Vector3.Distance(from, to);
        var rim = MathF.Min(radius * 0.2f, length * 0.2f);
        return Lathe(surface, from, to - from, [(0, 0), (0, radius - rim), (rim, radius), (length - rim, radius), (length, radius - rim), (length, 0)], sides);
    }

    public RobotPartBuilder Lathe(
        Surface surface,
        Vector3 at,
        Vector3 direction,
        ReadOnlySpan<(float, float)> profile,
        int sides = 14,
        Func<int, Surface>? surfaces = null
    )
    {
        Begin(
            surface,
            Matrix4x4.CreateFromQuaternion(HardSurfaceBuilder.RotationBetween(Vector3.UnitY, Vector3.Normalize(direction))) * Matrix4x4.CreateTranslation(at)
        );
        mesh.Lathe(profile, sides, 1, surfaces);
        return this;
    }

    public RobotPartBuilder Ball(Surface surface, Vector3 at, float radius, int sides = 14)
    {
        Span<(float, float)> profile = stackalloc (float, float)[7];
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 6);
            profile[i] = (-cos * radius, i is 0 or 6 ? 0 : sin * radius);
        }
        return Lathe(surface, at, Vector3.UnitY, profile, sides);
    }

    /// <summary>The finished mesh.</summary>
    public MeshData Finish()
    {
        var levels = new MeshData[3];
        var welder = mesh.Weld(smoothLowestLod: true);
        for (var level = 0; level < 3; level++)
        {
            var (vertices, indices, joints) = welder.Level(level);
            levels[level] = new()
            {
                Vertices = Shade(vertices),
                Indices = [.. indices.Select(i => (ushort)i)],
                Skin = [.. joints.Select(joint => new Skinning((byte)joint, 0, 0, 0, Vector4.UnitX))],
            };
        }
        return new()
        {
            Vertices = levels[0].Vertices,
            Indices = levels[0].Indices,
            Skin = levels[0].Skin,
            Lods = levels[1..],
        };
    }

    // Bakes simple ambient occlusion: undersides are darker.
    private Vertex[] Shade(Vertex[] vertices) => [.. vertices.Select(v => v with { Occlusion = 0.72f + 0.28f * Math.Clamp(v.Normal.Y * 0.8f + 0.75f, 0, 1) })];

    private void Begin(Surface surface, Matrix4x4 transform)
    {
        mesh.Surface = surface;
        mesh.Transform = transform * frame;
    }
}
