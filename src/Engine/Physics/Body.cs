using System.Numerics;
using System.Runtime.InteropServices;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace GreyBastion.Engine;

/// <summary>What a body may not do by itself.</summary>
public enum Freeze
{
    /// <summary>It moves and tumbles freely.</summary>
    Nothing,

    /// <summary>It moves but never turns: fighters.</summary>
    Rotation,

    /// <summary>It stays where it is.</summary>
    All,
}

/// <summary>Makes an object a solid thing with weight, out of all solid colliders on and below it.</summary>
public sealed class Body : Behaviour
{
    private readonly List<Collider> colliders = [];
    private Vector3 middle;
    private int knownPose = -1;
    private bool isKinematic, usesGravity = true;
    private Freeze freeze;
    private Vector3 startVelocity;

    /// <summary>In kilograms.</summary>
    public float Mass
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Rigid?.SetMassInertia(value);
            Apply(true);
        }
    } = 1;

    /// <summary>How much it grips what it touches.</summary>
    public float Friction { get; init; } = 0.5f;

    /// <summary>Whether only the game moves it, and nothing pushes it.</summary>
    public bool IsKinematic
    {
        get => isKinematic;
        set => Apply(isKinematic = value);
    }

    /// <summary>Whether it falls.</summary>
    public bool UsesGravity
    {
        get => usesGravity;
        set => Apply(usesGravity = value);
    }

    /// <summary>What it may not do by itself.</summary>
    public Freeze Freeze
    {
        get => freeze;
        set
        {
            freeze = value;
            Apply(true);
        }
    }

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity
    {
        get => Rigid?.Velocity.ToNumerics() ?? startVelocity;
        set
        {
            startVelocity = value;
            if (Rigid is not { MotionType: MotionType.Dynamic } rigid)
                return;
            rigid.SetActivationState(true);
            rigid.Velocity = value.ToJitter();
        }
    }

    /// <summary>How it tumbles: along the axis that it turns about, in degrees a second.</summary>
    public Vector3 Spin
    {
        get => (Rigid?.AngularVelocity.ToNumerics() ?? default) * float.RadiansToDegrees(1);
        set
        {
            if (Rigid is { MotionType: MotionType.Dynamic } rigid)
                rigid.AngularVelocity = (value * float.DegreesToRadians(1)).ToJitter();
        }
    }

    internal RigidBody? Rigid { get; private set; }

    internal ReadOnlySpan<Collider> Colliders => CollectionsMarshal.AsSpan(colliders);

    internal bool IsOutdated { get; set; } = true;

    /// <summary>Walks: takes it so far along the floor in the coming tick; what is in the way stops it, and it keeps falling.</summary>
    public void Walk(Vector3 way) => Velocity = new Vector3(way.X * Clock.Rate, Velocity.Y, way.Z * Clock.Rate);

    /// <summary>Pushes it once, in newton seconds.</summary>
    public void Push(Vector3 impulse) => Velocity += impulse / Mass;

    internal void Take(Collider collider)
    {
        colliders.Add(collider);
        collider.Body = this;
        IsOutdated = true;
    }

    internal void Drop(Collider collider)
    {
        colliders.Remove(collider);
        collider.Body = null;
        IsOutdated = true;
    }

    /// <summary>Hands what the game did to the library: new shapes, a new place.</summary>
    internal void Push(Physics physics)
    {
        if (IsOutdated)
            Build(physics);
        if (Rigid == null || knownPose == Owner.PoseVersion)
            return;
        var place = Owner.ToWorld(middle).ToJitter();
        if (Vector3.DistanceSquared(place.ToNumerics(), Rigid.Position.ToNumerics()) > 1e-10f)
            Rigid.Position = place;
        Rigid.Orientation = Owner.Rotation.ToJitter();
        Rigid.SetActivationState(true);
        knownPose = Owner.PoseVersion;
    }

    /// <summary>Moves the object to where the library took it.</summary>
    internal void Pull()
    {
        if (Rigid is not { MotionType: MotionType.Dynamic, IsActive: true })
            return;
        var turn = Rigid.Orientation.ToNumerics();
        if (freeze == Freeze.Nothing)
            Owner.Rotation = turn;
        var step = Rigid.Position.ToNumerics() - Owner.ToWorld(middle);
        if (step.LengthSquared() > 1e-12f)
            Owner.Position += step;
        knownPose = Owner.PoseVersion;
    }

    /// <inheritdoc/>
    protected internal override void OnEnable() => World.Current.Physics.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Physics.Remove(this);

    internal void Release(Physics physics)
    {
        startVelocity = Velocity;
        foreach (var collider in colliders.ToArray())
            Drop(collider);
        if (Rigid != null)
            physics.Forget(Rigid);
        Rigid = null;
    }

    private void Build(Physics physics)
    {
        IsOutdated = false;
        var velocity = Velocity;
        if (Rigid != null)
            physics.Forget(Rigid);
        Rigid = null;
        if (colliders.Count == 0)
            return;
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        foreach (var collider in colliders)
        {
            collider.Resolve();
            var (from, to) = collider.Bounds;
            (low, high) = (Vector3.Min(low, from), Vector3.Max(high, to));
        }
        middle = Owner.ToLocal((low + high) / 2);
        var turnBack = Quaternion.Inverse(Owner.Rotation);
        var place = Owner.ToWorld(middle);
        Rigid = physics.Library.CreateRigidBody();
        Rigid.Tag = colliders[0];
        Rigid.BeginCollide += physics.Touched;
        Rigid.Friction = Friction;
        Rigid.Position = place.ToJitter();
        Rigid.Orientation = Owner.Rotation.ToJitter();
        foreach (var collider in colliders)
        {
            var offset = Vector3.Transform(collider.Place.ToNumerics() - place, turnBack);
            var turn = Quaternion.Normalize(turnBack * collider.Turn.ToNumerics());
            var shape = collider.MakeShape(collider.Scale);
            var placed = offset.LengthSquared() < 1e-8f && MathF.Abs(turn.W) > 0.99999f
                ? shape
                : new TransformedShape(shape, offset.ToJitter(), JMatrix.CreateFromQuaternion(turn.ToJitter()));
            physics.Know(placed, collider);
            Rigid.AddShape(placed, MassInertiaUpdateMode.Preserve);
        }
        Rigid.SetMassInertia(Mass);
        Apply(true);
        Velocity = velocity;
        knownPose = Owner.PoseVersion;
    }

    private void Apply(bool _)
    {
        if (Rigid == null)
            return;
        Rigid.MotionType = isKinematic || freeze == Freeze.All ? MotionType.Kinematic : MotionType.Dynamic;
        Rigid.AffectedByGravity = usesGravity;
        Rigid.AllowedMotion = freeze == Freeze.Rotation ? MotionAxes.Linear : MotionAxes.All;
        if (Rigid.MotionType == MotionType.Kinematic)
            Rigid.Velocity = default;
        Rigid.SetActivationState(true);
    }
}
