using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The AI of the boomer zombie, which runs at its target and explodes.</summary>
public sealed class EnemyAIZombieBoomerController : EnemyAITurningController
{
    /// <summary>Whether the unit is about to explode. Only its death stops that.</summary>
    public bool isBoomTime { get; private set; }

    /// <summary>Whether it has blown itself up.</summary>
    public bool HasBurst { get; private set; }

    /// <summary>Whether somebody had struck it before it blew itself up.</summary>
    public bool WasWounded { get; private set; }

    /// <inheritdoc/>
    protected override bool IsTargetAssignedByMode => BattleManager.CurrentGameMode == MultiPlayMode.Coop_Mission;

    /// <inheritdoc/>
    protected override bool HuntsInBasement => false;

    /// <summary>Clip event: the boomer kills itself, which causes the explosion.</summary>
    [On(AnimationEvent.BoomerSelfDestruct)]
    public void BoomerSelfDestruct()
    {
        (HasBurst, WasWounded) = (true, detectorHandler.Stats.currentHp < detectorHandler.Stats.MaxHp);
        Hurt(detectorHandler, null, detectorHandler.Stats.MaxHp * 2);
    }

    /// <inheritdoc/>
    protected override void Chase() => SwellWithin(ChaseRange);

    /// <inheritdoc/>
    protected override void Act() => SwellWithin(getAttackStopDistance());

    /// <inheritdoc/>
    protected override void Think()
    {
        if (!IsFacing())
            return;
        if (isBoomTime || isAllowAttack && AI_ATTACK_RATE > 0)
            status = AIStatus.Attack;
        else
            ResetToIdle();
    }

    private void SwellWithin(float range)
    {
        if (!isBoomTime && CloseIn(range))
            return;
        Stop();
        StopMove();
        if (!isBoomTime || !animatorHandler.IsPlaying(States.Attack))
            animatorHandler.Fire(Parameters.Attack);
        isBoomTime = true;
        animatorHandler.Set(Parameters.AttackType, 0);
    }
}
