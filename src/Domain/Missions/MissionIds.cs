namespace GreyBastion.Domain;

/// <summary>A mission id encodes difficulty, floor and number: 1-07-03 is 100703.</summary>
public static class MissionIds
{
    public const int MISSION_INIT_VAL = 100000;
    public const int MISSION_FLOOR_INIT_VAL = 100;

    /// <summary>The mission that a new player begins with.</summary>
    public const int First = 100101;

    /// <summary>The id of a mission; every difficulty below 1 counts as 1.</summary>
    public static int MakeMissionId(int missionDifficulty, int floorId, int area) =>
        MISSION_INIT_VAL * Math.Max(1, missionDifficulty) + MISSION_FLOOR_INIT_VAL * floorId + area;

    /// <summary>The floor of a mission, of whatever difficulty.</summary>
    public static int ConvertToFloorIdByMissionId(int missionId) => missionId % MISSION_INIT_VAL / MISSION_FLOOR_INIT_VAL;
}
