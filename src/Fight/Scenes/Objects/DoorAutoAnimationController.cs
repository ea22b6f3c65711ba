using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A heavy door with the animations "Open" and "Close".</summary>
public sealed class DoorAutoAnimationController : DoorBase
{
    private const float Fade = 0.1f;

    public required Animator doorAnimator { get; init; }

    /// <summary>Blocks the doorway while the door is closed.</summary>
    public required Collider doorCollider { get; init; }

    /// <summary>The speed of its animations.</summary>
    public float speed { get; init; } = 3;

    /// <inheritdoc/>
    public override void OpenDoor()
    {
        if (status != ObjectStatus.Closed)
            return;
        status = ObjectStatus.Opened;
        doorCollider.IsEnabled = false;
        Play(States.Open);
        SoundHandler.Play3DSound(Owner, "IvoSound/scifi_opendoor", 1);
    }

    /// <inheritdoc/>
    public override void CloseDoor()
    {
        if (status != ObjectStatus.Opened)
            return;
        status = ObjectStatus.Closed;
        doorCollider.IsEnabled = true;
        Play(States.Close);
    }

    private void Play(StateKey state)
    {
        doorAnimator.CrossFade(state, Fade);
        doorAnimator.Speed = speed;
    }
}
