using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Finds a path to a goal and steers its object along it, around walls and other agents. Root motion moves the object, unless the agent is
/// given a speed.
/// </summary>
public partial class PathAgent : Behaviour
{
    private const float AvoidanceRadius = 1.1f,
        BlockedDistance = 0.9f;

    private static readonly WorldLocal<List<PathAgent>> agents = new(() => []);

    private readonly List<Vector3> corners = new(32);
    private double searchedAt = double.NegativeInfinity;
    private Vector3 goal;
    private Action<bool>? onFound;
    private CapsuleCollider? shape;

    /// <summary>The object that it follows; null for none.</summary>
    public SceneObject? Destination
    {
        get => field.Alive();
        set;
    }

    /// <summary>The distance at which it has arrived, in metres.</summary>
    public float StopDistance { get; set; } = 0.6f;

    /// <summary>Its turn speed in degrees a second; 0 keeps its heading.</summary>
    public float TurnSpeed { get; set; } = 480;

    /// <summary>Its speed in metres a second; at 0 root motion moves it.</summary>
    public float Speed { get; set; }

    /// <summary>Seconds between two path searches.</summary>
    public float SearchInterval { get; set; } = 0.5f;

    /// <summary>Whether it advances every tick by itself. If not, the owner calls <see cref="Advance"/>.</summary>
    public bool IsAutomatic { get; set; } = true;

    /// <summary>Whether the goal is near enough.</summary>
    public bool HasArrived { get; private set; } = true;

    /// <summary>Whether the path reaches the goal.</summary>
    public bool CanArrive { get; private set; } = true;

    /// <summary>
    /// Whether it is at the end of a partial path, as before a closed gate. It waits there, facing the goal, until a path opens.
    /// </summary>
    public bool IsCutOff =>
        !HasArrived && !CanArrive && corners.Count == 1 && Flatten(corners[0] - Owner.Position).Length() < AvoidanceRadius;

    /// <summary>Whether another agent blocks it.</summary>
    public bool IsBlocked { get; private set; }

    /// <summary>The point it heads for now.</summary>
    public Vector3 NextCorner => corners.Count > 0 ? corners[0] : Owner.Position;

    /// <summary>Seconds since the last path search.</summary>
    public double SecondsSinceSearch => Clock.Unpaused - searchedAt;

    private float Radius => (shape ??= Get<CapsuleCollider>())?.Radius ?? WalkMap.DefaultRadius;

    /// <summary>Goes to a point. The callback is told on the next tick whether there is a path.</summary>
    public void GoTo(Vector3 point, Action<bool>? found = null)
    {
        Destination = null;
        goal = point;
        HasArrived = false;
        onFound = found;
        searchedAt = double.NegativeInfinity;
    }

    /// <summary>Clears its goal.</summary>
    public void Stop()
    {
        Destination = null;
        corners.Clear();
        HasArrived = true;
    }

    /// <summary>Runs one tick: searches for a path when due, turns, and moves if it has a speed.</summary>
    public void Advance()
    {
        if (Destination is { } target)
        {
            goal = target.Position;
            HasArrived = false;
        }
        if (HasArrived)
            return;
        var position = Owner.Position;
        if (Flatten(goal - position).Length() <= StopDistance)
        {
            HasArrived = true;
            corners.Clear();
            NotifyFound(true);
            return;
        }
        if (SecondsSinceSearch >= SearchInterval)
            Search(position);
        World.Current.WalkMap.DropPassedCorners(position, corners, Radius);
        var direction = Flatten((IsCutOff ? goal : NextCorner) - position);
        if (direction.LengthSquared() < 1e-6f)
            return;
        direction = Vector3.Normalize(direction) + Avoidance(position);
        Owner.Heading = Angles.Towards(Owner.Heading, Angles.Of(direction), TurnSpeed * Clock.Delta);
        if (Speed > 0)
            Move(IsCutOff ? Vector3.Zero : Owner.Forward * Speed * Clock.Delta);
    }

    /// <summary>The separation vector: away from all agents within the radius, stronger the nearer they are.</summary>
    protected Vector3 Separation(float radius)
    {
        var (position, direction) = (Owner.Position, Vector3.Zero);
        foreach (var other in agents.Value)
            if (
                Flatten(position - other.Owner.Position) is var apart
                && apart.Length() is var distance
                && distance < radius
                && distance > 1e-3f
            )
                direction += apart / distance * (1 - distance / radius);
        return direction;
    }

    /// <inheritdoc/>
    protected internal override void OnEnable() => agents.Value.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisable() => agents.Value.Remove(this);

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        if (IsAutomatic)
            Advance();
    }

    private static Vector3 Flatten(Vector3 direction) => direction with { Y = 0 };

    private void Move(Vector3 step)
    {
        if (Get<Body>() is { } body)
            body.Walk(step);
        else
            Owner.Position += step;
    }

    private void Search(Vector3 position)
    {
        searchedAt = Clock.Unpaused;
        var map = World.Current.WalkMap;
        if (map.IsStraight(position, goal, Radius))
        {
            corners.Clear();
            corners.Add(goal);
            CanArrive = true;
        }
        else
        {
            CanArrive = map.Find(position, goal, corners, Radius);
        }
        NotifyFound(CanArrive);
    }

    private void NotifyFound(bool isFound)
    {
        var callback = onFound;
        onFound = null;
        callback?.Invoke(isFound);
    }

    /// <summary>Steers away from nearby agents, and a little to the right, so that two who meet don't block each other.</summary>
    private Vector3 Avoidance(Vector3 position)
    {
        var steering = Vector3.Zero;
        IsBlocked = false;
        foreach (var other in agents.Value)
        {
            if (ReferenceEquals(other, this))
                continue;
            var apart = Flatten(position - other.Owner.Position);
            var distance = apart.Length();
            if (distance is > AvoidanceRadius or < 1e-3f || Vector3.Dot(apart, Owner.Forward) > 0.2f)
                continue;
            IsBlocked |= distance < BlockedDistance && Vector3.Dot(apart, Owner.Forward) < -0.8f * distance;
            steering += (apart / distance + Owner.Right * 0.4f) * (1 - distance / AvoidanceRadius);
        }
        return steering;
    }
}
