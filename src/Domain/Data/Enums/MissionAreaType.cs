namespace GreyBastion.Domain;

/// <summary>Where a mission was picked.</summary>
public enum MissionAreaType
{
    MainMission = 1,
    ContractMission = 2,
    ZombieMission = 3,
    LimitedMission = 4,
    ZombieMap = 5,
}
