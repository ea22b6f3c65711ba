using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The out-of-energy state, which blocks sprinting.</summary>
public sealed class BehaviourNoEnergy : FighterHook<Hooks.NoEnergy>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.Action.EndAttack();
        if (PlayerInput(unit) is not { } controller)
            return;
        InterfaceManager.instance?.WarnOfEnergy(BattleTexts.OutOfAp);
        controller.onLockSprintButton = true;
        controller.onSprint = false;
        animator.SetLayerWeight(1, 0);
        animator.Set(Parameters.GetHit, false);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => unit.Action.DisableRollInvincible();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        if (PlayerInput(unit) is { } controller)
            controller.onLockSprintButton = false;
    }
}
