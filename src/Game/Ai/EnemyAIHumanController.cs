/*
 * Runs an armed human as a state machine. Each tick AI looks for a target, then Act hands the tick
 * to the method for the present status. Those methods do a little per tick and leave through
 * NextAction, which sets ThinkingAction so that Think can draw the next status. Progress between
 * ticks lives in shared flags: isDone says that the trigger was fired, _backToIdle that the clip
 * is over, and hasBegun that the roll was seen playing.
 */
namespace GreyBastion.Game;

/// <summary>
/// The AI of an armed human: wanders, chases, attacks in combos on its turn, and otherwise strafes, dodges, throws items and drinks
/// potions.
/// </summary>
public sealed partial class EnemyAIHumanController : EnemyAIController
{
    /// <summary>
    /// Both are compared with "greater than": a combo is over at index 4, and a skill needs a sixth
    /// attack.
    /// </summary>
    private const int LongestCombo = 3,
        SkillAfter = 5;
    /// <summary>
    /// A chase ends nearer than an attack needs, 3.6 for an attack distance of 4, so a small step
    /// back by the target doesn't set him running again at once.
    /// </summary>
    private const float WanderTime = 1.5f,
        ChaseRangeScale = 0.9f,
        FallingSpeed = -15;

    /// <summary>
    /// A strafeEndTime of 0 means that no strafe is under way.
    /// </summary>
    private double strafeEndTime,
        nextDodgeTime;
    private float aggroCooldown;
    private bool canThink,
        hasBegun,
        isDone = true,
        wasNormalAttack;
    /// <summary>
    /// Attacks since the last skill was chosen. It both unlocks the skill and adds to its weight.
    /// </summary>
    private int attackCount;

    /// <summary>Whether a dodge or a full combo exhausted the unit, which leaves it open for a moment.</summary>
    private bool isExhausted;

    /// <summary>The dodge cooldown in seconds.</summary>
    public float dodgePause = 6;

    /// <summary>The step of the combo that began last.</summary>
    public int comboAttackIndex { get; set; } = -1;

    /// <summary>The heading of the roll.</summary>
    public float RollHeading { get; private set; }

    /// <inheritdoc/>
    public override bool IsAttacking =>
        detectorHandler.Plays("Attack_0", "Attack_1", "Attack_2", "Attack_3", "Attack_4", "Skill", "Gun", "Rifle");

    /// <summary>Counts one more attack.</summary>
    public void AddAttackCount() => attackCount++;

    /// <inheritdoc/>
    protected override void AI()
    {
        // Nothing below runs while he defends, so his status and the Falling flag stay as they
        // were.
        if (detectorHandler.IsDead() || detectorHandler.isDefending)
            return;
        // Finish puts him in Hold while a killing clip plays, and a search now could swap or drop
        // his target in the middle of it.
        if (status != AIStatus.Hold)
            FindTarget();
        Act();
        // Without a rigid body the comparison with null is false, so he counts as not falling.
        animatorHandler.Set("Falling", detectorHandler.rigidBody?.Velocity.Y <= FallingSpeed);
    }

    private void Act()
    {
        // The order of cases matters: the one guarded by IsTargetGone must stand before the single
        // cases for the same statuses, whose methods use the target unchecked. DrinkPotion comes
        // before it because drinking needs no target.
        switch (status)
        {
            case AIStatus.Idle:
                Idle();
                break;
            case AIStatus.Walk:
                if (!Walk(WanderTime))
                    NextAction();
                break;
            case AIStatus.SmartAction:
                NextAction();
                break;
            case AIStatus.ThinkingAction:
                Think();
                break;
            case AIStatus.BackToSpawnPoint:
                if (!WalkHome(getAttackStopDistance()))
                    ResetToIdle();
                break;
            case AIStatus.Hold:
                // Both are needed: whoever set lockHold must have cleared it, and the clip of the
                // fall or kill must have given way to Idle.
                if (!lockHold && animatorHandler.IsPlaying("Idle"))
                    NextAction();
                break;
            case AIStatus.DrinkPotion:
                UseItem();
                break;
            case AIStatus.Chase
            or AIStatus.Attack
            or AIStatus.Skill
            or AIStatus.Shooting
            or AIStatus.CountAttack
            or AIStatus.ThrowItem
            or AIStatus.Roll
            or AIStatus.MoveAround
            or AIStatus.OtherAction when IsTargetGone:
                foreach (var parameter in (ReadOnlySpan<string>)["Skill", "MoveAround", "OtherAction", "CounterAttack"])
                    animatorHandler.Set(parameter, false);
                // ResetToIdle can return early, and its own clearing leaves out CounterAttack for
                // every role, so the flags are dropped before it is called.
                ResetToIdle();
                break;
            case AIStatus.Chase:
                if (!CloseIn(ChaseRangeScale * getAttackStopDistance()))
                    NextAction();
                break;
            case AIStatus.Attack:
                Attack();
                break;
            case AIStatus.Skill:
                if (CloseIn(getAttackStopDistance()))
                    break;
                // Think can't choose again while this flag is up, so going on at once doesn't cut
                // the skill short.
                animatorHandler.Set("Skill", true);
                NextAction();
                break;
            case AIStatus.Shooting:
                Shoot();
                break;
            case AIStatus.CountAttack:
                TryCounterStance();
                break;
            case AIStatus.ThrowItem:
                UseItem();
                break;
            case AIStatus.Roll:
                Roll();
                break;
            case AIStatus.MoveAround:
                Strafe();
                break;
            case AIStatus.OtherAction:
                Taunt();
                break;
        }
    }

