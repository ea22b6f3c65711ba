namespace GreyBastion.Domain;

/// <summary>The kinds of achievement.</summary>
public enum AchievementType
{
    AchievementLevel = 0,
    General_UpgradedWeapon = 1,
    General_UpgradedEquipmenet = 2,
    General_CharacterLevel = 3,
    General_CollectedSRankWeapon = 5,
    General_CollectedSRankEquipment = 6,
    General_DecomposeWeapon = 7,
    NormalMission_FinishedCount = 8,
    NormalMission_OpenedTreasureBox = 9,
    NormalMission_KilledEnemy = 10,
    NormalMission_KilledBoss = 11,
    Card_CollectedBRankCard = 12,
    ExploreOutside_FinishedCount = 13,
    ExploreOutside_OpenedTreasureBox = 14,
    ExploreOutside_KilledZombie = 15,
    Pvp_OneOnOne_FinishedCount = 16,
    Pvp_Pillage_FinishedCount = 17,
    Pvp_DeathMatch_FinishedCount = 18,
    Pvp_War_FinishedCount = 19,
    ExploreOutside_KillBoss = 20,
    Card_CollectedARankCard = 22,
    Card_CollectedSRankCard = 23,
    Coop_FinishedCount = 24,
    General_DecomposeEquipment = 25,
}
