namespace GreyBastion.Game;

/// <summary>
/// An armed human: strolls about, notices, closes in, strikes in combos when it is his turn, and circles, dodges, throws and
/// drinks until it is.
/// </summary>
public sealed partial class EnemyAIHumanController : EnemyAIController
{
    private const int LongestCombo = 3, SkillAfter = 5;
    private const float StrollTime = 1.5f, ClosingIn = 0.9f, Falling = -15;

    private double circlesUntil, dodgesAgainAt;
    private float forgetful;
    private bool canThink, hasBegun, isDone = true, wasNormalAttack;
    private int attackCount;

    /// <summary>Whether a dodge or a whole combo took his breath: he stands open until he has it back.</summary>
    private bool isSpent;

    /// <summary>Seconds at least from one dodge to the next.</summary>
    public float dodgePause = 6;

    /// <summary>The step of the combo that began last.</summary>
    public int comboAttackIndex { get; set; } = -1;

    /// <summary>Where he rolls to.</summary>
    public float RollHeading { get; private set; }

    /// <inheritdoc/>
    public override bool IsStriking => detectorHandler.Plays("Attack_0", "Attack_1", "Attack_2", "Attack_3", "Attack_4", "Skill", "Gun", "Rifle");

    /// <summary>One more blow began.</summary>
    public void AddAttackCount() => attackCount++;

    /// <inheritdoc/>
    protected override void AI()
    {
        if (detectorHandler.IsDead() || detectorHandler.isDefending)
            return;
        if (status != AIStatus.Hold)
            FindTarget();
        Act();
        animatorHandler.Set("Falling", detectorHandler.rigidBody?.Velocity.Y <= Falling);
    }

    private void Act()
    {
        switch (status)
        {
            case AIStatus.Idle:
                StandAbout();
                break;
            case AIStatus.Walk:
                if (!Walk(StrollTime))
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
                if (!lockHold && animatorHandler.IsPlaying("Idle"))
                    NextAction();
                break;
            case AIStatus.DrinkPotion:
                UseItem();
                break;
            case AIStatus.Chase or AIStatus.Attack or AIStatus.Skill or AIStatus.Shooting or AIStatus.CountAttack or AIStatus.ThrowItem or AIStatus.Roll or AIStatus.MoveAround or AIStatus.OtherAction when IsTargetGone:
                foreach (var parameter in (ReadOnlySpan<string>)["Skill", "MoveAround", "OtherAction", "CounterAttack"])
                    animatorHandler.Set(parameter, false);
                ResetToIdle();
                break;
            case AIStatus.Chase:
                if (!CloseIn(ClosingIn * getAttackStopDistance()))
                    NextAction();
                break;
            case AIStatus.Attack:
                Strike();
                break;
            case AIStatus.Skill:
                if (CloseIn(getAttackStopDistance()))
                    break;
                animatorHandler.Set("Skill", true);
                NextAction();
                break;
            case AIStatus.Shooting:
                Shoot();
                break;
            case AIStatus.CountAttack:
                TakeStance();
                break;
            case AIStatus.ThrowItem:
                UseItem();
                break;
            case AIStatus.Roll:
                Roll();
                break;
            case AIStatus.MoveAround:
                Circle();
                break;
            case AIStatus.OtherAction:
                Taunt();
                break;
        }
    }

    private void StandAbout()
    {
        if (_idleTime > 0)
        {
            _idleTime -= Clock.Delta;
            StopMove();
            return;
        }
        if (enemyType == EnemyType.Passive)
            return;
        if (targetDetector != null)
            NextAction();
        else
            status = AIStatus.Walk;
        BeginWalk();
        _idleTime = RandIdleTime();
    }

    /// <summary>Runs at the target until it is near; false once it is.</summary>
    private bool CloseIn(float near)
    {
        if (TargetDistance <= near)
        {
            StopMove();
            return false;
        }
        foreach (var trigger in (ReadOnlySpan<string>)["Attack", "GunAttack", "RifleAttack"])
            animatorHandler.Reset(trigger);
        RunToTarget();
        return true;
    }

    /// <summary>Blow after blow, as long as it is his turn and the combo lasts.</summary>
    private void Strike()
    {
        if (!isAllowAttack)
        {
            animatorHandler.Reset("Attack");
            NextAction();
            return;
        }
        if (CloseIn(getAttackStopDistance()))
            return;
        Destination = targetDetector!.Owner;
        if (CanBackstab(targetDetector))
        {
            animatorHandler.Set("Skill", false);
            BackstabKill(targetDetector);
        }
        else if (comboAttackIndex > LongestCombo)
        {
            wasNormalAttack = false;
            isSpent = true;
            NextAction();
        }
        else
        {
            animatorHandler.Fire("Attack");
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
            foreach (var trigger in (ReadOnlySpan<string>)["Attack", "GunAttack", "RifleAttack"])
                animatorHandler.Reset(trigger);
            NextAction();
            return;
        }
        _backToIdle = false;
        if (CloseIn(HasClearShot ? getAttackStopDistance() : stopDistance))
            return;
        TurnToTarget(1);
        isDone = true;
        if (isAllowAttack)
            animatorHandler.Fire(detectorHandler.currentWeaponType == WeaponType.TwoHandRifle ? "RifleAttack" : "GunAttack");
        else
            NextAction();
    }

    /// <summary>Throws or drinks; the clip says when that is over.</summary>
    private void UseItem()
    {
        if (!isDone)
        {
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
            hasBegun = animatorHandler.IsPlaying("Roll");
            animatorHandler.Set("Roll", !hasBegun);
        }
        else if (!animatorHandler.GetBool("Roll"))
            NextAction();
    }

    /// <summary>Goes round the target for a moment, from far away nearer and from nearby back.</summary>
    private void Circle()
    {
        const float Far = 7, Near = 4;
        animatorHandler.Set("Run", false);
        TurnToTarget(0.5f);
        if (circlesUntil == 0)
        {
            animatorHandler.Set("RandomValue", TargetDistance >= Far ? 3 : TargetDistance <= Near ? 2 : Chance.Shared.Range(0, 2));
            animatorHandler.Set("MoveAround", true);
            circlesUntil = Clock.Now + Chance.Shared.Range(0.5f, 1.5f);
        }
        else if (Clock.Now > circlesUntil)
        {
            circlesUntil = 0;
            animatorHandler.Set("MoveAround", false);
            NextAction();
        }
    }

    private void Taunt()
    {
        animatorHandler.Set("Run", false);
        var hasBegun = animatorHandler.IsPlaying("OtherAction");
        animatorHandler.Set("OtherAction", !hasBegun);
        if (hasBegun)
            NextAction();
    }
}
