using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace GreyBastion.Engine;

/// <summary>Bodies, triggers and casts of the running game. Single-threaded, so that it is deterministic.</summary>
public sealed class Physics : IBroadPhaseFilter, IDisposable
{
    /// <summary>Stronger than the real one, so that jumps and falls feel heavy.</summary>
    public static readonly Vector3 DefaultGravity = new(0, -50, 0);

    /// <summary>How far a dynamic collider moves, in metres, before the walk map is updated.</summary>
    private const float WalkMapTolerance = 0.2f;

    private readonly List<Body> bodies = [];
    private readonly List<Collider> statics = [];
    private readonly List<Collider> triggers = [];
    private readonly List<Collider> all = [];
    private readonly List<Collider> unassigned = [];
    private readonly Dictionary<RigidBodyShape, Collider> owners = [];
    private readonly Dictionary<Collider, RigidBody> staticBodies = [];
    private readonly List<PhysicsEvent> events = [];
    private readonly List<IDynamicTreeProxy> nearby = [];
    private readonly List<(Vector3 Away, float Distance)> walls = [];
    private readonly CapsuleShape probe = new(0.001f);
    private readonly uint[] ignored = new uint[32];
    private readonly DynamicTree.RayCastFilterPre rayFilter;
    private readonly DynamicTree.SweepCastFilterPre sweepFilter;
    private uint castLayers;
    private SceneObject? castExcept;
    private int lastSerial;

    internal Physics()
    {
        Simulation = new Jitter2.World
        {
            Gravity = DefaultGravity.ToJitter(),
            AllowDeactivation = true,
            SubstepCount = 1,
            SolveMode = Jitter2.SolveMode.Deterministic,
            BroadPhaseFilter = this,
        };
        rayFilter = PassesFilter;
        sweepFilter = PassesFilter;
    }

    /// <summary>Gravity, in metres per second squared.</summary>
    public Vector3 Gravity
    {
        get => Simulation.Gravity.ToNumerics();
        set => Simulation.Gravity = value.ToJitter();
    }

    internal Jitter2.World Simulation { get; }

    /// <summary>Turns collisions between two layers off or on.</summary>
    public void IgnoreLayers(int a, int b, bool isIgnored = true)
    {
        var (forA, forB) = (1u << b, 1u << a);
        ignored[a] = isIgnored ? ignored[a] | forA : ignored[a] & ~forA;
        ignored[b] = isIgnored ? ignored[b] | forB : ignored[b] & ~forB;
    }

    /// <summary>The first solid collider along a ray. Triggers are ignored.</summary>
    /// <param name="from">Where it starts.</param>
    /// <param name="direction">Where it goes; of any length.</param>
    /// <param name="distance">How far it reaches, in metres.</param>
    /// <param name="layers">One bit for each layer that counts.</param>
    /// <param name="except">An object that is passed through, with everything below it.</param>
    public Hit? Cast(Vector3 from, Vector3 direction, float distance, uint layers = uint.MaxValue, SceneObject? except = null)
    {
        (castLayers, castExcept) = (layers, except);
        var unit = Vector3.Normalize(direction);
        return Simulation.DynamicTree.RayCast(
            from.ToJitter(),
            unit.ToJitter(),
            distance,
            rayFilter,
            null,
            out var hit,
            out var normal,
            out var length
        )
            ? new Hit(owners[(RigidBodyShape)hit!], from + unit * length, normal.ToNumerics(), length)
            : null;
    }

    /// <summary>The first solid collider that a moving sphere would touch.</summary>
    public Hit? SphereCast(
        Vector3 from,
        float radius,
        Vector3 direction,
        float distance,
        uint layers = uint.MaxValue,
        SceneObject? except = null
    )
    {
        (castLayers, castExcept) = (layers, except);
        var unit = Vector3.Normalize(direction);
        return Simulation.DynamicTree.SweepCastSphere(
            radius,
            from.ToJitter(),
            unit.ToJitter(),
            distance,
            sweepFilter,
            null,
            out var hit,
            out _,
            out var point,
            out var normal,
            out var length
        )
            ? new Hit(owners[(RigidBodyShape)hit!], point.ToNumerics(), -normal.ToNumerics(), length)
            : null;
    }

