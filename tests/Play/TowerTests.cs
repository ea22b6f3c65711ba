using System.Collections.Concurrent;
using Xunit.Abstractions;

namespace GreyBastion.Tests;

/// <summary>Missions of the tower can be won by a player who has come so far, and no better than others.</summary>
[Collection(nameof(Alone))]
public sealed class TowerTests(ITestOutputHelper output)
{
    private static readonly int[] missions = [100101, 100102, 100201, 100401, 100501];

    [Fact]
    public void MissionsCanBeWon()
    {
        var outcomes = new ConcurrentDictionary<int, Playthrough.Outcome>();
        Parallel.ForEach(missions, mission => outcomes[mission] = Playthrough.Of(mission));
        foreach (var (mission, outcome) in outcomes.OrderBy(static entry => entry.Key))
            output.WriteLine($"{mission} {outcome}");
        Assert.All(outcomes, static entry => Assert.True(entry.Value.IsWon, $"{entry.Key} {entry.Value}"));
    }
}
