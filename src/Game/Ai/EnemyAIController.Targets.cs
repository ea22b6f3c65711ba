namespace GreyBastion.Game;

/// <summary>Whom it fights.</summary>
public abstract partial class EnemyAIController
{
    private const float Eyes = 1, FarFromNpc = 8;

    /// <summary>The fighter that it goes for.</summary>
    public DetectorHandler? targetDetector { get => field.Alive(); private set; }

    /// <summary>Whether there is nobody to fight, or nobody any more.</summary>
    protected bool IsTargetGone => targetDetector?.IsDead() != false;

    /// <summary>Metres to its target; 0 without one.</summary>
    protected float TargetDistance => targetDetector is { } target ? Vector3.Distance(Owner.Position, target.Owner.Position) : 0;

    /// <summary>Where its target stands, as a heading.</summary>
    protected float TargetHeading => targetDetector is { } target ? Angles.Of(target.Owner.Position - Owner.Position) : Owner.Heading;

    /// <summary>Whether no wall and no cover stands between it and its target.</summary>
    protected bool HasClearShot => targetDetector is { } target && target.Owner.Position - Owner.Position is var way
        && World.Current.Physics.Cast(Owner.Position + Vector3.UnitY * Eyes, way, way.Length(), Layers.Room) == null;

    /// <summary>From how near it strikes, or shoots if it holds a gun.</summary>
    public virtual float getAttackStopDistance() => (int)animatorHandler.GetFloat("WeaponType") is (int)WeaponType.Gun or (int)WeaponType.TwoHandRifle ? stopDistanceGun : stopDistance;

    /// <summary>It has noticed somebody.</summary>
    public void FoundedTarget(DetectorHandler? target)
    {
        if (target.Alive() is not { } found || IsBeingStabbed || found.IsDead())
            return;
        Take(found);
        if (BattleManager.IsChasingMissionMode)
            status = AIStatus.Chase;
        else if (detectorHandler.roleType != RoleType.Pvp_AI || status == AIStatus.Idle)
            status = AIStatus.ThinkingAction;
        BattleManager.instance?.RefreshOnBattle();
    }

    /// <summary>It turns to somebody else.</summary>
    public void ChangeTarget(DetectorHandler? target)
    {
        if (target.Alive() is not { } found)
            return;
        Take(found);
        status = AIStatus.ThinkingAction;
        BattleManager.instance?.RefreshOnBattle();
    }

    /// <summary>Forgets whom it fights.</summary>
    protected void LoseTarget()
    {
        targetDetector = null;
        Halt();
    }

    /// <summary>Looks whether the player is near and no wall stands between. Friends don't block the view.</summary>
    protected void LookToDetectPlayer()
    {
        if (status is AIStatus.Hold or AIStatus.Chase or AIStatus.Attack || targetDetector != null || BattleManager.instance?.player is not { } player)
            return;
        var way = player.Owner.Position - Owner.Position;
        if (way.Length() <= detectClosestRange && World.Current.Physics.Cast(Owner.Position + Vector3.UnitY * Eyes, way, detectClosestRange + Eyes, Layers.Room | 1u << Layers.Player, Owner)?.Object.Tag == "Player")
            FoundedTarget(player);
    }

    /// <summary>The nearest of the player and those whom he guards, if it is somebody new. Of two equally near the player comes first.</summary>
    /// <param name="isEscort">Whether those who are far from an escorted character don't count.</param>
    protected DetectorHandler? FindNearest(bool isEscort)
    {
        if (BattleManager.instance is not { } battle)
            return null;
        var (best, shortest) = ((DetectorHandler?)null, isEscort && BattleManager.questType == QuestType.ProtectNpc ? FarFromNpc : float.MaxValue);
        foreach (var candidate in battle.PlayerSide)
            if (!candidate.IsDead() && candidate.teamIndex != detectorHandler.teamIndex
                && Vector3.Distance(candidate.Owner.Position, Owner.Position) is var distance && (distance < shortest || best == null && distance == shortest))
                (best, shortest) = (candidate, distance);
        return best == targetDetector ? null : best;
    }

    private void Take(DetectorHandler target)
    {
        targetDetector = target;
        Destination = target.Owner;
        Get<Walker>()!.Opponent = target.Owner;
        ResetAnimatorValue();
    }
}
