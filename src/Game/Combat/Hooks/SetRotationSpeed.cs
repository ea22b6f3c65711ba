namespace GreyBastion.Game;

/// <summary>From this state on an enemy turns at another speed.</summary>
public sealed class SetRotationSpeed : FighterHook
{
    /// <summary>Degrees a second.</summary>
    public float NewRotationSpeedHere { get; set; } = 218;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (animator.Get<PathAgent>() is { } mind)
            mind.TurnSpeed = NewRotationSpeedHere;
    }
}
