namespace GreyBastion.Domain;

/// <summary>A unit's role in battle.</summary>
public enum RoleType
{
    Player = 0,
    Enemy_Normal = 1,
    Enemy_Invader = 2,
    Enemy_Boss = 3,
    Enemy_LordOfTheFloor = 4,
    Enemy_Zombie = 5,
    Enemy_Target = 6,
    Pvp_Player = 7,
    Pvp_OtherPlayer = 8,
    Pvp_AI = 9,
    NPC = 10,
    Object = 11,
    Traps = 12,
    DoorBlock = 13,
    Enemy_MiniBoss = 14,
    None = 16,
}
