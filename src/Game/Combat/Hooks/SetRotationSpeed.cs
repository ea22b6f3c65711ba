namespace GreyBastion.Game;

/// <summary>Sets an enemy's turn speed when the state starts.</summary>
public sealed class SetRotationSpeed : FighterHook
{
    /// <summary>Degrees a second.</summary>
    public float NewRotationSpeedHere { get; set; } = 218;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (animator.Get<PathAgent>() is { } controller)
            controller.TurnSpeed = NewRotationSpeedHere;
    }
}
