namespace GreyBastion.Tests;

public sealed class HealthTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    public enum Help { Regen, Share, Potion, Whole }

    [Theory]
    [InlineData(Help.Regen, 30, 40, 70)]
    [InlineData(Help.Regen, 90, 40, 100)]
    [InlineData(Help.Regen, 90, 0, 0)]
    [InlineData(Help.Share, 50, 40, 70)]
    [InlineData(Help.Share, -50, 40, 20)]
    [InlineData(Help.Potion, 0, 40, 75)]
    [InlineData(Help.Whole, 0, 0, 100)]
    public void Healing_never_fills_more_than_is_missing_and_wakes_no_dead(Help help, float value, float before, float after)
    {
        var player = arena.Player;
        (player.MaxHp, player.currentHp, player.currentHpPotionCarry) = (100, before, 1);
        switch (help)
        {
            case Help.Regen:
                player.RegenHp(value, displayParticle: false);
                break;
            case Help.Share:
                player.AddHp(value);
                break;
            case Help.Potion:
                player.DrinkPotionRPC();
                break;
            case Help.Whole:
                player.RegenAllHp(in_hasEffect: false);
                break;
        }
        Assert.Equal((after, help == Help.Potion ? 0 : 1), (player.currentHp, player.currentHpPotionCarry));
    }

    [Fact]
    public void Who_is_struck_down_while_drinking_keeps_the_potion()
    {
        var player = arena.Player;
        (player.MaxHp, player.currentHp, player.currentHpPotionCarry) = (100, 40, 2);
        player.DoDrinkPotion();
        arena.Run(0.5f);
        player.animatorHandler!.Play("Knock_Down");
        arena.Run(2);
        Assert.Equal((40, 2), (player.currentHp, player.currentHpPotionCarry));
        player.DoDrinkPotion();
        arena.Run(1.2f);
        Assert.Equal((75, 1), (player.currentHp, player.currentHpPotionCarry));
    }

    [Fact]
    public void Each_further_blast_within_half_a_second_does_a_quarter_less()
    {
        var enemy = arena.Dummy(new(0, 0, 5));
        int Blast()
        {
            var before = enemy.currentHp;
            enemy.GetHit(null, Vector3.Zero, new DamageInfo(1000, DamageType.ThrowItem));
            return (int)(before - enemy.currentHp);
        }

        Assert.Equal([1000, 750, 562], new[] { Blast(), Blast(), Blast() });
        arena.Run(0.6f);
        Assert.Equal(1000, Blast());
    }
}
