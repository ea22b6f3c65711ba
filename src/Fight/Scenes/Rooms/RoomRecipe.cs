using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>What the room of a mission type must contain.</summary>
/// <param name="MainPath">The chambers from the entrance to the exit, in order.</param>
/// <param name="SideRooms">How many side rooms to try for; at least half of them will fit.</param>
/// <param name="Enemies">How many enemy spawn points.</param>
internal sealed record RoomRecipe(ChamberSpec[] MainPath, int SideRooms, int Enemies)
{
    /// <summary>Whether gates may shut a hall and a side room.</summary>
    public bool HasAreas { get; init; }

    /// <summary>Whether its last chamber has something to defend.</summary>
    public bool IsGuarded { get; init; }

    /// <summary>Whether its arena is a boss room: one door, and no enemies, chests or cover.</summary>
    public bool HasBossArena { get; init; }

    /// <summary>Whether boulders roll through its corridors.</summary>
    public bool HasBoulders { get; init; }

    /// <summary>Whether its floor has no raised parts, so that lessons need no steps.</summary>
    public bool IsFlat { get; init; }

    /// <summary>How many objects must be destroyed.</summary>
    public int Targets { get; init; }

    private static readonly ChamberSpec entrance = new(ChamberRole.Entrance, (5, 6), (5, 6), 5.6f),
        corridor = new(ChamberRole.Corridor, (3, 4), (5, 8), 5),
        hall = new(ChamberRole.Hall, (7, 10), (7, 10), 5.6f) { Form = null },
        great = new(ChamberRole.Hall, (9, 11), (9, 11), 8.6f) { Form = null },
        smallHall = new(ChamberRole.Hall, (6, 8), (6, 8), 5.6f) { Form = null },
        arena = new(ChamberRole.Arena, (11, 13), (11, 13), 7.2f) { Form = ChamberForm.Octagon },
        run = new(ChamberRole.Corridor, (4, 4), (13, 16), 5.6f),
        exit = new(ChamberRole.Exit, (5, 6), (5, 6), 5.6f);

    /// <summary>A small chamber off the main path.</summary>
    public static readonly ChamberSpec SideRoom = new(ChamberRole.SideRoom, (4, 5), (3, 4), 4.6f);

    private static readonly RoomRecipe search = new([entrance, hall, smallHall, great, exit], 4, 8) { HasAreas = true },
        stand = new([entrance, arena with { Form = null, Height = 8.8f }, exit], 4, 8),
        lesson = new([entrance, hall with { Form = ChamberForm.Plain }], 0, 1) { IsFlat = true };

    private static readonly Dictionary<QuestType, RoomRecipe> all = new()
    {
        [QuestType.Kill] = search,
        [QuestType.TreasureBox] = new([entrance, great, hall, exit], 6, 8),
        [QuestType.TargetEnemy] = new([entrance, great, corridor, hall, arena], 3, 10) { HasAreas = true },
        [QuestType.DestroyItem] = new([entrance, hall, great, smallHall, exit], 3, 9) { Targets = 4 },
        [QuestType.ProtectNpc] = new([entrance, great, corridor, hall, corridor, exit], 3, 7),
        [QuestType.DeathRun] = new([entrance, run, great, run, smallHall, run, exit], 4, 7) { HasBoulders = true },
        [QuestType.Wave] = stand,
        [QuestType.DefendNpc] = stand with { IsGuarded = true },
        [QuestType.DefendItem] = stand with { IsGuarded = true },
        [QuestType.DestroyItemByWave] = stand with { Targets = 5 },
        [QuestType.KillFruit] = stand,
        [QuestType.Arena] = stand,
        [QuestType.KillBoss] = new([entrance, hall, corridor, arena], 2, 8) { HasBossArena = true },
        [QuestType.AdventureBoss] = new([entrance, corridor, arena, exit], 0, 4) { HasBossArena = true },
        [QuestType.Adventure] = new([entrance, hall, great, hall, exit], 4, 18),
        [QuestType.LearnDodge] = lesson,
        [QuestType.LearnCounterAttack] = lesson,
        [QuestType.LearnBackStab] = lesson,
    };

    /// <summary>The forms that the entrances of the floors take in turn.</summary>
    private static readonly ChamberForm[] entrances = [ChamberForm.Wide, ChamberForm.Plain, ChamberForm.Round, ChamberForm.Long];

    /// <summary>The recipe for a room. The first floor has no trap areas, since its players are still learning to fight.</summary>
    public static RoomRecipe Of(RoomRequest request)
    {
        var usual = all.GetValueOrDefault(request.Kind, search);
        if (request.Floor == 0 || usual.IsFlat)
            return usual;
        return usual with
        {
            HasAreas = usual.HasAreas && request.Floor > 1,
            MainPath = [entrance with { Form = entrances[request.Floor % entrances.Length] }, .. usual.MainPath[1..]],
        };
    }
}
