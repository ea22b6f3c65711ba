namespace GreyBastion.Game;

/// <summary>What pages and rules ask about a mission id.</summary>
public static class MapMissionHelper
{
    /// <summary>The place of a mission on its floor.</summary>
    public static int ConvertMissionIdToSessionId(int missionId) =>
        (missionId - UIMissionSelector.MISSION_INIT_VAL) % UIMissionSelector.MISSION_FLOOR_INIT_VAL;

    /// <summary>The floor of a mission; a higher difficulty counts as a thousand floors more.</summary>
    public static int ConvertMissionIdToFloorId(int missionId) =>
        (missionId - UIMissionSelector.MISSION_INIT_VAL) / UIMissionSelector.MISSION_FLOOR_INIT_VAL;
}
