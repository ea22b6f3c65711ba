using GreyBastion.Art;

namespace GreyBastion.Tests;

public sealed class TrapTests : IDisposable
{
    private readonly Pit pit = new();

    private static int Touches => BattleQuestCounterManager.instance.GetResultCounter(QuestCounterType.No_TriggerAnyTrap);

    public void Dispose() => pit.Dispose();

    [Theory]
    [InlineData(0.4f, 1)]
    [InlineData(1.5f, 2)]
    [InlineData(2.5f, 2)]
    public void Traps_take_whole_health_and_never_nothing(float share, int damage) => Assert.Equal(damage, TrapBase.RealDamage(share));

    [Fact]
    public void A_barrel_explodes_once_and_hurts_enemies_more_than_the_player()
    {
        var (enemy, other) = (Enter(new(2, 0, 0)), Enter(new(9, 0, 0)));
        var barrel = Place(TrapBreakableItemController.Make()).Get<IBreakable>()!;
        barrel.BreakItem(0);
        barrel.BreakItem(0);
        pit.Run(1);
        Assert.Equal((20, 100, 850_000), (enemy.currentHp, other.currentHp, pit.Player.currentHp));
        Assert.True(barrel.isBroken);
    }

    [Fact]
    public void Steam_comes_and_goes_and_touches_whoever_stays_twice_a_second()
    {
        var steam = Place(TrapTimingAttackController.Make(Breath.Steam, AttackTargetType.Player)).Get<TrapTimingAttackController>()!;
        var enemy = Enter(new(0.4f, 0, 0));
        Assert.True(pit.RunUntil(() => steam.psEffect.IsActive, 10.1f));
        pit.Run(4.5f);
        Assert.False(steam.psEffect.IsActive);
        Assert.Equal((100, 930_000, 7), (enemy.currentHp, pit.Player.currentHp, Touches));
    }

    [Theory]
    [InlineData(Breath.Fire, BuffType.Burning, 950_000)]
    [InlineData(Breath.Poison, BuffType.Poisoned, 925_000)]
    public void Fire_and_poison_work_on(Breath breath, BuffType buff, float left)
    {
        var vent = Place(TrapTimingAttackController.Make(breath, AttackTargetType.Both)).Get<TrapTimingAttackController>()!;
        Assert.True(pit.RunUntil(() => vent.psEffect.IsActive, 10.1f));
        pit.Run(0.2f);
        Assert.Equal(buff, Assert.Single(pit.Player.buffDetector.buffs).buffType);
        pit.Player.Owner.Position = new(10, 0, 0);
        pit.Run(16);
        Assert.Empty(pit.Player.buffDetector.buffs);
        Assert.Equal((left, 0), (pit.Player.currentHp, Touches));
    }

    [Fact]
    public void A_saw_cuts_whoever_stands_on_its_slot()
    {
        Place(TrapSpikedItemController.Make(AttackTargetType.Both));
        pit.Run(3.3f);
        Assert.InRange(pit.Player.currentHp, 900_000, 970_000);
    }

    [Fact]
    public void Rooms_with_a_challenge_about_traps_have_some()
    {
        foreach (var mission in StaticMapMissionData.mapMission.Values.Where(static mission => mission.objective2 == QuestCounterType.No_TriggerAnyTrap))
            for (var seed = 0; seed < 5; seed++)
                Assert.Contains(RoomFactory.Make(RoomOrder.For(mission.roomId, seed)).AllBelow<TrapBase>(), static trap => trap is not TrapBreakableItemController);
    }

    private static SceneObject Place(SceneObject trap) => World.Current.Add(trap);

    private DetectorHandler Enter(Vector3 place)
    {
        var mind = pit.Enter<EnemyAIController>(10001, place, isHunting: false);
        mind.onAI = false;
        return mind.Get<DetectorHandler>()!;
    }
}
