namespace GreyBastion.Game;

/// <summary>The AI of a boss that picks melee attacks, shots and roars with fixed odds. It always fights the player.</summary>
public sealed class BossAIController : BossControllerBase
{
    private const int RoarOneIn = 4;

    /// <inheritdoc/>
    protected override float FacingAngle => 2;

    /// <summary>Picks the next action; Idle when the roll fits none, so that the next tick rolls again.</summary>
    public AIStatus RollAction(IRandom random) =>
        random.Range(0, 3) switch
        {
            2 when maxShootingIndex > 0 => AIStatus.Shooting,
            1 when maxAttackIndex > 0 => AIStatus.Attack,
            0 when _preStatus != AIStatus.Anger && random.Range(0, RoarOneIn) == 0 => AIStatus.Anger,
            _ => AIStatus.Idle,
        };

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
        if (!Perform($"{status}"))
            return;
        Recover();
        ThinkOrChase();
    }
}
