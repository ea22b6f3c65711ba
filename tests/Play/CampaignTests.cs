namespace GreyBastion.Tests;

/// <summary>A player who spends no money gets to the top of the tower, and the story with him.</summary>
[Collection(nameof(Sequential))]
public sealed class CampaignTests(Xunit.Abstractions.ITestOutputHelper output)
{
    private const int LastStoryStep = 37,
        MostDays = 30,
        LeastGearLevel = 15;

    [Fact]
    public void A_new_player_climbs_the_whole_tower_within_a_month()
    {
        var run = CampaignRun.Shared;
        foreach (var floor in run.Records.GroupBy(static record => record.Mission.floorId))
            output.WriteLine($"floor {floor.Key, 2}: day {floor.Last().Day}");
        Assert.Equal(TowerProgress.Floors * TowerProgress.MissionsPerFloor, run.Records.Count);
        Assert.InRange(run.Records[^1].Day, 2, MostDays);

        Assert.Equal(LastStoryStep, run.End.userIntroStep);
        var weapon = GearSlot.Weapons[0].ItemOf(run.End.userWarriorMap[1])!;
        // An early find at its cap may still be his best.
        Assert.InRange(weapon.itemMainLevel, Math.Min(LeastGearLevel, weapon.maxLevelCap), weapon.maxLevelCap);
    }
}