    bool IBroadPhaseFilter.Filter(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
        a is not RigidBodyShape first
        || b is not RigidBodyShape second
        || !owners.TryGetValue(first, out var one)
        || !owners.TryGetValue(second, out var other)
        || !AreIgnored(one, other);

    /// <inheritdoc/>
    public void Dispose() => Simulation.Dispose();

    internal void Step()
    {
        AssignColliders();
        foreach (var body in bodies)
            body.SyncToSimulation(this);
        Simulation.Step(Clock.Delta, false);
        foreach (var body in bodies)
            body.SyncFromSimulation();
        FindOverlaps();
        foreach (var body in bodies)
        foreach (var collider in body.Colliders)
            if (
                collider.ReportedBox is not { } known
                || (known.Min - collider.WorldBox.Min).Length() + (known.Max - collider.WorldBox.Max).Length() > WalkMapTolerance
            )
                UpdateWalkMap(collider, collider.WorldBox);
        DispatchEvents();
    }

    /// <summary>
    /// The distance from a vertical segment to the nearest solid collider, up to a maximum. What lies below or above the segment doesn't
    /// count.
    /// </summary>
    internal float Clearance(Vector3 foot, float height, float maximum, uint layers)
    {
        const float Steep = 0.7f,
            FootOfRamp = 0.16f;
        var middle = FindNearby(foot, height, new Vector3(maximum, 0, maximum), layers);
        foreach (var proxy in nearby)
        {
            if (!PassesFilter(proxy) || proxy is not RigidBodyShape { RigidBody: var rigid } shape)
                continue;
            if (
                !NarrowPhase.Distance(
                    shape,
                    probe,
                    rigid.Orientation,
                    JQuaternion.Identity,
                    rigid.Position,
                    middle,
                    out var nearest,
                    out _,
                    out var normal,
                    out var distance
                )
            )
                return 0;
            if (MathF.Abs(normal.Y) < Steep && nearest.Y > foot.Y - FootOfRamp)
                maximum = MathF.Min(maximum, distance);
        }
        return maximum;
    }

    /// <summary>
    /// Shortens and turns a level step so that an upright capsule comes no closer to any obstacle than it may. Between two that leave no way,
    /// it stays where it is.
    /// </summary>
    /// <param name="foot">The lower end of its axis.</param>
    /// <param name="height">The length of its axis.</param>
    /// <param name="radius">Its radius.</param>
    /// <param name="step">The step, in metres.</param>
    /// <param name="layers">The layers of the obstacles.</param>
    internal Vector3 Slide(Vector3 foot, float height, float radius, Vector3 step, uint layers)
    {
        const int Rounds = 8;
        const float Give = 0.015f,
            Level = 0.05f,
            Tolerance = 1e-4f;
        walls.Clear();
        var middle = FindNearby(foot, height, new Vector3(radius + step.Length()), layers);
        foreach (var proxy in nearby)
            if (
                PassesFilter(proxy)
                && proxy is RigidBodyShape { RigidBody: var rigid } shape
                && NarrowPhase.Distance(
                    shape,
                    probe,
                    rigid.Orientation,
                    JQuaternion.Identity,
                    rigid.Position,
                    middle,
                    out var nearest,
                    out var own,
                    out _,
                    out var distance
                )
                // It walks up whatever is lower.
                && nearest.Y > foot.Y - Level
                && nearest.Y < foot.Y + height + Level
                && distance > Tolerance
            )
                walls.Add(((own - nearest).ToNumerics() / distance, distance));
        // Once it is pressed into one of them, it may not come nearer to those on the other side either, or it would be handed through.
        var isPressed = false;
        foreach (var (_, distance) in walls)
            isPressed |= distance < radius - 2 * Give;
        for (var round = 0; round < Rounds; round++)
        {
            var isFree = true;
            foreach (var (away, distance) in walls)
            {
                var room = isPressed && distance < radius + Give ? 0 : MathF.Max(0, distance - radius + Give);
                if (Vector3.Dot(step, away) + room is < -Tolerance and var missing)
                {
                    step -= away * missing;
                    isFree = false;
                }
            }
            if (isFree)
                return step;
        }
        return Vector3.Zero;
    }

    /// <summary>Gathers what may be within reach of an upright segment, and makes the probe as long as that.</summary>
    /// <returns>The middle of the segment.</returns>
    private JVector FindNearby(Vector3 foot, float height, Vector3 reach, uint layers)
    {
        (castLayers, castExcept, probe.Length) = (layers, null, height);
        nearby.Clear();
        Simulation.DynamicTree.Query(
            nearby,
            new JBoundingBox((foot - reach).ToJitter(), (foot + Vector3.UnitY * height + reach).ToJitter())
        );
        return (foot + Vector3.UnitY * (height / 2)).ToJitter();
    }

    internal void Add(Collider collider)
    {
        collider.Serial = ++lastSerial;
        all.Add(collider);
        if (collider.IsTrigger)
            triggers.Add(collider);
        unassigned.Add(collider);
    }

    internal void Remove(Collider collider)
    {
        all.Remove(collider);
        triggers.Remove(collider);
        unassigned.Remove(collider);
        if (!collider.IsTrigger)
            collider.Body?.RemoveCollider(collider);
        collider.Body = null;
        UpdateWalkMap(collider, null);
        if (staticBodies.Remove(collider, out var rigid))
        {
            statics.Remove(collider);
            RemoveRigidBody(rigid);
        }
        foreach (var other in collider.Overlapping)
            other.Overlapping.Remove(collider);
        collider.Overlapping.Clear();
    }

    internal void Add(Body body)
    {
        bodies.Add(body);
        foreach (var collider in body.Owner.AllBelow<Collider>())
            if (collider.IsRunning && !collider.IsTrigger && staticBodies.Remove(collider, out var rigid))
            {
                statics.Remove(collider);
                RemoveRigidBody(rigid);
                unassigned.Add(collider);
            }
    }

    internal void Remove(Body body)
    {
        bodies.Remove(body);
        foreach (var collider in body.Owner.AllBelow<Collider>())
            if (ReferenceEquals(collider.Body, body) && collider.IsRunning)
                unassigned.Add(collider);
        body.Release(this);
    }

    /// <summary>Queues the contact of two bodies, to be reported after the step.</summary>
    internal void OnCollision(Arbiter arbiter)
    {
        arbiter.Handle.Data.Friction = MathF.Sqrt(arbiter.Body1.Friction * arbiter.Body2.Friction);
        if (arbiter.Body1.Tag is not Collider one || arbiter.Body2.Tag is not Collider other)
            return;
        var touch = arbiter.Handle.Data.Contact0;
        var point = arbiter.Body1.Position + touch.RelativePosition1;
        QueueContact(new(one, other, point.ToNumerics(), touch.Normal.ToNumerics()));
        QueueContact(new(other, one, point.ToNumerics(), touch.Normal.ToNumerics()));
    }

    internal void RegisterShape(RigidBodyShape shape, Collider collider) => owners[shape] = collider;

    internal void RemoveRigidBody(RigidBody rigid)
    {
        foreach (var shape in rigid.Shapes)
            owners.Remove(shape);
        Simulation.Remove(rigid);
    }

    private static Body? BodyAbove(SceneObject? node)
    {
        for (; node != null; node = node.Parent)
            if (node.Get<Body>() is { IsRunning: true } body)
                return body;
        return null;
    }

    /// <summary>Sends an event to the collider's object, and to the object of its body.</summary>
    private static void Dispatch(in PhysicsEvent item)
    {
        Dispatch(item.Own.Owner, item);
        if (item.Own.Body.Alive()?.Owner is { } carrier && !ReferenceEquals(carrier, item.Own.Owner))
            Dispatch(carrier, item);
    }

    private static void Dispatch(SceneObject target, in PhysicsEvent item)
    {
        for (var i = 0; i < target.Components.Count; i++)
            if (target.Components[i] is { IsRunning: true, IsDestroyed: false } component)
                try
                {
                    if (item.Contact is { } contact)
                        component.OnContactEnter(contact);
                    else if (item.IsEnter)
                        component.OnTriggerEnter(item.Own, item.Other);
                    else
                        component.OnTriggerExit(item.Own, item.Other);
                }
                catch (Exception error)
                {
                    Debug.LogException($"{target.Path} ({component.GetType().Name})", error);
                }
    }

    private void QueueContact(in Contact contact)
    {
        if (contact.Own.Body == null)
            return;
        foreach (var item in events)
            if (item.Contact != null && ReferenceEquals(item.Own, contact.Own) && ReferenceEquals(item.Other, contact.Other))
                return;
        events.Add(new PhysicsEvent(contact.Own, contact.Other, true, contact));
    }

    /// <summary>Assigns every new collider to its body, or makes it static.</summary>
    private void AssignColliders()
    {
        foreach (var collider in unassigned)
        {
            if (!collider.IsRunning)
                continue;
            var body = BodyAbove(collider.Owner);
            if (collider.IsTrigger)
            {
                collider.Body = body;
                continue;
            }
            if (body != null)
            {
                body.AddCollider(collider);
                continue;
            }
            collider.UpdatePose();
            statics.Add(collider);
            staticBodies[collider] = MakeStaticBody(collider);
            UpdateWalkMap(collider, collider.WorldBox);
        }
        unassigned.Clear();
        foreach (var collider in statics)
        {
            if (!collider.UpdatePose())
                continue;
            var rigid = staticBodies[collider];
            rigid.Position = collider.Position;
            rigid.Orientation = collider.Rotation;
            UpdateWalkMap(collider, collider.WorldBox);
        }
    }

    /// <summary>Invalidates the walk map at a collider's old and new bounds.</summary>
    private static void UpdateWalkMap(Collider collider, JBoundingBox? bounds)
    {
        Invalidate(collider.ReportedBox);
        Invalidate(collider.ReportedBox = bounds);

        void Invalidate(JBoundingBox? box)
        {
            if (box?.AsVectors() is var (low, high))
                World.Current.WalkMap.Invalidate(collider.Owner.Layer, low, high);
        }
    }

    private RigidBody MakeStaticBody(Collider collider)
    {
        var rigid = Simulation.CreateRigidBody();
        rigid.Tag = collider;
        RegisterShape(collider.Shape!, collider);
        rigid.AddShape(collider.Shape!, MassInertiaUpdateMode.Preserve);
        rigid.MotionType = MotionType.Static;
        rigid.Position = collider.Position;
        rigid.Orientation = collider.Rotation;
        return rigid;
    }

    private bool PassesFilter(IDynamicTreeProxy proxy)
    {
        if (
            proxy is not RigidBodyShape shape
            || !owners.TryGetValue(shape, out var collider)
            || (castLayers >> collider.Owner.Layer & 1) == 0
        )
            return false;
        for (var above = castExcept == null ? null : collider.Owner; above != null; above = above.Parent)
            if (ReferenceEquals(above, castExcept))
                return false;
        return true;
    }

    private bool AreIgnored(Collider a, Collider b) => (ignored[a.Owner.Layer] >> b.Owner.Layer & 1) != 0;

    private void FindOverlaps()
    {
        foreach (var collider in all)
            collider.UpdatePose();
        foreach (var trigger in triggers)
        {
            var bounds = trigger.IsSwept ? SweptBounds(trigger) : trigger.WorldBox;
            foreach (var other in all)
            {
                if (
                    ReferenceEquals(other, trigger)
                    || trigger.Body != null && ReferenceEquals(trigger.Body, other.Body)
                    || !TestsPair(trigger, other)
                    || AreIgnored(trigger, other)
                )
                    continue;
                var didOverlap = trigger.Overlapping.Contains(other);
                var overlaps =
                    !JBoundingBox.Disjoint(bounds, other.WorldBox)
                    && (trigger.IsSwept ? SweepOverlaps(trigger, other) : trigger.Overlaps(other));
                if (overlaps == didOverlap)
                    continue;
                if (overlaps)
                {
                    trigger.Overlapping.Add(other);
                    other.Overlapping.Add(trigger);
                }
                else
                {
                    trigger.Overlapping.Remove(other);
                    other.Overlapping.Remove(trigger);
                }
                events.Add(new PhysicsEvent(trigger, other, overlaps));
            }
        }
        foreach (var trigger in triggers)
            (trigger.LastPosition, trigger.LastRotation) = (trigger.Position, trigger.Rotation);
    }

    /// <summary>Of two triggers only one tests the pair: the swept one, else the older.</summary>
    private static bool TestsPair(Collider trigger, Collider other) =>
        !other.IsTrigger || (trigger.IsSwept == other.IsSwept ? trigger.Serial < other.Serial : trigger.IsSwept);

    private static JBoundingBox SweptBounds(Collider trigger)
    {
        trigger.Shape!.CalculateBoundingBox(trigger.LastRotation, trigger.LastPosition, out var before);
        return new JBoundingBox(JVector.Min(before.Min, trigger.WorldBox.Min), JVector.Max(before.Max, trigger.WorldBox.Max));
    }

    /// <summary>Follows a fast shape from where it was to where it is, in steps no longer than half its thickness.</summary>
    private static bool SweepOverlaps(Collider trigger, Collider other)
    {
        var size = trigger.WorldBox.Max - trigger.WorldBox.Min;
        var thickness = MathF.Max(0.05f, MathF.Min(size.X, MathF.Min(size.Y, size.Z)));
        var (from, to) = (trigger.LastRotation.ToNumerics(), trigger.Rotation.ToNumerics());
        var reach = size.Length() / 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(from, to)), 0, 1)) * 2;
        var steps = Math.Clamp((int)MathF.Ceiling(((trigger.Position - trigger.LastPosition).Length() + reach) / (thickness / 2)), 1, 24);
        for (var i = 1; i <= steps; i++)
        {
            var t = i / (float)steps;
            var position = trigger.LastPosition + t * (trigger.Position - trigger.LastPosition);
            var rotation = Quaternion.Slerp(from, to, t).ToJitter();
            if (NarrowPhase.Overlap(trigger.Shape!, other.Shape!, rotation, other.Rotation, position, other.Position))
                return true;
        }
        return false;
    }

    private void DispatchEvents()
    {
        for (var i = 0; i < events.Count; i++)
        {
            var item = events[i];
            if (!item.Own.IsRunning || !item.Other.IsRunning)
                continue;
            Dispatch(item);
            if (item.Contact == null)
                Dispatch(item with { Own = item.Other, Other = item.Own });
        }
        events.Clear();
    }

    private readonly record struct PhysicsEvent(Collider Own, Collider Other, bool IsEnter, Contact? Contact = null);
}
