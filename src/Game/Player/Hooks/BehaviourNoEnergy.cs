/*
 * Holds a fighter who has run out of energy: Enter locks the player's sprint button and Leave
 * unlocks it, while Tick keeps roll protection off so that none carries over into the state.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The out-of-energy state, which blocks sprinting.</summary>
public sealed class BehaviourNoEnergy : FighterHook<Hooks.NoEnergy>
{
    private const float RestoredEnergy = 6;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        // Units without player input skip the warning, the sprint lock and the animator changes
        // below.
        if (PlayerInput(unit) is not { } controller)
            return;
        InterfaceManager.instance?.WarnOfEnergy(BattleTexts.OutOfAp);
        controller.onLockSprintButton = true;
        controller.onSprint = false;
        animator.SetLayerWeight(1, 0);
        animator.Set(Parameters.GetHit, false);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => unit.Action.DisableRollInvincible();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        // Raises the animator's EnergyCount alone; currentFP isn't touched here. Other role types
        // leave with the parameter as it is.
        if (unit.roleType is RoleType.Enemy_Normal or RoleType.Enemy_Invader or RoleType.Enemy_Zombie or RoleType.Enemy_Target)
            animator.Set(Parameters.EnergyCount, RestoredEnergy);
        if (PlayerInput(unit) is { } controller)
            controller.onLockSprintButton = false;
    }
}
