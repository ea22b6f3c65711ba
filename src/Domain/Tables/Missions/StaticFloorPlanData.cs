namespace GreyBastion.Domain;

/// <summary>The rooms and their floors. A room's id is also the name of its scene.</summary>
public static partial class StaticFloorPlanData
{
    /// <summary>The intro level, where a new player starts.</summary>
    public const int tutorBaseRoomId = 200001;

    /// <summary>The home base, floor 0 of the tower.</summary>
    public const int basementRoomId = 400001;

    /// <summary>The home base while it is raided.</summary>
    public const int InvasionBasement = 500003;

    /// <summary>The first of the eight dark-zone rooms.</summary>
    public const int adventureRoomId_LV1 = 800001;

    private const int Tower = 400000;
    private const int TowerEnd = 500000;

    /// <summary>The room of a mission.</summary>
    public static int RoomOf(int floor, int session) => Tower + 100 * floor + session;

    /// <summary>The floor of a room; -1 for a room outside the tower.</summary>
    public static int getFloorNumberByRoomId(int roomId) => roomId is > Tower and < TowerEnd ? (roomId - Tower) / 100 : -1;

    /// <summary>The exit record of a room.</summary>
    public static GameExit getGameExitByRoomId(int roomId) => new(roomId, getFloorNumberByRoomId(roomId));
}
