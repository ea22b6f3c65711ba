namespace GreyBastion.Game;

/// <summary>The lift in the basement. It takes the player to the first mission that isn't won yet.</summary>
public sealed class MissionLift : Behaviour
{
    /// <summary>Creates the lift's trigger, which covers the floor in front of its doors.</summary>
    public static SceneObject Make() =>
        new("Lift")
        {
            Components =
            [
                new MissionLift(),
                new BoxCollider
                {
                    Centre = new(0, 1, -1.2f),
                    Size = new(5, 2, 4),
                    IsTrigger = true,
                },
            ],
        };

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

    /// <summary>Points the objective arrow at the lift.</summary>
    public void ShowObjective() =>
        UISpeechManager.instance?.EnterTopInstruction(
            $"{GameLanguageManager.GetStringById(HintTexts.TakeTheLift)}  ·  {GameLanguageManager.GetAreaNameByFloorNumber(Next.floorId, Next.sessionId)}",
            Owner
        );

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other) =>
        other.Owner.Get<CharacterJoystickHandler>()?.SetContextAction(ActionButtonMode.Mission, Ride);

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other) =>
        other.Owner.Get<CharacterJoystickHandler>()?.ClearContextAction();

    private static void Ride()
    {
        if (BattleManager.TryStartMission(Next))
            SoundHandler.Play("Environment/Lift", 0.8f);
    }
}
