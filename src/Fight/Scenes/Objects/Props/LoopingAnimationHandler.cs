namespace GreyBastion.Fight;

/// <summary>Shows and hides objects in turn, or moves them between two places, over and over.</summary>
public sealed class LoopingAnimationHandler : Behaviour
{
    private bool _isStartTime = true;
    private double _activeTime;

    /// <summary>What it shows or moves. Those that are destroyed meanwhile are skipped.</summary>
    public required IReadOnlyList<SceneObject> targets { get; init; }

    public LoopAnimationType loopType { get; init; }

    /// <summary>The seconds before each start phase.</summary>
    public float activeStartTime { get; init; } = 1;

    /// <summary>The seconds before each end phase.</summary>
    public float activeEndTime { get; init; } = 1;

    /// <summary>The seconds that the way to <see cref="startPosition"/> takes.</summary>
    public float moveStartTime { get; init; } = 1;

    /// <summary>The seconds that the way to <see cref="endPosition"/> takes.</summary>
    public float moveEndTime { get; init; } = 1;

    /// <summary>Where the start phase moves them, in their parent's space.</summary>
    public Vector3 startPosition { get; init; }

    /// <summary>Where the end phase moves them.</summary>
    public Vector3 endPosition { get; init; }

    /// <inheritdoc/>
    protected override void OnStart() => _activeTime = Clock.Unpaused + activeStartTime;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Clock.Unpaused < _activeTime)
            return;
        foreach (var target in targets)
            if (!target.IsDestroyed)
                Switch(target);
        _activeTime = Clock.Unpaused + (_isStartTime ? activeEndTime : activeStartTime);
        _isStartTime = !_isStartTime;
    }

    private void Switch(SceneObject target)
    {
        if (loopType == LoopAnimationType.OpenAndClose)
        {
            target.IsActive = _isStartTime;
            return;
        }
        Tween.Cancel(target);
        Tween.MoveLocal(target, _isStartTime ? startPosition : endPosition, _isStartTime ? moveStartTime : moveEndTime);
    }
}
