namespace GreyBastion.Fight;

/// <summary>A door of two panels that slide apart.</summary>
public sealed class DoorAutoController : DoorBase
{
    private const float Seconds = 0.2f;

    /// <summary>The panel that moves towards +x, and the other one.</summary>
    public required SceneObject leftDoor { get; init; }

    /// <inheritdoc cref="leftDoor"/>
    public required SceneObject rightDoor { get; init; }

    /// <summary>How far each panel moves.</summary>
    public float openSpace { get; init; } = 1.6f;

    /// <inheritdoc/>
    protected override string Sound => "IvoSound/scifi_opendoor";

    /// <inheritdoc/>
    protected override bool OpensFor(string tag) => base.OpensFor(tag) || tag == "OtherPlayer";

    /// <inheritdoc/>
    public override void OpenDoor()
    {
        DoorPositionAnimation(leftDoor, new(openSpace, 0, 0), Seconds);
        DoorPositionAnimation(rightDoor, new(-openSpace, 0, 0), Seconds);
    }

    /// <inheritdoc/>
    public override void CloseDoor()
    {
        DoorPositionAnimation(leftDoor, Vector3.Zero, Seconds);
        DoorPositionAnimation(rightDoor, Vector3.Zero, Seconds);
    }
}
