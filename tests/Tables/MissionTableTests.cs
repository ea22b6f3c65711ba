/*
 * Checks that mission ids, rooms and floors agree with each other, in the tower, in hard mode and
 * for contracts. Lookups by an unknown mission id give null, while those by an unknown room give
 * -1.
 */
namespace GreyBastion.Tests;

public class MissionTableTests
{
    [Fact]
    public void Hard_mode_mirrors_every_mission()
    {
        Assert.Equal(2 * 5 * TowerProgress.Floors, StaticMapMissionData.mapMission.Count);
        foreach (var mission in StaticMapMissionData.mapMission.Values)
        {
            // The room must lead back to the floor that the mission names.
            Assert.Equal(mission.floorId, StaticFloorPlanData.getGameExitByRoomId(mission.roomId).floorNumber);
            Assert.Equal(mission.sessionId == 5, mission.missionType == QuestType.KillBoss);
            if (mission.floorId < 100)
            {
                // Records compare by value, so all fields but these three must match. Mission
                // 100105 on floor 1 in room 400105 becomes 110105 on floor 101 in room 410105.
                var dark = StaticMapMissionData.GetMissionById(mission.missionId + 10000);
                Assert.Equal(
                    mission with
                    {
                        missionId = mission.missionId + 10000,
                        floorId = mission.floorId + 100,
                        roomId = mission.roomId + 10000,
                    },
                    dark
                );
            }
        }
    }

    /// <summary>
    /// A contract uses its whole id as room and session, shares floor 900 with the others, and
    /// alone has a contractReward.
    /// </summary>
    [Theory]
    [InlineData(110105, 410105, 101, 5)]
    [InlineData(900004, 900004, 900, 900004)]
    public void Missions_and_contracts_are_found_by_id(int id, int room, int floor, int session)
    {
        var mission = StaticMapMissionData.GetMissionById(id)!;
        Assert.Equal((QuestType.KillBoss, room, floor, session), (mission.missionType, mission.roomId, mission.floorId, mission.sessionId));
        Assert.Equal(floor == 900, mission.contractReward > 0);
    }

    /// <summary>
    /// 100100 has place 0 on its floor and 101506 place 6, outside the five that exist.
    /// </summary>
    [Fact]
    public void Other_ids_are_no_missions() =>
        Assert.All([0, 100100, 101506, 200101, 900000, 999999], static id => Assert.Null(StaticMapMissionData.GetMissionById(id)));

    /// <summary>
    /// The floor is (room - 400000) / 100 without its remainder, so 410101 gives 101. Contract
    /// rooms such as 900001 get -1 here, not 900.
    /// </summary>
    [Theory]
    [InlineData(400000, -1)]
    [InlineData(400001, 0)]
    [InlineData(400099, 0)]
    [InlineData(400100, 1)]
    [InlineData(410101, 101)]
    [InlineData(499999, 999)]
    [InlineData(500000, -1)]
    [InlineData(900001, -1)]
    public void A_room_lies_on_its_floor(int room, int floor) => Assert.Equal(floor, StaticFloorPlanData.getFloorNumberByRoomId(room));
}
