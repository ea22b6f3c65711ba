using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The AI of enemies that turn to face their target before they act, such as zombies.</summary>
public abstract class EnemyAITurningController : EnemyAIController
{
    /// <summary>How far beyond their attack range zombies and bosses still start a melee attack.</summary>
    protected const float MeleeMargin = 0.5f;

    private const float NearToNpc = 3,
        TurnTimeout = 4,
        NewTurnAfter = 0.2f;

    private readonly CrowdedTarget crowded = new();
    private bool isTurning,
        canThink;
    private double turnStart,
        turnedAt,
        turnDeadline;

    /// <summary>Whether the unit turns gradually rather than at once.</summary>
    public bool needSmoothRotate = true;

    /// <summary>The fraction of the angle turned each tick.</summary>
    public float smoothRotateSpeed = 0.1f;

    /// <inheritdoc/>
    public override bool IsAttacking => detectorHandler.Plays(States.Attack, States.Shooting, States.Zombie_BiteAttack);

    /// <summary>The angle within which the unit counts as facing its target.</summary>
    protected virtual float FacingAngle => 10;

    /// <summary>Whether it began its last action before it faced the target.</summary>
    protected bool IsOutrun { get; private set; }

    /// <summary>Whether the game mode assigns the target.</summary>
    protected abstract bool IsTargetAssignedByMode { get; }

    /// <summary>Whether the unit attacks the nearest target in a basement invasion.</summary>
    protected virtual bool HuntsInBasement => true;

    /// <inheritdoc/>
    protected override float ChaseRange => getAttackStopDistance() + MeleeMargin;

    /// <inheritdoc/>
    protected override void Perceive()
    {
        FindTarget();
        KeepTurning();
    }

    /// <summary>Looks for a target when the mission assigns none.</summary>
    protected virtual void ScanForTarget() => LookToDetectPlayer();

    /// <summary>Finds a target according to the game mode.</summary>
    protected virtual void FindTarget()
    {
        if (IsTargetAssignedByMode || BattleManager.instance is not { } battle)
            return;
        if (HuntsInBasement && BattleManager.CurrentGameMode == MultiPlayMode.InvasionBasement)
            FoundedTarget(FindNearest(isEscort: false, besides: crowded.Update(targetDetector, TargetDistance, ChaseRange)));
        else if (!BattleManager.IsChasingMissionMode)
            ScanForTarget();
        else if (FindNearest(isEscort: true) is { } target)
        {
            // The player draws zombies away from the escorted NPC only by staying close to the NPC.
            var prefersNpc =
                BattleManager.questType == QuestType.ProtectNpc
                && !target.IsGameProtectedObject()
                && battle.escorted is { } npc
                && !npc.IsDead()
                && Vector3.Distance(target.Owner.Position, npc.Owner.Position) >= NearToNpc;
            if (!prefersNpc || battle.escorted != targetDetector)
                FoundedTarget(prefersNpc ? battle.escorted : target);
        }
    }

    /// <summary>Continues a turn in progress.</summary>
    protected void KeepTurning()
    {
        if (isTurning && status == AIStatus.ThinkingAction && !lockHold && needSmoothRotate && targetDetector != null)
            TurnToTarget(MathF.Max(0.001f, smoothRotateSpeed), isOnFoot: true);
    }

    /// <summary>
    /// Turns to the target. Returns true in the tick in which the unit may choose an action. With a wall between, it goes round that first,
    /// and nobody circles or threatens a thing from afar.
    /// </summary>
    protected bool IsFacing()
    {
        if (IsWalledOff || IsAwayFromThing)
        {
            (isTurning, turnDeadline, status) = (false, 0, AIStatus.Chase);
            return false;
        }
        if (animatorHandler.IsPlaying(States.Idle) || animatorHandler.IsPlaying(States.Run))
        {
            if (needSmoothRotate)
            {
                if (turnDeadline <= 0)
                    turnDeadline = Clock.Unpaused + TurnTimeout + SeededRandom.Shared.Range(1, 3.5f);
                if (Clock.Unpaused - turnedAt > NewTurnAfter)
                    turnStart = Clock.Unpaused;
                turnedAt = Clock.Unpaused;
                isTurning = true;
            }
            else
                TurnToTarget(1);
            if (
                !needSmoothRotate
                || DegreesOffTarget <= FacingAngle
                || Clock.Unpaused > turnDeadline
                || StopsTurning((float)(Clock.Unpaused - turnStart))
            )
            {
                IsOutrun = DegreesOffTarget > FacingAngle;
                (isTurning, turnDeadline) = (false, 0);
                canThink = true;
            }
        }
        if (!canThink)
            return false;
        canThink = false;
        return true;
    }

    /// <summary>Whether a thing to destroy is out of reach. Others who push it back a little at the edge of its reach don't count.</summary>
    private bool IsAwayFromThing => targetDetector is { roleType: RoleType.Object } && TargetDistance > ChaseRange + MeleeMargin;

    /// <summary>Whether the unit acts although it doesn't face its target yet.</summary>
    protected virtual bool StopsTurning(float secondsTurned) => false;

    /// <summary>Plays a taunt while facing the target.</summary>
    protected void Taunt()
    {
        TurnToTarget(0.5f);
        var hasBegun = animatorHandler.IsPlaying(States.OtherAction);
        animatorHandler.Set(Parameters.AttackType, _selectedAttackIndex);
        animatorHandler.Set(Parameters.OtherAction, !hasBegun);
        // It thinks again once the clip is over.
        if (hasBegun)
            NextAction();
    }

    /// <summary>Deals unavoidable damage.</summary>
    protected static void Hurt(DetectorHandler target, DetectorHandler? attacker, float damage) =>
        target.GetHit(
            attacker,
            target.Owner.Position + Vector3.UnitY,
            new DamageInfo(Rounding.Nearest(damage), DamageType.Normal),
            mustGetHit: true
        );
}
