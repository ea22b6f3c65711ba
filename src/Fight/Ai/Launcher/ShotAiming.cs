namespace GreyBastion.Fight;

/// <summary>The aiming rules of enemy shots.</summary>
public static class ShotAiming
{
    private const float Chest = 0.75f,
        Belly = 0.8f,
        Near = 8,
        OutOfReach = 40,
        Short = 10;

    /// <summary>Straight ahead, level.</summary>
    public static Vector3 Ahead(ShotContext context, Muzzle muzzle) => muzzle.Ahead;

    /// <summary>Along the barrel.</summary>
    public static Vector3 Along(ShotContext context, Muzzle muzzle) => muzzle.Along;

    /// <summary>Ahead, at the target's chest height.</summary>
    public static Vector3 AtChest(ShotContext context, Muzzle muzzle) =>
        context.Destination is { } goal ? muzzle.Ahead with { Y = goal.Y + Chest } : muzzle.Ahead;

    /// <summary>At the target's body: the player's locked enemy, or an enemy's target.</summary>
    public static Vector3 AtBody(ShotContext context, Muzzle muzzle)
    {
        if (context.Sender.roleType is not (RoleType.Player or RoleType.Pvp_Player))
            return context.Destination is { } goal ? goal + Vector3.UnitY * Belly : muzzle.Ahead;
        var ahead = muzzle with { Forward = context.Sender.Owner.Forward };
        return EnemyTargetHandler.instance?.target is { } locked ? locked.Owner.Position + Vector3.UnitY * Belly : ahead.Ahead;
    }

    /// <summary>At the target's position.</summary>
    public static Vector3 AtTarget(ShotContext context, Muzzle muzzle) => context.Target ?? muzzle.Ahead;

    /// <summary>Ten metres ahead, wherever the target is.</summary>
    public static Vector3 TenMetresAhead(ShotContext context, Muzzle muzzle) =>
        context.Sender.Owner.Position + context.Sender.Owner.Forward * Short;

    /// <summary>At the target, but overshooting a near one, so that closing in is safe.</summary>
    public static Vector3 OverTarget(ShotContext context, Muzzle muzzle)
    {
        var (from, to) = (context.Sender.Owner.Position, AtTarget(context, muzzle));
        var distance = Vector3.Distance(from, to);
        return distance >= OutOfReach ? TenMetresAhead(context, muzzle)
            : distance < Near ? to + Vector3.Normalize(to - from) * (2 * MathF.Max(1, Near - distance))
            : to;
    }

    /// <summary>Near the player, even if the target is another.</summary>
    public static Vector3 NearPlayer(ShotContext context, Muzzle muzzle) =>
        BattleManager.instance?.player is { } player
            ? player.Owner.Position + new Vector3(SeededRandom.Shared.Range(-1.5f, 1.5f), 0, SeededRandom.Shared.Range(-1.5f, 1.5f))
            : muzzle.Ahead;

    /// <summary>Up to two metres beside the target.</summary>
    public static Vector3 NearTarget(ShotContext context, Muzzle muzzle) =>
        AtTarget(context, muzzle) + new Vector3(SeededRandom.Shared.Range(-2, 2), 0, SeededRandom.Shared.Range(-2, 2));

    /// <summary>At the AI's target; without one at the player's locked enemy, or ahead of the player.</summary>
    public static Vector3 AtEnemy(ShotContext context, Muzzle muzzle)
    {
        const float BeforePlayer = 13;
        if (context.Target is { } target)
            return target;
        return EnemyTargetHandler.instance?.target is { } locked ? locked.Owner.Position
            : BattleManager.instance?.player?.Owner is { } player ? player.Position + player.Forward * BeforePlayer
            : muzzle.Ahead;
    }
}
