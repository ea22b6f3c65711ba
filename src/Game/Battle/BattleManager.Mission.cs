namespace GreyBastion.Game;

/// <content>The mission that is played, and what its end means.</content>
public sealed partial class BattleManager
{
    /// <summary>On which map the mission was chosen.</summary>
    public MissionAreaType missionAreaType { get; set; } = MissionAreaType.MainMission;

    /// <summary>The mission; 0 between missions.</summary>
    public int missionId { get; set; }

    /// <summary>How hard it is; its id says so.</summary>
    public int missionDifficulty => missionId / MissionIds.MISSION_INIT_VAL;

    /// <summary>Its record; null between missions.</summary>
    public MapMission? Mission => StaticMapMissionData.GetMissionById(missionId);

    /// <summary>The floor of the tower that it is on.</summary>
    public int missionFloorNumber { get; set; } = 1;

    /// <summary>Its place on the floor.</summary>
    public int missionSessionId { get; set; }

    public int missionRoomId { get; set; }

    /// <summary>The floor of the dark zone that the player has reached in this run.</summary>
    public int adventureCurrentFloor { get; set; } = 1;

    /// <summary>Begins a mission for its energy. Who has too little of it hears so, and stays where he is; so does who asks for one that can't be played yet.</summary>
    public static bool TryStartMission(MapMission mission)
    {
        const int tooTired = 7957, notYet = 7951;
        if (MapManager.onLoading)
            return false;
        var profile = SaveDataManager.GetProfile();
        EnergyManager.RestoreProfileEnergy(profile);
        var isPlayed = Modes.IsPlayed(mission.missionType);
        if (!isPlayed || profile.playerEnergy < ServerCommon.EnergyCostOfMission(mission.missionType, mission.floorId))
        {
            UIMessageManager.instance?.StartMessage(GameLanguageManager.GetStringById(isPlayed ? tooTired : notYet), 2);
            SoundHandler.instance?.PlayWrong();
            return false;
        }
        MessageMissionHandler.onMissionHandler = _ => instance!.EnterMission(mission);
        MessageMissionHandler.SendMissionRequest(mission.missionId, mission.floorId, mission.sessionId);
        return true;
    }

    /// <summary>Makes a mission the one that is played, and goes to its room.</summary>
    private void EnterMission(MapMission mission)
    {
        missionAreaType = mission.missionId > StaticMapMissionData.SIDEQUEST_PREFIX ? MissionAreaType.ContractMission : MissionAreaType.MainMission;
        missionId = mission.missionId;
        missionFloorNumber = mission.floorId;
        missionSessionId = mission.sessionId;
        missionRoomId = mission.roomId;
        GameStartUpManager.Global_Save_Lock_Use_Carefully = true;
        StaticMissionLoot.PrepareMissionLoot(mission.missionId);
        MissionItemGenerator.InitCountMap();
        MapManager.TeleportFloor(mission.roomId);
    }

    /// <summary>The player is at home: no mission is played.</summary>
    public void ResetMissionData() => missionId = missionFloorNumber = missionSessionId = missionRoomId = 0;
}
