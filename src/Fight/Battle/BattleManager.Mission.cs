namespace GreyBastion.Fight;

/// <content>Starting a mission, and the data of the current one.</content>
public sealed partial class BattleManager
{
    /// <summary>On which map the mission was chosen.</summary>
    public MissionAreaType missionAreaType { get; set; } = MissionAreaType.MainMission;

    /// <summary>The mission; 0 between missions.</summary>
    public int missionId { get; set; }

    /// <summary>The mission whose enemies are as strong: contracts follow the player.</summary>
    public int StrengthMission => SaveDataManager.HasProfile ? MissionRules.StrengthOf(SaveDataManager.GetProfile(), missionId) : missionId;

    /// <summary>The mission that this one fights and pays like.</summary>
    public int RaisedMission => SaveDataManager.HasProfile ? MissionRules.Raised(SaveDataManager.GetProfile(), missionId) : missionId;

    /// <summary>The floor whose coins lie in its boxes.</summary>
    public int PayingFloor =>
        TowerProgress.PayingFloor(RaisedMission == missionId ? missionFloorNumber : MissionIds.ConvertToFloorIdByMissionId(RaisedMission));

    /// <summary>Its difficulty, derived from its id.</summary>
    public int missionDifficulty => missionId / MissionIds.MISSION_INIT_VAL;

    /// <summary>Its record; null between missions.</summary>
    public MapMission? Mission => StaticMapMissionData.GetMissionById(missionId);

    /// <summary>The floor of the tower that it is on.</summary>
    public int missionFloorNumber { get; set; } = 1;

    /// <summary>Its number on the floor.</summary>
    public int missionSessionId { get; set; }

    public int missionRoomId { get; set; }

    /// <summary>The floor of the dark zone that the player has reached in this run.</summary>
    public int adventureCurrentFloor { get; set; } = 1;

    /// <summary>Starts a mission, or shows why it can't be started.</summary>
    /// <param name="confirmed">Runs once it is paid, in place of entering it.</param>
    public static bool TryStartMission(MapMission mission, Action? confirmed = null)
    {
        if (MapManager.onLoading || Shortage.Report(MissionRules.EnergyOf(mission)))
            return false;
        if (MissionRules.IsContract(mission.missionId))
        {
            instance!.EnterMission(mission);
            return true;
        }
        if (TowerProgress.IsHard(mission.floorId) && MissionLabels.WhyNoHardMode() is { IsEmpty: false } locked)
        {
            UIMessageManager.StartMessage(locked);
            return false;
        }
        if (MissionRules.AttemptsLeft(SaveDataManager.GetProfile(), mission) == 0)
        {
            BattleCountReset.Ask(mission.missionId, static () => PageStack.Top?.Refresh());
            return false;
        }
        MyDataAnalytics.SendLevelEnter(
            mission.floorId % TowerProgress.HardFloors,
            mission.sessionId,
            TowerProgress.IsHard(mission.floorId)
        );
        GameMissionManager.StartMission(mission);
        if (confirmed == null)
            instance!.EnterMission(mission);
        else
            confirmed();
        return true;
    }

    /// <summary>Makes a mission the current one and loads its room.</summary>
    public void EnterMission(MapMission mission)
    {
        missionAreaType = MissionRules.IsContract(mission.missionId) ? MissionAreaType.ContractMission : MissionAreaType.MainMission;
        missionId = mission.missionId;
        missionFloorNumber = mission.floorId;
        missionSessionId = mission.sessionId;
        missionRoomId = mission.roomId;
        SaveDataManager.Global_Save_Lock_Use_Carefully = true;
        StaticMissionLoot.PrepareMissionLoot(mission.missionId);
        MissionItemGenerator.InitCountMap();
        MapManager.TeleportFloor(mission.roomId);
    }

    /// <summary>Clears the current mission.</summary>
    public void ResetMissionData() => missionId = missionFloorNumber = missionSessionId = missionRoomId = 0;
}
