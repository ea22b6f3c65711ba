namespace GreyBastion.Fight;

/// <summary>A hinged door. It doesn't block while it is open.</summary>
public sealed class DoorSingleRotateController : DoorBase
{
    private const float Seconds = 0.2f;

    /// <summary>The panel, with its origin at the hinge.</summary>
    public required SceneObject door { get; init; }

    /// <summary>Blocks the doorway while the door is closed.</summary>
    public required Collider doorCollider { get; init; }

    /// <summary>How far it swings, in degrees.</summary>
    public float rotateAngle { get; init; } = 90;

    /// <inheritdoc/>
    protected override string Sound => "IvoSound/Door_Swing_1";

    /// <inheritdoc/>
    public override void OpenDoor()
    {
        doorCollider.IsEnabled = false;
        DoorRotateAnimation(door, rotateAngle, Seconds);
    }

    /// <inheritdoc/>
    public override void CloseDoor() => DoorRotateAnimation(door, 0, Seconds, () => doorCollider.IsEnabled = true);
}
