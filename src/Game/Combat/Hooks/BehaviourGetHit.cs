namespace GreyBastion.Game;

/// <summary>A blow took him out of whatever he was doing.</summary>
public sealed class BehaviourGetHit : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        unit.bodyNode?.PutAway();
        unit.isRolling = unit.isAttack = unit.isSkill = unit.isCounterAttack = unit.combatCannotMove = false;
        animator.Set("Working", false);
        unit.DisableWeaponDetection();
        Hand(unit)?.Plant();
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => Hide(animator, 1, 5);
}
