namespace GreyBastion.Fight;

/// <content>The door. The room's own trigger lies in front of it.</content>
public sealed partial class BossGameAreaManager
{
    /// <summary>The player opens the door with the action button.</summary>
    public void OpenTheDoorForBossFight()
    {
        OpenDoor();
        CharacterJoystickHandler.instance?.ClearContextAction();
        SoundHandler.Play("Environment/bossDoorOpen_1");
        BattleBase.instance?.RefreshMissionProgress(QuestType.KillBoss, 1);
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (hasOpen)
            return;
        if (other.Owner.Get<ThrowItemHandler>() != null)
            other.Owner.Destroy();
        other.Owner.Get<CharacterJoystickHandler>()?.SetContextAction(ActionButtonMode.BossDoor, OpenTheDoorForBossFight);
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (other.Owner.Get<CharacterJoystickHandler>() is { currentActionMode: ActionButtonMode.BossDoor } input)
            input.ClearContextAction();
    }

    private void OpenDoor()
    {
        hasOpen = true;
        Door.SetOpen(true);
        foreach (var boss in _bosses.Concat(_stageBosses))
            boss.bodyNode?.Prepare();
    }
}
