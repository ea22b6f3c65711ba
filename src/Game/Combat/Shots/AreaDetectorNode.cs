namespace GreyBastion.Game;

/// <summary>The ball in which a blast hurts. It opens once a flight, gathers for a moment, and reports everybody together.</summary>
public sealed class AreaDetectorNode : Behaviour
{
    private const float Window = 0.1f;

    private readonly List<DetectData> _targets = [];
    private Collider? _collider;
    private AreaDetectorHandler? _areaDetector;
    private DetectorHandler? _sender;
    private bool _canBoom = true;
    private float left;

    /// <summary>Opens the blast.</summary>
    /// <param name="first">Whom it already met in flight.</param>
    public void LaunchAreaBoom(AreaDetectorHandler owner, DetectorHandler sender, DetectData? first = null)
    {
        if (!_canBoom)
            return;
        (_canBoom, _areaDetector, _sender, left) = (false, owner, sender, Window);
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
        if (DetectorNode.TargetBehind(other) is not { } thing || thing.Tag is "Weapon" or "Follower" || thing == _sender?.Owner)
            return;
        foreach (var hit in _targets)
            if (hit.target == thing)
                return;
        _targets.Add(new(thing, other.ClosestPoint(Owner.Position)));
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (_canBoom || left <= 0 || (left -= Clock.Delta) > 0)
            return;
        Switch(false);
        _areaDetector!.ReceiverTargets(_targets);
    }

    private void Switch(bool isOpen) => (_collider ??= Get<Collider>()!).IsEnabled = isOpen;
}
