namespace GreyBastion.Domain;

/// <summary>What a goal of a special event counts.</summary>
public enum EventGoalType
{
    CharacterLevel = 3,
    CoinUsedTotal = 4,
    GemUsedTotal = 5,
    WarriorPower = 6,
    MainQuestFloor = 20002,
    MainQuestFinishedTotal = 20003,
    BossKilledTotal = 20004,
    MinionKilledTotal = 20005,
    PVPLevel = 40002,
    PVPOneVsOneTotal = 40004,
    PVPWarTotal = 40005,
    PVPDeathMatchTotal = 40006,
    PVPSurvivalTotal = 40007,
    PVPRank = 40008,
    ThreeToOneFusionTotal = 60002,
    GetRarity2GearTotal = 60003,
    GetRarity3GearTotal = 60004,
    GetRarity4GearTotal = 60005,
    GetRarity5GearTotal = 60006,
    UpgradeGearTotal = 60007,
}
