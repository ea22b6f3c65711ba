using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>Wave after wave, each larger and stronger than the one before, until the player falls.</summary>
internal class Arena : BattleBase
{
    private const float Pause = 2.5f, BetweenTwo = 0.4f, FarEnough = 6;
    protected const int FirstDead = 3000046, DeadKinds = 14, People = -1;
    private const int Boomer = 4000010, Tank = 4000011;
    private const int FirstMission = 100101, MissionsOnFloor = 5, OneFloor = 100;

    /// <summary>The wave that is fought now.</summary>
    public int Wave { get; private set; }

    /// <inheritdoc/>
    public override QuestType questType => QuestType.Arena;

    /// <summary>A great round room with nothing in it but this.</summary>
    public static SceneObject Make(params Behaviour[] more) => Make(new Arena(), more);

    /// <summary>The same for other crowds.</summary>
    public static SceneObject Make(Arena battle, params Behaviour[] more) =>
        Make(new(FirstMission, QuestType.Arena, Chance.Shared.Range(0, int.MaxValue)) { Floor = Chance.Shared.Range(1, 5) }, battle, more);

    /// <summary>The same in any room.</summary>
    protected static SceneObject Make(RoomOrder order, Arena battle, params Behaviour[] more)
    {
        var room = RoomFactory.Make(order);
        foreach (var part in (IEnumerable<Behaviour>)[new BattleEnemySpawningHandler(), battle, new Armoury(), .. more])
            room.Attach(part);
        return room;
    }

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        GameStartUpManager.StartOnce();
        if (!SaveDataManager.HasProfile)
            SaveDataManager.SetProfile(UserIntroManager.InitilizeNewPlayer(1));
        Armoury.Fill(StaticHelper.GetCurrentWarrior());
        yield return Wait.For(GameStartUpManager.instance!.StartRoutine(GameResourceStartManager.StartInitPrefab()));
        var points = Room.spawningPoints.Select(static point => point.Owner.Position).ToArray();
        var middle = World.Current.WalkMap.Nearest(points.Aggregate(static (sum, point) => sum + point) / points.Length);
        PlayerRoot.Enter(middle, 0).teamIndex = Hostility.PlayerTeam;
        InterfaceManager.instance!.SetupUI(InterfaceMode.Battle);
        Battle.enemys.Clear();
        hasInit = true;
        StartMission();
        StartRoutine(Fight());
    }

    /// <inheritdoc/>
    public override void RefreshMissionProgress(QuestType in_type, int in_value) { }

    /// <inheritdoc/>
    protected override void OnStart() => StartRoutine(InitMission());

    /// <inheritdoc/>
    protected override void CheckMissionResult() { }

    private IEnumerator<Wait> Fight()
    {
        while (true)
        {
            Battle.missionId = FirstMission + Wave / MissionsOnFloor * OneFloor + Wave % MissionsOnFloor;
            Wave++;
            yield return Wait.Seconds(Pause);
            foreach (var enemy in Enemies(Wave))
            {
                if (BattleEnemySpawningHandler.instance!.CreateEnemy(enemy, Door(), in_foundTarget: Battle.player)?.Mind is EnemyAIZombieController zombie)
                    zombie.setHide(false);
                yield return Wait.Seconds(BetweenTwo);
            }
            yield return Wait.Until(static () => Battle.enemys.TrueForAll(static enemy => enemy.IsDestroyed || enemy.IsDead()));
        }
    }

    /// <summary>Two dead for each of the living; from the third wave on something swollen, from the fifth on something huge.</summary>
    protected virtual IEnumerable<int> Enemies(int wave)
    {
        for (var i = 0; i < 2 + wave; i++)
            yield return i % 3 == 2 ? People : FirstDead + Chance.Shared.Range(0, Math.Min(DeadKinds, 2 * wave));
        if (wave >= 3)
            yield return Boomer;
        if (wave >= 5 && wave % 2 == 1)
            yield return Tank;
    }

    /// <summary>One of the places where enemies come in: not too near to the player, and with a way to him.</summary>
    protected virtual SceneObject Door()
    {
        var (player, map) = (Battle.player!.Owner.Position, World.Current.WalkMap);
        var points = Room.spawningPoints.Where(point => map.Find(point.Owner.Position, player, [])).ToArray();
        var far = Array.FindAll(points, point => Vector3.Distance(point.Owner.Position, player) > FarEnough);
        BattleEnemySpawningPoint[] doors = far.Length > 0 ? far : points.Length > 0 ? points : [.. Room.spawningPoints];
        return doors[Chance.Shared.Range(0, doors.Length)].Owner;
    }
}
