namespace GreyBastion.Tests;

public sealed class AttackTurnTests
{
    [Fact]
    public void Ten_armed_enemies_strike_one_after_another()
    {
        using var arena = new EnemyArena();
        var enemies = Enumerable
            .Range(0, 10)
            .Select(i => arena.Spawn<EnemyAIHumanController>(10001, Angles.Direction(36 * i) * (3 + i % 3)))
            .ToArray();
        var turns = new AttackTurns();
        var began = new Dictionary<EnemyAIController, double>();
        var lengths = new List<double>();
        var strikers = new HashSet<EnemyAIController>();
        for (var tick = 0; tick < 60 * Clock.Rate; tick++)
        {
            turns.Update(EnemyArena.Battle.enemys, arena.Player);
            arena.Run(Clock.Delta);
            var striking = enemies.Where(static enemy => enemy.IsAttacking).ToArray();
            Assert.True(striking.Length < 2, $"{striking.Length} strike at once after {tick / 60f:0.0} s");
            strikers.UnionWith(striking);
            foreach (var enemy in enemies)
                if (turns.Attackers.Contains(enemy))
                    began.TryAdd(enemy, Clock.Now);
                else if (began.Remove(enemy, out var since))
                    lengths.Add(Clock.Now - since);
        }
        Assert.InRange(strikers.Count, 4, 10);
        Assert.All(lengths, static length => Assert.InRange(length, 2.9, 5.1));
    }
}
