namespace GreyBastion.Game;

/// <summary>A common zombie: plays dead, smells people, circles them, strikes, screams, throws what lies about, and bites.</summary>
public sealed partial class EnemyAIZombieController : EnemyAITurningController
{
    private const float StrollTime = 3.5f, Reachable = 1.8f, Crowded = 5;
    private const int ShotOfHundred = 91;

    private double circlesUntil;

    /// <summary>How often it goes for the throat, as a weight.</summary>
    public float AI_Bite_RATE;

    /// <summary>Whether it keeps its distance and throws.</summary>
    public bool isThrowItemZombie;

    /// <summary>The blows that it knows, of those that zombies have: 0 swipes, 1 slams, 2 lunges, 3 goes wild.</summary>
    public List<int> attackTypes = [0, 1];

    /// <summary>Which sort of dead it is, from 0 to 3: how it holds itself and how it goes.</summary>
    public int zombieType
    {
        get;
        set
        {
            field = value;
            animatorHandler.Set("ZombieType", value);
        }
    }

    /// <inheritdoc/>
    protected override bool IsLedByOthers => BattleManager.CurrentGameMode is MultiPlayMode.Coop_Mission or MultiPlayMode.Pvp_AttackDefence;

    /// <inheritdoc/>
    public override float getAttackStopDistance() => isThrowItemZombie ? stopDistanceGun : stopDistance;

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        base.OnEnable();
        zombieType = zombieType;
    }

    /// <inheritdoc/>
    protected override void AI()
    {
        if (detectorHandler.IsDead())
            return;
        if (status != AIStatus.Attack_Bite)
            LetGo();
        if (status != AIStatus.Hold)
        {
            LieOrStand();
            FindTarget();
        }
        KeepTurning();
        Act();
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
                    ResetToIdle();
                break;
            case AIStatus.Hold:
                WaitForRelease();
                break;
            case AIStatus.Hide:
                Hide();
                break;
            case AIStatus.Attack_Bite:
                Bite();
                break;
            case AIStatus.Chase or AIStatus.Attack or AIStatus.Shooting or AIStatus.ThinkingAction or AIStatus.MoveAround or AIStatus.OtherAction when IsTargetGone:
                ResetToIdle();
                break;
            case AIStatus.Chase or AIStatus.Attack when IsBlocked && TargetDistance is > Reachable and < Crowded:
                StopMove();
                status = AIStatus.MoveAround;
                break;
            case AIStatus.Chase:
                if (CloseIn(getAttackStopDistance(), "Attack"))
                    break;
                StopMove();
                NextAction();
                break;
            case AIStatus.Attack:
                Strike("Attack", stopDistance);
                break;
            case AIStatus.Shooting:
                Strike("Shooting", stopDistanceGun);
                break;
            case AIStatus.ThinkingAction:
                Think();
                break;
            case AIStatus.MoveAround:
                Circle();
                break;
            case AIStatus.OtherAction:
                ShowOff();
                break;
        }
    }

    private void Strike(string trigger, float reach)
    {
        if (CloseIn(reach, trigger))
            return;
        StopMove();
        animatorHandler.Set("AttackType", attackTypes[_selectedAttackIndex % attackTypes.Count]);
        animatorHandler.Fire(trigger);
        status = AIStatus.Chase;
    }

    private void Think()
    {
        if (!IsFacing())
            return;
        var choice = RandomAIByActionRate(isAllowAttack, Chance.Shared);
        ResetAnimatorValue();
        switch (choice)
        {
            case AIStatus.Idle:
                ResetToIdle();
                break;
            case AIStatus.Attack:
                status = Chance.Shared.Range(0, 100) >= ShotOfHundred ? AIStatus.Shooting : AIStatus.Attack;
                break;
            case AIStatus.OtherAction when Chance.Shared.Range(0, 3) == 0:
                _selectedAttackIndex = Chance.Shared.Range(0, 2);
                status = AIStatus.OtherAction;
                break;
            case AIStatus.OtherAction:
                status = AIStatus.MoveAround;
                break;
            case AIStatus.Attack_Bite:
                leapsSince = -1;
                status = AIStatus.Attack_Bite;
                break;
        }
    }

    /// <summary>What it might do next.</summary>
    public AIStatus RandomAIByActionRate(bool hasAttack, IChance chance) => new ActionDraw()
        .Offer(AIStatus.Attack, AI_ATTACK_RATE, hasAttack)
        .Offer(AIStatus.OtherAction, AI_OtherACTION_RATE)
        .Offer(AIStatus.Attack_Bite, AI_Bite_RATE, hasAttack)
        .Pick(chance);

    /// <summary>Goes round the prey for a while, from far away nearer and from nearby back.</summary>
    private void Circle()
    {
        const float Far = 7, Near = 4;
        TurnToTarget(0.5f);
        if (circlesUntil == 0)
        {
            animatorHandler.Set("RandomValue", TargetDistance >= Far ? 3 : TargetDistance <= Near ? 2 : Chance.Shared.Range(0, 2));
            animatorHandler.Set("MoveAround", true);
            circlesUntil = Clock.Now + Chance.Shared.Range(1.5f, 3.5f);
        }
        else if (Clock.Now > circlesUntil)
        {
            circlesUntil = 0;
            animatorHandler.Set("MoveAround", false);
            NextAction();
        }
    }
}
