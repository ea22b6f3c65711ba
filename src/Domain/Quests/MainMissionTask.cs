namespace GreyBastion.Domain;

/// <summary>What a task of the main quest measures.</summary>
public enum MainMissionTask
{
    FinishArea = 1,
    MinPower = 2,
    NumberOfRankS = 3,
    NumberOfRankA = 4,
    NumberOfRankB = 5,
    NumberOfRankC = 6,
    NumberOfRankD = 7,
    NumberOfRankSR = 8,
    CharacterLevel = 9,
    FiveGearOverLevel = 10,
    TenGearOveLevel = 11,
}
