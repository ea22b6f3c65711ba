using static GreyBastion.Domain.RoleType;

namespace GreyBastion.Domain;

/// <summary>Which fighters can hurt each other.</summary>
public static class Hostility
{
    /// <summary>The team of the player and allies, and the team of a mission's enemies.</summary>
    public const int PlayerTeam = -1,
        EnemyTeam = 0;

    private static readonly int enemies = Roles(
        Enemy_Normal,
        Enemy_Invader,
        Enemy_Boss,
        Enemy_LordOfTheFloor,
        Enemy_Zombie,
        Enemy_Target,
        Enemy_MiniBoss
    );

    /// <summary>Whether an attack of one unit does anything to another. In ordinary missions only the team counts.</summary>
    public static bool MayHurt(MultiPlayMode mode, AbilitiesData attacker, AbilitiesData target)
    {
        var areRivals = attacker.teamIndex != target.teamIndex;
        if (mode == MultiPlayMode.None)
            return areRivals;
        var (always, rivals) = TargetsOf(attacker.roleType);
        var role = Roles(target.roleType);
        return (always & role) != 0 || (rivals & role) != 0 && areRivals;
    }

    /// <summary>The roles that a role may always hurt, and those that it may hurt in another team.</summary>
    private static (int Always, int Rivals) TargetsOf(RoleType role) =>
        role switch
        {
            Player => (enemies & ~Roles(Enemy_Boss) | Roles(Pvp_AI), Roles(Enemy_Boss, NPC, RoleType.Object, Traps, DoorBlock)),
            Pvp_Player => (
                0,
                Roles(Enemy_Normal, Enemy_Boss, Enemy_MiniBoss, Pvp_OtherPlayer, Pvp_AI, NPC, RoleType.Object, Traps, DoorBlock)
            ),
            Pvp_OtherPlayer => (Roles(Pvp_Player), 0),
            Pvp_AI => (Roles(Player, NPC, RoleType.Object), Roles(Enemy_Boss, Pvp_Player, Traps)),
            RoleType.Object or Traps => (0, Roles(Pvp_Player, Pvp_AI)),
            _ when (enemies & Roles(role)) != 0 => (Roles(Player, Pvp_Player, Pvp_OtherPlayer, Pvp_AI), Roles(NPC, RoleType.Object)),
            _ => default,
        };

    private static int Roles(params ReadOnlySpan<RoleType> roles)
    {
        var set = 0;
        foreach (var role in roles)
            set |= 1 << (int)role;
        return set;
    }
}
