namespace GreyBastion.Tests;

public class MissionTableTests
{
    [Fact]
    public void Hard_mode_mirrors_every_mission()
    {
        Assert.Equal(150, StaticMapMissionData.mapMission.Count);
        foreach (var mission in StaticMapMissionData.mapMission.Values)
        {
            Assert.Equal(mission.floorId, StaticFloorPlanData.getGameExitByRoomId(mission.roomId).floorNumber);
            Assert.Equal(mission.sessionId == 5, mission.missionType == QuestType.KillBoss);
            if (mission.floorId < 100)
            {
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

    [Fact]
    public void Missions_and_contracts_are_found_by_id()
    {
        Assert.Equal(
            new MapMission
            {
                missionId = 110105,
                missionType = QuestType.KillBoss,
                roomId = 410105,
                floorId = 101,
                sessionId = 5,
                battleTimes = 5,
                objective2 = QuestCounterType.No_Dead,
                objective3 = QuestCounterType.HP_Greater_30,
            },
            StaticMapMissionData.GetMissionById(110105)
        );
        Assert.Equal(
            new MapMission
            {
                missionId = 900004,
                missionType = QuestType.KillBoss,
                roomId = 900004,
                floorId = 900,
                sessionId = 900004,
                contractReward = 8506,
            },
            StaticMapMissionData.GetMissionById(900004)
        );
        Assert.All([0, 100100, 101506, 200101, 900000, 900006], id => Assert.Null(StaticMapMissionData.GetMissionById(id)));
        Assert.Equal(900005, StaticMapMissionData.MaxContractMissionId());
    }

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
