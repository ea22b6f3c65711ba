using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Using an item once.</summary>
public sealed class BehaviourSubAction : FighterHook<Hooks.SubAction>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) =>
        Tween.Delay(unit.Owner, 0.1f, () => animator.Set(Parameters.SubAction, false));
}
