namespace GreyBastion.Tests;

public sealed class RoomObjectTests : IDisposable
{
    private readonly EnemyArena arena = new(QuestType.Kill);

    public RoomObjectTests() => SaveDataManager.SetProfile(UserIntroManager.InitilizeNewPlayer(1));

    public void Dispose() => arena.Dispose();

    [Fact]
    public void An_ambush_hall_locks_until_its_last_enemy_is_dead()
    {
        var room = World.Current.Add(
            Enumerable
                .Range(0, 50)
                .Select(static seed => RoomFactory.Make(RoomRequest.For(400201, seed)))
                .First(static room => room.GetBelow<GameAreaManager>() != null)
        );
        room.Attach(new BattleEnemySpawningHandler());
        arena.Run(0.1f);
        var area = room.GetBelow<GameAreaManager>()!;
        arena.Player.Owner.Position = area.triggerPassArea[0].Owner.Position;
        arena.Run(1.5f);
        Assert.All(area.doorObjects, static gate => Assert.Equal(0, gate.Position.Y));
        var enemies = area.requireEnemies.SelectMany(static point => point.enemys).ToArray();
        Assert.Equal(area.requireEnemies.Count, enemies.Length);
        foreach (var enemy in enemies)
        {
            Assert.All(area.doorObjects, static gate => Assert.True(gate.Position.Y < 0.1f));
            enemy.GetHit(arena.Player, enemy.Owner.Position, new(1_000_000, DamageType.Normal), mustGetHit: true);
            arena.Run(1);
        }
        Assert.All(area.doorObjects, static gate => Assert.True(gate.Position.Y > 3.5f));
    }

    [Fact]
    public void Chests_open_once_and_hold_the_missions_loot()
    {
        StaticMissionLoot.PrepareMissionLoot(EnemyArena.Battle.missionId = 100102);
        var chests = Enumerable
            .Range(0, 40)
            .Select(static i => World.Current.Add(TreasureBoxHandler.Copper()).Get<TreasureBoxHandler>()!)
            .ToArray();
        arena.Run(0.1f);
        foreach (var chest in chests)
        {
            chest.OpenButton();
            chest.OpenButton();
        }
        arena.Run(1.5f);
        Assert.Equal(10, BattleBase.rewardItems.Count);
        Assert.All(BattleBase.rewardItems, static item => Assert.Equal(MissionLoot.treasureBoxLoot!.itemId, item));
        Assert.All(chests, static chest => Assert.Equal(BoxStatus.opened, chest.status));
        arena.Run(6);
        Assert.True(BattleBase.rewardGold > 0);
    }

    [Fact]
    public void Crates_burst_once_and_about_every_third_holds_coins()
    {
        const int count = 150;
        var full = 0;
        for (var i = 0; i < count; i++)
        {
            var (before, crate) = (BattleBase.rewardGold, World.Current.Add(BreakableItemController.Make()));
            crate.Get<IBreakable>()!.BreakItem(1);
            full += BattleBase.rewardGold > before ? 1 : 0;
            before = BattleBase.rewardGold;
            crate.Get<IBreakable>()!.BreakItem(1);
            Assert.Equal(before, BattleBase.rewardGold);
        }
        Assert.InRange(full / (float)count, 0.26f, 0.46f);
        arena.Run(3.2f);
        Assert.Null(World.Current.Find<BreakableItemController>());
    }

    [Fact]
    public void The_entrance_shutter_opens_for_the_player_and_closes_afterwards()
    {
        var room = World.Current.Add(RoomFactory.Make(RoomRequest.For(400101, 1)));
        arena.Run(0.1f);
        var door = room.GetBelow<DoorAutoAnimationController>()!.Owner;
        var shutter = door.Get<Animator>()!.Joint(0);
        arena.Player.Owner.Position = door.Position + door.Forward * 2;
        arena.Run(1);
        Assert.True(shutter.Position.Y > 3);
        arena.Player.Owner.Position += door.Forward * 4;
        arena.Run(1);
        Assert.Equal(0, shutter.Position.Y, 0.01f);
    }

    [Fact]
    public void A_door_stays_open_until_the_last_one_has_left()
    {
        var (left, right) = (new SceneObject(), new SceneObject());
        World.Current.Add(
            new SceneObject
            {
                LocalPosition = new(20, 0, 0),
                Children = [left, right],
                Components =
                [
                    new DoorAutoController { leftDoor = left, rightDoor = right },
                    new BoxCollider { Size = new(4), IsTrigger = true },
                ],
            }
        );
        var enemy = arena.Spawn<EnemyAIController>(10001, new(20, 0, 1), isHunting: false).Owner;
        Assert.True(arena.RunUntil(() => left.LocalPosition.X == 1.6f, 1));
        arena.Player.Owner.Position = new(20, 0, 0);
        arena.Run(0.1f);
        enemy.Position = new(30, 0, 0);
        arena.Run(0.5f);
        Assert.Equal(1.6f, left.LocalPosition.X);
        arena.Player.Owner.Position = Vector3.Zero;
        arena.Run(0.5f);
        Assert.Equal(0, left.LocalPosition.X);
    }

    [Fact]
    public void A_lever_opens_its_gate_for_good()
    {
        foreach (var isSecondVisit in (ReadOnlySpan<bool>)[false, true])
        {
            var gate = World.Current.Add(new SceneObject("Gate"));
            var lever = new SwitchController
            {
                correspondingDoors = [gate],
                switchDoorType = SwitchDoorType.OpenAndForever,
                switchDoorId = 7,
            };
            World.Current.Add(SwitchController.Make(lever));
            arena.Run(0.1f);
            Assert.Equal(isSecondVisit ? 3.3f : 0, gate.Position.Y);
            lever.OnClickTurnOn();
            arena.Run(2);
            Assert.Equal(3.3f, gate.Position.Y);
        }
    }
}
