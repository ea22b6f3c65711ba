namespace GreyBastion.Game;

/// <summary>How it gets about. The clips carry it; this says where it turns, which of them play, and how fast.</summary>
public abstract partial class EnemyAIController
{
    private const float FarthestWander = 5, StepsOnTheSpot = -1, ShiftOfGait = 0.12f, FarToTurn = 25;
    private const float OwnSpace = 1.4f, MostDrift = 1.1f, ShuffleFrom = 0.4f;

    private float speedLimit, gait;
    private double walkedOffAt;

    /// <summary>Whether its feet obey it, and not a blow or a fall.</summary>
    protected virtual bool CanSteer => animatorHandler.IsPlaying("Run") || animatorHandler.IsPlaying("Idle");

    /// <summary>Seconds that its blow needs until it hurts; 0 when no blow is on its way.</summary>
    private float WindUp => IsStriking && animatorHandler.CurrentClip is { Events: [var first, ..] } clip && animatorHandler.StateTime < first.At ? first.At * clip.Length : 0;

    /// <summary>Stands where it is.</summary>
    protected void StopMove() => animatorHandler.Set("Run", false);

    /// <summary>Runs at its target.</summary>
    protected void RunToTarget(float pace = 1) => RunTo(targetDetector?.Owner, pace);

    /// <summary>Runs to something, as fast as usual or a multiple of that.</summary>
    protected void RunTo(SceneObject? goal, float pace = 1)
    {
        Destination = goal;
        ResetAnimatorValue();
        Go(runSpeed * pace, 1);
    }

    /// <summary>Chooses a place near home to stroll to.</summary>
    protected void BeginWalk()
    {
        walkedOffAt = Clock.Now;
        if (Destination == null)
            GoTo(RandRunPosition());
    }

    /// <summary>Strolls on; false when it is there, or has walked for so many seconds.</summary>
    protected bool Walk(float seconds)
    {
        if (HasArrived || Clock.Now >= walkedOffAt + seconds)
            return false;
        ResetAnimatorValue();
        Go(walkSpeed, 0);
        return true;
    }

    /// <summary>Goes home; false when it is there.</summary>
    protected bool WalkHome(float near)
    {
        if (Vector3.Distance(Owner.Position, spawnPosition) <= near)
            return false;
        if (SecondsSinceSearch > SearchInterval)
            GoTo(spawnPosition);
        ResetAnimatorValue();
        Go(walkSpeed, 0);
        return true;
    }

    /// <summary>Turns a part of the way to its target; if that is far, its feet step round with it.</summary>
    protected void TurnToTarget(float part, bool isOnFoot = false)
    {
        var way = Angles.Between(Owner.Heading, TargetHeading);
        Owner.Heading += way * part;
        if (isOnFoot && MathF.Abs(way) > FarToTurn)
            Go(0, StepsOnTheSpot);
    }

    /// <summary>
    /// Degrees between where it looks and where its target is. Headings count from 0 to 360 and nobody compares them across north:
    /// there only the exact direction will do.
    /// </summary>
    protected float DegreesOffTarget
    {
        get
        {
            var (own, wanted) = (Owner.Heading, TargetHeading);
            return MathF.Abs(Angles.Between(own, wanted)) < 0.1f ? 0 : MathF.Abs(Full(own) - Full(wanted));
        }
    }

    /// <summary>A heading from 0 to 360.</summary>
    protected static float Full(float heading) => heading < 0 ? heading + 360 : heading;

    /// <summary>A place near home, and not right here.</summary>
    private Vector3 RandRunPosition()
    {
        const int Tries = 100;
        var place = spawnPosition + Offset();
        var found = place;
        for (var i = 0; i < Tries; i++)
        {
            place += Offset();
            found = World.Current.WalkMap.Nearest(place);
            if (Vector3.Distance(found, Owner.Position) >= FarthestWander)
                break;
        }
        return found;

        static Vector3 Offset() => new(Chance.Shared.Range(-FarthestWander, FarthestWander), 0, Chance.Shared.Range(-FarthestWander, FarthestWander));
    }

    private void Go(float speed, float withGait)
    {
        (speedLimit, gait) = (speed, withGait);
        animatorHandler.Set("Run", withGait == StepsOnTheSpot || !IsCutOff);
    }

    /// <summary>Shuffles away from those who stand too close, unless it is busy.</summary>
    private void KeepApart()
    {
        var way = status != AIStatus.Hold && (CanSteer || animatorHandler.IsPlaying("MoveAround")) ? WayOut(OwnSpace) : Vector3.Zero;
        detectorHandler.walker!.Drift = way.Length() > MostDrift ? Vector3.Normalize(way) * MostDrift : way;
        if (way.Length() > ShuffleFrom && status == AIStatus.ThinkingAction && animatorHandler.IsPlaying("Idle"))
            Go(0, StepsOnTheSpot);
    }

    /// <summary>Turns it along its way, and in the beginning of a blow after its target; then the blow goes where it goes.</summary>
    private void Steer()
    {
        KeepApart();
        var windUp = WindUp;
        if (CanSteer)
            Advance();
        else if (windUp > 0)
            Owner.Heading = Angles.Towards(Owner.Heading, TargetHeading, aimSpeed * Clock.Delta);
        animatorHandler.Set("AttackSpeed", detectorHandler.attackSpeed * (windUp > 0 ? MathF.Min(1, windUp / windUpTime) : 1));
        if (!animatorHandler.IsPlaying("Run"))
            return;
        animatorHandler.Set("RunSpeed", animatorHandler.GetFloat("RunSpeed") + (gait - animatorHandler.GetFloat("RunSpeed")) * ShiftOfGait);
        var pace = animatorHandler.CurrentClip?.Pace ?? 0;
        animatorHandler.Set("RunMultiplier", detectorHandler.runSpeed * (pace > 0 ? Math.Clamp(speedLimit / pace, 0.6f, 1.6f) : 1));
    }
}
