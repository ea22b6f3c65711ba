using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace GreyBastion.Engine;

/// <summary>Bodies, triggers and casts of the running game. One thread, so that every run of the same game is the same.</summary>
public sealed class Physics : IBroadPhaseFilter, IDisposable
{
    /// <summary>Stronger than the real one, so that jumps and falls feel heavy.</summary>
    public static readonly Vector3 DefaultGravity = new(0, -50, 0);

    /// <summary>How far the corners of a loose thing move, in metres, before ways are led round it anew.</summary>
    private const float NoticedMove = 0.2f;

    private readonly List<Body> bodies = [];
    private readonly List<Collider> level = [];
    private readonly List<Collider> triggers = [];
    private readonly List<Collider> all = [];
    private readonly List<Collider> homeless = [];
    private readonly Dictionary<RigidBodyShape, Collider> owners = [];
    private readonly Dictionary<Collider, RigidBody> levelBodies = [];
    private readonly List<News> news = [];
    private readonly List<IDynamicTreeProxy> nearby = [];
    private readonly CapsuleShape pole = new(0.001f);
    private readonly uint[] ignored = new uint[32];
    private readonly DynamicTree.RayCastFilterPre rayFilter;
    private readonly DynamicTree.SweepCastFilterPre sweepFilter;
    private uint castLayers;
    private SceneObject? castExcept;
    private int lastSerial;

    internal Physics()
    {
        Library = new Jitter2.World { Gravity = DefaultGravity.ToJitter(), AllowDeactivation = true, SubstepCount = 1, SolveMode = Jitter2.SolveMode.Deterministic, BroadPhaseFilter = this };
        rayFilter = Counts;
        sweepFilter = Counts;
    }

    /// <summary>What pulls all bodies, in metres per second squared.</summary>
    public Vector3 Gravity
    {
        get => Library.Gravity.ToNumerics();
        set => Library.Gravity = value.ToJitter();
    }

    internal Jitter2.World Library { get; }

    /// <summary>Lets things on two layers pass through each other, or meet again.</summary>
    public void IgnoreLayers(int a, int b, bool isIgnored = true)
    {
        var (forA, forB) = (1u << b, 1u << a);
        ignored[a] = isIgnored ? ignored[a] | forA : ignored[a] & ~forA;
        ignored[b] = isIgnored ? ignored[b] | forB : ignored[b] & ~forB;
    }

    /// <summary>The first solid thing along a ray. Triggers are never met.</summary>
    /// <param name="from">Where it starts.</param>
    /// <param name="direction">Where it goes; of any length.</param>
    /// <param name="distance">How far it reaches, in metres.</param>
    /// <param name="layers">One bit for each layer that counts.</param>
    /// <param name="except">An object that is passed through, with everything below it.</param>
    public Hit? Cast(Vector3 from, Vector3 direction, float distance, uint layers = uint.MaxValue, SceneObject? except = null)
    {
        (castLayers, castExcept) = (layers, except);
        var way = Vector3.Normalize(direction);
        return Library.DynamicTree.RayCast(from.ToJitter(), way.ToJitter(), distance, rayFilter, null, out var met, out var normal, out var reach)
            ? new Hit(owners[(RigidBodyShape)met!], from + way * reach, normal.ToNumerics(), reach)
            : null;
    }

    /// <summary>The first solid thing that a ball would touch on its way.</summary>
    public Hit? CastBall(Vector3 from, float radius, Vector3 direction, float distance, uint layers = uint.MaxValue, SceneObject? except = null)
    {
        (castLayers, castExcept) = (layers, except);
        var way = Vector3.Normalize(direction);
        return Library.DynamicTree.SweepCastSphere(radius, from.ToJitter(), way.ToJitter(), distance, sweepFilter, null,
            out var met, out _, out var point, out var normal, out var reach)
            ? new Hit(owners[(RigidBodyShape)met!], point.ToNumerics(), normal.ToNumerics(), reach)
            : null;
    }

