/*
 * Drives a mini-boss through wandering, chasing and numbered moves. Each tick it looks for a
 * target and keeps turning, then acts on its status. Think waits until it faces the target, draws
 * a kind of move and lets Choose pick the index; Perform then starts the move, watches for its
 * clip and, once back in Idle, returns to thinking or chasing. Choose must come before Perform,
 * since it sets the index and clears isDone.
 */
namespace GreyBastion.Game;

/// <summary>
/// The AI of a mini-boss. It never waits for a turn, and some of its attacks are charges that only a wall or a stagger ends.
/// </summary>
public sealed class EnemyAIMiniBossHandler : EnemyAIGiantController
{
    private const float WanderTime = 1.5f;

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
    protected override void AI()
    {
        if (detectorHandler.IsDead())
            return;
        FindTarget();
        // Done before the switch, so a turn already begun goes on whatever the status is.
        KeepTurning();
        switch (status)
        {
            // A passive one still uses up its idle time, but then no case matches and it stays
            // where it is.
            case AIStatus.Idle when enemyType != EnemyType.Passive || _idleTime > 0:
                Idle();
                break;
            case AIStatus.Walk:
                if (!Walk(WanderTime))
                    NextAction();
                break;
            case AIStatus.Hold:
                WaitForRelease();
                break;
            case AIStatus.Chase
            or AIStatus.Attack
            or AIStatus.Shooting
            or AIStatus.ThinkingAction
            or AIStatus.OtherAction when IsTargetGone:
                ResetToIdle();
                // Standing before the single cases, this keeps Think and Perform from running
                // without a target.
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
                Perform("Attack", maxAttackIndex);
                break;
            case AIStatus.Shooting:
                Perform("Shooting", maxShootingIndex);
                break;
            case AIStatus.OtherAction:
                // Only these moves turn it toward the target here, on each tick and before
                // Perform.
                TurnToTarget(0.5f);
                Perform("Action", maxActionIndex);
                break;
        }
    }

    private void Think()
    {
        // The status stays ThinkingAction, so it asks again next tick while KeepTurning brings it
        // round, to within the 3 of FacingAngle.
        if (!IsFacing())
            return;
        // The turn matters only in Coop_Mission; in any other mode attacks are offered even when
        // isAllowAttack is false.
        var choice = RandomAIByActionRate(
            BattleManager.CurrentGameMode != MultiPlayMode.Coop_Mission || isAllowAttack,
            SeededRandom.Shared
        );
        // Clears requests left from before, so that they can't start beside the new move.
        ResetAnimatorValue();
        if (choice == AIStatus.Idle)
            ResetToIdle();
        else
            Choose(choice);
    }

    /// <summary>Starts the chosen move and waits for its end, then decides again or chases first.</summary>
    private void Perform(string trigger, int count)
    {
        // Other actions are drawn without checking their count. With maxActionIndex at its default
        // of 0, index 0 is already too high, and it rests instead of asking for a move that it
        // lacks.
        if (_selectedAttackIndex >= count)
            ResetToIdle();
        else if (detectorHandler.Plays(trigger, trigger == "Action" ? "OtherAction" : trigger))
        {
            // Seeing the clip is the proof that the move began. Until then BeginMove is repeated
            // each tick; from here the trigger is withdrawn so that the move plays once, and Idle
            // then means that it is over.
            isDone = true;
            animatorHandler.Reset(trigger);
        }
        else if (!isDone)
            BeginMove(trigger);
        else if (animatorHandler.IsPlaying("Idle"))
            status = SeededRandom.Shared.Range(0, 2) == 1 ? AIStatus.ThinkingAction : AIStatus.Chase;
    }
}
