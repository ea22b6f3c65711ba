namespace GreyBastion.Domain;

/// <summary>Game modes other than story missions.</summary>
public enum MultiPlayMode
{
    None = 0,
    Pvp_OneOnOne = 1,
    Pvp_TwoOnTwo = 2,
    Pvp_EatChicken = 3,
    Pvp_DeathMatch = 4,
    Pvp_OneOnOne_Friendly = 5,
    Coop_KillBoss = 7,
    Pvp_AttackDefence = 10,
    Coop_Defence = 11,
    Coop_Attack = 12,
    Coop_Wave = 13,
    Coop_Mission = 14,
    WarMode = 15,
    WaitingRoom = 99,
    InvasionBasement = 100,
    ZombieKing = 101,
}