    /// <summary>All colliders, triggers included, that come within a ball.</summary>
    public void Near(Vector3 centre, float radius, List<Collider> found, uint layers = uint.MaxValue)
    {
        found.Clear();
        var ball = new SphereShape(radius);
        foreach (var collider in all)
        {
            collider.Resolve();
            var (low, high) = collider.Bounds;
            if ((layers >> collider.Owner.Layer & 1) != 0
                && Vector3.DistanceSquared(Vector3.Clamp(centre, low, high), centre) <= radius * radius
                && NarrowPhase.Overlap(collider.Shape!, ball, collider.Turn, JQuaternion.Identity, collider.Place, centre.ToJitter()))
                found.Add(collider);
        }
    }

    bool IBroadPhaseFilter.Filter(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
        a is not RigidBodyShape first || b is not RigidBodyShape second
        || !owners.TryGetValue(first, out var one) || !owners.TryGetValue(second, out var other)
        || !AreIgnored(one, other);

    /// <inheritdoc/>
    public void Dispose() => Library.Dispose();

    internal void Step()
    {
        Settle();
        foreach (var body in bodies)
            body.Push(this);
        Library.Step(Clock.Delta, false);
        foreach (var body in bodies)
            body.Pull();
        FindMeetings();
        foreach (var body in bodies)
            foreach (var collider in body.Colliders)
                if (collider.MappedSpan is not { } known || (known.Min - collider.Span.Min).Length() + (known.Max - collider.Span.Max).Length() > NoticedMove)
                    TellWalkers(collider, collider.Span);
        Report();
    }

    /// <summary>How far the next solid thing stands from an upright line, up to some distance. What lies below or above the line doesn't count.</summary>
    internal float RoomAround(Vector3 foot, float height, float most, uint layers)
    {
        const float Steep = 0.7f;
        (castLayers, castExcept, pole.Length) = (layers, null, height);
        nearby.Clear();
        Library.DynamicTree.Query(nearby, new JBoundingBox((foot - new Vector3(most, 0, most)).ToJitter(), (foot + new Vector3(most, height, most)).ToJitter()));
        var middle = (foot + Vector3.UnitY * (height / 2)).ToJitter();
        foreach (var proxy in nearby)
        {
            if (!Counts(proxy) || proxy is not RigidBodyShape { RigidBody: var rigid } shape)
                continue;
            if (!NarrowPhase.Distance(shape, pole, rigid.Orientation, JQuaternion.Identity, rigid.Position, middle, out _, out _, out var normal, out var distance))
                return 0;
            if (MathF.Abs(normal.Y) < Steep)
                most = MathF.Min(most, distance);
        }
        return most;
    }

    internal void Add(Collider collider)
    {
        collider.Serial = ++lastSerial;
        all.Add(collider);
        if (collider.IsTrigger)
            triggers.Add(collider);
        homeless.Add(collider);
    }

    internal void Remove(Collider collider)
    {
        all.Remove(collider);
        triggers.Remove(collider);
        homeless.Remove(collider);
        if (!collider.IsTrigger)
            collider.Body?.Drop(collider);
        collider.Body = null;
        TellWalkers(collider, null);
        if (levelBodies.Remove(collider, out var rigid))
        {
            level.Remove(collider);
            Forget(rigid);
        }
        foreach (var other in collider.Met)
            other.Met.Remove(collider);
        collider.Met.Clear();
    }

    internal void Add(Body body)
    {
        bodies.Add(body);
        foreach (var collider in body.Owner.AllBelow<Collider>())
            if (collider.IsRunning && !collider.IsTrigger && levelBodies.Remove(collider, out var rigid))
            {
                level.Remove(collider);
                Forget(rigid);
                homeless.Add(collider);
            }
    }

    internal void Remove(Body body)
    {
        bodies.Remove(body);
        foreach (var collider in body.Owner.AllBelow<Collider>())
            if (ReferenceEquals(collider.Body, body) && collider.IsRunning)
                homeless.Add(collider);
        body.Release(this);
    }

    /// <summary>Two solid bodies met; whoever is told hears it after the step.</summary>
    internal void Touched(Arbiter arbiter)
    {
        arbiter.Handle.Data.Friction = MathF.Sqrt(arbiter.Body1.Friction * arbiter.Body2.Friction);
        if (arbiter.Body1.Tag is not Collider one || arbiter.Body2.Tag is not Collider other)
            return;
        var touch = arbiter.Handle.Data.Contact0;
        var point = arbiter.Body1.Position + touch.RelativePosition1;
        Note(new(one, other, point.ToNumerics(), touch.Normal.ToNumerics()));
        Note(new(other, one, point.ToNumerics(), touch.Normal.ToNumerics()));
    }

    internal void Know(RigidBodyShape shape, Collider collider) => owners[shape] = collider;

    internal void Forget(RigidBody rigid)
    {
        foreach (var shape in rigid.Shapes)
            owners.Remove(shape);
        Library.Remove(rigid);
    }

    private static Body? BodyAbove(SceneObject? place)
    {
        for (; place != null; place = place.Parent)
            if (place.Get<Body>() is { IsRunning: true } body)
                return body;
        return null;
    }

    /// <summary>Tells the object of a collider, and the object of the body that carries it.</summary>
    private static void Tell(in News news)
    {
        Tell(news.Own.Owner, news);
        if (news.Own.Body.Alive()?.Owner is { } carrier && !ReferenceEquals(carrier, news.Own.Owner))
            Tell(carrier, news);
    }

    private static void Tell(SceneObject target, in News news)
    {
        for (var i = 0; i < target.Components.Count; i++)
            if (target.Components[i] is { IsRunning: true, IsDestroyed: false } component)
                try
                {
                    if (news.Contact is { } contact)
                        component.OnContactEnter(contact);
                    else if (news.IsEnter)
                        component.OnTriggerEnter(news.Own, news.Other);
                    else
                        component.OnTriggerExit(news.Own, news.Other);
                }
                catch (Exception error)
                {
                    Debug.LogError($"{target.Path} ({component.GetType().Name}): {error}");
                }
    }

    private void Note(in Contact contact)
    {
        if (contact.Own.Body == null)
            return;
        foreach (var item in news)
            if (item.Contact != null && ReferenceEquals(item.Own, contact.Own) && ReferenceEquals(item.Other, contact.Other))
                return;
        news.Add(new News(contact.Own, contact.Other, true, contact));
    }

    /// <summary>Gives every new collider to its body, or to the level.</summary>
    private void Settle()
    {
        foreach (var collider in homeless)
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
                body.Take(collider);
                continue;
            }
            collider.Resolve();
            level.Add(collider);
            levelBodies[collider] = MakeLevelBody(collider);
            TellWalkers(collider, collider.Span);
        }
        homeless.Clear();
        foreach (var collider in level)
        {
            if (!collider.Resolve())
                continue;
            var rigid = levelBodies[collider];
            rigid.Position = collider.Place;
            rigid.Orientation = collider.Turn;
            TellWalkers(collider, collider.Span);
        }
    }

    /// <summary>Tells the walk map where something solid was, and where it is now, if anywhere.</summary>
    private static void TellWalkers(Collider collider, JBoundingBox? span)
    {
        Tell(collider.MappedSpan);
        Tell(collider.MappedSpan = span);

        void Tell(JBoundingBox? box)
        {
            if (box?.AsVectors() is var (low, high))
                World.Current.WalkMap.Changed(collider.Owner.Layer, low, high);
        }
    }

    private RigidBody MakeLevelBody(Collider collider)
    {
        var rigid = Library.CreateRigidBody();
        rigid.Tag = collider;
        Know(collider.Shape!, collider);
        rigid.AddShape(collider.Shape!, MassInertiaUpdateMode.Preserve);
        rigid.MotionType = MotionType.Static;
        rigid.Position = collider.Place;
        rigid.Orientation = collider.Turn;
        return rigid;
    }

    private bool Counts(IDynamicTreeProxy proxy)
    {
        if (proxy is not RigidBodyShape shape || !owners.TryGetValue(shape, out var collider) || (castLayers >> collider.Owner.Layer & 1) == 0)
            return false;
        for (var above = castExcept == null ? null : collider.Owner; above != null; above = above.Parent)
            if (ReferenceEquals(above, castExcept))
                return false;
        return true;
    }

    private bool AreIgnored(Collider a, Collider b) => (ignored[a.Owner.Layer] >> b.Owner.Layer & 1) != 0;

    private void FindMeetings()
    {
        foreach (var collider in all)
            collider.Resolve();
        foreach (var trigger in triggers)
        {
            var span = trigger.IsSwept ? SweptSpan(trigger) : trigger.Span;
            foreach (var other in all)
            {
                if (ReferenceEquals(other, trigger) || trigger.Body != null && ReferenceEquals(trigger.Body, other.Body) || !IsJudge(trigger, other) || AreIgnored(trigger, other))
                    continue;
                var has = trigger.Met.Contains(other);
                var meets = !JBoundingBox.Disjoint(span, other.Span) && (trigger.IsSwept ? MeetsOnItsWay(trigger, other) : trigger.Overlaps(other));
                if (meets == has)
                    continue;
                if (meets)
                {
                    trigger.Met.Add(other);
                    other.Met.Add(trigger);
                }
                else
                {
                    trigger.Met.Remove(other);
                    other.Met.Remove(trigger);
                }
                news.Add(new News(trigger, other, meets));
            }
        }
        foreach (var trigger in triggers)
            (trigger.LastPlace, trigger.LastTurn) = (trigger.Place, trigger.Turn);
    }

    /// <summary>Of two triggers only one looks at the pair: the swept one, else the older.</summary>
    private static bool IsJudge(Collider trigger, Collider other) =>
        !other.IsTrigger || (trigger.IsSwept == other.IsSwept ? trigger.Serial < other.Serial : trigger.IsSwept);

    private static JBoundingBox SweptSpan(Collider trigger)
    {
        trigger.Shape!.CalculateBoundingBox(trigger.LastTurn, trigger.LastPlace, out var before);
        return new JBoundingBox(JVector.Min(before.Min, trigger.Span.Min), JVector.Max(before.Max, trigger.Span.Max));
    }

    /// <summary>Follows a fast shape from where it was to where it is, in steps no longer than half its thickness.</summary>
    private static bool MeetsOnItsWay(Collider trigger, Collider other)
    {
        var size = trigger.Span.Max - trigger.Span.Min;
        var thickness = MathF.Max(0.05f, MathF.Min(size.X, MathF.Min(size.Y, size.Z)));
        var (from, to) = (trigger.LastTurn.ToNumerics(), trigger.Turn.ToNumerics());
        var reach = size.Length() / 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(from, to)), 0, 1)) * 2;
        var steps = Math.Clamp((int)MathF.Ceiling(((trigger.Place - trigger.LastPlace).Length() + reach) / (thickness / 2)), 1, 24);
        for (var i = 1; i <= steps; i++)
        {
            var t = i / (float)steps;
            var place = trigger.LastPlace + t * (trigger.Place - trigger.LastPlace);
            var turn = Quaternion.Slerp(from, to, t).ToJitter();
            if (NarrowPhase.Overlap(trigger.Shape!, other.Shape!, turn, other.Turn, place, other.Place))
                return true;
        }
        return false;
    }

    private void Report()
    {
        for (var i = 0; i < news.Count; i++)
        {
            var item = news[i];
            if (!item.Own.IsRunning || !item.Other.IsRunning)
                continue;
            Tell(item);
            if (item.Contact == null)
                Tell(item with { Own = item.Other, Other = item.Own });
        }
        news.Clear();
    }

    private readonly record struct News(Collider Own, Collider Other, bool IsEnter, Contact? Contact = null);
}
