using System.Collections.Concurrent;
using Xunit.Abstractions;

namespace GreyBastion.Tests;

/// <summary>The bot can climb the tower with a typical profile for each mission.</summary>
[Collection(nameof(Sequential))]
public sealed class TowerTests(ITestOutputHelper output)
{
    private const int MaxAttempts = 8,
        MostRetried = 3;

    /// <summary>MISSIONS=DeathRun,1012 plays only the missions of these types, or whose ids start so.</summary>
    private static readonly MapMission[] missions =
    [
        .. StaticMapMissionData.mapMission.Values.Where(static mission =>
            (Environment.GetEnvironmentVariable("MISSIONS")?.Split(',') ?? [""]).Any(filter =>
                $"{mission.missionType}" == filter || $"{mission.missionId}".StartsWith(filter, StringComparison.Ordinal)
            )
        ),
    ];

    /// <summary>A case for each floor, which also plays its hard mode: all in one would take so long on a busy machine that it seems to hang.</summary>
    public static TheoryData<int> Floors => [.. missions.Select(static mission => mission.floorId % TowerProgress.HardFloors).Distinct()];

    [Theory]
    [MemberData(nameof(Floors))]
    public void EveryMissionCanBeWonOnFloor(int floor)
    {
        var attempts = new ConcurrentDictionary<MapMission, List<Playthrough.Outcome>>();
        // Bosses take longest, so they come first.
        var here = missions
            .Where(mission => mission.floorId % TowerProgress.HardFloors == floor)
            .OrderByDescending(static mission => mission.missionType == QuestType.KillBoss)
            .ToArray();
        Parallel.ForEach(
            Partitioner.Create(here, EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = Environment.ProcessorCount },
            mission => attempts[mission] = Play(mission.missionId)
        );

        foreach (var mission in here)
        foreach (var outcome in attempts[mission])
            output.WriteLine($"{mission.missionId} {mission.missionType, -17} {outcome}");
        Assert.Empty(here.Where(mission => !attempts[mission][^1].IsWon).Select(static mission => mission.missionId));
        Assert.InRange(attempts.Values.Count(static outcomes => outcomes.Count > 1), 0, MostRetried);
    }

    [Fact]
    public void TheSameSeedAndTheSameInputGiveTheSameFight() => Assert.Equal($"{Playthrough.Of(100301)}", $"{Playthrough.Of(100301)}");

    private static List<Playthrough.Outcome> Play(int mission)
    {
        List<Playthrough.Outcome> outcomes = [Playthrough.Of(mission)];
        while (!outcomes[^1].IsWon && outcomes.Count < MaxAttempts)
            outcomes.Add(Playthrough.Of(mission, attempt: outcomes.Count));
        return outcomes;
    }
}
