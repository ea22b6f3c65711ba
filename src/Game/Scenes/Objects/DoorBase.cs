namespace GreyBastion.Game;

/// <summary>A door that opens for whoever stands in its trigger, and shuts behind the last.</summary>
public abstract class DoorBase : Behaviour
{
    private readonly List<SceneObject> _users = [];

    /// <summary>Whether it takes no notice of anybody.</summary>
    public bool isLocked { get; set; }

    protected ObjectStatus status { get; set; } = ObjectStatus.Closed;

    /// <summary>What is heard of it when somebody comes or the last one goes; null when it sees to that itself.</summary>
    protected virtual string? Sound => null;

    /// <summary>For whom it opens.</summary>
    protected virtual bool IsWelcome(string tag) => tag is "Player" or "Enemy" or "PvpPlayer";

    public abstract void OpenDoor();

    public abstract void CloseDoor();

    /// <summary>Moves a leaf to a place beside its frame, and drops whatever way it was on.</summary>
    protected static void DoorPositionAnimation(SceneObject leaf, Vector3 to, float seconds, Action? done = null)
    {
        Tween.Cancel(leaf);
        var way = Tween.MoveLocal(leaf, to, seconds).Along(Ease.OutQuad);
        if (done != null)
            way.Then(done);
    }

    /// <summary>Turns a leaf on its hinge to an angle in degrees, and drops whatever way it was on.</summary>
    protected static void DoorRotateAnimation(SceneObject leaf, float to, float seconds, Action? done = null)
    {
        Tween.Cancel(leaf);
        var from = Angles.Of(Vector3.Transform(Vector3.UnitZ, leaf.LocalRotation));
        var way = Tween.Value(leaf, from, to, seconds, angle => leaf.LocalRotation = Angles.Turn(angle)).Along(Ease.OutQuad);
        if (done != null)
            way.Then(done);
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (!own.IsTrigger || other.IsTrigger || isLocked || !IsWelcome(other.Owner.Tag))
            return;
        _users.DropDestroyed();
        if (_users.Count == 0)
            Creak();
        if (!_users.Contains(other.Owner))
            _users.Add(other.Owner);
        OpenDoor();
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (!own.IsTrigger || isLocked || !IsWelcome(other.Owner.Tag))
            return;
        _users.Remove(other.Owner);
        _users.DropDestroyed();
        if (_users.Count > 0)
            return;
        Creak();
        CloseDoor();
    }

    private void Creak()
    {
        if (Sound != null)
            SoundHandler.Play3DSound(Owner, Sound, 0.8f);
    }
}