    private void Idle()
    {
        // Counts down what ResetToIdle or the last pass through here drew, by default between 0.5
        // and 1.5 seconds.
        if (_idleTime > 0)
        {
            _idleTime -= Clock.Delta;
            StopMove();
            return;
        }
        // A passive one goes no further and stands until something else changes his status.
        if (enemyType == EnemyType.Passive)
            return;
        if (targetDetector != null)
            NextAction();
        else
            status = AIStatus.Walk;
        BeginWalk();
        // Drawn ahead for the next time he enters Idle without ResetToIdle.
        _idleTime = RandIdleTime();
    }

    /// <summary>Runs at the target until it is near; false once it is.</summary>
    private bool CloseIn(float range)
    {
        if (TargetDistance <= range)
        {
            StopMove();
            return false;
        }
        // A trigger still waiting from an earlier tick would otherwise let the blow go off in
        // mid-run, out of reach.
        foreach (var trigger in (ReadOnlySpan<string>)["Attack", "GunAttack", "RifleAttack"])
            animatorHandler.Reset(trigger);
        RunToTarget();
        return true;
    }

    /// <summary>Continues the combo while it is the unit's turn.</summary>
    private void Attack()
    {
        // Checked on each tick, so losing his turn breaks off a combo between blows. The pending
        // trigger goes too, or one more blow could follow.
        if (!isAllowAttack)
        {
            animatorHandler.Reset("Attack");
            NextAction();
            return;
        }
        if (CloseIn(getAttackStopDistance()))
            return;
        Destination = targetDetector!.Owner;
        // Tested before the length of the combo, so even a finished combo can still end in a
        // backstab. BackstabKill sets Hold, which keeps Attack from running again.
        if (CanBackstab(targetDetector))
        {
            animatorHandler.Set("Skill", false);
            BackstabKill(targetDetector);
        }
        else if (comboAttackIndex > LongestCombo)
        {
            // The combo was ended by its length, so the next draw isn't barred from attacking as
            // it would be after a single blow.
            wasNormalAttack = false;
            isExhausted = true;
            NextAction();
        }
        else
        {
            // Fired on every tick spent here. The index isn't raised in this method; it moves
            // through the public setter of comboAttackIndex.
            animatorHandler.Fire("Attack");
            wasNormalAttack = true;
        }
    }

    private void Shoot()
    {
        // The second half of a shot: the trigger is out, and he keeps facing the target until
        // BackToIdle reports the end of the clip.
        if (isDone)
        {
            TurnToTarget(1);
            if (!_backToIdle)
                return;
            foreach (var trigger in (ReadOnlySpan<string>)["Attack", "GunAttack", "RifleAttack"])
                animatorHandler.Reset(trigger);
            NextAction();
            return;
        }
        // Cleared before the shot, so that the end of an earlier clip isn't taken for the end of
        // this one.
        _backToIdle = false;
        // With something in the way he comes as near as stopDistance instead of shooting from his
        // usual range.
        if (CloseIn(HasClearShot ? getAttackStopDistance() : stopDistance))
            return;
        TurnToTarget(1);
        isDone = true;
        if (isAllowAttack)
            animatorHandler.Fire(detectorHandler.currentWeaponType == WeaponType.TwoHandRifle ? "RifleAttack" : "GunAttack");
        else
            NextAction();
    }

    /// <summary>Throws an item or drinks a potion, until the clip ends.</summary>
    private void UseItem()
    {
        if (!isDone)
        {
            // Run and Attack are cleared first so that neither competes with the item's clip. The
            // two flags below then turn the following ticks into waiting.
            animatorHandler.Set("Run", false);
            animatorHandler.Reset("Attack");
            animatorHandler.Fire("SubAction");
            _backToIdle = false;
            isDone = true;
        }
        else if (_backToIdle)
        {
            animatorHandler.Reset("SubAction");
            NextAction();
        }
    }

    private void Roll()
    {
        if (!hasBegun)
        {
            // Roll stays requested until its clip is seen, then is withdrawn so that it doesn't
            // roll twice. The next tick finds it false and goes on.
            hasBegun = animatorHandler.IsPlaying("Roll");
            animatorHandler.Set("Roll", !hasBegun);
        }
        else if (!animatorHandler.GetBool("Roll"))
            NextAction();
    }

    /// <summary>Strafes around the target briefly, closing in from far and backing off from near.</summary>
    private void Strafe()
    {
        const float Far = 7,
            Near = 4;
        animatorHandler.Set("Run", false);
        TurnToTarget(0.5f);
        if (strafeEndTime == 0)
        {
            // At a distance of 8 the value is 3, at 3 it is 2, and at 5 it is drawn from the other
            // two.
            animatorHandler.Set(
                "RandomValue",
                TargetDistance >= Far ? 3
                    : TargetDistance <= Near ? 2
                    : SeededRandom.Shared.Range(0, 2)
            );
            animatorHandler.Set("MoveAround", true);
            strafeEndTime = Clock.Now + SeededRandom.Shared.Range(0.5f, 1.5f);
        }
        else if (Clock.Now > strafeEndTime)
        {
            // Back to 0, or the next strafe would skip its start and end at once.
            strafeEndTime = 0;
            animatorHandler.Set("MoveAround", false);
            NextAction();
        }
    }

    private void Taunt()
    {
        animatorHandler.Set("Run", false);
        // This local hides the field used by Roll. The flag is asked for until the clip plays,
        // then withdrawn on the same tick that he goes on.
        var hasBegun = animatorHandler.IsPlaying("OtherAction");
        animatorHandler.Set("OtherAction", !hasBegun);
        if (hasBegun)
            NextAction();
    }
}
