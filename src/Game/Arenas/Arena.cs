namespace GreyBastion.Game;

/// <summary>Rounds of fighters behind shut gates.</summary>
/// <param name="RoomId">Its room.</param>
/// <param name="StatsMission">The mission whose enemy stats its fighters have.</param>
/// <param name="Rounds">The templates of the fighters of each round.</param>
public record Arena(int RoomId, int StatsMission, int[][] Rounds)
{
    /// <summary>The arenas without a story, from the easiest on. A contract can be fought in them.</summary>
    public static readonly IReadOnlyList<Arena> Plain =
    [
        new(
            300101,
            100105,
            [
                [30001],
                [30002, 30001],
                [20016],
            ]
        ),
        new(
            300102,
            100305,
            [
                [20006],
                [30003, 30001],
                [20032],
            ]
        ),
        new(
            300103,
            100505,
            [
                [10002],
                [30010, 30010],
                [20031],
            ]
        ),
        new(
            300104,
            100705,
            [
                [30007],
                [30011, 31001],
                [20111],
            ]
        ),
        new(
            300105,
            100905,
            [
                [30005],
                [30012, 10002],
                [20112],
            ]
        ),
    ];

    /// <summary>The arena of a room; null for any other room.</summary>
    public static Arena? Of(int roomId) => All.FirstOrDefault(arena => arena.RoomId == roomId);

    private static IEnumerable<Arena> All => [StoryArena.Pit, StoryArena.Undercroft, .. Plain];

    [Places]
    private static Place[] Places() =>
        [.. All.Select(static arena => new Place(arena.RoomId) { Kind = QuestType.Arena, StatsMission = arena.StatsMission })];
}
