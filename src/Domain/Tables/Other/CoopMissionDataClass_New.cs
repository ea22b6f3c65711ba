namespace GreyBastion.Domain;

/// <summary>A co-op mission. A wave names its enemies and how many of each.</summary>
public sealed record CoopMissionDataClass_New(
    int missionID,
    int mapID,
    LevelGrade missionLevel,
    CoopMissionMap mapType,
    CoopMissionType missionType,
    int spend,
    int preferLevel,
    int preferPower,
    int timeLimitBySec,
    IReadOnlyList<IReadOnlyList<RewardsItemClass>> enemiesByWave,
    IReadOnlyList<RewardsItemClass> dropItem
);

/// <summary>Grades of difficulty, from the easiest.</summary>
public enum LevelGrade
{
    D = 0,
    C = 1,
    B = 2,
    A = 3,
    S = 4,
    SR = 5,
}

/// <summary>The enemy faction of a co-op mission.</summary>
public enum CoopMissionMap
{
    Fruit = 0,
    Zombie = 1,
    Military = 2,
    Automata = 3,
    Monster = 4,
}

/// <summary>Kinds of co-op mission.</summary>
public enum CoopMissionType
{
    Defence = 0,
    KillBoss = 1,
    Wave = 2,
    Attack = 3,
}
