namespace GreyBastion.Desktop;

/// <summary>
/// Thirty zombies and humans chase an idle player who teleports through a furnished room every few seconds, so that they must keep
/// searching for paths.
/// </summary>
internal sealed class ChaseScene : Crowd
{
    /// <summary>The number of enemies.</summary>
    public const int EnemyCount = 30;

    private const int TeleportInterval = 12 * Clock.Rate,
        SpawnPointStride = 3;

    /// <summary>Creates a barracks room. Side doors are locked and traps and ambushes disabled, so that every minute is alike.</summary>
    public static new SceneObject Make()
    {
        var room = Make(new RoomRequest(400501, QuestType.Kill, 1) { Floor = 5 }, new ChaseScene());
        foreach (var door in room.AllBelow<DoorBase>())
            door.isLocked = true;
        foreach (var trap in room.AllBelow<TrapBase>())
            trap.Owner.IsActive = false;
        room.GetBelow<GameAreaManager>()?.Owner.IsActive = false;
        return room;
    }

    /// <inheritdoc/>
    protected override IEnumerable<int> Enemies(int wave) =>
        Enumerable.Range(0, EnemyCount).Select(static i => i % 3 == 2 ? HumanId : FirstZombieId + i % ZombieKinds);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (BattleManager.instance is not { player: { } player } battle)
            return;
        // A bite would freeze all other enemies.
        foreach (var enemy in battle.enemys)
            if (enemy.Controller is EnemyAIZombieController zombie)
                zombie.AI_Bite_RATE = 0;
        if (Clock.Ticks % TeleportInterval == 0)
            player.Owner.Position = Room.spawningPoints[
                    (int)(Clock.Ticks / TeleportInterval * SpawnPointStride % Room.spawningPoints.Count)
                ]
                .Owner
                .Position;
    }
}
