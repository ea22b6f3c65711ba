using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Freezes the unit's position at the start of the state.</summary>
public sealed class BehaviorFreezePosition : FighterHook<Hooks.FreezePosition>
{
    private const float Frozen = 0.1f;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => unit.Finishers.FreezeFor(Frozen);
}
