namespace GreyBastion.Fight;

/// <summary>Keeps a new player in the entrance of the first mission until he has taken his free gear from the red chest.</summary>
public sealed class RedChestDoor : Behaviour
{
    private readonly TreasureBoxHandler chest;
    private readonly DoorBase? door;

    private RedChestDoor(TreasureBoxHandler chest, DoorBase? door) => (this.chest, this.door) = (chest, door);

    /// <summary>Whether the player has yet to take his free gear, and its chest is there.</summary>
    public static bool IsNeeded() => GameMissionManager.HasFreeChest() && TreasureBox_Payable.instance is { treasureBox.IsActive: true };

    /// <summary>Shuts the entrance and leads to the chest.</summary>
    public static void Lock()
    {
        var chest = TreasureBox_Payable.instance!.treasureBox;
        var door = MissionRoom.instance!.Owner.GetBelow<DoorAutoAnimationController>();
        door?.isLocked = true;
        door?.Refused = Lead;
        chest.Attach(new RedChestDoor(chest.Get<TreasureBoxHandler>()!, door));
        Lead();

        void Lead() => UISpeechManager.instance?.EnterTopInstruction((Text)IntroCutscenes.OpenRedChest, chest);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (chest.status != BoxStatus.opened)
            return;
        door?.Refused = null;
        door?.OpenDoor();
        Destroy();
    }
}
