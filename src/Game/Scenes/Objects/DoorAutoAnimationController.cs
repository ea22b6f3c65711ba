namespace GreyBastion.Game;

/// <summary>A heavy door with moves of its own, "Open" and "Close".</summary>
public sealed class DoorAutoAnimationController : DoorBase
{
    private const float Fade = 0.1f;

    /// <summary>What moves it.</summary>
    public required AnimatorHandler doorAniamtion { get; init; }

    /// <summary>What stops people while it is shut.</summary>
    public required Collider doorCollider { get; init; }

    /// <summary>How much faster than drawn it moves.</summary>
    public float speed { get; init; } = 3;

    /// <inheritdoc/>
    protected override bool IsWelcome(string tag) => base.IsWelcome(tag) || tag == "Follower";

    /// <inheritdoc/>
    public override void OpenDoor()
    {
        if (status != ObjectStatus.Closed)
            return;
        status = ObjectStatus.Opened;
        doorCollider.IsEnabled = false;
        Play("Open");
        SoundHandler.Play3DSound(Owner, "IvoSound/scifi_opendoor", 1);
    }

    /// <inheritdoc/>
    public override void CloseDoor()
    {
        if (status != ObjectStatus.Opened)
            return;
        status = ObjectStatus.Closed;
        doorCollider.IsEnabled = true;
        Play("Close");
    }

    private void Play(string state)
    {
        doorAniamtion.CrossFade(state, Fade);
        doorAniamtion.SetSpeed(speed);
    }
}
