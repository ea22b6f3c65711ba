namespace GreyBastion.Fight;

/// <summary>The sphere of a blast. It opens once, collects targets for a moment, and reports them together.</summary>
public sealed class AreaDetectorNode : Behaviour
{
    private const float Window = 0.1f;

    private readonly List<DetectData> _targets = [];
    private Collider? _collider;
    private AreaDetectorHandler? _areaDetector;
    private DetectorHandler? _sender;
    private bool _canBoom = true;
    private float timeLeft;

    /// <summary>Opens the blast.</summary>
    /// <param name="first">The target already hit in flight.</param>
    public void LaunchAreaBoom(AreaDetectorHandler owner, DetectorHandler sender, DetectData? first = null)
    {
        if (!_canBoom)
            return;
        _canBoom = false;
        _areaDetector = owner;
        _sender = sender;
        timeLeft = Window;
        if (first is { } met)
            _targets.Add(met);
        Switch(true);
    }

    /// <summary>Makes it ready for the next flight.</summary>
    public void ResetDetector()
    {
        _canBoom = true;
        _targets.Clear();
        Switch(false);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => Switch(false);

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (DetectorNode.TargetOf(other) is not { } hitObject || hitObject.Tag is "Weapon" or "Follower" || hitObject == _sender?.Owner)
            return;
        foreach (var hit in _targets)
            if (hit.target == hitObject)
                return;
        _targets.Add(new(hitObject, other.ClosestPoint(Owner.Position)));
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (_canBoom || BattleManager.AreTimersHeld || timeLeft <= 0 || (timeLeft -= Clock.Delta) > 0)
            return;
        Switch(false);
        _areaDetector!.ReceiverTargets(_targets);
    }

    private void Switch(bool isOpen) => (_collider ??= Get<Collider>()!).IsEnabled = isOpen;
}
