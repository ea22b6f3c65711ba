using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A successful counter, which ends the counter stance.</summary>
public sealed class BehaviourCounterAttack : FighterHook<Hooks.CounterAttack>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => unit.Finishers.counterReadyParticle?.Destroy();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => unit.Action.isCounterAttack = false;
}
