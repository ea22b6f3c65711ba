using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The unit is being backstabbed.</summary>
public sealed class BehaviourBackStab : FighterHook<Hooks.BackStab>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        animator.Set(Parameters.OnStab, true);
        unit.HitBoxes.DisableWeaponDetection();
    }
}
