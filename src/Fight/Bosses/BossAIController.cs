namespace GreyBastion.Fight;

/// <summary>The AI of a boss that picks melee attacks, shots and roars with fixed odds. It always fights the player.</summary>
public sealed class BossAIController : BossControllerBase
{
    /// <inheritdoc/>
    protected override float FacingAngle => 2;

    /// <inheritdoc/>
    protected override void FindTarget()
    {
        if (Destination == null)
            FoundedTarget(BattleManager.instance?.player);
    }

    /// <inheritdoc/>
    protected override void Think()
    {
        if (!CanAct || !IsFacing())
            return;
        StopMove();
        if (RollAction(SeededRandom.Shared) is not AIStatus.Idle and var action)
            Choose(action);
    }

    /// <inheritdoc/>
    protected override void Chase()
    {
        if (CanAct)
            base.Chase();
    }

    /// <inheritdoc/>
    protected override void Act()
    {
        if (status == AIStatus.Attack && !isDone && !IsCharge && !IsAttacking && RunDown(ChaseRange) || !Perform())
            return;
        Recover();
        ThinkOrChase();
    }
}
