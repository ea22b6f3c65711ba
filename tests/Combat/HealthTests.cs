namespace GreyBastion.Tests;

public sealed class HealthTests : IDisposable
{
    private readonly PlayerArena arena = new();

    public void Dispose() => arena.Dispose();

    public enum HealKind
    {
        Regen,
        Share,
        Potion,
        Whole,
    }

    [Theory]
    [InlineData(HealKind.Regen, 30, 40, 70)]
    [InlineData(HealKind.Regen, 90, 40, 100)]
    [InlineData(HealKind.Regen, 90, 0, 0)]
    [InlineData(HealKind.Share, 50, 40, 70)]
    [InlineData(HealKind.Share, -50, 40, 20)]
    [InlineData(HealKind.Potion, 0, 20, 82)]
    [InlineData(HealKind.Potion, 6, 1, 90)] // The bar at level 6 makes it three sevenths stronger.
    [InlineData(HealKind.Whole, 0, 0, 100)]
    public void Healing_is_capped_at_full_health_and_does_not_revive(HealKind help, float value, float before, float after)
    {
        var player = arena.Player;
        (player.Stats.MaxHp, player.Stats.currentHp, player.Stats.currentHpPotionCarry) = (100, before, 1);
        switch (help)
        {
            case HealKind.Regen:
                player.RegenHp(value, displayParticle: false);
                break;
            case HealKind.Share:
                player.AddHp(value);
                break;
            case HealKind.Potion:
                SaveDataManager.GetProfile().userFacilityLevel[FacilityType.DrinkLevel] = Math.Max(1, (int)value);
                player.Potions.DrinkPotionRPC();
                break;
            case HealKind.Whole:
                player.RegenAllHp(in_hasEffect: false);
                break;
        }
        Assert.Equal((after, help == HealKind.Potion ? 0 : 1), (MathF.Round(player.Stats.currentHp), player.Stats.currentHpPotionCarry));
    }

    [Fact]
    public void A_knockdown_while_drinking_keeps_the_potion()
    {
        var player = arena.Player;
        (player.Stats.MaxHp, player.Stats.currentHp, player.Stats.currentHpPotionCarry) = (200, 40, 2);
        player.Potions.DoDrinkPotion();
        arena.Run(0.5f);
        player.animatorHandler!.Play(States.Knock_Down);
        arena.Run(2);
        Assert.Equal((40, 2), (player.Stats.currentHp, player.Stats.currentHpPotionCarry));
        player.Potions.DoDrinkPotion();
        arena.Run(1.2f);
        Assert.Equal((110, 1), (player.Stats.currentHp, player.Stats.currentHpPotionCarry));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_air_the_player_falls_in_the_middle_of_a_move_and_stays_down_if_he_lies(bool isLying)
    {
        var player = arena.Player;
        player.animatorHandler!.Play(isLying ? States.Knock_Down : States.Skill);
        arena.Run(0.8f);
        player.DirectlySetPlayerToDead();
        for (var press = 0; press < 4; press++)
        {
            arena.Tap(Key.Space);
            arena.Run(0.1f);
            Assert.True(player.Plays(isLying ? States.Knock_Down : States.Dead));
        }
    }

    [Fact]
    public void Bought_potions_serve_when_the_missions_own_are_used_up()
    {
        var player = arena.Player;
        SampleGear.Add(StaticWeaponData.POTION_ID, 2);
        player.Stats.currentHpPotionCarry = 1;
        player.Potions.DrinkPotionRPC();
        player.Potions.DrinkPotionRPC();
        Assert.Equal(1, player.Potions.PotionsLeft);
    }

    [Fact]
    public void Each_further_blast_within_half_a_second_does_a_quarter_less()
    {
        var enemy = arena.Dummy(new(0, 0, 5));
        int Blast()
        {
            var before = enemy.Stats.currentHp;
            enemy.GetHit(null, Vector3.Zero, new DamageInfo(1000, DamageType.ThrowItem));
            return (int)(before - enemy.Stats.currentHp);
        }

        Assert.Equal([1000, 750, 562], new[] { Blast(), Blast(), Blast() });
        arena.Run(0.6f);
        Assert.Equal(1000, Blast());
    }
}
