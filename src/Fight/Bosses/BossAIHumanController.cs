using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The AI of a boss that fights like an armed human. It picks actions by weight, never the same twice in a row, and
/// transforms once at low health, after which it hits harder, pauses less and uses its remaining shots.
/// </summary>
public sealed class BossAIHumanController : BossControllerBase
{
    private const float _stageIncreasePower = 0.25f,
        SprintCost = 0.5f,
        TrackingSpeed = 18,
        TransformedRecovery = 0.5f,
        TurnFraction = 0.5f;

    private const int WindedAction = 0;

    private double _breakChaseTime,
        _changeTargetTime,
        _totalMoveAroundTime;

    /// <summary>The health at which the boss transforms.</summary>
    public BossTransfromerType transfromerType;

    /// <summary>The weights of its actions. <see cref="chaseRate"/> is also the percentage of drawn chases that are taken.</summary>
    public float attackRate = 100,
        shootingRate = 100,
        chaseRate = 100,
        actionRate = 100,
        jumpRate = 100,
        moveAroundRate = 50;

    /// <summary>The number of jump attack clips and of strafing clips.</summary>
    public int maxJumpAttack,
        maxMoveAround = 2;

    /// <summary>How many of its last shots the boss only uses once transformed.</summary>
    public int transformedShots;

    /// <summary>The shots after which the boss is winded.</summary>
    public List<int> exhaustingShots = [];

    /// <summary>For each shot, whether the boss keeps turning to its target while it plays, slowly enough to be outrun.</summary>
    public List<bool> shootingNeedLookAts = [];

    /// <summary>0 before the transformation, 1 after it.</summary>
    public int _stageType { get; private set; }

    /// <inheritdoc/>
    protected override float Power => base.Power + _stageIncreasePower * _stageType;

    /// <inheritdoc/>
    protected override int ShotCount => maxShootingIndex - (_stageType == 0 ? transformedShots : 0);

    /// <inheritdoc/>
    protected override float ShotRange => float.MaxValue;

    /// <inheritdoc/>
    protected override float FacingAngle => 3;

    /// <inheritdoc/>
    protected override bool StaysIdleWhenPassive => true;

    /// <summary>Whether the current move leaves the boss winded: a heavy attack, or a shot that says so.</summary>
    private bool IsExhausting =>
        maxActionIndex > 0
        && (status == AIStatus.Attack && IsHeavyAttack || status == AIStatus.Shooting && exhaustingShots.Contains(_selectedAttackIndex));

    /// <summary>Whether the transformation is due.</summary>
    public bool CheckTransformer() =>
        _stageType == 0
        && detectorHandler.Stats.HpBarValue
            <= transfromerType switch
            {
                BossTransfromerType.HpUnder75 => 0.75f,
                BossTransfromerType.HpUnder50 => 0.5f,
                BossTransfromerType.HpUnder30 => 0.3f,
                _ => -1,
            };

    /// <summary>Picks the next action, leaving out the one that just ended.</summary>
    public AIStatus RandomAIByActionRate(bool in_hasAttack, IRandom random)
    {
        var actions = new WeightedActions();
        Add(AIStatus.Attack, attackRate, in_hasAttack && maxAttackIndex > 0);
        Add(AIStatus.Shooting, shootingRate, in_hasAttack && ShotCount > 0);
        Add(AIStatus.JumpAttack, jumpRate, maxJumpAttack > 0);
        Add(AIStatus.Chase, chaseRate, true);
        Add(AIStatus.OtherAction, actionRate, maxActionIndex > 0);
        Add(AIStatus.MoveAround, moveAroundRate, maxMoveAround > 0);
        return actions.Pick(random);

        void Add(AIStatus action, float weight, bool isPossible) =>
            actions = actions.With(action, weight, isPossible && action != _preStatus);
    }

    /// <summary>Takes the player as its target, or in co-op modes one of the protected units, and chooses again every 4 to 7 seconds.</summary>
    protected override void FindTarget()
    {
        var isDue = Destination == null || status == AIStatus.ThinkingAction && Clock.Unpaused >= _changeTargetTime;
        if (!isDue || !animatorHandler.IsPlaying(States.Idle) || BattleManager.instance is not { isPauseBattle: false } battle)
            return;
        _changeTargetTime = Clock.Unpaused + SeededRandom.Shared.Range(4, 8);
        var target = BattleManager.CurrentGameMode switch
        {
            MultiPlayMode.None => battle.player,
            MultiPlayMode.Coop_KillBoss
            or MultiPlayMode.Coop_Defence
            or MultiPlayMode.Coop_Mission when battle.protectedObjects.Count > 0 => battle.protectedObjects[
                SeededRandom.Shared.Range(0, battle.protectedObjects.Count)
            ],
            _ => null,
        };
        if (target?.IsDead() == false)
            ChangeTarget(target);
    }

