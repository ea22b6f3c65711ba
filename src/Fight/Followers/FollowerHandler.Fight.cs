using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>Targets, bursts and specials.</content>
public sealed partial class FollowerHandler
{
    private const float meleeDistance = 2.5f,
        shootDistance = 10,
        throwCD = 10,
        BurstInterval = 10,
        RollInterval = 0.5f,
        HealBelow = 0.7f,
        LeashDistance = 16;
    private const int MaxBursts = 50,
        BossMission = 5,
        BurstsPerRevive = 20;

    private static readonly WorldLocal<System.Runtime.CompilerServices.StrongBox<int>> bursts = new(static () => new());

    private double EndShootingTime,
        NextShootingTime,
        NextMove,
        skillCDCount;
    private int waitingRunType;
    private DetectorHandler? unreachable;

    /// <summary>The bursts that all followers have started in this room; above 50 they start no more.</summary>
    public static int TotalAttackCounter
    {
        get => bursts.Value.Value;
        set => bursts.Value.Value = Math.Max(0, value);
    }

    /// <summary>The enemy that it deals with.</summary>
    public DetectorHandler? myTarget
    {
        get => field.Alive();
        private set;
    }

    /// <summary>The skill of the running special.</summary>
    public FollowerStatus readySpecialSkill { get; private set; }

    private static bool PicksOwnTargets =>
        BattleManager.instance!.missionSessionId == BossMission || BattleManager.CurrentGameMode == MultiPlayMode.ZombieKing;

    private bool IsGunner => myData.AttackType == 0;

    /// <summary>In a boss mission of the tower a gunner shoots at whatever it can see.</summary>
    private float Reach =>
        !IsGunner ? meleeDistance
        : BattleManager.instance!.missionSessionId == BossMission && !MapManager.IsDarkZoneScene ? float.MaxValue
        : shootDistance;

    /// <summary>Gives the followers more bursts after a paid revive.</summary>
    public static void OnPaidRevive() => TotalAttackCounter -= BurstsPerRevive;

    /// <summary>The damage of one of its bullets or blows.</summary>
    public DamageInfo MakeDamage() => new(myData.finalAttack, DamageType.Follower) { followerAttackType = IsGunner ? 0 : 1 };

    /// <summary>Lets its blade hit a unit.</summary>
    public void Strike(SceneObject target, Vector3 point)
    {
        if (target.Tag != "Player" && target.Get<DetectorHandler>() != null)
            owner?.Strike(new DetectData(target, point, MakeDamage(), isFollower: true));
    }

    /// <summary>Turns towards its target.</summary>
    public void FaceTarget()
    {
        if (myTarget is { } target)
            Face(target.Owner);
    }

    /// <summary>
    /// The player's target. In a boss mission, and while the lock is off, also any enemy near it, but for those left for a backstab.
    /// </summary>
    private DetectorHandler? FindTarget(BattleManager battle)
    {
        if (BattleBase.instance is BattleLessonModeHandler or { isFinishedMission: true })
            return null;
        if (EnemyTargetHandler.instance?.target is { } locked && IsTarget(locked))
            return locked;
        if (!PicksOwnTargets && v3rdPersonCamera.instance is not { lockCamera: false })
            return null;
        var (nearest, least) = (default(DetectorHandler), Math.Max(Reach, shootDistance));
        foreach (var enemy in battle.enemys)
            if (IsTarget(enemy) && enemy.Controller != null && DistanceTo(enemy.Owner) is var distance && distance < least)
                (nearest, least) = (enemy, distance);
        return nearest;
    }

    private bool IsTarget(DetectorHandler unit) =>
        unit is { IsDestroyed: false, Owner.IsActiveInWorld: true, Controller: not EnemyAIController { targetDetector: null } }
        && !unit.IsDead()
        && (unit != unreachable || DistanceTo(unit.Owner) < meleeDistance)
        && Vector3.Distance(unit.Owner.Position, owner!.Owner.Position) < Math.Max(LeashDistance, Reach);

