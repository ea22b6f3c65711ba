namespace GreyBastion.Game;

/// <summary>The lift in the basement. It opens what features attach to it, or else starts the first mission that isn't won yet.</summary>
public sealed class MissionLift : ContextTrigger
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
    protected override ActionButtonMode Mode => ActionButtonMode.Mission;

    /// <inheritdoc/>
    protected override Text Subject => default;

    /// <summary>Points the objective arrow at the lift.</summary>
    public void ShowObjective() =>
        UISpeechManager.instance?.EnterTopInstruction(
            $"{GameLanguageManager.GetStringById(HintTexts.TakeTheLift)}  ·  {GameLanguageManager.GetAreaNameByFloorNumber(Next.floorId, Next.sessionId)}",
            Owner
        );

    /// <inheritdoc/>
    protected override void Use()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        if (InventoryDataManager.GetWarriorTotalItemNumber(warrior) is var count && count > warrior.warriorMaxItemSlot)
            UIActionMessageManager.ActionMessage(
                $"{(Text)BasementTexts.BagOverLimit}(<color=red>{count}</color>/{warrior.warriorMaxItemSlot})",
                QP_AllInventory.Click_RequestAddSlot
            );
        else if (!SpotLink.TryOpen(BasementSpot.Lift, BattleTexts.Mission) && BattleManager.TryStartMission(Next))
            SoundHandler.Play("Environment/Lift", 0.8f);
    }
}
