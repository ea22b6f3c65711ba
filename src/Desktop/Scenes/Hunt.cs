namespace GreyBastion.Desktop;

/// <summary>
/// Thirty enemies, dead and living, after a player who stands there and takes it. Every few seconds he turns up in another
/// part of a furnished room, and they have to find their ways to him anew.
/// </summary>
internal sealed class Hunt : Crowd
{
    /// <summary>How many there are.</summary>
    public const int Hunters = 30;

    private const int TicksInOnePlace = 12 * Clock.Rate, PlacesOn = 3;

    /// <summary>Halls and corridors of the barracks. Side doors stay shut and no trap or ambush springs, so that every minute is like the next.</summary>
    public static new SceneObject Make()
    {
        var room = Make(new RoomOrder(400501, QuestType.Kill, 1) { Floor = 5 }, new Hunt());
        foreach (var door in room.AllBelow<DoorBase>())
            door.isLocked = true;
        foreach (var trap in room.AllBelow<TrapBase>())
            trap.Owner.IsActive = false;
        room.GetBelow<GameAreaManager>()?.Owner.IsActive = false;
        return room;
    }

    /// <inheritdoc/>
    protected override IEnumerable<int> Enemies(int wave) => Enumerable.Range(0, Hunters).Select(static i => i % 3 == 2 ? People : FirstDead + i % DeadKinds);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (BattleManager.instance is not { player: { } player } battle)
            return;
        // While one bites, all others stand still.
        foreach (var enemy in battle.enemys)
            if (enemy.Mind is EnemyAIZombieController zombie)
                zombie.AI_Bite_RATE = 0;
        if (Clock.Ticks % TicksInOnePlace == 0)
            player.Owner.Position = Room.spawningPoints[(int)(Clock.Ticks / TicksInOnePlace * PlacesOn % Room.spawningPoints.Count)].Owner.Position;
    }
}
