namespace GreyBastion.Game;

/// <summary>Nothing moves him for the first moment of the state.</summary>
public sealed class BehaviorFreezePosition : FighterHook
{
    private const float Frozen = 0.1f;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => unit.FreezeFor(Frozen);
}
