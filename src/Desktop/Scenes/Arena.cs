using System.Numerics;
using GreyBastion.Game;

namespace GreyBastion.Desktop;

/// <summary>Wave after wave, each larger than the one before, until the player falls.</summary>
internal sealed class Arena : Behaviour
{
    private const float Side = 6.6f, Pause = 2.5f, BetweenTwo = 0.5f;

    private readonly AttackTurns turns = new();

    /// <summary>The wave that is fought now.</summary>
    public int Wave { get; private set; }

    private static BattleManager Battle => BattleManager.instance!;

    /// <inheritdoc/>
    protected override void OnStart() => StartRoutine(Fight());

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (BattleManager.instance is { } battle)
            turns.Share(battle.enemys, battle.player);
    }

    private IEnumerator<Wait> Fight()
    {
        GameStartUpManager.StartOnce();
        if (!SaveDataManager.HasProfile)
            SaveDataManager.SetProfile(UserIntroManager.InitilizeNewPlayer(1));
        Armoury.Fill(StaticHelper.GetCurrentWarrior());
        yield return Wait.For(GameStartUpManager.instance!.StartRoutine(GameResourceStartManager.StartInitPrefab()));
        World.Current.WalkMap.Explore(Vector3.UnitY * 0.2f, Layers.Room);
        PlayerRoot.Enter(Vector3.Zero, 0).teamIndex = -1;
        InterfaceManager.instance!.SetupUI(InterfaceMode.Battle);
        Battle.enemys.Clear();
        while (!Battle.player!.IsDead())
        {
            Wave++;
            yield return Wait.Seconds(Pause);
            foreach (var id in Crowd(Wave))
            {
                Enter(id);
                yield return Wait.Seconds(BetweenTwo);
            }
            yield return Wait.Until(static () => Battle.enemys.TrueForAll(static enemy => enemy.IsDestroyed || enemy.IsDead()) || Battle.player!.IsDead());
        }
    }

    private static IEnumerable<int> Crowd(int wave) => Enumerable.Range(0, 2 + wave).Select(i => i % 3 == 2 ? 10001 : 30001);

    private static void Enter(int id)
    {
        var angle = Chance.Shared.Range(0f, MathF.Tau);
        var unit = EnemyUnit.Of(id)!.Make();
        unit.Position = new(MathF.Cos(angle) * Side, 0, MathF.Sin(angle) * Side);
        unit.LookAt(Battle.player!.Owner.Position);
        World.Current.Add(unit);
        var fighter = unit.Get<DetectorHandler>()!;
        fighter.warrior = new UserWarrior();
        fighter.InitEnemyAbilitiesData(new() { hp = 120, attack = 14, defense = 5 }, isRefilled: true);
        if (id == 10001)
            fighter.bodyNode!.ChangeWeaponVisual(11102);
        Battle.enemys.Add(fighter);
        var mind = (EnemyAIController)fighter.Mind!;
        mind.spawnPosition = unit.Position;
        mind.enemyType = EnemyType.Active;
        mind.onAI = true;
        mind.FoundedTarget(Battle.player);
    }
}
