namespace GreyBastion.Tests;

public sealed class FruitTests
{
    [Theory]
    [InlineData(0, 2)]
    [InlineData(2, 0)]
    public void Fruits_fall_apart_before_the_walls_until_the_last_stage(int stage, int pieces)
    {
        const float Wall = 1.5f;
        using var arena = new EnemyArena();
        World.Current.Add(
            new SceneObject("Wall") { Position = new(Wall, 1, 4), Components = [new BoxCollider { Size = new(0.4f, 4, 8) }] }
        );
        SaveDataManager.SetProfile(UserIntroManager.InitializeNewPlayer(1));
        var mission = new Mission();
        World.Current.Add(
            new SceneObject("Room")
            {
                Components = [new MapGroupRef(), new BattleEnemySpawningHandler(), mission],
                Children = [new("Enemy_Group")],
            }
        );
        var fruit = new FruitDetectorHandler
        {
            roleType = RoleType.Enemy_Normal,
            canGetHit_ = true,
            fruitType = FruitType.Melon,
            stageIndex = stage,
        };
        World.Current.Add(FighterFactory.Make("Melon", Figures.Enemy(30001), "Zombie", fruit));
        (fruit.warrior, fruit.Owner.Position) = (new UserWarrior(), new(0, 0, 4));
        fruit.Stats.InitEnemyAbilitiesData(new() { hp = 10 }, isRefilled: true);
        arena.Run(0.1f);
        fruit.GetHit(arena.Player, fruit.Owner.Position, new DamageInfo(500, DamageType.Normal));
        arena.Run(0.7f);
        Assert.Equal((1, pieces), (mission.Kills, EnemyArena.Battle.enemys.Count));
        Assert.All(EnemyArena.Battle.enemys, static piece => Assert.Equal(1, piece.Owner.LocalScale.X, 0.01f));
        Assert.All(EnemyArena.Battle.enemys, static piece => Assert.InRange(piece.Owner.Position.X, -5, Wall));
    }

    private sealed class Mission : BattleBase, IFruitStages
    {
        public int Kills { get; private set; }

        public override QuestType questType => QuestType.KillFruit;

        public IReadOnlyList<KillFruitData> fruitDatas { get; } = [new(), new() { enemyId = 3000046 }, new() { enemyId = 3000046 }];

        public override void RefreshMissionProgress(QuestType in_type, int in_value) =>
            Kills += in_type == QuestType.KillFruit ? in_value : 0;

        public override IEnumerator<Wait> InitMission()
        {
            yield break;
        }

        protected override void CheckMissionResult() { }
    }
}
