namespace GreyBastion.Game;

/// <summary>The lift out of the home base. It takes the player to the first mission that he hasn't won yet.</summary>
public sealed class MissionLift : Behaviour
{
    /// <summary>The mission that comes next in the tower; the last one again when all are won.</summary>
    public static MapMission Next
    {
        get
        {
            var won = SaveDataManager.GetProfile().userMissionData;
            var tower = StaticMapMissionData.mapMission.Values.Where(static mission => mission.floorId < 100).ToList();
            return tower.Find(mission => !won.ContainsKey(mission.missionId)) ?? tower[^1];
        }
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other) => other.Owner.Get<CharacterJoystickHandler>()?.Offer(ActionButtonMode.Mission, Ride);

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other) => other.Owner.Get<CharacterJoystickHandler>()?.TakeBack();

    private static void Ride() => BattleManager.TryStartMission(Next);
}