    /// <inheritdoc/>
    protected override void Think()
    {
        if (!CanAct)
            return;
        if (CheckTransformer())
        {
            // No rage attack may hit a boss that can't be hurt.
            if (targetDetector?.Plays(States.Skill) != true)
                Transform();
            return;
        }
        if (!IsFacing())
            return;
        StopMove();
        var random = SeededRandom.Shared;
        _breakChaseTime = _totalMoveAroundTime = 0;
        switch (RandomAIByActionRate(isAllowAttack, random))
        {
            case AIStatus.Idle:
                break;
            case AIStatus.Chase:
                if (chaseRate >= random.Range(0, 101))
                    (status, _breakChaseTime) = (AIStatus.Chase, Clock.Unpaused + random.Range(8f, 16f));
                break;
            case AIStatus.JumpAttack:
                Choose(AIStatus.JumpAttack);
                animatorHandler.Set(Parameters.RandomValue, random.Range(0, maxJumpAttack));
                break;
            case var action:
                Choose(action);
                break;
        }
    }

    /// <summary>
    /// Comes close, also with a gun in hand: sprints while its energy lasts, then runs. One who keeps away is shot at, and after a while
    /// the boss gives up.
    /// </summary>
    protected override void Chase()
    {
        if (_breakChaseTime == 0)
            _breakChaseTime = Clock.Unpaused + SeededRandom.Shared.Range(2f, 4.5f);
        if (Clock.Unpaused >= _breakChaseTime && !IsWalledOff || !RunDown(stopDistance))
        {
            _breakChaseTime = 0;
            StopMove();
            NextAction();
        }
        else if (status == AIStatus.Chase && detectorHandler.Stats.currentFP > 0)
        {
            Sprint();
            if (animatorHandler.IsPlaying(States.Run))
                detectorHandler.Stats.currentFP -= SprintCost;
        }
    }

    /// <inheritdoc/>
    protected override void Act()
    {
        if (status == AIStatus.MoveAround)
        {
            MoveAround();
            return;
        }
        if (status == AIStatus.Attack && !isDone && !IsAttacking && TargetDistance >= stopDistance + MeleeMargin)
        {
            NextAction();
            return;
        }
        if (status == AIStatus.Shooting && IsAttacking && shootingNeedLookAts.ElementAtOrDefault(_selectedAttackIndex))
            Owner.Heading = Angles.Towards(Owner.Heading, TargetHeading, TrackingSpeed * Clock.Delta);
        if (!Perform())
            return;
        if (IsExhausting)
        {
            Choose(AIStatus.OtherAction);
            _selectedAttackIndex = WindedAction;
            return;
        }
        if (status is AIStatus.Attack or AIStatus.Shooting or AIStatus.JumpAttack)
            Recover(_stageType == 0 ? 1 : TransformedRecovery);
        NextAction();
    }

    private void Transform()
    {
        _stageType = 1;
        Choose(AIStatus.Transformer);
        var aura = Owner.Add(
            new SceneObject("Aura")
            {
                LocalPosition = Vector3.UnitY,
                Components = [new ParticleEffect { Data = Art.BattleEffects.Of("Buff_RoarBuff")! }],
            }
        );
        detectorHandler.bodyNode?.deadToDisableObjects.Add(aura);
    }

    private void MoveAround()
    {
        TurnToTarget(TurnFraction);
        if (_totalMoveAroundTime == 0)
        {
            animatorHandler.Set(Parameters.AttackType, SeededRandom.Shared.Range(0, maxMoveAround));
            animatorHandler.Set(Parameters.MoveAround, true);
            _totalMoveAroundTime = Clock.Unpaused + SeededRandom.Shared.Range(0.5f, 2f);
        }
        else if (Clock.Unpaused > _totalMoveAroundTime)
        {
            animatorHandler.Set(Parameters.MoveAround, false);
            NextAction();
        }
    }
}
