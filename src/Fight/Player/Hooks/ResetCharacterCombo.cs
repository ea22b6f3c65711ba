using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>At rest: disables weapon hitboxes and invincibility.</summary>
public sealed class ResetCharacterCombo : FighterHook<Hooks.ResetCombo>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (PlayerInput(unit) is { } controller)
            controller.onSkill = false;
        unit.HitBoxes.DisableWeaponDetection();
        unit.Action.onBite = false;
        unit.Action.AllowAttack();
        unit.Action.DisableRollInvincible();
        animator.Set(Parameters.CounterAttack, false);
        animator.Set(Parameters.Reloading, false);
        if (unit.Stats.currentHp > 0)
            animator.Set(Parameters.OnStab, false);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => unit.Action.DisableRollInvincible();
}
