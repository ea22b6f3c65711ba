namespace GreyBastion.Tests;

public class RoomTests
{
    [Theory]
    [MemberData(nameof(Missions))]
    public void Every_room_can_be_walked_from_its_entrance_to_its_exit(int roomId)
    {
        using var host = new HeadlessHost(() => World.Current.Add(RoomFactory.Make(RoomOrder.For(roomId, roomId))));
        host.Run(0.05f);
        var room = MissionRoom.instance!;
        var (map, corners) = (host.World.WalkMap, new List<Vector3>());
        Assert.All([room.exitPoint, .. room.spawningPoints.Select(static point => point.Owner)], place => Assert.True(map.Find(room.playerStartPoint.Position, place.Position, corners), place.Name));
    }

    public static TheoryData<int> Missions => [.. StaticMapMissionData.mapMission.Values.Where(static mission => mission.floorId < 100).Select(static mission => mission.roomId)];
}
