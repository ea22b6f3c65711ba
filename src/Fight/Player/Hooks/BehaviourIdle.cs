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
        // At home nobody expects a blow. With the weapon put away, the hands rest.
        var isSafe = (MapManager.Scene == MapManager.Basement || Clock.Unpaused - since > EaseAfter) && !IsThreatened(unit);
        var goal =
            !isSafe ? 0
            : unit.bodyNode is { HasWeaponsReady: false } ? 2
            : 1;
        var ease = animator.GetFloat(Parameters.AtEase);
        animator.Set(
            Parameters.AtEase,
            ease < goal
                ? MathF.Min(goal, ease + Clock.Delta / EaseTime)
                : MathF.Max(goal, ease - Clock.Delta / (isSafe ? EaseTime : GuardTime))
        );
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
