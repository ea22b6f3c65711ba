using System.Collections.Concurrent;
using Xunit.Abstractions;

namespace GreyBastion.Tests;

/// <summary>The bot can climb the tower with a typical profile for each mission.</summary>
[Collection(nameof(Sequential))]
public sealed class TowerTests(ITestOutputHelper output)
{
    private const int MaxAttempts = 3;
    private const float FirstAttemptShare = 0.9f;

    /// <summary>MISSIONS=DeathRun,1012 plays only the missions of these types, or whose ids start so.</summary>
    [Fact]
    public void EveryMissionCanBeWon()
    {
        var filters = Environment.GetEnvironmentVariable("MISSIONS")?.Split(',') ?? [""];
        var missions = StaticMapMissionData
            .mapMission.Values.Where(mission =>
                filters.Any(filter =>
                    $"{mission.missionType}" == filter || $"{mission.missionId}".StartsWith(filter, StringComparison.Ordinal)
                )
            )
            .ToArray();
        var attempts = new ConcurrentDictionary<MapMission, List<Playthrough.Outcome>>();
        Parallel.ForEach(
            Partitioner.Create(missions, EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = Environment.ProcessorCount },
            mission => attempts[mission] = Play(mission.missionId)
        );

        foreach (var mission in missions)
        foreach (var outcome in attempts[mission])
            output.WriteLine($"{mission.missionId} {mission.missionType, -17} {outcome}");
        var wonAtOnce = attempts.Values.Count(static outcomes => outcomes[0].IsWon);
        output.WriteLine($"{wonAtOnce} of {missions.Length} missions won at the first attempt");
        Assert.Empty(missions.Where(mission => !attempts[mission][^1].IsWon).Select(static mission => mission.missionId));
        Assert.InRange(wonAtOnce, (int)(missions.Length * FirstAttemptShare), missions.Length);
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
