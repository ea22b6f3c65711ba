using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What a kind of mission needs its room to have.</summary>
/// <param name="Way">The chambers from the entrance to the exit, in order.</param>
/// <param name="Nooks">How many side chambers there shall be; at least half of them will fit.</param>
/// <param name="Enemies">How many places for enemies.</param>
internal sealed record Programme(ChamberSpec[] Way, int Nooks, int Enemies)
{
    /// <summary>Whether a hall may shut the player in.</summary>
    public bool HasTrap { get; init; }

    /// <summary>Whether somebody or something is defended in its last fight.</summary>
    public bool IsGuarded { get; init; }

    /// <summary>How many things must be destroyed.</summary>
    public int Targets { get; init; }

    private static readonly ChamberSpec
        entrance = new(ChamberRole.Entrance, (5, 6), (5, 6), 4.8f),
        corridor = new(ChamberRole.Corridor, (2, 3), (5, 8), 4.2f),
        hall = new(ChamberRole.Hall, (7, 10), (7, 10), 5.6f),
        smallHall = new(ChamberRole.Hall, (6, 8), (6, 8), 5.6f),
        arena = new(ChamberRole.Arena, (11, 13), (11, 13), 7.2f) { Cut = 3 },
        run = new(ChamberRole.Corridor, (4, 4), (13, 16), 5.6f),
        exit = new(ChamberRole.Exit, (5, 6), (5, 6), 4.8f),
        commons = new(ChamberRole.Hall, (9, 10), (9, 10), 5);

    /// <summary>A small chamber beside the way.</summary>
    public static readonly ChamberSpec Nook = new(ChamberRole.Nook, (3, 5), (3, 4), 3.8f);

    private static readonly Programme
        search = new([entrance, hall, smallHall, hall, exit], 4, 8) { HasTrap = true },
        stand = new([entrance, arena, exit], 4, 8);

    private static readonly Dictionary<QuestType, Programme> all = new()
    {
        [QuestType.Kill] = search,
        [QuestType.TreasureBox] = new([entrance, hall, hall, exit], 6, 8),
        [QuestType.TargetEnemy] = new([entrance, hall, corridor, hall, arena], 3, 10) { HasTrap = true },
        [QuestType.DestroyItem] = new([entrance, hall, smallHall, hall, exit], 3, 9) { Targets = 4 },
        [QuestType.ProtectNpc] = new([entrance, hall, corridor, hall, corridor, exit], 3, 8),
        [QuestType.DeathRun] = new([entrance, run, smallHall, run, exit], 4, 9),
        [QuestType.Wave] = stand,
        [QuestType.DefendNpc] = stand with { IsGuarded = true },
        [QuestType.DefendItem] = stand with { IsGuarded = true },
        [QuestType.DestroyItemByWave] = stand with { Targets = 3 },
        [QuestType.KillFruit] = stand,
        [QuestType.Arena] = stand,
        [QuestType.KillBoss] = new([entrance, hall, corridor, arena], 2, 6),
        [QuestType.AdventureBoss] = new([entrance, corridor, arena], 0, 4),
        [QuestType.Adventure] = new([entrance, hall, hall, hall, exit], 4, 18),
        [QuestType.LearnDodge] = new([entrance, hall], 0, 1),
        [QuestType.LearnCounterAttack] = new([entrance, hall], 0, 1),
        [QuestType.LearnBackStab] = new([entrance, hall], 0, 1),
    };

    private static readonly Programme home = new([entrance, commons], 6, 0);

    /// <summary>What an ordered room needs. The first floor shuts nobody in: its players are still learning to strike.</summary>
    public static Programme Of(RoomOrder order) => order.IsHome ? home : all.GetValueOrDefault(order.Kind, search) is var usual && order.Floor == 1 ? usual with { HasTrap = false } : usual;
}
