/*
 * Runs the boomer tick by tick from AI(): it looks for prey, goes on with a turn, then acts by
 * status. Chase and Attack both end in Swell() once the prey is close enough, and Swell() sets
 * isBoomTime, which nothing here clears. From then on the unit stops running after its prey and
 * keeps swelling until the clip event BoomerSelfDestruct() deals it twice its maximum health.
 */
namespace GreyBastion.Game;

/// <summary>The AI of the boomer zombie, which runs at its target and explodes.</summary>
public sealed class EnemyAIZombieBoomerController : EnemyAITurningController
{
    private const float WanderTime = 1.5f;

    /// <summary>Whether the unit is about to explode. Only its death stops that.</summary>
    public bool isBoomTime { get; private set; }

    /// <inheritdoc/>
    protected override bool IsTargetAssignedByMode => BattleManager.CurrentGameMode == MultiPlayMode.Coop_Mission;

    /// <inheritdoc/>
    protected override bool HuntsInBasement => false;

    /// <summary>Clip event: the boomer kills itself, which causes the explosion.</summary>
    public void BoomerSelfDestruct() => Hurt(detectorHandler, null, detectorHandler.MaxHp * 2);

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
                Idle();
                break;
            case AIStatus.Walk:
                if (!Walk(WanderTime))
                    NextAction();
                break;
            case AIStatus.Hold:
                WaitForRelease();
                break;
            // Must stay above the three cases below, which measure the distance or turn to a
            // target and so need one. isBoomTime survives this reset, so Think() leads straight
            // back to Attack.
            case AIStatus.Chase or AIStatus.Attack or AIStatus.ThinkingAction when IsTargetGone:
                ResetToIdle();
                break;
            case AIStatus.Chase:
                // Once isBoomTime is set, CloseIn() is skipped, because it would reset the Attack
                // trigger and set the boomer running again.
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
        Stop();
        StopMove();
        // Swell() leaves the status alone and so runs again in later ticks; the trigger is fired
        // anew only while the Attack clip is not playing.
        if (!isBoomTime || !animatorHandler.IsPlaying("Attack"))
            animatorHandler.Fire("Attack");
        isBoomTime = true;
        animatorHandler.Set("AttackType", 0);
    }
}
