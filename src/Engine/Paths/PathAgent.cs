using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Finds its way to something and turns its object along it, around walls and other agents. Its legs are the animation's
/// business: it only moves the object by itself when it is given a speed.
/// </summary>
public class PathAgent : Behaviour
{
    private const float ElbowRoom = 1.1f, Touch = 0.9f;

    private static readonly WorldLocal<List<PathAgent>> agents = new(() => []);

    private readonly List<Vector3> corners = new(32);
    private double searchedAt = double.NegativeInfinity;
    private Vector3 goal;
    private Action<bool>? onFound;
    private CapsuleCollider? shape;

    /// <summary>What it follows by itself; null for nothing.</summary>
    public SceneObject? Destination { get => field.Alive(); set; }

    /// <summary>How near is near enough, in metres.</summary>
    public float StopDistance { get; set; } = 0.6f;

    /// <summary>How fast it turns, in degrees a second; 0 keeps it as it stands.</summary>
    public float TurnSpeed { get; set; } = 480;

    /// <summary>Metres a second that it moves by itself; at 0 the animation carries it.</summary>
    public float Speed { get; set; }

    /// <summary>Seconds between two looks for a way.</summary>
    public float SearchInterval { get; set; } = 0.5f;

    /// <summary>Whether it walks on its own in every tick. Off, somebody calls <see cref="Advance"/>.</summary>
    public bool IsAutomatic { get; set; } = true;

    /// <summary>Whether the goal is near enough.</summary>
    public bool HasArrived { get; private set; } = true;

    /// <summary>Whether the way leads all the way to the goal.</summary>
    public bool CanArrive { get; private set; } = true;

    /// <summary>Whether it has come as near as one gets, as before a shut gate. It waits there, facing the goal, until a way opens.</summary>
    public bool IsCutOff => !HasArrived && !CanArrive && corners.Count == 1 && Level(corners[0] - Owner.Position).Length() < ElbowRoom;

    /// <summary>Whether another agent stands right in its way.</summary>
    public bool IsBlocked { get; private set; }

    /// <summary>The point it heads for now.</summary>
    public Vector3 NextCorner => corners.Count > 0 ? corners[0] : Owner.Position;

    /// <summary>Seconds since it last looked for a way.</summary>
    public double SecondsSinceSearch => Clock.Now - searchedAt;

    private float Radius => (shape ??= Get<CapsuleCollider>())?.Radius ?? WalkMap.Ordinary;

    /// <summary>Goes to a point instead of following something; tells whether there is a way on the next tick.</summary>
    public void GoTo(Vector3 point, Action<bool>? found = null)
    {
        Destination = null;
        goal = point;
        HasArrived = false;
        onFound = found;
        searchedAt = double.NegativeInfinity;
    }

    /// <summary>Forgets where it was going.</summary>
    public void Halt()
    {
        Destination = null;
        corners.Clear();
        HasArrived = true;
    }

    /// <summary>One step of the way: looks for it when it is time, turns, and moves if it has a speed.</summary>
    public void Advance()
    {
        if (Destination is { } target)
        {
            goal = target.Position;
            HasArrived = false;
        }
        if (HasArrived)
            return;
        var here = Owner.Position;
        if (Level(goal - here).Length() <= StopDistance)
        {
            HasArrived = true;
            corners.Clear();
            Tell(true);
            return;
        }
        if (SecondsSinceSearch >= SearchInterval)
            Search(here);
        World.Current.WalkMap.Pass(here, corners, Radius);
        var way = Level((IsCutOff ? goal : NextCorner) - here);
        if (way.LengthSquared() < 1e-6f)
            return;
        way = Vector3.Normalize(way) + MakeRoom(here);
        Owner.Heading = Angles.Towards(Owner.Heading, Angles.Of(way), TurnSpeed * Clock.Delta);
        if (Speed > 0)
            Move(IsCutOff ? Vector3.Zero : Owner.Forward * Speed * Clock.Delta);
    }

    /// <summary>The way out of a throng: away from all agents who are nearer than that, the longer the nearer they are.</summary>
    protected Vector3 WayOut(float room)
    {
        var (here, way) = (Owner.Position, Vector3.Zero);
        foreach (var other in agents.Value)
            if (Level(here - other.Owner.Position) is var apart && apart.Length() is var distance && distance < room && distance > 1e-3f)
                way += apart / distance * (1 - distance / room);
        return way;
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

    private static Vector3 Level(Vector3 way) => way with { Y = 0 };

    private void Move(Vector3 step)
    {
        if (Get<Body>() is { } body)
            body.Walk(step);
        else
            Owner.Position += step;
    }

    private void Search(Vector3 here)
    {
        searchedAt = Clock.Now;
        var map = World.Current.WalkMap;
        if (map.IsStraight(here, goal, Radius))
        {
            corners.Clear();
            corners.Add(goal);
            CanArrive = true;
        }
        else
        {
            CanArrive = map.Find(here, goal, corners, Radius);
        }
        Tell(CanArrive);
    }

    private void Tell(bool isFound)
    {
        var told = onFound;
        onFound = null;
        told?.Invoke(isFound);
    }

    /// <summary>Leans away from agents close by, and a little to the right, so that two who meet don't block each other.</summary>
    private Vector3 MakeRoom(Vector3 here)
    {
        var lean = Vector3.Zero;
        IsBlocked = false;
        foreach (var other in agents.Value)
        {
            if (ReferenceEquals(other, this))
                continue;
            var apart = Level(here - other.Owner.Position);
            var distance = apart.Length();
            if (distance is > ElbowRoom or < 1e-3f || Vector3.Dot(apart, Owner.Forward) > 0.2f)
                continue;
            IsBlocked |= distance < Touch && Vector3.Dot(apart, Owner.Forward) < -0.8f * distance;
            lean += (apart / distance + Owner.Right * 0.4f) * (1 - distance / ElbowRoom);
        }
        return lean;
    }
}
