namespace GreyBastion.Fight;

/// <summary>Keeps a new player in the entrance of the first mission until he has taken his free gear from the red chest.</summary>
public sealed class RedChestDoor : Behaviour
{
    private readonly TreasureBoxHandler chest;
    private readonly DoorBase? door;

    private RedChestDoor(TreasureBoxHandler chest, DoorBase? door) => (this.chest, this.door) = (chest, door);

    /// <summary>Shuts the entrance and leads to the chest.</summary>
    public static void Lock(SceneObject room, SceneObject chest)
    {
        var door = room.GetBelow<DoorAutoAnimationController>();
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
