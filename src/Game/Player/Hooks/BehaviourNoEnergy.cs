namespace GreyBastion.Game;

/// <summary>Out of breath: he can only wait.</summary>
public sealed class BehaviourNoEnergy : FighterHook
{
    private const float SecondWind = 6;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        if (Hand(unit) is not { } hand)
            return;
        InterfaceManager.instance?.WarnOfEnergy(7458);
        hand.onLockSprintButton = true;
        hand.onSprint = false;
        animator.SetLayerWeight(1, 0);
        animator.Set("GetHit", false);
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator) => unit.DisableRollInvincible();

    /// <inheritdoc/>
    protected override void Leave(DetectorHandler unit, Animator animator)
    {
        if (unit.roleType is RoleType.Enemy_Normal or RoleType.Enemy_Invader or RoleType.Enemy_Zombie or RoleType.Enemy_Target)
            animator.Set("EnergyCount", SecondWind);
        if (Hand(unit) is { } hand)
            hand.onLockSprintButton = false;
    }
}
