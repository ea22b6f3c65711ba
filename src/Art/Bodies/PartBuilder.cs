namespace GreyBastion.Art;

/// <summary>
/// Builds rigid parts, on a humanoid skeleton or by themselves. On a limb, y runs from its joint to the next, z forward and x outward;
/// on torso and head y is up. Measurements are those of a figure as tall as a man.
/// </summary>
/// <param name="mesh">Receives the parts.</param>
/// <param name="size">Height relative to a man's.</param>
/// <param name="skeleton">The skeleton that <see cref="On"/> attaches to.</param>
internal sealed class PartBuilder(HardSurfaceBuilder mesh, float size, Skeleton skeleton)
{
    private readonly float size = size;
    private Matrix4x4 frame = Matrix4x4.CreateScale(size);

    public static ReadOnlySpan<int> Sides => [1, -1];

    /// <summary>The scale of parts on the head, which grows less than a human's body does.</summary>
    public float HeadSize { get; init; } = size;

    /// <summary>Whether parts are blackened and glow red, as on hard-mode bosses.</summary>
    public bool IsCorrupted { get; init; }

    /// <summary>Selects the joint that the next parts are attached to.</summary>
    /// <param name="rightJoint">The joint; for limbs, the right-side one.</param>
    /// <param name="side">1 on the right, -1 on the left.</param>
    public PartBuilder On(int rightJoint, int side = 1)
    {
        var joint = side > 0 || rightJoint < Humanoid.RightShoulder ? rightJoint : ClothingBuilder.On(side, rightJoint);
        var isLimb = rightJoint is Humanoid.RightArm or Humanoid.RightForeArm or Humanoid.RightUpLeg or Humanoid.RightLeg or Humanoid.RightHand;
        var y = isLimb ? Vector3.Normalize(skeleton.Rest[joint + 1] - skeleton.Rest[joint]) : Vector3.UnitY;
        var z = Vector3.Normalize(Vector3.UnitZ - y * y.Z);
        var x = Vector3.Cross(y, z);
        if (x.X * side < 0)
            x = -x;
        var at = skeleton.Rest[joint];
        mesh.Joint = joint;
        frame =
            Matrix4x4.CreateScale(joint == Humanoid.Head ? HeadSize : size)
            * new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, at.X, at.Y, at.Z, 1);
        Length = isLimb ? Vector3.Distance(skeleton.Rest[joint + 1], at) / size : 0;
        return this;
    }

    /// <summary>The length of the current limb.</summary>
    public float Length { get; private set; }

    public PartBuilder Box(Surface surface, Vector3 centre, Vector3 extent, float bevel = 0.012f, Quaternion? turn = null)
    {
        Begin(surface, Matrix4x4.CreateFromQuaternion(turn ?? Quaternion.Identity) * Matrix4x4.CreateTranslation(centre));
        mesh.Box(default, extent, bevel);
        return this;
    }

    /// <summary>A box that narrows upward: the second size is that of its top.</summary>
    public PartBuilder Wedge(Surface surface, Vector3 centre, Vector3 low, Vector2 high, float bevel = 0.014f, Vector2 shift = default)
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

    public PartBuilder Tube(Surface surface, Vector3 from, Vector3 to, float radius, int sides = 12)
    {
        var length = Vector3.Distance(from, to);
        var rim = MathF.Min(radius * 0.2f, length * 0.2f);
        return Lathe(surface, from, to - from, [(0, 0), (0, radius - rim), (rim, radius), (length - rim, radius), (length, radius - rim), (length, 0)], sides);
    }

    public PartBuilder Lathe(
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
        mesh.Lathe(profile, sides, 1, surfaces == null ? null : ring => Paint(surfaces(ring)));
        return this;
    }

    public PartBuilder Ball(Surface surface, Vector3 at, float radius, int sides = 14)
    {
        Span<(float, float)> profile = stackalloc (float, float)[7];
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 6);
            profile[i] = (-cos * radius, i is 0 or 6 ? 0 : sin * radius);
        }
        return Lathe(surface, at, Vector3.UnitY, profile, sides);
    }

    /// <summary>A cone with its point at the second position.</summary>
    public PartBuilder Spike(Surface surface, Vector3 from, Vector3 to, float radius, int sides = 8) =>
        Lathe(surface, from, to - from, [(0, 0), (0, radius), (Vector3.Distance(from, to), 0)], sides);

    /// <summary>A hoop around an axis.</summary>
    public PartBuilder Ring(Surface surface, Vector3 centre, Vector3 axis, float radius, float thickness)
    {
        const int Segments = 18;
        Begin(
            surface,
            Matrix4x4.CreateFromQuaternion(HardSurfaceBuilder.RotationBetween(Vector3.UnitY, Vector3.Normalize(axis))) * Matrix4x4.CreateTranslation(centre)
        );
        var rows = new Vector3[Segments][];
        for (var i = 0; i < Segments; i++)
        {
            var outward = Angles.Direction(i * 360f / Segments);
            var (inner, up) = (outward * (radius - thickness), Vector3.UnitY * thickness);
            rows[i] = [inner, outward * radius + up, outward * (radius + thickness), outward * radius - up, inner];
        }
        mesh.Sheet(rows, default, isRing: true);
        return this;
    }

    /// <summary>A bent pipe through points.</summary>
    public PartBuilder Pipe(Surface surface, float radius, params ReadOnlySpan<Vector3> points)
    {
        Begin(surface, Matrix4x4.Identity);
        for (var i = 1; i < points.Length; i++)
            mesh.Bar(points[i - 1], points[i], radius, radius, 7);
        return this;
    }

    /// <summary>A flat piece cut along an outline of (z, y), then turned about y by some degrees and moved.</summary>
    public PartBuilder Plate(
        Surface surface,
        float thickness,
        ReadOnlySpan<(float Z, float Y)> outline,
        Vector3 at = default,
        float yaw = 0,
        Surface? rim = null
    )
    {
        Begin(surface, Matrix4x4.CreateRotationY(float.DegreesToRadians(yaw)) * Matrix4x4.CreateTranslation(at));
        mesh.Plate(
            [.. outline.ToArray().Select(static point => new Vector2(point.Z, point.Y))],
            thickness,
            thickness * 0.4f,
            rim is { } edge ? Paint(edge) : null
        );
        return this;
    }

    private Surface Paint(Surface surface) =>
        !IsCorrupted ? surface : surface with { Albedo = surface.Glow > 0 ? Dye.CorruptedGlow : Dye.Corrupted.Apply(surface.Albedo) };

    private void Begin(Surface surface, Matrix4x4 transform)
    {
        mesh.Surface = Paint(surface);
        mesh.Transform = transform * frame;
    }
}
