namespace GreyBastion.Game;

/// <summary>A swollen zombie that runs at people and bursts.</summary>
public sealed class EnemyAIZombieBoomerController : EnemyAITurningController
{
    private const float StrollTime = 1.5f;

    /// <summary>Whether it is about to burst; nothing stops that but its death.</summary>
    public bool isBoomTime { get; private set; }

    /// <inheritdoc/>
    protected override bool IsLedByOthers => BattleManager.CurrentGameMode == MultiPlayMode.Coop_Mission;

    /// <inheritdoc/>
    protected override bool HuntsInBasement => false;

    /// <summary>Called by the clip of its last moments: it kills itself, and the blast follows from that.</summary>
    public void BoomerSelfDestruct() =>
        Hurt(detectorHandler, null, detectorHandler.MaxHp * 2);

    /// <inheritdoc/>
    protected override void AI()
    {
        if (detectorHandler.IsDead())
            return;
        FindTarget();
        KeepTurning();
        switch (status)
        {
            case AIStatus.Idle:
                StandAbout();
                break;
            case AIStatus.Walk:
                if (!Walk(StrollTime))
                    NextAction();
                break;
            case AIStatus.Hold:
                WaitForRelease();
                break;
            case AIStatus.Chase or AIStatus.Attack or AIStatus.ThinkingAction when IsTargetGone:
                ResetToIdle();
                break;
            case AIStatus.Chase:
                if (isBoomTime || !CloseIn(getAttackStopDistance(), "Attack"))
                    Swell();
                break;
            case AIStatus.Attack:
                if (isBoomTime || !CloseIn(getAttackStopDistance(), "Attack", extra: 0))
                    Swell();
                break;
            case AIStatus.ThinkingAction:
                Think();
                break;
        }
    }

    private void Think()
    {
        if (!IsFacing())
            return;
        if (isBoomTime || isAllowAttack && AI_ATTACK_RATE > 0)
            status = AIStatus.Attack;
        else
            ResetToIdle();
    }

    private void Swell()
    {
        Halt();
        StopMove();
        if (!isBoomTime || !animatorHandler.IsPlaying("Attack"))
            animatorHandler.Fire("Attack");
        isBoomTime = true;
        animatorHandler.Set("AttackType", 0);
    }
}