    private bool TryFight()
    {
        var isInBurst = Clock.Unpaused < EndShootingTime;
        if (myTarget is not { } target || TotalAttackCounter > MaxBursts && !isInBurst)
            return false;
        var isDue = isInBurst || Clock.Unpaused >= NextShootingTime;
        // However far it shoots, it stays with its target between bursts, or it could never throw its special.
        if ((isDue || Clock.Unpaused >= NextMove) && !IsInReach(target, isDue ? Reach : MathF.Min(Reach, shootDistance)))
            RunTo(target.Owner, FollowerStatus.FollowTarget);
        else if (isDue)
            Burst(isInBurst);
        else
            Circle();
        return true;
    }

    /// <summary>It closes in a little further than it needs, so that a step of the enemy doesn't break the burst off.</summary>
    private bool IsInReach(DetectorHandler target, float reach) =>
        DistanceTo(target.Owner) <= reach * (status == FollowerStatus.FollowTarget ? 0.7f : 1)
        && World.Current.Physics.Cast(
            Owner.Position + Vector3.UnitY,
            target.Owner.Position - Owner.Position,
            DistanceTo(target.Owner),
            Layers.Room,
            target.Owner
        ) == null;

    private void Burst(bool hasBegun)
    {
        if (!hasBegun)
        {
            (EndShootingTime, NextShootingTime) = (Clock.Unpaused + 3 + myData.loyalty / 30, Clock.Unpaused + BurstInterval);
            TotalAttackCounter++;
        }
        Enter(IsGunner ? FollowerStatus.Shooting : FollowerStatus.Attack, IsGunner ? Parameters.Shooting : Parameters.Attack);
        Get<CharacterMotor>()!.Opponent = myTarget!.Owner;
        FaceTarget();
    }

    /// <summary>Between bursts it moves round its target, and stands where there is no room for that.</summary>
    private void Circle()
    {
        if (Clock.Unpaused >= NextMove)
            (NextMove, waitingRunType) = (
                Clock.Unpaused + SeededRandom.Shared.Range(1, 3) + (IsGunner ? 1 : 0),
                SeededRandom.Shared.Range(1, 4)
            );
        var way =
            waitingRunType == 1 ? Owner.Right
            : waitingRunType == 2 ? -Owner.Right
            : -Owner.Forward;
        if (
            !World.Current.WalkMap.IsWalkable(Owner.Position + way)
            || DistanceTo(myTarget!.Owner) > (IsGunner ? shootDistance - 1 : 2 * meleeDistance)
        )
            waitingRunType = 0;
        Enter(IsGunner ? FollowerStatus.Shooting : FollowerStatus.Attack, waitingRunType == 0 ? null : Parameters.Run, waitingRunType);
        FaceTarget();
    }

    /// <summary>Rolls for a special twice a second, but never during a burst. Loyalty improves the odds.</summary>
    private bool TryStartSpecial(DetectorHandler player)
    {
        if (Clock.Unpaused < skillCDCount || Clock.Unpaused < EndShootingTime)
            return false;
        skillCDCount = Clock.Unpaused + RollInterval;
        foreach (var skill in myData.followerStatuses)
        {
            var isHeal = skill == FollowerStatus.AddMasterHp;
            var isUseful = isHeal
                ? player.Stats.HpBarValue < HealBelow
                : SubFollowerDetector.ItemOf(skill) != null
                    && myTarget is { } target
                    && DistanceTo(target.Owner) <= (PicksOwnTargets ? shootDistance : meleeDistance);
            if (!isUseful || SeededRandom.Shared.Range(0, (isHeal ? 20 : 15) - myData.loyalty / 10) != 0)
                continue;
            (readySpecialSkill, myTarget, skillCDCount) = (skill, isHeal ? player : myTarget, Clock.Unpaused + (isHeal ? 2 : 1) * throwCD);
            Enter(FollowerStatus.Special, null);
            Owner.Heading = Angles.Of(myTarget!.Owner.Position - Owner.Position);
            body.DisableWeapon();
            animator.Set(Parameters.SpecialId, (int)skill);
            animator.CrossFade(States.Special, 0.05f);
            return true;
        }
        return false;
    }
}
