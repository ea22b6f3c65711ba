namespace GreyBastion.Game;

/// <content>The mission that is played, and what its end means.</content>
public sealed partial class BattleManager
{
    /// <summary>On which map the mission was chosen.</summary>
    public MissionAreaType missionAreaType { get; set; } = MissionAreaType.MainMission;

    /// <summary>The mission; 0 between missions.</summary>
    public int missionId { get; set; }

    /// <summary>Its record; null between missions.</summary>
    public MapMission? Mission => StaticMapMissionData.GetMissionById(missionId);

    /// <summary>The floor of the tower that it is on.</summary>
    public int missionFloorNumber { get; set; } = 1;

    /// <summary>Its place on the floor.</summary>
    public int missionSessionId { get; set; }

    public int missionRoomId { get; set; }

    /// <summary>The floor of the dark zone that the player has reached in this run.</summary>
    public int adventureCurrentFloor { get; set; } = 1;

    /// <summary>Makes a mission the one that is played, and goes to its room.</summary>
    public void EnterMission(MapMission mission)
    {
        missionAreaType = mission.missionId > StaticMapMissionData.SIDEQUEST_PREFIX ? MissionAreaType.ContractMission : MissionAreaType.MainMission;
        missionId = mission.missionId;
        missionFloorNumber = mission.floorId;
        missionSessionId = mission.sessionId;
        missionRoomId = mission.roomId;
        StaticMissionLoot.PrepareMissionLoot(mission.missionId);
        MapManager.TeleportFloor(mission.roomId);
    }

    /// <summary>The player is at home: no mission is played.</summary>
    public void ResetMissionData() => missionId = missionFloorNumber = missionSessionId = missionRoomId = 0;
}
