/*
 * Gathers the texts for areas, challenges and followers, then looks for the marker `<Er:`, which
 * stands for a text that could not be found.
 */
namespace GreyBastion.Tests;

/// <summary>What the tables name has a text.</summary>
public class NamedIdTests
{
    [Fact]
    public void Every_area_and_challenge_has_a_text()
    {
        using var world = new World();
        var missions = StaticMapMissionData.mapMission.Values;
        // All texts are built before the check, so one pass covers every source. Both objectives
        // of a mission are read, and one contract stands for floor 900.
        string[] words =
        [
            .. missions.Select(mission => GameLanguageManager.GetAreaNameByFloorNumber(mission.floorId, mission.sessionId)),
            .. missions.Select(mission => MapMissionHelper.CreateQuestCounterMission(mission.objective2)),
            .. missions.Select(mission => MapMissionHelper.CreateQuestCounterMission(mission.objective3)),
            .. StaticFloorLootDataNew
                .darkZoneLoot.Values.SelectMany(area => area.threeStarQuest)
                .Select(MapMissionHelper.CreateQuestCounterMission),
            .. StaticFollowerData.followersDataMap.Keys.Select(GameLanguageManager.GetStringById),
            GameLanguageManager.GetAreaNameByFloorNumber(900, 900003),
        ];
        Assert.DoesNotContain(words, text => text.Contains("<Er:"));
    }
}
