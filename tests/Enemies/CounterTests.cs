namespace GreyBastion.Tests;

public sealed class CounterTests
{
    [Fact]
    public void Who_strikes_at_an_enemy_that_waits_for_it_pays_for_it()
    {
        using var pit = new Pit();
        var enemy = pit.Enter<EnemyAIHumanController>(10001, new(0, 0, 1.4f));
        (enemy.onAI, enemy.onIgnoreReset) = (false, true);
        pit.Run(0.1f);
        enemy.animatorHandler.Play("CounterAttack_Stance");
        pit.Run(0.9f);
        enemy.detectorHandler.GetHit(pit.Player, enemy.Owner.Position + Vector3.UnitY, new DamageInfo(20, DamageType.Normal));
        pit.Run(0.1f);
        Assert.True(pit.Player.Plays("CounterAttack_Dying"));
        Assert.Equal(enemy.detectorHandler.MaxHp, enemy.detectorHandler.currentHp);
        enemy.onAI = true;
        Assert.True(pit.RunUntil(() => pit.Player.currentHp < pit.Player.MaxHp && pit.Player.Plays("Idle"), 8));
        Assert.True(pit.RunUntil(() => enemy.status != AIStatus.Hold, 3));
    }
}
