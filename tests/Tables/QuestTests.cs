/*
 * Checks which master quests a profile is offered, that scanning again leaves progress alone, and
 * that story quests can be found by id.
 */
namespace GreyBastion.Tests;

public class QuestTests
{
    [Theory]
    [InlineData(11, 9, new int[0], new int[0])]
    [InlineData(12, 1, new int[0], new[] { 60030000 })]
    [InlineData(12, 2, new int[0], new[] { 60020000, 60030000 })]
    [InlineData(12, 2, new[] { 60020000, 60010000 }, new[] { 60030000, 60040000 })]
    public void Players_are_offered_what_is_due(int introStep, int floor, int[] finished, int[] offered)
    {
        // Nothing is offered at intro step 11, even on floor 9. Finished quests stay away and can
        // open others, as 60040000 shows.
        var profile = new UserProfile { userIntroStep = introStep, userReachFloor = floor };
        profile.userFinishQuest.AddRange(finished);

        StaticMasterQuest.ScanMasterQuest(profile);
        Assert.Equal(offered, profile.masterQuestMap.Keys.Order());
        Assert.All(profile.masterQuestMap.Values, quest => Assert.True(quest.isNewQuest));

        // Marks each quest as under way and alters its target, to show that the second scan keeps
        // progress and that the shared quest table isn't changed through a profile.
        foreach (var quest in profile.masterQuestMap.Values)
        {
            quest.currentObjectiveId = 1;
            quest.objectiveMap[0].gameTargetMap[1].gameTaskReqNumber = 99;
        }
        StaticMasterQuest.ScanMasterQuest(profile);
        Assert.All(profile.masterQuestMap.Values, quest => Assert.Equal(1, quest.currentObjectiveId));
        Assert.All(
            offered,
            id => Assert.Equal(1, StaticMasterQuest.GetMasterQuest(id)!.objectiveMap[0].gameTargetMap[1].gameTaskReqNumber)
        );
    }

    /// <summary>
    /// With `?.` a missing quest fails the comparison instead of throwing.
    /// </summary>
    [Theory]
    [InlineData(90001)]
    [InlineData(90004)]
    [InlineData(90007)]
    public void The_story_finds_its_quests(int id) => Assert.Equal(id, StaticQuestData.GetQuestById(id)?.questId);
}
