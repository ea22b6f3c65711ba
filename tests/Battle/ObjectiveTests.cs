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
}
