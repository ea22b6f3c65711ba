namespace GreyBastion.Domain;

/// <summary>Helpers for mission ids and challenges.</summary>
public static class MapMissionHelper
{
    /// <summary>The description of a challenge.</summary>
    public static string CreateQuestCounterMission(QuestCounterType counterType) =>
        GameLanguageManager.GetStringById(MissionTexts.Challenge(counterType));

    /// <summary>Whether the story has something else to do before a mission, which can be played all the same.</summary>
    public static bool CheckIfHasSpecialMark(int floorId, int sessionId, out string message)
    {
        var text = (SaveDataManager.GetProfile().userIntroStep, floorId, sessionId) switch
        {
            (<= 13, 4, 4) => MissionTexts.ClearFirstArea,
            (<= 16, 5, 4) => MissionTexts.ClearSecondArea,
            _ => 0,
        };
        message = text > 0 ? GameLanguageManager.GetStringById(text) : "";
        return text > 0;
    }

    /// <summary>A mission's number on its floor.</summary>
    public static int ConvertMissionIdToSessionId(int missionId) =>
        (missionId - MissionIds.MISSION_INIT_VAL) % MissionIds.MISSION_FLOOR_INIT_VAL;

    /// <summary>The floor of a mission; a higher difficulty counts as a thousand floors more.</summary>
    public static int ConvertMissionIdToFloorId(int missionId) =>
        (missionId - MissionIds.MISSION_INIT_VAL) / MissionIds.MISSION_FLOOR_INIT_VAL;
}
