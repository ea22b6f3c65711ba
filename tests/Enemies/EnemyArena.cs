namespace GreyBastion.Tests;

/// <summary>An empty floor with an idle player of huge health, for testing enemies.</summary>
internal sealed class EnemyArena : IDisposable
{
    private readonly HeadlessHost host;

    public EnemyArena(QuestType? quest = null)
    {
        host = new(static () =>
        {
            World.Current.Add(
                new SceneObject("Floor") { Position = new(0, -0.5f, 0), Components = [new BoxCollider { Size = new(80, 1, 80) }] }
            );
            World.Current.Add(BattleManager.Make());
        });
        host.World.Tick();
        SeededRandom.Shared.Seed(TestSeed.Of(7));
        World.Current.WalkMap.Build(Vector3.UnitY * 0.2f, Layers.Room);
        Player = new DetectorHandler
        {
            roleType = RoleType.Player,
            teamIndex = -1,
            canGetHit_ = true,
            canKnockDown_ = true,
        };
        World.Current.Add(FighterFactory.Make("Player", Figures.Of(new()), "Character", Player));
        Player.warrior = new UserWarrior();
        (Player.Stats.MaxHp, Player.Stats.currentHp) = (1e6f, 1e6f);
        Battle.player = Player;
        if (quest is { } type)
            World.Current.Add(new SceneObject("Quest") { Components = [new Quest(type)] });
    }

    public DetectorHandler Player { get; }

    public static BattleManager Battle => BattleManager.instance!;

    /// <summary>Spawns an enemy with its AI running.</summary>
    public T Spawn<T>(int template, Vector3 position, bool isHunting = true)
        where T : EnemyAIController
    {
        var unit = EnemyUnit.Of(template)!.Make();
        unit.Position = position;
        unit.LookAt(Player.Owner.Position);
        World.Current.Add(unit);
        var fighter = unit.Get<DetectorHandler>()!;
        fighter.warrior = new UserWarrior();
        fighter.Stats.InitEnemyAbilitiesData(new() { hp = 100, attack = 10 }, isRefilled: true);
        if (fighter.roleType == RoleType.Enemy_Normal)
            fighter.bodyNode!.ChangeWeaponVisual(11102);
        Battle.enemys.Add(fighter);
        var controller = unit.Get<T>()!;
        (controller.spawnPosition, controller.enemyType, controller.onAI) = (position, EnemyType.Active, true);
        if (isHunting)
            controller.FoundedTarget(Player);
        return controller;
    }

    /// <summary>Wins the quest that the arena was made with.</summary>
    public static void Win() => World.Current.Find<Quest>()!.Win();

    public void Run(float seconds) => host.Run(seconds);

    public bool RunUntil(Func<bool> isDone, float seconds) => host.RunUntil(isDone, seconds);

    public void Dispose() => host.Dispose();

    private sealed class Quest(QuestType type) : BattleBase
    {
        public override QuestType questType => type;

        public void Win() => isFinishedMission = true;

        public override void RefreshMissionProgress(QuestType in_type, int in_value) { }

        public override IEnumerator<Wait> InitMission()
        {
            yield break;
        }

        protected override void CheckMissionResult() { }
    }
}
