using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Sets an enemy's turn speed when the state starts.</summary>
public sealed class SetRotationSpeed : FighterHook<Hooks.TurnSpeed>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (animator.Get<PathAgent>() is { } controller)
            controller.TurnSpeed = Values.Speed;
    }
}
