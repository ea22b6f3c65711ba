using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Clears the animator parameter that led to this state.</summary>
public sealed class ResetParameter : FighterHook<Hooks.ResetParameter>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => animator.Set(Values.Parameter, false);

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => animator.Set(Values.Parameter, false);
}
