namespace GreyBastion.Game;

/// <summary>
/// The part of a weapon, boot or fist that hurts. It lies on the object of a trigger and is closed until a clip opens it;
/// while it is open it tells its owner of everything that it meets, each thing once.
/// </summary>
public sealed class DetectorNode : Behaviour
{
    private readonly List<SceneObject> targets = [];

    /// <summary>The fighter who strikes with it.</summary>
    public DetectorHandler? detectorHandler { get => field.Alive(); set; }

    /// <summary>Whether a target counts again each time it comes in.</summary>
    public bool isMultipleSameTarget { get; set; }

    /// <summary>The trigger that it listens to.</summary>
    public Collider? myCollider => field ??= Get<Collider>();

    /// <summary>Whether it hurts now.</summary>
    public bool IsOpen => myCollider?.IsEnabled == true;

    /// <summary>Begins a new hit: everything may be met again, also what is inside already.</summary>
    public void EnableDetector() => Switch(true);

    /// <summary>Ends the hit.</summary>
    public void DisableDetector() => Switch(false);

    /// <summary>Ends the hit; clips of bites call it by this name.</summary>
    public void CodeToDisableDetector() => Switch(false);

    /// <summary>Whether this hit has met something.</summary>
    public bool HasTarget(SceneObject target) => targets.Contains(target);

    /// <inheritdoc/>
    protected override void OnCreate() => Switch(false);

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (own != myCollider || detectorHandler is not { } owner || TargetBehind(other) is not { } target || target == owner.Owner || !isMultipleSameTarget && HasTarget(target))
            return;
        owner.DamageAttach(new DetectData(target, other.ClosestPoint(Owner.Position)));
        targets.Add(target);
    }

    /// <summary>Whom a collider stands for: a fighter's solid parts are the fighter, his blades and reach are nobody.</summary>
    internal static SceneObject? TargetBehind(Collider other) =>
        other.Body.Alive() is not { } body || other.Owner.Get<DetectorHandler>() != null ? other.Owner : other.IsTrigger ? null : body.Owner;

    private void Switch(bool isOpen)
    {
        targets.Clear();
        if (myCollider is not { } collider)
            return;
        collider.IsEnabled = false;
        collider.IsEnabled = isOpen;
    }
}
