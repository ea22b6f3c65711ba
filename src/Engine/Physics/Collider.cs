using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace GreyBastion.Engine;

/// <summary>
/// A collision shape, solid or a trigger. Solid ones below a <see cref="Body"/> move with it; the others are static, and still follow their
/// object when it is moved.
/// </summary>
public abstract class Collider : Behaviour
{
    private static readonly SphereShape dot = new(0.001f);

    private int shapePose = -1;

    /// <summary>The shape's centre in the object's space.</summary>
    public Vector3 Centre { get; init; }

    /// <summary>Whether it only reports overlaps.</summary>
    public bool IsTrigger { get; init; }

    /// <summary>Whether overlaps are tested along its whole path between two ticks: for blades and bullets.</summary>
    public bool IsSwept { get; init; }

    /// <summary>The body that carries it; null for parts of the level.</summary>
    public Body? Body { get; internal set; }

    /// <summary>Its bounding box in the world.</summary>
    public (Vector3 Low, Vector3 High) Bounds
    {
        get
        {
            UpdatePose();
            return WorldBox.AsVectors();
        }
    }

    /// <summary>Its object's world scale.</summary>
    internal Vector3 Scale { get; private set; } = Vector3.One;

    /// <summary>The order in which it was added; decides which of two triggers tests the pair.</summary>
    internal int Serial { get; set; }

    /// <summary>The colliders that it overlaps, where either is a trigger.</summary>
    internal List<Collider> Overlapping { get; } = new(8);

    internal RigidBodyShape? Shape { get; private set; }

    internal JBoundingBox WorldBox { get; private set; }

    /// <summary>Its bounds as last reported to the walk map; null before the first report.</summary>
    internal JBoundingBox? ReportedBox { get; set; }

    internal JVector Position { get; private set; }

    internal JQuaternion Rotation { get; private set; } = JQuaternion.Identity;

    internal JVector LastPosition { get; set; }

    internal JQuaternion LastRotation { get; set; }

    /// <summary>The point of this shape nearest to a point in the world; that point itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        UpdatePose();
        var isApart = NarrowPhase.Distance(
            Shape!,
            dot,
            Rotation,
            JQuaternion.Identity,
            Position,
            point.ToJitter(),
            out var own,
            out _,
            out _,
            out _
        );
        return isApart ? own.ToNumerics() : point;
    }

    /// <summary>Whether two shapes overlap right now.</summary>
    public bool Overlaps(Collider other)
    {
        UpdatePose();
        other.UpdatePose();
        return NarrowPhase.Overlap(Shape!, other.Shape!, Rotation, other.Rotation, Position, other.Position);
    }

    /// <summary>Updates shape and bounds from the object's pose; true when it changed.</summary>
    internal bool UpdatePose()
    {
        if (shapePose == Owner.PoseVersion && Shape != null)
            return false;
        var isFirst = Shape == null;
        shapePose = Owner.PoseVersion;
        var matrix = Owner.WorldMatrix;
        var now = new Vector3(
            new Vector3(matrix.M11, matrix.M12, matrix.M13).Length(),
            new Vector3(matrix.M21, matrix.M22, matrix.M23).Length(),
            new Vector3(matrix.M31, matrix.M32, matrix.M33).Length()
        );
        if (Shape == null || Vector3.DistanceSquared(now, Scale) > 1e-6f)
        {
            Scale = Vector3.Max(now, new Vector3(0.001f));
            Shape = MakeShape(Scale);
        }
        Position = Vector3.Transform(Centre, matrix).ToJitter();
        Rotation = Owner.Rotation.ToJitter();
        if (isFirst)
            (LastPosition, LastRotation) = (Position, Rotation);
        Shape.CalculateBoundingBox(Rotation, Position, out var box);
        WorldBox = box;
        return true;
    }

    /// <summary>Has the shape rebuilt after a change of its size. Only triggers may change once they are in the world.</summary>
    private protected void InvalidateShape() => Shape = null;

    /// <summary>Creates the shape, centred on the origin, for an object of the given scale.</summary>
    internal abstract RigidBodyShape MakeShape(Vector3 scale);

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        UpdatePose();
        (LastPosition, LastRotation) = (Position, Rotation);
        World.Current.Physics.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Physics.Remove(this);
}
