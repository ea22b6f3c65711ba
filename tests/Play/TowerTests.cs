using System.Collections.Concurrent;
using Xunit.Abstractions;

namespace GreyBastion.Tests;

/// <summary>The tower can be climbed by a player who has come so far, and no better than others.</summary>
[Collection(nameof(Alone))]
public sealed class TowerTests(ITestOutputHelper output)
{
    private const int Floors = 100;

    [Fact]
    public void MissionsCanBeWon()
    {
        var missions = StaticMapMissionData.mapMission.Values
            .Where(static mission => mission.floorId < Floors && mission.missionType is QuestType.Kill or QuestType.Wave or QuestType.TreasureBox)
            .Select(static mission => mission.missionId).ToArray();
        var outcomes = new ConcurrentDictionary<int, Playthrough.Outcome>();
        Parallel.ForEach(Partitioner.Create(missions, EnumerablePartitionerOptions.NoBuffering), mission => outcomes[mission] = Playthrough.Of(mission));
        foreach (var mission in missions)
            output.WriteLine($"{mission} {outcomes[mission]}");
        Assert.All(outcomes, static entry => Assert.True(entry.Value.IsWon, $"{entry.Key} {entry.Value}"));
    }

    [Fact]
    public void TheSameSeedAndTheSameInputGiveTheSameFight() => Assert.Equal($"{Playthrough.Of(100301)}", $"{Playthrough.Of(100301)}");
}
