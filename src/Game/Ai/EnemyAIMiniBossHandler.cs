namespace GreyBastion.Game;

/// <summary>
/// A strong enemy with moves of his own. He never waits for his turn, and some of his blows are charges that only a wall or a
/// good hit ends.
/// </summary>
public sealed class EnemyAIMiniBossHandler : EnemyAIGiantController
{
    private const float StrollTime = 1.5f;

    /// <inheritdoc/>
    protected override bool IsLedByOthers => BattleManager.CurrentGameMode != MultiPlayMode.None || BattleManager.instance?.isPauseBattle == true;

    /// <inheritdoc/>
    protected override float FacingAngle => 3;

    /// <summary>What he might do next.</summary>
    public AIStatus RandomAIByActionRate(bool hasAttack, IChance chance) => new ActionDraw()
        .Offer(AIStatus.Attack, AI_ATTACK_RATE, hasAttack && maxAttackIndex > 0)
        .Offer(AIStatus.Shooting, AI_ATTACK_RATE, hasAttack && maxShootingIndex > 0)
        .Offer(AIStatus.OtherAction, AI_OtherACTION_RATE)
        .Pick(chance);

    /// <inheritdoc/>
    protected override void AI()
    {
        if (detectorHandler.IsDead())
            return;
        FindTarget();
        KeepTurning();
        switch (status)
        {
            case AIStatus.Idle when enemyType != EnemyType.Passive || _idleTime > 0:
                StandAbout();
                break;
            case AIStatus.Walk:
                if (!Walk(StrollTime))
                    NextAction();
                break;
            case AIStatus.Hold:
                WaitForRelease();
                break;
            case AIStatus.Chase or AIStatus.Attack or AIStatus.Shooting or AIStatus.ThinkingAction or AIStatus.OtherAction when IsTargetGone:
                ResetToIdle();
                break;
            case AIStatus.Chase:
                if (CloseIn(getAttackStopDistance(), "Attack", extra: 0))
                    break;
                StopMove();
                NextAction();
                break;
            case AIStatus.ThinkingAction:
                Think();
                break;
            case AIStatus.Attack:
                Make("Attack", maxAttackIndex);
                break;
            case AIStatus.Shooting:
                Make("Shooting", maxShootingIndex);
                break;
            case AIStatus.OtherAction:
                TurnToTarget(0.5f);
                Make("Action", maxActionIndex);
                break;
        }
    }

    private void Think()
    {
        if (!IsFacing())
            return;
        var choice = RandomAIByActionRate(BattleManager.CurrentGameMode != MultiPlayMode.Coop_Mission || isAllowAttack, Chance.Shared);
        ResetAnimatorValue();
        if (choice == AIStatus.Idle)
            ResetToIdle();
        else
            Choose(choice);
    }

    /// <summary>Begins the chosen move and waits until it is over; then he thinks anew, or closes in first.</summary>
    private void Make(string trigger, int count)
    {
        if (_selectedAttackIndex >= count)
            ResetToIdle();
        else if (detectorHandler.Plays(trigger, trigger == "Action" ? "OtherAction" : trigger))
        {
            isDone = true;
            animatorHandler.Reset(trigger);
        }
        else if (!isDone)
            BeginMove(trigger);
        else if (animatorHandler.IsPlaying("Idle"))
            status = Chance.Shared.Range(0, 2) == 1 ? AIStatus.ThinkingAction : AIStatus.Chase;
    }
}
