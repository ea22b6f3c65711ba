using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The AI of a mini-boss. It never waits for a turn, and some of its attacks are charges that only a wall or a stagger ends.
/// </summary>
public sealed class EnemyAIMiniBossHandler : EnemyAIGiantController
{
    /// <inheritdoc/>
    protected override bool IsTargetAssignedByMode =>
        BattleManager.CurrentGameMode != MultiPlayMode.None || BattleManager.instance?.isPauseBattle == true;

    /// <inheritdoc/>
    protected override float FacingAngle => 3;

    /// <summary>Picks the next action.</summary>
    public AIStatus RandomAIByActionRate(bool hasAttack, IRandom random) =>
        new WeightedActions()
            .With(AIStatus.Attack, AI_ATTACK_RATE, hasAttack && maxAttackIndex > 0)
            .With(AIStatus.Shooting, AI_ATTACK_RATE, hasAttack && maxShootingIndex > 0)
            .With(AIStatus.OtherAction, AI_OtherACTION_RATE)
            .Pick(random);

    /// <inheritdoc/>
    protected override bool StaysIdleWhenPassive => true;

    /// <inheritdoc/>
    protected override float ChaseRange => getAttackStopDistance();

    /// <inheritdoc/>
    protected override void Think()
    {
        if (!IsFacing())
            return;
        var choice = RandomAIByActionRate(
            BattleManager.CurrentGameMode != MultiPlayMode.Coop_Mission || isAllowAttack,
            SeededRandom.Shared
        );
        ResetAnimatorValue();
        if (choice == AIStatus.Idle)
            ResetToIdle();
        else
            Choose(choice);
    }

    /// <inheritdoc/>
    protected override void Act()
    {
        var isAction = status == AIStatus.OtherAction;
        if (isAction)
            TurnToTarget(0.5f);
        if (isAction && maxActionIndex == 0)
            ResetToIdle();
        else if (!IsClosingIn(ChaseRange + MeleeMargin) && Perform())
            ThinkOrChase();
    }
}
