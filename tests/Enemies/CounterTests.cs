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
}
