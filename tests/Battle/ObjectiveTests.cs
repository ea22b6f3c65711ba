using GreyBastion.Desktop;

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
    public void A_challenge_counts_no_further_than_its_goal()
    {
        using var host = new HeadlessHost(static () => { });
        BattleQuestCounterManager.instance.AddCounter(QuestCounterType.Kill_Boomer_1, 2);
        var line = new UIMissionObjectiveItem();
        line.FillInfo("Defeat a boomer", QuestCounterType.Kill_Boomer_1, isMet: false);
        Assert.Equal("1/1", line.Children.OfType<Label>().Last().Shown);
    }

    /// <param name="runs">The objectives that each run met.</param>
    [Theory]
    [InlineData("1 12", "12", 2)]
    [InlineData("23", "23", 2)]
    [InlineData("- 2 3", "23", 2)]
    [InlineData("23 1", "123", 3)]
    [InlineData("123 -", "123", 3)]
    public void The_objectives_of_a_dark_zone_area_can_be_met_one_by_one(string runs, string met, int stars)
    {
        var score = 0;
        foreach (var run in runs.Split(' '))
        {
            var challenges = (run.Contains('2'), run.Contains('3'));
            score = MissionRules.BestAreaScore(
                score,
                (run.Contains('1') ? 0 : MissionRules.FirstMissed) + MissionRules.BestScore(0, challenges.Item1, challenges.Item2)
            );
        }
        Assert.Equal(met, string.Concat(Enumerable.Range(0, 3).Where(line => MissionRules.IsMet(line, score)).Select(line => line + 1)));
        Assert.Equal(stars, MissionRules.StarsOf(score));
    }

    [Fact]
    public void The_kill_that_wins_the_mission_counts()
    {
        const int mission = 100404;
        using var game = new Session(profile: ProgressedProfile.Before(100405));
        Session.Profile.userMissionData.Remove(mission);
        Session.Profile.playerEnergy = 50;
        Assert.True(BattleManager.TryStartMission(StaticMapMissionData.GetMissionById(mission)!));
        game.Until(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true });

        // The marked one comes last.
        var enemies = BattleManager.instance!.enemys.OrderBy(static enemy => enemy.roleType == RoleType.Enemy_MiniBoss).ToList();
        enemies.TakeLast(7).ToList().ForEach(static enemy => enemy.DirectlyDestroyEnemy());
        game.Win();
        game.Until(() => Session.Profile.userMissionData.ContainsKey(mission));
        Assert.Equal(2, Session.Profile.userMissionData[mission]);
    }
}
