using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>An attack state: no other action can start until the clip allows it.</summary>
public sealed class BehaviourAttack : FighterHook<Hooks.Attack>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.bodyNode?.EnableWeapon();
        unit.Action.StartAttack();
        unit.Action.EndSprint();
        unit.Action.SetNextAttackFalse();
        animator.Set(Parameters.Attack, false);
        if (PlayerInput(unit) is not { } input)
            return;
        input.LockMovement();
        input.AimAttack();
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => PlayerInput(unit)?.StepToOpponent();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => EndStep(unit);
}
