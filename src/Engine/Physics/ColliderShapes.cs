using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace GreyBastion.Engine;

/// <summary>A box.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>Its full width, height and depth.</summary>
    public Vector3 Size
    {
        get;
        set
        {
            field = value;
            InvalidateShape();
        }
    } = Vector3.One;

    internal override RigidBodyShape MakeShape(Vector3 scale) => new BoxShape(Vector3.Max(Size * scale, new Vector3(0.002f)).ToJitter());
}

/// <summary>A sphere.</summary>
public sealed class SphereCollider : Collider
{
    /// <summary>In metres.</summary>
    public float Radius { get; init; } = 0.5f;

    internal override RigidBodyShape MakeShape(Vector3 scale) => new SphereShape(Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}

/// <summary>A cylinder with round ends, standing along the object's own y.</summary>
public sealed class CapsuleCollider : Collider
{
    /// <summary>In metres.</summary>
    public float Radius { get; init; } = 0.3f;

    /// <summary>From end to end, the round ends included.</summary>
    public float Height { get; init; } = 1.8f;

    internal override RigidBodyShape MakeShape(Vector3 scale)
    {
        var radius = Radius * MathF.Max(scale.X, scale.Z);
        return new CapsuleShape(radius, MathF.Max(0.001f, Height * scale.Y - 2 * radius));
    }
}

/// <summary>The convex hull of some points, for ramps and odd props.</summary>
public sealed class HullCollider : Collider
{
    /// <summary>The points, in the object's space.</summary>
    public required IReadOnlyList<Vector3> Points { get; init; }

    internal override RigidBodyShape MakeShape(Vector3 scale) => new PointCloudShape(Points.Select(point => (point * scale).ToJitter()));
}

/// <summary>Converts between the game's vector types and those of the physics library.</summary>
internal static class JitterConversions
{
    public static JVector ToJitter(this Vector3 v) => new(v.X, v.Y, v.Z);

    public static Vector3 ToNumerics(this JVector v) => new(v.X, v.Y, v.Z);

    public static JQuaternion ToJitter(this Quaternion q) => new(q.X, q.Y, q.Z, q.W);

    public static Quaternion ToNumerics(this JQuaternion q) => new(q.X, q.Y, q.Z, q.W);

    public static (Vector3 Low, Vector3 High) AsVectors(this JBoundingBox box) => (box.Min.ToNumerics(), box.Max.ToNumerics());
}
