/*
 * Entering closes the follow-ups and, for the player's fighter, plants and aims; each tick then
 * steps him to his opponent, and leaving sets the walker's stride to 1.
 */
namespace GreyBastion.Game;

/// <summary>A blow: nothing else may begin until its clip says so.</summary>
public sealed class BehaviourAttack : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.bodyNode?.EnableWeapon();
        unit.isAttack = true;
        unit.CanNextAttack = unit.CanNextRun = unit.CanNextRoll = false;
        // Impact adds 0.25 to the weight of a sprint attack, so a leftover flag would make this
        // blow heavier.
        unit.isSprintAttack = false;
        animator.Set("Attack", false);
        if (Hand(unit) is not { } hand)
            return;
        hand.Plant();
        hand.AimBlow();
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => Hand(unit)?.StepToOpponent();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator) => EndStep(unit);
}
