using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The AI of a robot. It finds the player by sight alone, never waits for a turn, and picks blows, shots and rage with fixed odds.
/// </summary>
public sealed class EnemyAIRobotType : EnemyAIGiantController
{
    /// <inheritdoc/>
    protected override bool IsTargetAssignedByMode => false;

    /// <inheritdoc/>
    protected override float FacingAngle => 2;

    /// <inheritdoc/>
    protected override float ChargeSpeed => 2;

    /// <inheritdoc/>
    protected override float ChaseRange => maxShootingIndex > 0 && HasClearShot ? stopDistanceGun : stopDistance;

    /// <inheritdoc/>
    protected override void FindTarget() => LookToDetectPlayer();

    /// <inheritdoc/>
    protected override void EndWander() => ResetToIdle();

    /// <inheritdoc/>
    protected override void Think()
    {
        if (!IsFacing())
            return;
        StopMove();
        if (RollAction(SeededRandom.Shared) is not AIStatus.Idle and var action)
            Choose(action);
    }

    /// <inheritdoc/>
    protected override void Act()
    {
        var range = status == AIStatus.Attack ? stopDistance + MeleeMargin : ChaseRange;
        if (!isDone && !IsCharge && status != AIStatus.Anger && !IsAttacking && RunDown(range))
            return;
        if (Perform())
            ThinkOrChase();
    }
}
