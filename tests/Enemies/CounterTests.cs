namespace GreyBastion.Tests;

public sealed class CounterTests
{
    [Fact]
    public void Attacking_an_enemy_in_counter_stance_gets_the_player_countered()
    {
        using var arena = new EnemyArena();
        var enemy = arena.Spawn<EnemyAIHumanController>(10001, new(0, 0, 1.4f));
        (enemy.onAI, enemy.onIgnoreReset) = (false, true);
        arena.Run(0.1f);
        enemy.animatorHandler.Play(States.CounterAttack_Stance);
        arena.Run(0.9f);
        enemy.detectorHandler.GetHit(arena.Player, enemy.Owner.Position + Vector3.UnitY, new DamageInfo(20, DamageType.Normal));
        arena.Run(0.1f);
        Assert.True(arena.Player.Plays(States.CounterAttack_Dying));
        Assert.Equal(enemy.detectorHandler.Stats.MaxHp, enemy.detectorHandler.Stats.currentHp);
        enemy.onAI = true;
        Assert.True(arena.RunUntil(() => arena.Player.Stats.currentHp < arena.Player.Stats.MaxHp && arena.Player.Plays(States.Idle), 8));
        Assert.True(arena.RunUntil(() => enemy.status != AIStatus.Hold, 3));
    }

    [Theory]
    [InlineData(2400301, true)]
    [InlineData(2400501, false)]
    public void Only_blows_that_can_be_countered_are_announced_in_white(int template, bool canBeCountered)
    {
        using var arena = new EnemyArena();
        var enemy = arena.Spawn<BossControllerBase>(template, new(0, 0, 1.6f));
        var hand = enemy.detectorHandler.bodyNode!.Joint("RightHand")!;
        var (seen, moves) = (new HashSet<string>(), new HashSet<int>());
        arena.RunUntil(
            () =>
            {
                arena.Player.Owner.Position = enemy.Owner.Position + enemy.Owner.Forward;
                var warnings = hand.Children.Select(static effect => effect.Name).Where(static name => name.EndsWith("Warning")).ToArray();
                seen.UnionWith(warnings);
                if (warnings.Length > 0 && enemy.detectorHandler.Plays(States.Attack))
                    moves.Add(enemy._selectedAttackIndex);
                return moves.Count == enemy.maxAttackIndex;
            },
            300
        );
        Assert.Equal(canBeCountered, seen.Contains("Boss_BlowWarning"));
        Assert.Contains("Boss_HeavyWarning", seen);
    }

    /// <summary>A counter stance lasts 0.8 seconds, and people need up to 0.4 to begin one.</summary>
    [Theory]
    [InlineData(2400201, 1)]
    [InlineData(2400401, 1)]
    [InlineData(2400601, 1)]
    [InlineData(2400601, 0.1f)]
    public void Who_answers_a_warning_at_once_is_in_time_whatever_the_rhythm_of_the_blow(int template, float health)
    {
        const float Pause = 1.2f;
        using var arena = new EnemyArena();
        var boss = arena.Spawn<BossControllerBase>(template, new(0, 0, 2));
        var (unit, leads, lastBlow) = (boss.detectorHandler, new List<double>(), 0.0);
        var moves = new HashSet<int>();
        arena.RunUntil(
            () =>
            {
                unit.Stats.currentHp = unit.Stats.MaxHp * health;
                if (!unit.Plays(States.Attack) || !unit.bodyNode!.Weapons.Any(static weapon => weapon.detectorNode!.IsOpen))
                    return moves.Count == boss.maxAttackIndex;
                if (Clock.Unpaused - lastBlow > Pause)
                    leads.Add(Clock.Unpaused - boss.WarnedAt);
                lastBlow = Clock.Unpaused;
                moves.Add(boss._selectedAttackIndex);
                return false;
            },
            200
        );
        Assert.Equal(boss.maxAttackIndex, moves.Count);
        Assert.All(leads, static lead => Assert.InRange(lead, 0.5, 0.8));
    }

    /// <param name="move">The attack during which it falls, such as a charge; -1 for any.</param>
    [Theory]
    [InlineData(10001, -1)]
    [InlineData(20015, 2)]
    public void Who_is_knocked_down_in_the_middle_of_a_blow_neither_hits_nor_turns(int template, int move)
    {
        using var arena = new EnemyArena();
        var enemy = arena.Spawn<EnemyAIController>(template, new(0, 0, 2));
        var (unit, player) = (enemy.Owner, arena.Player.Owner);
        Assert.True(
            arena.RunUntil(
                () =>
                {
                    player.Position = unit.Position + unit.Forward * (enemy.IsAttacking ? 4 : 1.5f);
                    return enemy.detectorHandler.bodyNode!.Weapons.Any(static weapon => weapon.detectorNode!.IsOpen)
                        && (move < 0 || enemy._selectedAttackIndex == move);
                },
                240
            )
        );
        enemy.animatorHandler.Play(States.Knock_Down);
        arena.Run(0.05f);
        var (heading, health) = (unit.Heading, arena.Player.Stats.currentHp);
        for (var angle = 0; angle < 90; angle++)
        {
            player.Position = unit.Position + Angles.Direction(heading + angle) * 0.9f;
            arena.Run(1f / Clock.Rate);
        }
        Assert.Equal((heading, health), (unit.Heading, arena.Player.Stats.currentHp));
    }
}
