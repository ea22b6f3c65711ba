/*
 * Runs the giant's state machine: AI() finds a target, continues a turn and acts by status, and
 * Think() draws the next move once the giant faces its prey. Strike() and Shoot() are called tick
 * after tick and share isDone, _selectedAttackIndex and the animator to tell whether a move has
 * yet to begin or is under way. Both finish through EndMove(), which returns to ThinkingAction.
 */
namespace GreyBastion.Game;

/// <summary>A dead giant: it strikes what is near and throws at what is not.</summary>
public sealed class EnemyAIZombieTankController : EnemyAIGiantController
{
    /// <summary>
    /// With an AI_ATTACK_RATE of 10, a strike enters the draw with 0.3 * 10 = 3 and a shot with 10.
    /// </summary>
    private const float StrollTime = 1.5f, StrikeShare = 0.3f;

    /// <inheritdoc/>
    protected override bool IsLedByOthers => BattleManager.CurrentGameMode == MultiPlayMode.Coop_Mission;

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
                    ResetToIdle();
                break;
            case AIStatus.Hold:
                WaitForRelease();
                break;
            case AIStatus.Chase or AIStatus.Attack or AIStatus.Shooting or AIStatus.ThinkingAction or AIStatus.OtherAction when IsTargetGone:
                // Clears a shot that was fired but not yet played, so that it does not go off
                // after the target is gone.
                animatorHandler.Reset("Shooting");
                ResetToIdle();
                break;
            case AIStatus.Chase:
                if (CloseIn(getAttackStopDistance(), "Attack"))
                    break;
                StopMove();
                NextAction();
                break;
            case AIStatus.Attack:
                Strike();
                break;
            case AIStatus.Shooting:
                Shoot();
                break;
            case AIStatus.ThinkingAction:
                Think();
                break;
            case AIStatus.OtherAction:
                ShowOff();
                break;
        }
    }

    private void Think()
    {
        if (!IsFacing())
            return;
        var choice = RandomAIByActionRate(isAllowAttack, Chance.Shared);
        ResetAnimatorValue();
        if (choice == AIStatus.Idle)
        {
            ResetToIdle();
            return;
        }
        Choose(choice);
    }

    /// <summary>What it might do next; whoever can shoot does so three times as often as he strikes.</summary>
    public AIStatus RandomAIByActionRate(bool hasAttack, IChance chance) => new ActionDraw()
        .Offer(AIStatus.Attack, StrikeShare * AI_ATTACK_RATE, hasAttack && maxAttackIndex > 0)
        .Offer(AIStatus.Shooting, AI_ATTACK_RATE, hasAttack && maxShootingIndex > 0)
        .Offer(AIStatus.OtherAction, AI_OtherACTION_RATE)
        .Pick(chance);

    private void Strike()
    {
        // Seeing the Attack clip play means that the strike has begun, so control goes back to
        // thinking. An index at or past maxAttackIndex ends the move before it starts.
        if (isDone || animatorHandler.IsPlaying("Attack") || _selectedAttackIndex >= maxAttackIndex)
        {
            EndMove("Attack");
            return;
        }
        // With no extra reach the giant walks right up to its stop distance, closer than the chase
        // demands.
        if (CloseIn(getAttackStopDistance(), "Attack", extra: 0))
            return;
        BeginMove("Attack");
    }

    private void Shoot()
    {
        // Has to be checked before isDone, which is already true once the shot was triggered; the
        // other way round the move would never end.
        if (animatorHandler.IsPlaying("Shooting") || _selectedAttackIndex >= maxShootingIndex)
        {
            EndMove("Shooting");
            return;
        }
        if (isDone)
            return;
        TurnToTarget(0.5f);
        BeginMove("Shooting");
        // Keeps the ticks between the trigger and the start of the clip from beginning the same
        // shot twice.
        isDone = true;
    }

    private void EndMove(string trigger)
    {
        isDone = true;
        // A trigger left set could start the same move again while the next one is being chosen.
        animatorHandler.Reset(trigger);
        status = AIStatus.ThinkingAction;
    }
}
