namespace GreyBastion.Domain;

/// <summary>What pages and rules ask about a mission id.</summary>
public static class MapMissionHelper
{
    private const int ChallengeTexts = 300000;

    /// <summary>What a challenge asks for, in words.</summary>
    public static string CreateQuestCounterMission(QuestCounterType counterType) => GameLanguageManager.GetStringById(ChallengeTexts + (int)counterType);

    /// <summary>Whether the story still keeps a mission closed, and what it says about that.</summary>
    public static bool CheckIfHasSpecialMark(int floorId, int sessionId, out string blockingMessage)
    {
        var text = (SaveDataManager.GetProfile().userIntroStep, floorId, sessionId) switch
        {
            ( <= 13, 4, 4) => 83219,
            ( <= 16, 5, 4) => 83220,
            _ => 0,
        };
        blockingMessage = text > 0 ? GameLanguageManager.GetStringById(text) : "";
        return text > 0;
    }

    /// <summary>The place of a mission on its floor.</summary>
    public static int ConvertMissionIdToSessionId(int missionId) =>
        (missionId - MissionIds.MISSION_INIT_VAL) % MissionIds.MISSION_FLOOR_INIT_VAL;

    /// <summary>The floor of a mission; a higher difficulty counts as a thousand floors more.</summary>
    public static int ConvertMissionIdToFloorId(int missionId) =>
        (missionId - MissionIds.MISSION_INIT_VAL) / MissionIds.MISSION_FLOOR_INIT_VAL;
}
