namespace GreyBastion.Fight;

/// <summary>What the player sees first in a mission. The missions of a floor all begin differently.</summary>
/// <param name="Sight">What stands in view beside the way on; null for nothing.</param>
/// <param name="Turn">How many degrees the player looks past the doorway, to the right.</param>
/// <param name="Gate">What closes the way on until the player comes near.</param>
/// <param name="IsSideways">Whether the player comes in through a side wall.</param>
/// <param name="IsDim">Whether the lamps on the walls are out, so that only the sight and the doorway are lit.</param>
internal sealed record RoomOpening(
    OpeningSight? Sight,
    float Turn,
    OpeningGate Gate = OpeningGate.Shutter,
    bool IsSideways = false,
    bool IsDim = false
)
{
    private static readonly RoomOpening[] all =
    [
        new(OpeningSight.Camp, 15),
        new(OpeningSight.Bodies, -17, OpeningGate.Door, IsSideways: true),
        new(OpeningSight.Barricade, -13, IsDim: true),
        new(OpeningSight.Centrepiece, 18, IsSideways: true),
        new(OpeningSight.Store, 12, OpeningGate.Door, IsDim: true),
    ];

    /// <summary>Straight before the way on, with nothing that leads new players astray.</summary>
    private static readonly RoomOpening plain = new(null, 0);

    /// <summary>The opening of a room. The first mission and the lessons have a plain one.</summary>
    public static RoomOpening Of(RoomRequest request, bool isLesson) =>
        request.IsFirstMission || isLesson ? plain : all[(request.RoomId % 100 + request.Floor * 2) % all.Length];
}
