using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The AI of an armed human: wanders, chases, attacks in combos on its turn, and otherwise strafes, dodges, throws items and drinks
/// potions.
/// </summary>
public sealed partial class EnemyAIHumanController : EnemyAIController
{
    private const int LongestCombo = 3,
        SkillAfter = 5;
    private const float ChaseRangeScale = 0.9f,
        FallingSpeed = -15;

    private double nextDodgeTime;
    private float aggroCooldown;
    private bool canThink,
        hasBegun,
        isDone = true,
        wasNormalAttack;
    private int attackCount;

    /// <summary>Whether a dodge or a full combo exhausted the unit, which leaves it open for a moment.</summary>
    private bool isExhausted;

    /// <summary>Announces its blows for longer than a zombie, whose arms are slower.</summary>
    public EnemyAIHumanController() => windUpTime = 0.55f;

    /// <summary>The dodge cooldown in seconds.</summary>
    public float dodgePause = 6;

    /// <summary>The one combat item that it carries; null once it is in the hand to be thrown.</summary>
    public SkillTreeType? thrownItem { get; set; }

    /// <summary>The combat item that it took into the hand last.</summary>
    public SkillTreeType? ItemInHand { get; private set; }

    /// <summary>The step of the combo that began last.</summary>
    public int comboAttackIndex { get; set; } = -1;

    public float RollHeading { get; private set; }

    /// <inheritdoc/>
    public override bool IsAttacking =>
        detectorHandler.Plays(
            States.Combo(0),
            States.Combo(1),
            States.Combo(2),
            States.Combo(3),
            States.Combo(4),
            States.Skill,
            States.Gun,
            States.Rifle
        );

    /// <summary>Counts one more attack.</summary>
    public void AddAttackCount() => attackCount++;

    /// <inheritdoc/>
    protected override bool StaysIdleWhenPassive => true;

    /// <inheritdoc/>
    protected override float ChaseRange => ChaseRangeScale * getAttackStopDistance();

    /// <inheritdoc/>
    protected override void AI()
    {
        if (detectorHandler.IsDead() || detectorHandler.isDefending)
            return;
        base.AI();
        animatorHandler.Set(Parameters.Falling, detectorHandler.rigidBody?.Velocity.Y <= FallingSpeed);
    }

    /// <inheritdoc/>
    protected override void Perceive()
    {
        if (status != AIStatus.Hold)
            FindTarget();
    }

    /// <inheritdoc/>
    protected override void ResumeFight() => NextAction();

    /// <inheritdoc/>
    protected override void OnTargetGone()
    {
        animatorHandler.Set(Parameters.CounterAttack, false);
        ResetToIdle();
    }

    /// <inheritdoc/>
    protected override void Act()
    {
        switch (status)
        {
            case AIStatus.Attack:
                Attack();
                break;
            case AIStatus.Skill:
                if (CloseIn(getAttackStopDistance()))
                    break;
                animatorHandler.Set(Parameters.Skill, true);
                NextAction();
                break;
            case AIStatus.Shooting:
                Shoot();
                break;
            case AIStatus.CountAttack:
                TryCounterStance();
                break;
            case AIStatus.ThrowItem or AIStatus.DrinkPotion:
                UseItem();
                break;
            case AIStatus.Roll:
                Roll();
                break;
            case AIStatus.MoveAround:
                Strafe(0.5f, 1.5f);
                break;
            case AIStatus.OtherAction:
                Taunt();
                break;
        }
    }

    /// <summary>Continues the combo while it is the unit's turn.</summary>
    private void Attack()
    {
        if (!isAllowAttack)
        {
            animatorHandler.Reset(Parameters.Attack);
            NextAction();
            return;
        }
        if (CloseIn(getAttackStopDistance()))
            return;
        Destination = targetDetector!.Owner;
        if (CanBackstab(targetDetector))
        {
            animatorHandler.Set(Parameters.Skill, false);
            BackstabKill(targetDetector);
        }
        else if (comboAttackIndex > LongestCombo)
        {
            wasNormalAttack = false;
            isExhausted = true;
            NextAction();
        }
        else
        {
            animatorHandler.Fire(Parameters.Attack);
            wasNormalAttack = true;
        }
    }

    private void Shoot()
    {
        if (isDone)
        {
            TurnToTarget(1);
            if (!_backToIdle)
                return;
            ResetAttackTriggers();
            NextAction();
            return;
        }
        _backToIdle = false;
        if (CloseIn(HasClearShot ? getAttackStopDistance() : stopDistance))
            return;
        TurnToTarget(1);
        isDone = true;
        if (isAllowAttack)
            animatorHandler.Fire(
                detectorHandler.currentWeaponType == WeaponType.TwoHandRifle ? Parameters.RifleAttack : Parameters.GunAttack
            );
        else
            NextAction();
    }

    /// <summary>Throws an item or drinks a potion, until the clip ends.</summary>
    private void UseItem()
    {
        if (status == AIStatus.ThrowItem)
            TurnToTarget(1);
        if (!isDone)
        {
            animatorHandler.Set(Parameters.Run, false);
            animatorHandler.Reset(Parameters.Attack);
            animatorHandler.Fire(Parameters.SubAction);
            _backToIdle = false;
            isDone = true;
        }
        else if (_backToIdle)
        {
            animatorHandler.Reset(Parameters.SubAction);
            NextAction();
        }
    }

    private void Roll()
    {
        if (!hasBegun)
        {
            hasBegun = animatorHandler.IsPlaying(States.Roll);
            animatorHandler.Set(Parameters.Roll, !hasBegun);
        }
        else if (!animatorHandler.GetBool(Parameters.Roll))
            NextAction();
    }

    private void Taunt()
    {
        animatorHandler.Set(Parameters.Run, false);
        var hasBegun = animatorHandler.IsPlaying(States.OtherAction);
        animatorHandler.Set(Parameters.OtherAction, !hasBegun);
        if (hasBegun)
            NextAction();
    }
}
