namespace GreyBastion.Domain;

public partial class AbilitiesData
{
    /// <summary>Whether the unit is anything but a player, including objects and NPCs.</summary>
    public bool IsGameEnemy() => roleType is not (RoleType.Player or RoleType.Pvp_Player or RoleType.Pvp_OtherPlayer);

    /// <summary>Bosses, and the two zombies that are as strong.</summary>
    public bool IsBossRole() =>
        roleType is RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss
        || roleType == RoleType.Enemy_Zombie && zombieType is ZombieType.Boomer or ZombieType.Tank;

    /// <summary>Whether the unit is an NPC or an object that doesn't fight.</summary>
    public bool IsGameProtectedObject() => roleType is RoleType.NPC or RoleType.Object or RoleType.Traps or RoleType.DoorBlock;

    /// <summary>Whether this unit's attacks can damage another.</summary>
    public bool IsAttachDamage(AbilitiesData other, MultiPlayMode mode = MultiPlayMode.None) => Hostility.MayHurt(mode, this, other);
}
