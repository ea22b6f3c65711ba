using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A sprint attack: uses one charge and alternates between two clips.</summary>
public sealed class BehaviourSprintAttack : FighterHook<Hooks.SprintAttack>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.Action.StartSprintAttack();
        unit.Action.SetNextAttackFalse();
        animator.Set(Parameters.SprintAttack, false);
        if (PlayerInput(unit) is not { } controller)
            return;
        controller.saveStrongAttackCount--;
        controller._StrongcomboCounter = 1 - controller._StrongcomboCounter;
        animator.Set(Parameters.StrongAttackCombo, controller._StrongcomboCounter);
        controller.LockMovement();
        controller.AimAttack();
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => PlayerInput(unit)?.StepToOpponent();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        unit.Action.EndSprint();
        EndStep(unit);
    }
}
