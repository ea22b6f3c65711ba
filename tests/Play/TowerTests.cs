using System.Collections.Concurrent;
using Xunit.Abstractions;

namespace GreyBastion.Tests;

/// <summary>The bot can climb the tower with a typical profile for each mission.</summary>
[Collection(nameof(Sequential))]
public sealed class TowerTests(ITestOutputHelper output)
{
    private const int Floors = 100;

    /// <summary>One death is allowed per mission.</summary>
    [Fact]
    public void EveryMissionCanBeWon()
    {
        var missions = StaticMapMissionData
            .mapMission.Values.Where(static mission =>
                mission.floorId < Floors && mission.missionType is QuestType.Kill or QuestType.Wave or QuestType.TreasureBox
            )
            .Select(static mission => mission.missionId)
            .ToArray();
        var outcomes = new ConcurrentDictionary<int, Playthrough.Outcome[]>();
        Parallel.ForEach(
            Partitioner.Create(missions, EnumerablePartitionerOptions.NoBuffering),
            mission => outcomes[mission] = Play(mission)
        );
        foreach (var mission in missions)
        foreach (var outcome in outcomes[mission])
            output.WriteLine($"{mission} {outcome}");
        Assert.All(outcomes, static entry => Assert.True(entry.Value[^1].IsWon, $"{entry.Key} {entry.Value[^1]}"));
    }

    [Fact]
    public void TheSameSeedAndTheSameInputGiveTheSameFight() => Assert.Equal($"{Playthrough.Of(100301)}", $"{Playthrough.Of(100301)}");

    private static Playthrough.Outcome[] Play(int mission)
    {
        var outcome = Playthrough.Of(mission);
        return outcome.IsWon ? [outcome] : [outcome, Playthrough.Of(mission, attempt: 1)];
    }
}
