using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The backflip from the ground, during which the unit is invincible.</summary>
public sealed class BehaviourBackflip : FighterHook<Hooks.Backflip>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.Action.EnableRollInvincible();
        animator.Set(Parameters.Roll, false);
        if (unit.IsPlayer)
            InterfaceManager.instance?.EndBackflipOffer();
    }

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => unit.Action.DisableRollInvincible();
}
