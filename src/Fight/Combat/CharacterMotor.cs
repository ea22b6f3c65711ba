namespace GreyBastion.Fight;

/// <summary>Moves a unit by root motion and knockback.</summary>
public sealed class CharacterMotor : Behaviour
{
    private const float GroundDamping = 0.86f,
        AirDamping = 0.97f,
        MinSpeed = 0.05f,
        MinOpponentDistance = 0.9f;

    private Animator animator = null!;
    private Body body = null!;
    private CapsuleCollider shape = null!;
    private Vector3 push;
    private float airTime,
        sinceSlope = float.MaxValue;
    private bool wasOnSlope,
        isPlayer;

    /// <summary>Knocks the unit back, and upwards if given, in metres a second.</summary>
    public void Push(Vector3 direction, float speed, float up = 0)
    {
        direction.Y = 0;
        if (direction.LengthSquared() < 1e-6f)
            return;
        push = Vector3.Normalize(direction) * speed;
        if (up <= 0)
            return;
        body.Velocity = body.Velocity with { Y = up };
        airTime = 2 * up / -World.Current.Physics.Gravity.Y;
    }

    /// <summary>Scales root motion, so that an attack can reach farther than its clip.</summary>
    public float RootMotionScale { get; set; } = 1;

    /// <summary>An extra velocity in metres a second.</summary>
    public Vector3 Drift { get; set; }

    /// <summary>The unit's opponent. Root motion never moves closer to it than arm's length.</summary>
    public SceneObject? Opponent
    {
        get => field.Alive();
        set;
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        animator = Get<Animator>()!;
        body = Get<Body>()!;
        shape = Get<CapsuleCollider>()!;
        animator.AppliesRootMotion = false;
        isPlayer = animator.UsesFootIk;
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        // Whoever is carried along a ladder or through a cut-scene has his place.
        animator.Walls = body.IsKinematic ? 0 : Layers.Room;
        var travel = animator.IsRunning ? animator.RootMotionThisTick : default;
        if (travel.Turn != 0)
            Owner.Heading += travel.Turn;
        var step =
            KeepDistance(Vector3.Transform(travel.Translation, Owner.Rotation) * RootMotionScale + Drift * Clock.Delta)
            + push * Clock.Delta;
        if (isPlayer && v3rdPersonCamera.instance is { } view && MissionRoom.instance is { } room)
            step = room.KeepRoomBehind(Owner.Position, step, Angles.Direction(view.mouseX));
        if (isPlayer && !body.IsKinematic)
            step = body.KeepOutOfGaps(step, shape, Layers.Obstacles);
        body.Walk(step);
        FollowSlope();
        push *= (airTime -= Clock.Delta) > 0 ? AirDamping : GroundDamping;
        if (push.LengthSquared() < MinSpeed * MinSpeed)
            push = Vector3.Zero;
    }

    /// <summary>Walks along steps at an even pace, without sliding down or hopping off their ends.</summary>
    private void FollowSlope()
    {
        const float Knee = 0.45f,
            Reach = 0.65f,
            Steepest = 0.75f,
            Level = 0.999f;
        var ground =
            airTime > 0 ? null : World.Current.Physics.Cast(Owner.Position + Vector3.UnitY * Knee, -Vector3.UnitY, Reach, Layers.Walls);
        var isOnSlope = ground is { Normal.Y: > Steepest and < Level };
        var velocity = body.Velocity;
        if (isOnSlope)
        {
            var normal = ground!.Value.Normal;
            var climb = -(normal.X * velocity.X + normal.Z * velocity.Z) / normal.Y;
            body.Velocity = velocity with { Y = climb - World.Current.Physics.Gravity.Y * Clock.Delta };
        }
        else if (wasOnSlope && ground != null)
        {
            body.Velocity = velocity with { Y = 0 };
        }
        wasOnSlope = isOnSlope;
        PlaceFeet(isOnSlope);
    }

    /// <summary>Others than the player place their feet only on and beside steps, which saves raycasts.</summary>
    private void PlaceFeet(bool isOnSlope)
    {
        const float Stride = 0.5f;
        if (isPlayer)
            return;
        sinceSlope = isOnSlope ? 0 : sinceSlope + Clock.Delta;
        animator.UsesFootIk = sinceSlope < Stride;
    }

    private Vector3 KeepDistance(Vector3 motion)
    {
        if (Opponent is not { } other)
            return motion;
        var apart = (other.Position - Owner.Position) with { Y = 0 };
        var (distance, step) = (apart.Length(), Vector3.Dot(motion, apart));
        return distance is > MinOpponentDistance or < 0.01f || step <= 0 ? motion : motion - apart * (step / (distance * distance));
    }
}
