using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The idle state: clears all action flags and allows every action.</summary>
public sealed class BehaviourIdle : FighterHook<Hooks.Idle>
{
    private const float EnemyRange = 14,
        EaseAfter = 1.5f,
        EaseTime = 0.7f,
        GuardTime = 0.15f;

    private double since;

    /// <inheritdoc/>
    protected override void Enter(DetectorHandler unit, Animator animator)
    {
        since = Clock.Unpaused;
        unit.Action.Free();
        animator.Set(Parameters.OnStab, false);
        animator.Set(Parameters.CombatSkill, false);
        unit.bodyNode?.RemoveProp();
        unit.HitBoxes.DisableLegDetector();
        unit.HitBoxes.DisableOnePunchDetector();
        unit.HitBoxes.DisableWeaponDetection();
        if (PlayerInput(unit) is not { } controller)
            return;
        controller.ResetComboCounters();
        controller.canClickRoll = true;
        InterfaceManager.instance?.EndBackflipOffer();
    }

    /// <inheritdoc/>
    protected override void Tick(DetectorHandler unit, Animator animator)
    {
        if (PlayerInput(unit) is { cannotSetRoll: false })
            unit.Action.AllowAll();
        if (!unit.IsPlayer)
            return;
        var change = Clock.Unpaused - since > EaseAfter && !IsThreatened(unit) ? Clock.Delta / EaseTime : -Clock.Delta / GuardTime;
        animator.Set(Parameters.AtEase, Math.Clamp(animator.GetFloat(Parameters.AtEase) + change, 0, 1));
    }

    /// <summary>Whether a living enemy is near enough to keep the guard up.</summary>
    private static bool IsThreatened(DetectorHandler unit)
    {
        if (BattleManager.instance is { } battle)
            foreach (var other in battle.enemys)
                if (
                    !other.IsDestroyed
                    && !other.IsDead()
                    && other.teamIndex != unit.teamIndex
                    && Vector3.DistanceSquared(other.Owner.Position, unit.Owner.Position) < EnemyRange * EnemyRange
                )
                    return true;
        return false;
    }
}
