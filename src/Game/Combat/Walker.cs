namespace GreyBastion.Game;

/// <summary>Takes a fighter where his clips lead him. Otherwise only falls and blows move him.</summary>
public sealed class Walker : Behaviour
{
    private const float Grip = 0.86f, Flight = 0.97f, Still = 0.05f, ArmsLength = 0.9f;

    private Animator animator = null!;
    private Body body = null!;
    private Vector3 push;
    private float airTime;

    /// <summary>Pushes him along the floor, and off it if there is an upward part, in metres a second.</summary>
    public void Push(Vector3 way, float speed, float up = 0)
    {
        way.Y = 0;
        if (way.LengthSquared() < 1e-6f)
            return;
        push = Vector3.Normalize(way) * speed;
        if (up <= 0)
            return;
        body.Velocity = body.Velocity with { Y = up };
        airTime = 2 * up / -World.Current.Physics.Gravity.Y;
    }

    /// <summary>Multiplies the way that his clips make, so that a blow can reach farther than its step.</summary>
    public float Stride { get; set; } = 1;

    /// <summary>Where he shuffles besides, in metres a second.</summary>
    public Vector3 Drift { get; set; }

    /// <summary>Whom he fights. His own steps never take him closer than an arm's length.</summary>
    public SceneObject? Opponent { get => field.Alive(); set; }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        animator = Get<Animator>()!;
        body = Get<Body>()!;
        animator.MovesOwner = false;
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        var travel = animator.IsRunning ? animator.TravelThisTick : default;
        if (travel.Turn != 0)
            Owner.Heading += travel.Turn;
        body.Walk(KeepDistance(Vector3.Transform(travel.Way, Owner.Rotation) * Stride + Drift * Clock.Delta) + push * Clock.Delta);
        push *= (airTime -= Clock.Delta) > 0 ? Flight : Grip;
        if (push.LengthSquared() < Still * Still)
            push = Vector3.Zero;
    }

    private Vector3 KeepDistance(Vector3 way)
    {
        if (Opponent is not { } other)
            return way;
        var apart = (other.Position - Owner.Position) with { Y = 0 };
        var (distance, step) = (apart.Length(), Vector3.Dot(way, apart));
        return distance is > ArmsLength or < 0.01f || step <= 0 ? way : way - apart * (step / (distance * distance));
    }
}
