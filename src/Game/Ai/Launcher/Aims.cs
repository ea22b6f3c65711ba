namespace GreyBastion.Game;

/// <summary>Whereto shots fly.</summary>
public static class Aims
{
    private const float Chest = 0.75f, Belly = 0.8f, Near = 8, OutOfReach = 40, Short = 10;

    /// <summary>Straight ahead, level.</summary>
    public static Vector3 Ahead(Launch launch, Muzzle muzzle) => muzzle.Ahead;

    /// <summary>Wherever the barrel points.</summary>
    public static Vector3 Along(Launch launch, Muzzle muzzle) => muzzle.Along;

    /// <summary>Ahead, at the height of somebody's chest.</summary>
    public static Vector3 AtChest(Launch launch, Muzzle muzzle) => launch.Goal is { } goal ? muzzle.Ahead with { Y = goal.Y + Chest } : muzzle.Ahead;

    /// <summary>At whom it is meant for: the player's locked enemy, or whom an enemy goes for.</summary>
    public static Vector3 AtBody(Launch launch, Muzzle muzzle)
    {
        if (launch.Sender.roleType is not (RoleType.Player or RoleType.Pvp_Player))
            return launch.Goal is { } goal ? goal + Vector3.UnitY * Belly : muzzle.Ahead;
        var ahead = muzzle with { Forward = launch.Sender.Owner.Forward };
        return EnemyTargetHandler.instance?.target is { } locked ? locked.Owner.Position + Vector3.UnitY * Belly : ahead.Ahead;
    }

    /// <summary>Where the target stands.</summary>
    public static Vector3 AtTarget(Launch launch, Muzzle muzzle) => launch.Target ?? muzzle.Ahead;

    /// <summary>A few metres ahead, however far the target is.</summary>
    public static Vector3 Short10(Launch launch, Muzzle muzzle) => launch.Sender.Owner.Position + launch.Sender.Owner.Forward * Short;

    /// <summary>At the target; at somebody near it flies far over his head, so that he had better come closer still.</summary>
    public static Vector3 OverTarget(Launch launch, Muzzle muzzle)
    {
        var (from, to) = (launch.Sender.Owner.Position, AtTarget(launch, muzzle));
        var distance = Vector3.Distance(from, to);
        return distance >= OutOfReach ? Short10(launch, muzzle) : distance < Near ? to + Vector3.Normalize(to - from) * (2 * MathF.Max(1, Near - distance)) : to;
    }

    /// <summary>Around the player, whomever the unit goes for.</summary>
    public static Vector3 NearPlayer(Launch launch, Muzzle muzzle) =>
        BattleManager.instance?.player is { } player ? player.Owner.Position + new Vector3(Chance.Shared.Range(-1.5f, 1.5f), 0, Chance.Shared.Range(-1.5f, 1.5f)) : muzzle.Ahead;

    /// <summary>Up to two metres beside the target.</summary>
    public static Vector3 NearTarget(Launch launch, Muzzle muzzle) => AtTarget(launch, muzzle) + new Vector3(Chance.Shared.Range(-2, 2), 0, Chance.Shared.Range(-2, 2));

    /// <summary>At the enemy of a unit with a mind; without one at the player's locked enemy, or ahead of the player.</summary>
    public static Vector3 AtEnemy(Launch launch, Muzzle muzzle)
    {
        const float BeforePlayer = 13;
        if (launch.Target is { } target)
            return target;
        return EnemyTargetHandler.instance?.target is { } locked ? locked.Owner.Position
            : BattleManager.instance?.player?.Owner is { } player ? player.Position + player.Forward * BeforePlayer : muzzle.Ahead;
    }
}
