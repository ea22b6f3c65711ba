namespace GreyBastion.Game;

/// <summary>What a room is made from.</summary>
/// <param name="RoomId">Its number, which is also its scene's name.</param>
/// <param name="Kind">What is played in it.</param>
/// <param name="Seed">Another seed, another room.</param>
public sealed record RoomOrder(int RoomId, QuestType Kind, int Seed)
{
    /// <summary>The floor of the tower whose looks it has, from 1; 0 for rooms that lie outside.</summary>
    public int Floor { get; init; }

    /// <summary>Whether the lights went out on that floor.</summary>
    public bool IsDark { get; init; }

    /// <summary>The order for a room of the tables; a kill room for a number that no mission names.</summary>
    public static RoomOrder For(int roomId, int seed)
    {
        var mission = StaticMapMissionData.mapMission.Values.FirstOrDefault(mission => mission.roomId == roomId) ?? StaticMapMissionData.GetMissionById(roomId);
        var floor = Math.Max(0, StaticFloorPlanData.getFloorNumbeByRoomId(roomId));
        return new(roomId, mission?.missionType ?? QuestType.Kill, seed) { Floor = floor % 100, IsDark = floor > 100 };
    }
}
