namespace GreyBastion.Domain;

public static partial class FormulaManagerNew
{
    /// <summary>The most coins that an enemy of a mission drops.</summary>
    public static int CalculateDropCoinByMissionEnemy(MapMission mission) =>
        FormulaUtils.CoinsAtLevel(5 * mission.floorId + mission.sessionId - 5);

    /// <summary>The experience of a kill in a mission, as the mission's result counts it.</summary>
    public static int CalculateExperienceByKilledEnemy(int missionId, UserProfile profile)
    {
        var level = StaticMapMissionData.GetMissionById(missionId) is { } mission
            ? mission.sessionId + mission.floorId % 90 * 5 - 1
            : missionId * 5 + 15;
        return Math.Max(
            1,
            Rounding.Nearest(FormulaManager.ScaleForLevelGap(CommonUtil.CalEnemyExp(level), level, profile.userWarriorMap[1].warriorLv))
        );
    }
}
