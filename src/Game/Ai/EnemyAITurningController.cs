namespace GreyBastion.Game;

/// <summary>A mind that turns to its prey before it does anything: zombies of all kinds.</summary>
public abstract class EnemyAITurningController : EnemyAIController
{
    private const float ExtraReach = 0.5f, NearToNpc = 3, Patience = 4;

    private bool isTurning, canThink;
    private double turnsUntil;

    /// <summary>Whether it turns bit by bit, or at once.</summary>
    public bool needSmoothRotate = true;

    /// <summary>The part of the way that it turns in a tick.</summary>
    public float smoothRotateSpeed = 0.1f;

    /// <inheritdoc/>
    public override bool IsStriking => detectorHandler.Plays("Attack", "Shooting", "Zombie_BiteAttack");

    /// <summary>How many degrees off still count as facing its prey.</summary>
    protected virtual float FacingAngle => 10;

    /// <summary>The modes in which it has no eyes of its own.</summary>
    protected abstract bool IsLedByOthers { get; }

    /// <summary>Whether the raid on the home base sends it at whoever is nearest.</summary>
    protected virtual bool HuntsInBasement => true;

    /// <summary>Looks for prey when no mission tells it whom to hunt.</summary>
    protected virtual void Watch() => LookToDetectPlayer();

    /// <summary>Looks for prey, as the mode of play wants it.</summary>
    protected void FindTarget()
    {
        if (IsLedByOthers || BattleManager.instance is not { } battle)
            return;
        if (HuntsInBasement && BattleManager.CurrentGameMode == MultiPlayMode.InvasionBasement)
            FoundedTarget(FindNearest(isEscort: false));
        else if (!BattleManager.IsChasingMissionMode)
            Watch();
        else if (FindNearest(isEscort: true) is { } prey)
        {
            // The player draws the dead away from whom he escorts only by staying close to him.
            var isTorn = BattleManager.questType == QuestType.ProtectNpc && !prey.IsGameProtectedObject() && battle.escorted is { } npc && !npc.IsDead()
                && Vector3.Distance(prey.Owner.Position, npc.Owner.Position) >= NearToNpc;
            if (!isTorn || battle.escorted != targetDetector)
                FoundedTarget(isTorn ? battle.escorted : prey);
        }
    }

    /// <summary>Goes on with a turn that has begun.</summary>
    protected void KeepTurning()
    {
        if (isTurning && !lockHold && needSmoothRotate && targetDetector != null)
            TurnToTarget(MathF.Max(0.001f, smoothRotateSpeed), isOnFoot: true);
    }

    /// <summary>Turns to the prey; true in the tick in which it may choose what to do.</summary>
    protected bool IsFacing()
    {
        if (animatorHandler.IsPlaying("Idle") || animatorHandler.IsPlaying("Run"))
        {
            if (needSmoothRotate)
            {
                if (turnsUntil <= 0)
                    turnsUntil = Clock.Now + Patience + Chance.Shared.Range(1, 3.5f);
                isTurning = true;
            }
            else
                TurnToTarget(1);
            if (!needSmoothRotate || DegreesOffTarget <= FacingAngle || Clock.Now > turnsUntil)
            {
                (isTurning, turnsUntil) = (false, 0);
                canThink = true;
            }
        }
        if (!canThink)
            return false;
        canThink = false;
        return true;
    }

    /// <summary>Stands for a while, then strolls or hunts.</summary>
    protected void StandAbout()
    {
        if (_idleTime > 0)
        {
            _idleTime -= Clock.Delta;
            StopMove();
            return;
        }
        status = targetDetector != null ? AIStatus.Chase : AIStatus.Walk;
        BeginWalk();
        _idleTime = RandIdleTime();
    }

    /// <summary>Runs at the prey until it is near; false once it is.</summary>
    protected bool CloseIn(float near, string trigger, float extra = ExtraReach)
    {
        if (TargetDistance <= near + extra)
            return false;
        animatorHandler.Reset(trigger);
        RunToTarget();
        return true;
    }

    /// <summary>Plays one of its other moves, facing the prey.</summary>
    protected void ShowOff()
    {
        TurnToTarget(0.5f);
        var hasBegun = animatorHandler.IsPlaying("OtherAction");
        animatorHandler.Set("AttackType", _selectedAttackIndex);
        animatorHandler.Set("OtherAction", !hasBegun);
        if (!hasBegun)
            return;
        ResetToIdle();
        NextAction();
    }

    /// <summary>Hurts somebody in a way that nobody can avoid.</summary>
    protected static void Hurt(DetectorHandler target, DetectorHandler? attacker, float damage) =>
        target.GetHit(attacker, target.Owner.Position + Vector3.UnitY, new DamageInfo(Whole.Nearest(damage), DamageType.Normal), mustGetHit: true);

    /// <summary>Lies or stands as others left it, until they are done and it is on its feet.</summary>
    protected void WaitForRelease()
    {
        if (!lockHold && animatorHandler.IsPlaying("Idle"))
            NextAction();
    }
}
