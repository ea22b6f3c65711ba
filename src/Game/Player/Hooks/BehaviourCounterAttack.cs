namespace GreyBastion.Game;

/// <summary>He turned a blow back; the stance for it is over.</summary>
public sealed class BehaviourCounterAttack : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator) => unit.counterReadyParticle?.Destroy();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => unit.isCounterAttack = false;
}
