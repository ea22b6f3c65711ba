using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace GreyBastion.Engine;

/// <summary>
/// A shape that others can meet: solid, or a trigger that only reports. Solid ones below a <see cref="Body"/> move with it;
/// the others are part of the level, and still follow their object when it is moved.
/// </summary>
public abstract class Collider : Behaviour
{
    private static readonly SphereShape dot = new(0.001f);

    private int shapePose = -1;

    /// <summary>The shape's middle in the object's space.</summary>
    public Vector3 Centre { get; init; }

    /// <summary>Whether it only reports what comes in and goes out.</summary>
    public bool IsTrigger { get; init; }

    /// <summary>Whether its whole way between two ticks counts, not only where it stands: for blades and bullets.</summary>
    public bool IsSwept { get; init; }

    /// <summary>The body that carries it; null for parts of the level.</summary>
    public Body? Body { get; internal set; }

    /// <summary>The box around it in the world.</summary>
    public (Vector3 Low, Vector3 High) Bounds
    {
        get
        {
            Resolve();
            return Span.AsVectors();
        }
    }

    /// <summary>How far its object and those above stretch it.</summary>
    internal Vector3 Scale { get; private set; } = Vector3.One;

    /// <summary>Its number in the order of entry; decides who of two triggers judges the pair.</summary>
    internal int Serial { get; set; }

    /// <summary>Colliders that it met as a trigger, or whose trigger it is in.</summary>
    internal List<Collider> Met { get; } = new(8);

    internal RigidBodyShape? Shape { get; private set; }

    internal JBoundingBox Span { get; private set; }

    /// <summary>Where the walk map believes it to be; null while it knows nothing of it.</summary>
    internal JBoundingBox? MappedSpan { get; set; }

    internal JVector Place { get; private set; }

    internal JQuaternion Turn { get; private set; } = JQuaternion.Identity;

    internal JVector LastPlace { get; set; }

    internal JQuaternion LastTurn { get; set; }

    /// <summary>The point of this shape that is nearest to a place in the world; the place itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        Resolve();
        var isApart = NarrowPhase.Distance(Shape!, dot, Turn, JQuaternion.Identity, Place, point.ToJitter(), out var own, out _, out _, out _);
        return isApart ? own.ToNumerics() : point;
    }

    /// <summary>Whether two shapes share any space right now.</summary>
    public bool Overlaps(Collider other)
    {
        Resolve();
        other.Resolve();
        return NarrowPhase.Overlap(Shape!, other.Shape!, Turn, other.Turn, Place, other.Place);
    }

    /// <summary>Brings shape and bounds in line with the object's pose.</summary>
    internal bool Resolve()
    {
        if (shapePose == Owner.PoseVersion && Shape != null)
            return false;
        var isFirst = Shape == null;
        shapePose = Owner.PoseVersion;
        var matrix = Owner.WorldMatrix;
        var now = new Vector3(
            new Vector3(matrix.M11, matrix.M12, matrix.M13).Length(),
            new Vector3(matrix.M21, matrix.M22, matrix.M23).Length(),
            new Vector3(matrix.M31, matrix.M32, matrix.M33).Length());
        if (Shape == null || Vector3.DistanceSquared(now, Scale) > 1e-6f)
        {
            Scale = Vector3.Max(now, new Vector3(0.001f));
            Shape = MakeShape(Scale);
        }
        Place = Vector3.Transform(Centre, matrix).ToJitter();
        Turn = Owner.Rotation.ToJitter();
        if (isFirst)
            (LastPlace, LastTurn) = (Place, Turn);
        Shape.CalculateBoundingBox(Turn, Place, out var box);
        Span = box;
        return true;
    }

    /// <summary>The shape about its own middle, for an object of the given scale.</summary>
    internal abstract RigidBodyShape MakeShape(Vector3 scale);

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Resolve();
        (LastPlace, LastTurn) = (Place, Turn);
        World.Current.Physics.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Physics.Remove(this);
}
