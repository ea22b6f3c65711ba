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

    [Fact]
    public void Rooms_hold_whom_and_what_the_challenges_of_their_missions_ask_for()
    {
        using var host = new HeadlessHost(static () => { });
        foreach (var mission in StaticMapMissionData.mapMission.Values.Where(static mission => mission.floorId < 100))
            foreach (var challenge in new[] { mission.objective2, mission.objective3 })
            {
                var need = BattleQuestCounterManager.GetQuestNeedValue(challenge);
                var room = new Lazy<SceneObject>(() => RoomFactory.Make(RoomOrder.For(mission.roomId, mission.missionId)));
                if ($"{challenge}".StartsWith("KillEnemy", StringComparison.Ordinal))
                    Assert.True(room.Value.AllBelow<BattleEnemySpawningPoint>().Count() >= need, $"{mission.missionId} {challenge}");
                if ($"{challenge}".StartsWith("OpenTreasureBox", StringComparison.Ordinal))
                    Assert.True(room.Value.AllBelow<TreasureBoxHandler>().Count() >= need, $"{mission.missionId} {challenge}");
            }
    }

    public static TheoryData<int> Missions => [.. StaticMapMissionData.mapMission.Values.Where(static mission => mission.floorId < 100).Select(static mission => mission.roomId)];
}
