using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The teleport booth. Its door rises once it is unlocked, and inside the player can open the teleport board.</summary>
public sealed class TeleportHandler() : InfoTrigger(BasementTexts.Teleport, BasementTexts.TeleportLocked)
{
    private const float RaisedDoor = 2.9f;

    private readonly SceneObject door = new("Door")
    {
        LocalPosition = new(0, 0, 0.75f),
        Components = [new MeshRenderer { Mesh = BasementFixtures.TeleporterDoor.Plain }],
    };

    /// <inheritdoc/>
    protected override ActionButtonMode Mode => IsUnlocked ? ActionButtonMode.OpenTeleport : base.Mode;

    private static bool IsUnlocked => BasementProgress.HasTeleporter(SaveDataManager.GetProfile());

    /// <summary>Creates the booth's trigger and door.</summary>
    public static SceneObject Make()
    {
        var booth = new TeleportHandler();
        var bars = booth.door.Attach(new BoxCollider { Centre = new(0, 1.15f, 0), Size = new(1.7f, 2.3f, 0.1f) });
        (booth.door.Layer, bars.IsEnabled) = (Layers.Door, !IsUnlocked);
        return new("Teleporter") { Components = [booth, Area(1.8f, 2.4f, 0.4f)], Children = [booth.door] };
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (!IsUnlocked)
            return;
        Teleports.UnlockTeleport(SaveDataManager.GetProfile());
        Tween.Delay(door, 0.5f, () => Tween.Value(door, 0, RaisedDoor, 2, y => door.LocalPosition = door.LocalPosition with { Y = y }));
    }

    /// <inheritdoc/>
    protected override void Use()
    {
        if (IsUnlocked)
            new UITeleportManager().Open();
        else
            base.Use();
    }
}
