using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Resets an enemy's action and hit state when it returns to idle.</summary>
public sealed class BehaviourResetEnemy : FighterHook<Hooks.ResetEnemy>
{
    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        animator.SetLayerWeight(1, 0);
        unit.Action.EndAttack();
        unit.Action.DisableRollInvincible();
        unit.HitBoxes.DisableWeaponDetection();
        unit.StopTracking();
        if (unit.roleType == RoleType.Enemy_Boss)
            foreach (var trigger in (ReadOnlySpan<ParameterKey>)[Parameters.Shooting, Parameters.JumpAttack, Parameters.Attack])
                animator.Reset(trigger);
        if (unit.Controller is not EnemyAIController controller)
            return;
        controller.lockHold = false;
        controller.BackToIdle();
        if (unit.roleType != RoleType.Enemy_Boss && unit.Stats.currentHp > 0)
            animator.Set(Parameters.OnStab, false);
    }
}
