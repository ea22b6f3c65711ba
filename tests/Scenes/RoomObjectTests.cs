namespace GreyBastion.Tests;

public sealed class RoomObjectTests : IDisposable
{
    private readonly EnemyArena arena = new(QuestType.Kill);

    public RoomObjectTests() => SaveDataManager.SetProfile(UserIntroManager.InitializeNewPlayer(1));

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(TrapType.PassThroughAreaTrap, false)]
    [InlineData(TrapType.PassThroughAreaTrap, true)]
    [InlineData(TrapType.KillEnemyByDefault, false)]
    [InlineData(TrapType.TriggerSwitchTrap, false)]
    [InlineData(TrapType.OpenTreasureTrap, false)]
    public void An_area_locks_until_its_last_enemy_is_dead(TrapType kind, bool needsSwitch)
    {
        var area = EnterRoomWith(area =>
            area.trapType == kind && area.openDoorSwitchControl != null == needsSwitch && area.requireEnemies.Count > 0
        );
        if (kind == TrapType.KillEnemyByDefault)
            area.StartRoutine(BattleEnemySpawningHandler.instance!.InitEnemy());
        if (area.triggerPassArea is [var step, ..])
            arena.Player.Owner.Position = step.Owner.Position;
        area.trapSwitchController?.OnClickTurnOn();
        area.triggerTreasureBox?.OpenButton();
        arena.Run(0.2f);
        // Somebody else dies before the ambush has arrived.
        if (kind != TrapType.KillEnemyByDefault)
            EnemyArena.Battle.NotifyEnemyDead();
        arena.Run(3.5f);
        Assert.All(area.platformObjects, static vaultGate => Assert.True(vaultGate.Position.Y > 3.5f));
        var enemies = area.requireEnemies.SelectMany(static point => point.enemys).ToArray();
        Assert.Equal(area.requireEnemies.Count, enemies.Length);
        foreach (var enemy in enemies)
        {
            Assert.All(area.doorObjects, static gate => Assert.True(gate.Position.Y < 0.1f));
            enemy.DirectlyDestroyEnemy();
            arena.Run(1);
        }
        Assert.Equal(needsSwitch, area.IsShut);
        area.openDoorSwitchControl?.OnClickTurnOn();
        arena.Run(1);
        Assert.All(area.doorObjects, static gate => Assert.True(gate.Position.Y > 3.5f));
    }

    [Fact]
    public void A_trapped_switch_still_opens_its_vault_after_the_victory()
    {
        var area = EnterRoomWith(static area => area.trapType == TrapType.TriggerSwitchTrap);
        EnemyArena.Win();
        area.trapSwitchController!.OnClickTurnOn();
        arena.Run(3.5f);
        Assert.All(area.platformObjects, static vaultGate => Assert.True(vaultGate.Position.Y > 3.5f));
        Assert.False(area.IsShut);
        Assert.All(area.requireEnemies, static point => Assert.Empty(point.enemys));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_broken_switch_works_once_the_floors_boss_is_beaten(bool isBeaten)
    {
        if (isBeaten)
            SaveDataManager.GetProfile().userMissionData[100205] = new();
        var lever = EnterRoomWith(static area => area.trapType == TrapType.BrokenSwitch).openDoorSwitchControl!;
        lever.OnClickTurnOn();
        Assert.Equal(isBeaten, Cutscene.IsPlaying);
        arena.Run(3.5f);
        Assert.Equal((isBeaten, false), (lever.correspondingDoors[0].Position.Y > 3.5f, Cutscene.IsPlaying));
    }

    [Fact]
    public void Props_change_when_the_player_passes_stands_there_or_strikes()
    {
        var (passed, stoodAt, struck) = (
            Pair((on, off) => new AutoEnableAndDisableObjectWhenEnter { AutoEnableObject = on, AutoDisableObject = off }),
            Pair((on, off) => new AutoEnableAndDisableRepeatable { AutoEnableObject = on, AutoDisableObject = off }),
            Pair((on, off) => new SuperFunGenerator1 { AutoEnableObject = on, AutoDisableObject = off })
        );
        Assert.Equal((false, false, false), (IsOn(passed), IsOn(stoodAt), IsOn(struck)));
        MovePlayer(to: 20);
        Assert.Equal((true, true, false), (IsOn(passed), IsOn(stoodAt), IsOn(struck)));
        MovePlayer(to: 0);
        Assert.Equal((true, false, false), (IsOn(passed), IsOn(stoodAt), IsOn(struck)));
        World.Current.Add(
            new SceneObject
            {
                Tag = "Weapon",
                Position = new(20, 1, 0),
                Components = [new SphereCollider { Radius = 0.1f, IsTrigger = true }],
            }
        );
        arena.Run(0.1f);
        Assert.Equal((true, false, true), (IsOn(passed), IsOn(stoodAt), IsOn(struck)));

        void MovePlayer(float to)
        {
            arena.Player.Owner.Position = new(to, 0, 0);
            arena.Run(0.2f);
        }

        static SceneObject Pair(Func<SceneObject, SceneObject, SwitchedObjects> make)
        {
            var (on, off) = (new SceneObject("On"), new SceneObject("Off"));
            return World.Current.Add(
                new SceneObject
                {
                    Position = new(20, 1, 0),
                    Components = [make(on, off), new BoxCollider { Size = new(2), IsTrigger = true }],
                    Children = [on, off],
                }
            );
        }

        static bool IsOn(SceneObject pair)
        {
            Assert.NotEqual(pair.Child("On")!.IsActive, pair.Child("Off")!.IsActive);
            return pair.Child("On")!.IsActive;
        }
    }

    [Fact]
    public void A_blinking_lamp_goes_on_when_another_one_is_gone()
    {
        var lamps = new[] { World.Current.Add(new SceneObject()), World.Current.Add(new SceneObject()) };
        World.Current.Add(new SceneObject { Components = [new LoopingAnimationHandler { targets = lamps }] });
        arena.Run(1.5f);
        lamps[0].Destroy();
        var seen = new List<bool>();
        for (var second = 0; second < 4; second++)
        {
            seen.Add(lamps[1].IsActive);
            arena.Run(1);
        }
        Assert.Equal([true, false, true, false], seen);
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
        const int count = 400;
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

    [Theory]
    [InlineData("Enemy")]
    [InlineData("Follower")]
    public void A_door_stays_open_until_the_last_one_has_left(string tag)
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
        var enemy = arena.Spawn<EnemyAIController>(10001, new(30, 0, 1), isHunting: false).Owner;
        (enemy.Tag, enemy.Position) = (tag, new(20, 0, 1));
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

    private GameAreaManager EnterRoomWith(Func<GameAreaManager, bool> isWanted)
    {
        var rooms = Enumerable.Range(0, 50).Select(static seed => RoomFactory.Make(RoomRequest.For(400201, seed)));
        var room = World.Current.Add(rooms.First(room => room.AllBelow<GameAreaManager>().Any(isWanted)));
        room.Attach(new BattleEnemySpawningHandler());
        arena.Run(0.1f);
        return room.AllBelow<GameAreaManager>().First(isWanted);
    }
}
