/*
 * Runs a battle without a final wave, using two routines in a row. OnStart starts InitMission,
 * which prepares the profile, waits for the prefabs, places the player and empties the enemy list
 * before it starts Fight. Fight then repeats: it raises Wave, spawns what Enemies returns at
 * places from PickSpawnPoint, and waits until no enemy is left alive. Subclasses change a wave by
 * overriding those two methods, or the room by passing their own request to the protected Make.
 */
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>A test scene of endless waves, each larger and stronger than the last, until the player dies.</summary>
internal class WaveArena : BattleBase
{
    private const float WaveDelay = 2.5f,
        SpawnInterval = 0.4f,
        MinSpawnDistance = 6;
    protected const int FirstZombieId = 3000046,
        ZombieKinds = 14,
        HumanId = -1;
    private const int Boomer = 4000010,
        Tank = 4000011;
    private const int MissionsOnFloor = 5,
        OneFloor = 100;

    /// <summary>The current wave.</summary>
    public int Wave { get; private set; }

    /// <inheritdoc/>
    public override QuestType questType => QuestType.Arena;

    /// <summary>Creates the arena room with extra components.</summary>
    public static SceneObject Make(params Behaviour[] more) => Make(new WaveArena(), more);

    /// <summary>Creates the arena room for a subclass.</summary>
    public static SceneObject Make(WaveArena battle, params Behaviour[] more) =>
        Make(
            new(MissionIds.First, QuestType.Arena, SeededRandom.Shared.Range(0, int.MaxValue)) { Floor = SeededRandom.Shared.Range(1, 5) },
            battle,
            more
        );

    /// <summary>Creates any room with an arena battle in it.</summary>
    protected static SceneObject Make(RoomRequest order, WaveArena battle, params Behaviour[] more)
    {
        // The spawning handler is attached ahead of the battle, whose Fight routine reaches it
        // through its static instance.
        var room = RoomFactory.Make(order);
        foreach (var part in (IEnumerable<Behaviour>)[new BattleEnemySpawningHandler(), battle, new WeaponCycler(), .. more])
            room.Attach(part);
        return room;
    }

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        GameStartUpManager.StartOnce();
        if (!SaveDataManager.HasProfile)
            SaveDataManager.SetProfile(UserIntroManager.InitializeNewPlayer(1));
        WeaponCycler.Fill(StaticHelper.GetCurrentWarrior());
        yield return Wait.For(GameStartUpManager.instance!.StartRoutine(GameResourceStartManager.StartInitPrefab()));
        // The player starts at the average of the spawn points, moved to walkable ground.
        // Aggregate throws on an empty sequence, so the room needs at least one point.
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
            // Calculated before Wave goes up, so it counts from 0: waves 1 to 5 get First to First
            // + 4, and wave 6 gets First + 100.
            Battle.missionId = MissionIds.First + Wave / MissionsOnFloor * OneFloor + Wave % MissionsOnFloor;
            Wave++;
            yield return Wait.Seconds(WaveDelay);
            foreach (var enemy in Enemies(Wave))
            {
                // Only enemies with this zombie controller are unhidden; a null result or another
                // controller is passed over.
                if (
                    BattleEnemySpawningHandler.instance!.CreateEnemy(enemy, PickSpawnPoint(), in_foundTarget: Battle.player)?.Controller
                    is EnemyAIZombieController zombie
                )
                    zombie.setHide(false);
                yield return Wait.Seconds(SpawnInterval);
            }
            // Destroyed is tested before dead, so IsDead is not called on a destroyed enemy. An
            // empty list counts as beaten and the next wave follows.
            yield return Wait.Until(static () => Battle.enemys.TrueForAll(static enemy => enemy.IsDestroyed || enemy.IsDead()));
        }
    }

    /// <summary>Two zombies for each human; a boomer from the third wave on, a tank from the fifth.</summary>
    protected virtual IEnumerable<int> Enemies(int wave)
    {
        // Wave 1 makes three enemies: zombies for i 0 and 1, a human for i 2. The choice of
        // zombies widens by two kinds per wave, from 2 in wave 1 to all 14 from wave 7.
        for (var i = 0; i < 2 + wave; i++)
            yield return i % 3 == 2 ? HumanId : FirstZombieId + SeededRandom.Shared.Range(0, Math.Min(ZombieKinds, 2 * wave));
        if (wave >= 3)
            yield return Boomer;
        // Only odd waves qualify: 5, 7, 9 and so on.
        if (wave >= 5 && wave % 2 == 1)
            yield return Tank;
    }

    /// <summary>Picks a spawn point that is not too near to the player and has a path to the player.</summary>
    protected virtual SceneObject PickSpawnPoint()
    {
        var (player, map) = (Battle.player!.Owner.Position, World.Current.WalkMap);
        // Only the yes or no answer of the path search matters here, so the path itself goes into
        // a throwaway list.
        var points = Room.spawningPoints.Where(point => map.Find(point.Owner.Position, player, [])).ToArray();
        var far = Array.FindAll(points, point => Vector3.Distance(point.Owner.Position, player) > MinSpawnDistance);
        // Falls back step by step: reachable and far, then reachable at any distance, then any
        // point of the room. The list is therefore empty only if the room has no spawn points.
        BattleEnemySpawningPoint[] candidates =
            far.Length > 0 ? far
            : points.Length > 0 ? points
            : [.. Room.spawningPoints];
        return candidates[SeededRandom.Shared.Range(0, candidates.Length)].Owner;
    }
}
