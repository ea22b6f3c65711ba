namespace GreyBastion.Tests;

public class ObjectiveTests
{
    [Theory]
    [InlineData(QuestCounterType.None, 7, "Doing")]
    [InlineData(QuestCounterType.No_UseHpPotion, 0, "Done")]
    [InlineData(QuestCounterType.No_UseHpPotion, 1, "Cross")]
    [InlineData(QuestCounterType.TimeAttack_5Min, 300, "Done")]
    [InlineData(QuestCounterType.TimeAttack_5Min, 301, "Cross")]
    [InlineData(QuestCounterType.HP_Greater_50, 45, "Cross")]
    [InlineData(QuestCounterType.KillEnemy_5, 4, "Doing")]
    [InlineData(QuestCounterType.KillEnemy_5, 5, "Done")]
    [InlineData(QuestCounterType.GetHit_Less_15, 15, "Done")]
    [InlineData(QuestCounterType.GetHit_Less_15, 16, "Cross")]
    public void Challenges_are_judged_by_their_counters(QuestCounterType quest, int count, string verdict) =>
        Assert.Equal(verdict, UIMissionObjectiveItem.Evaluate(quest, count).ToString());

    [Fact]
    public void The_kill_that_wins_the_mission_counts()
    {
        using var world = new World();
        var line = new UIMissionObjectiveItem();
        line.FillInfo("", QuestCounterType.KillEnemy_1, isMet: false);
        line.MyUpdate();
        BattleQuestCounterManager.instance.AddCounter(QuestCounterType.KillEnemy_1, 1);
        line.Finish();
        Assert.Equal(UIMissionObjectiveItem.checkingQuest.Done, line._checkingQuest);
    }
}
