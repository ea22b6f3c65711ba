namespace GreyBastion.Fight;

/// <summary>A door that opens when a fighter enters its trigger, and closes when the last one and the player's camera are through.</summary>
public abstract class DoorBase : Behaviour
{
    private readonly List<SceneObject> _users = [];
    private bool isLeft;

    /// <summary>Whether it ignores its trigger.</summary>
    public bool isLocked { get; set; }

    /// <summary>Called when the player walks up to it while it is locked.</summary>
    public Action? Refused { get; set; }

    protected ObjectStatus status { get; set; } = ObjectStatus.Closed;

    /// <summary>The sound of opening and closing; null when the subclass plays its own.</summary>
    protected virtual string? Sound => null;

    /// <summary>Whether it opens for objects with a tag.</summary>
    protected virtual bool OpensFor(string tag) => tag is "Player" or "Enemy" or "PvpPlayer" or "ProtectedObject" or "Follower";

    public abstract void OpenDoor();

    public abstract void CloseDoor();

    /// <summary>Slides a panel to a local position, cancelling its current tween.</summary>
    protected static void DoorPositionAnimation(SceneObject panel, Vector3 to, float seconds, Action? done = null)
    {
        Tween.Cancel(panel);
        var tween = Tween.MoveLocal(panel, to, seconds).WithEase(Ease.OutQuad);
        if (done != null)
            tween.Then(done);
    }

    /// <summary>Turns a panel to an angle in degrees, cancelling its current tween.</summary>
    protected static void DoorRotateAnimation(SceneObject panel, float to, float seconds, Action? done = null)
    {
        Tween.Cancel(panel);
        var from = Angles.Of(Vector3.Transform(Vector3.UnitZ, panel.LocalRotation));
        var tween = Tween.Value(panel, from, to, seconds, angle => panel.LocalRotation = Angles.Rotation(angle)).WithEase(Ease.OutQuad);
        if (done != null)
            tween.Then(done);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!isLeft || !isLocked && v3rdPersonCamera.instance?.LooksThrough(Owner) == true)
            return;
        isLeft = false;
        PlaySound();
        CloseDoor();
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (!own.IsTrigger || other.IsTrigger || !OpensFor(other.Owner.Tag))
            return;
        if (isLocked)
        {
            if (other.Owner.Tag == "Player")
                Refused?.Invoke();
            return;
        }
        _users.DropDestroyed();
        if (_users.Count == 0 && !isLeft)
            PlaySound();
        isLeft = false;
        if (!_users.Contains(other.Owner))
            _users.Add(other.Owner);
        OpenDoor();
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (!own.IsTrigger || isLocked || !OpensFor(other.Owner.Tag))
            return;
        _users.Remove(other.Owner);
        _users.DropDestroyed();
        isLeft = _users.Count == 0;
    }

    private void PlaySound()
    {
        if (Sound != null)
            SoundHandler.Play3DSound(Owner, Sound, 0.8f);
    }
}
