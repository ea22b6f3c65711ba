namespace GreyBastion.Tests;

public sealed class BuffTests : IDisposable
{
    private readonly Pit pit = new();

    private DetectorHandler Unit => pit.Player;

    private BuffDetectorHandler Bearer => Unit.buffDetector;

    public void Dispose() => pit.Dispose();

    public static TheoryData<BuffType> Types => [.. Enum.GetValues<BuffType>()];

    [Theory]
    [MemberData(nameof(Types))]
    public void Every_buff_ends_and_leaves_nothing_behind(BuffType type)
    {
        (Unit.baseAttack, Unit.baseDefense, Unit.currentHp) = (100, 100, 1000);
        Bearer.AddBuff(type, 20, 1, 3, 100, Unit);
        pit.Run(5);
        Assert.Empty(Bearer.buffs);
        Assert.Equivalent(new ExtraAbilitiesData(), Unit.buffData);
        Assert.False(Unit.isBuffInvincible);
    }

    [Fact]
    public void A_buff_applies_each_second_as_often_as_it_was_told()
    {
        Bearer.AddBuffByRealValue(BuffType.Burning, 1, 5, 100, 10);
        Unit.Owner.Position = Vector3.Zero;
        pit.Run(2.5f);
        Assert.InRange(Unit.currentHp, 1e6f - 30, 1e6f - 20);
        pit.Run(5);
        Assert.Equal(1e6f - 50, Unit.currentHp);
    }

    [Fact]
    public void There_is_one_debuff_at_a_time_beside_all_the_good()
    {
        Unit.baseAttack = 100;
        Bearer.AddBuff(BuffType.Powerup_Attack, 0, 1, 20, 100, null);
        Bearer.AddBuffByRealValue(BuffType.Poisoned, 1, 9, 100, 1);
        Bearer.AddBuffByRealValue(BuffType.Poisoned, 1, 9, 100, 2);
        Bearer.AddBuff(BuffType.FreezeSpd, -50, 1, 20, 100, null);
        pit.Run(0.1f);
        Assert.Equal([BuffType.Powerup_Attack, BuffType.FreezeSpd], Bearer.buffs.Select(static buff => buff.buffType));
        Assert.Equal((115, 0.5f), (Unit.currentAttack, Unit.buffData.FreezeSpd));
        Bearer.RemoveAllDebuff();
        Assert.Equal((BuffType.Powerup_Attack, 1), (Assert.Single(Bearer.buffs).buffType, Unit.buffData.FreezeSpd));
    }

    [Fact]
    public void Broken_armour_breaks_further_each_time()
    {
        Unit.baseDefense = 1000;
        for (var i = 0; i < 3; i++)
            Bearer.AddBuff(BuffType.ArmorBrokenDef, -10, 1, 20, 100, null);
        pit.Run(0.1f);
        Assert.Equal(1000 - 271, Unit.currentDefense);
    }
}
