using System.Numerics;
using System.Runtime.InteropServices;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace GreyBastion.Engine;

/// <summary>Constraints on a body's motion.</summary>
public enum Freeze
{
    /// <summary>It moves and tumbles freely.</summary>
    Nothing,

    /// <summary>It moves but never turns: fighters.</summary>
    Rotation,

    /// <summary>It stays where it is.</summary>
    All,
}

/// <summary>A rigid body, made of all solid colliders on and below its object.</summary>
public sealed class Body : Behaviour
{
    private readonly List<Collider> colliders = [];
    private Vector3 centre;
    private int knownPose = -1;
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
            Constrain();
        }
    } = 1;

    /// <summary>Its friction coefficient.</summary>
    public float Friction { get; init; } = 0.5f;

    /// <summary>Whether only the game moves it, and nothing pushes it.</summary>
    public bool IsKinematic
    {
        get;
        set
        {
            field = value;
            Constrain();
        }
    }

    /// <summary>Whether it falls.</summary>
    public bool UsesGravity
    {
        get;
        set
        {
            field = value;
            Constrain();
        }
    } = true;

    /// <summary>Its motion constraints.</summary>
    public Freeze Freeze
    {
        get;
        set
        {
            field = value;
            Constrain();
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

    /// <summary>Its angular velocity: along the axis, in degrees a second.</summary>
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

    internal bool IsDirty { get; set; } = true;

    /// <summary>Moves it horizontally by an offset in the next tick; obstacles stop it, and gravity still applies.</summary>
    public void Walk(Vector3 offset) => Velocity = new Vector3(offset.X * Clock.Rate, Velocity.Y, offset.Z * Clock.Rate);

    /// <summary>
    /// Ends a step where it would press an upright body between obstacles, and lets it slide along them. Contacts alone give way there: a run
    /// gets a body into a gap that it can't walk out of.
    /// </summary>
    /// <param name="step">The step, in metres.</param>
    /// <param name="shape">The body's shape.</param>
    /// <param name="layers">The layers of the obstacles.</param>
    public Vector3 KeepOutOfGaps(Vector3 step, CapsuleCollider shape, uint layers) =>
        World.Current.Physics.Slide(
            Owner.Position + Vector3.UnitY * shape.Radius,
            shape.Height - 2 * shape.Radius,
            shape.Radius,
            step,
            layers
        );

    internal void AddCollider(Collider collider)
    {
        colliders.Add(collider);
        collider.Body = this;
        IsDirty = true;
    }

    internal void RemoveCollider(Collider collider)
    {
        colliders.Remove(collider);
        collider.Body = null;
        IsDirty = true;
    }

    /// <summary>Copies changed shapes and the pose to the physics library.</summary>
    internal void SyncToSimulation(Physics physics)
    {
        if (IsDirty)
            Build(physics);
        if (Rigid == null || knownPose == Owner.PoseVersion)
            return;
        var position = Owner.ToWorld(centre).ToJitter();
        if (Vector3.DistanceSquared(position.ToNumerics(), Rigid.Position.ToNumerics()) > 1e-10f)
            Rigid.Position = position;
        Rigid.Orientation = Owner.Rotation.ToJitter();
        Rigid.SetActivationState(true);
        knownPose = Owner.PoseVersion;
    }

    /// <summary>Copies the simulated pose back to the object.</summary>
    internal void SyncFromSimulation()
    {
        if (Rigid is not { MotionType: MotionType.Dynamic, IsActive: true })
            return;
        var rotation = Rigid.Orientation.ToNumerics();
        if (Freeze == Freeze.Nothing)
            Owner.Rotation = rotation;
        var step = Rigid.Position.ToNumerics() - Owner.ToWorld(centre);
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
            RemoveCollider(collider);
        if (Rigid != null)
            physics.RemoveRigidBody(Rigid);
        Rigid = null;
    }

    private void Build(Physics physics)
    {
        IsDirty = false;
        var velocity = Velocity;
        if (Rigid != null)
            physics.RemoveRigidBody(Rigid);
        Rigid = null;
        if (colliders.Count == 0)
            return;
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        foreach (var collider in colliders)
        {
            collider.UpdatePose();
            var (from, to) = collider.Bounds;
            (low, high) = (Vector3.Min(low, from), Vector3.Max(high, to));
        }
        centre = Owner.ToLocal((low + high) / 2);
        var inverseRotation = Quaternion.Inverse(Owner.Rotation);
        var position = Owner.ToWorld(centre);
        Rigid = physics.Simulation.CreateRigidBody();
        Rigid.Tag = colliders[0];
        Rigid.BeginCollide += physics.OnCollision;
        Rigid.Friction = Friction;
        Rigid.Position = position.ToJitter();
        Rigid.Orientation = Owner.Rotation.ToJitter();
        foreach (var collider in colliders)
        {
            var offset = Vector3.Transform(collider.Position.ToNumerics() - position, inverseRotation);
            var rotation = Quaternion.Normalize(inverseRotation * collider.Rotation.ToNumerics());
            var shape = collider.MakeShape(collider.Scale);
            var placed =
                offset.LengthSquared() < 1e-8f && MathF.Abs(rotation.W) > 0.99999f
                    ? shape
                    : new TransformedShape(shape, offset.ToJitter(), JMatrix.CreateFromQuaternion(rotation.ToJitter()));
            physics.RegisterShape(placed, collider);
            Rigid.AddShape(placed, MassInertiaUpdateMode.Preserve);
        }
        Rigid.SetMassInertia(Mass);
        Constrain();
        Velocity = velocity;
        knownPose = Owner.PoseVersion;
    }

    /// <summary>Hands the constraints on its motion to the physics library.</summary>
    private void Constrain()
    {
        if (Rigid == null)
            return;
        Rigid.MotionType = IsKinematic || Freeze == Freeze.All ? MotionType.Kinematic : MotionType.Dynamic;
        Rigid.AffectedByGravity = UsesGravity;
        Rigid.AllowedMotion = Freeze == Freeze.Rotation ? MotionAxes.Linear : MotionAxes.All;
        if (Rigid.MotionType == MotionType.Kinematic)
            Rigid.Velocity = default;
        Rigid.SetActivationState(true);
    }
}
