using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Regenerates energy.</summary>
public sealed class RegenCharacterEnergy : FighterHook<Hooks.RegenEnergy>
{
    private const float Rate = 30,
        MinEnergy = -3;

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (
            unit.roleType is not (RoleType.Player or RoleType.Pvp_Player or RoleType.Pvp_AI)
            || BattleManager.AreTimersHeld
            || Clock.Unpaused <= PlayerInput(unit)?.regenEnergyTime
            || unit.Action.isRolling
            || unit.Action.isAttack
            || animator.GetBool(Parameters.IsTotalShield)
            || !Values.WhileSprinting && animator.GetFloat(Parameters.OnSprint) >= 1
            || unit.Stats.currentFP >= unit.Stats.MaxFP
        )
            return;
        unit.Stats.currentFP = MathF.Min(
            unit.Stats.MaxFP,
            MathF.Max(MinEnergy, unit.Stats.currentFP) + Clock.Delta * Rate * unit.Stats.fpSpeed
        );
    }
}
