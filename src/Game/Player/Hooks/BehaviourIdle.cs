/*
 * Brings a fighter back to neutral: Enter clears what an interrupted move may have left set, and
 * Tick keeps reopening attack, run and roll for a player whose roll isn't barred.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The idle state: clears all action flags and allows every action.</summary>
public sealed class BehaviourIdle : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.isRolling = unit.isAttack = unit.isCounterAttack = unit.combatCannotMove = unit.isSprintAttack = false;
        unit.CanNextAttack = unit.CanNextRun = unit.CanNextRoll = true;
        animator.Set(Parameters.OnStab, false);
        animator.Set(Parameters.CombatSkill, false);
        unit.bodyNode?.RemoveProp();
        unit.DisableLegDetector();
        unit.DisableOnePunchDetector();
        unit.DisableWeaponDetection();
        // Combo counters, the roll button and the backflip offer belong to player input, so a unit
        // without it is done here.
        if (PlayerInput(unit) is not { } controller)
            return;
        controller.ResetComboCounters();
        controller.canClickRoll = true;
        InterfaceManager.instance?.EndBackflipOffer();
        animator.Set(Parameters.StrongAttackCombo, 0);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        // The pattern also fails on null, so units without player input get these permissions on
        // Enter alone.
        if (PlayerInput(unit) is { cannotSetRoll: false })
            unit.CanNextAttack = unit.CanNextRun = unit.CanNextRoll = true;
    }
}
