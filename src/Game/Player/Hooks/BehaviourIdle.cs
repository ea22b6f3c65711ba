namespace GreyBastion.Game;

/// <summary>He stands: everything is over, and everything may begin.</summary>
public sealed class BehaviourIdle : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.isRolling = unit.isAttack = unit.isSkill = unit.isCounterAttack = unit.combatCannotMove = unit.isSprintAttack = false;
        unit.CanNextAttack = unit.CanNextRun = unit.CanNextRoll = true;
        animator.Set("OnStab", false);
        animator.Set("CombatSkill", false);
        unit.bodyNode?.PutAway();
        unit.DisableLegDetector();
        unit.DisableOnePunchDetector();
        unit.DisableWeaponDetection();
        if (Hand(unit) is not { } hand)
            return;
        hand.ForgetCombo();
        hand.canClickRoll = true;
        InterfaceManager.instance?.EndBackflipOffer();
        animator.Set("StrongAttackCombo", 0);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (Hand(unit) is { cannotSetRoll: false })
            unit.CanNextAttack = unit.CanNextRun = unit.CanNextRoll = true;
    }
}
