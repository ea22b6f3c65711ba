/*
 * Clears what an attack, a roll or a hit left behind when the state begins: first on the animator
 * and the unit, by role, then in the mind, if an EnemyAIController drives it.
 */
namespace GreyBastion.Game;

/// <summary>An enemy stands again: whatever he did, or others did to him, is over.</summary>
public sealed class BehaviourResetEnemy : FighterHook
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        animator.SetLayerWeight(1, 0);
        unit.isAttack = false;
        if (unit.roleType == RoleType.Enemy_Boss)
            foreach (var trigger in (ReadOnlySpan<string>)["Shooting", "JumpAttack", "Attack"])
                animator.Reset(trigger);
        else if (unit.roleType == RoleType.Enemy_Zombie)
            unit.DisableWeaponDetection();
        else
            unit.DisableRollInvincible();
        if (unit.Mind is not EnemyAIController mind)
            return;
        mind.lockHold = false;
        mind.BackToIdle();
        // At 0 health OnStab stays as it was; a boss's is left alone here.
        if (unit.roleType != RoleType.Enemy_Boss && unit.currentHp > 0)
            animator.Set("OnStab", false);
    }
}
