/*
 * Drives the common zombie through a state machine that AI() advances once per call: posture and
 * target first, then the turn in progress, then Act() for the current status. ThinkingAction is
 * the hub: Think() waits until the zombie faces its prey, draws an action by weight and sets the
 * status that carries it out. Attacks fall back to Chase, which leads on to the next decision once
 * the prey is near. A bite holds a Grab that freezes the prey and stills other enemies, so it has
 * to be released when the status leaves Attack_Bite.
 */
namespace GreyBastion.Game;

/// <summary>The AI of a common zombie: plays dead, chases, strafes, attacks, screams, throws stones and bites.</summary>
public sealed partial class EnemyAIZombieController : EnemyAITurningController
{
    private const float WanderTime = 3.5f,
        Reachable = 1.8f,
        Crowded = 5;
    /// <summary>
    /// A roll of 91 or more turns a drawn attack into Shooting; 90 still gives an ordinary Attack.
    /// </summary>
    private const int ThrowRollThreshold = 91;

    /// <summary>
    /// Zero means that no strafe is running; otherwise the clock time at which the present one
    /// ends.
    /// </summary>
    private double strafeEndTime;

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
            animatorHandler.Set("ZombieType", value);
        }
    }

    /// <inheritdoc/>
    protected override bool IsTargetAssignedByMode =>
        BattleManager.CurrentGameMode is MultiPlayMode.Coop_Mission or MultiPlayMode.Pvp_AttackDefence;

    /// <inheritdoc/>
    public override float getAttackStopDistance() => isThrowItemZombie ? stopDistanceGun : stopDistance;

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        base.OnEnable();
        // Sends the stored posture again, so that the animator has it even if the setter was not
        // used since the component was enabled.
        animatorHandler.Set("ZombieType", zombieType);
    }

    /// <inheritdoc/>
    protected override void AI()
    {
        if (detectorHandler.IsDead())
            return;
        // Something else may change the status in the middle of a bite. Without this the prey
        // would stay frozen and the other enemies would keep their AI switched off. It does
        // nothing when there is no grab.
        if (status != AIStatus.Attack_Bite)
            LetGo();
        // While others hold the zombie it neither changes its posture nor looks for prey; Act()
        // still runs, because WaitForRelease() is what ends the hold.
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
                Idle();
                break;
            case AIStatus.Walk:
                if (!Walk(WanderTime))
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
            // Comes before the cases that use the target, so they can rely on having one.
            // Attack_Bite is not listed because Bite() makes this check itself.
            case AIStatus.Chase
            or AIStatus.Attack
            or AIStatus.Shooting
            or AIStatus.ThinkingAction
            or AIStatus.MoveAround
            or AIStatus.OtherAction when IsTargetGone:
                ResetToIdle();
                break;
            // Both bounds are exclusive: blocked at a distance of 3 it strafes to find a way
            // round, while at 1.5 or 6 it goes on with its chase or attack.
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
                Attack("Attack", stopDistance);
                break;
            case AIStatus.Shooting:
                Attack("Shooting", stopDistanceGun);
                break;
            case AIStatus.ThinkingAction:
                Think();
                break;
            case AIStatus.MoveAround:
                Strafe();
                break;
            case AIStatus.OtherAction:
                Taunt();
                break;
        }
    }

    private void Attack(string trigger, float reach)
    {
        if (CloseIn(reach, trigger))
            return;
        StopMove();
        // The index wraps round the list, so it may exceed the number of attacks: with attackTypes
        // [0, 1] and index 3, 3 % 2 = 1 picks type 1. The list must hold at least one entry.
        animatorHandler.Set("AttackType", attackTypes[_selectedAttackIndex % attackTypes.Count]);
        animatorHandler.Fire(trigger);
        // Leaving Attack at once keeps the trigger from being fired again in the next tick; Chase
        // then finds the prey near and asks for the next action.
        status = AIStatus.Chase;
    }

    private void Think()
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
                status = SeededRandom.Shared.Range(0, 100) >= ThrowRollThreshold ? AIStatus.Shooting : AIStatus.Attack;
                break;
            // The guarded case has to come first: a roll of 0 gives a taunt with move 0 or another
            // index from the roll below, and any other roll falls through to strafing.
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

    /// <summary>Strafes around the target for a while, closing in from far and backing off from near.</summary>
    private void Strafe()
    {
        const float Far = 7,
            Near = 4;
        TurnToTarget(0.5f);
        // The direction is chosen once, at the start: 3 from a distance of 7 or more, 2 from 4 or
        // less, and a random value in between, so at 5 the roll decides. Later ticks just keep
        // turning to the target until the time is up.
        if (strafeEndTime == 0)
        {
            animatorHandler.Set(
                "RandomValue",
                TargetDistance >= Far ? 3
                    : TargetDistance <= Near ? 2
                    : SeededRandom.Shared.Range(0, 2)
            );
            animatorHandler.Set("MoveAround", true);
            strafeEndTime = Clock.Now + SeededRandom.Shared.Range(1.5f, 3.5f);
        }
        else if (Clock.Now > strafeEndTime)
        {
            strafeEndTime = 0;
            animatorHandler.Set("MoveAround", false);
            NextAction();
        }
    }
}
