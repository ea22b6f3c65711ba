namespace GreyBastion.Game;

/// <summary>A blow out of the run. Each one takes a charge, and the next takes another form.</summary>
public sealed class BehaviourSprintAttack : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.isSprintAttack = unit.isAttack = true;
        unit.SetNextAttackFalse();
        animator.Set("SprintAttack", false);
        if (Hand(unit) is not { } hand)
            return;
        hand.saveStrongAttackCount--;
        hand._StrongcomboCounter = 1 - hand._StrongcomboCounter;
        animator.Set("StrongAttackCombo", hand._StrongcomboCounter);
        hand.Plant();
        hand.AimBlow();
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => Hand(unit)?.StepToOpponent();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        unit.isSprintAttack = false;
        EndStep(unit);
    }
}
