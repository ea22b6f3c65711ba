using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The AI of a common zombie: plays dead, chases, strafes, attacks, screams, throws stones and bites.</summary>
public sealed partial class EnemyAIZombieController : EnemyAITurningController
{
    private const float Reachable = 1.8f,
        Crowded = 5;
    private const int ThrowRollThreshold = 91;
    private const float ThrowerReach = 2;

    /// <summary>The weight of the bite attack.</summary>
    public float AI_Bite_RATE;

    /// <summary>Whether it keeps its distance and throws.</summary>
    public bool isThrowItemZombie;

    /// <summary>The attacks it uses: 0 swipe, 1 slam, 2 lunge, 3 frenzy.</summary>
    public List<int> attackTypes = [0, 1];

    /// <summary>The posture and gait, from 0 to 3.</summary>
    public int zombieType
    {
        get;
        set
        {
            field = value;
            animatorHandler.Set(Parameters.ZombieType, value);
        }
    }

    /// <inheritdoc/>
    protected override bool IsTargetAssignedByMode =>
        BattleManager.CurrentGameMode is MultiPlayMode.Coop_Mission or MultiPlayMode.Pvp_AttackDefence;

    /// <inheritdoc/>
    protected override float WanderTime => 3.5f;

    /// <inheritdoc/>
    public override float getAttackStopDistance() => isThrowItemZombie ? stopDistanceGun : stopDistance;

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        base.OnEnable();
        animatorHandler.Set(Parameters.ZombieType, zombieType);
    }

    /// <inheritdoc/>
    protected override void Perceive()
    {
        if (status != AIStatus.Attack_Bite)
            LetGo();
        DropStone();
        if (status == AIStatus.Hold)
            isAwake = true;
        else
        {
            LieOrStand();
            FindTarget();
        }
        KeepTurning();
        // When others block the way to a fighter, it circles him. Around an object there is always room.
        if (
            status is AIStatus.Chase or AIStatus.Attack
            && IsBlocked
            && TargetDistance is > Reachable and < Crowded
            && targetDetector is not { roleType: RoleType.Object }
        )
            status = AIStatus.MoveAround;
    }

    /// <inheritdoc/>
    protected override void EndWander() => ResetToIdle();

    /// <inheritdoc/>
    protected override void Act()
    {
        switch (status)
        {
            case AIStatus.Hide:
                Hide();
                break;
            case AIStatus.Attack_Bite:
                Bite();
                break;
            case AIStatus.Attack:
                Attack(Parameters.Attack, stopDistance);
                break;
            case AIStatus.Shooting:
                Attack(Parameters.Shooting, stopDistanceGun);
                break;
            case AIStatus.MoveAround:
                Strafe(1.5f, 3.5f);
                break;
            case AIStatus.OtherAction:
                Taunt();
                break;
        }
    }

    private void Attack(ParameterKey trigger, float reach)
    {
        if (CloseIn(reach + MeleeMargin))
            return;
        animatorHandler.Set(Parameters.AttackType, attackTypes[_selectedAttackIndex % attackTypes.Count]);
        animatorHandler.Fire(trigger);
        status = AIStatus.Chase;
    }

    /// <inheritdoc/>
    protected override void Think()
    {
        if (!IsFacing())
            return;
        var choice = RandomAIByActionRate(isAllowAttack, SeededRandom.Shared);
        ResetAnimatorValue();
        switch (choice)
        {
            case AIStatus.Idle:
                ResetToIdle();
                break;
            case AIStatus.Attack:
                var isThrowing =
                    SeededRandom.Shared.Range(0, 100) >= ThrowRollThreshold || isThrowItemZombie && TargetDistance > ThrowerReach;
                status = isThrowing ? AIStatus.Shooting : AIStatus.Attack;
                break;
            case AIStatus.OtherAction when SeededRandom.Shared.Range(0, 3) == 0:
                _selectedAttackIndex = SeededRandom.Shared.Range(0, 2);
                status = AIStatus.OtherAction;
                break;
            case AIStatus.OtherAction:
                status = AIStatus.MoveAround;
                break;
            case AIStatus.Attack_Bite:
                leapStartTime = -1;
                status = AIStatus.Attack_Bite;
                break;
        }
    }

    /// <summary>Picks the next action.</summary>
    public AIStatus RandomAIByActionRate(bool hasAttack, IRandom random) =>
        new WeightedActions()
            .With(AIStatus.Attack, AI_ATTACK_RATE, hasAttack)
            .With(AIStatus.OtherAction, AI_OtherACTION_RATE)
            .With(AIStatus.Attack_Bite, AI_Bite_RATE, hasAttack)
            .Pick(random);
}
