namespace GreyBastion.Game;

/// <summary>
/// The weight of a blow in the player's hands: both bodies stop for a moment, the camera is pushed along, the gamepad shakes.
/// </summary>
public static class Impact
{
    private const float Standstill = 0.02f;

    /// <summary>A blow met somebody.</summary>
    public static void Land(DetectorHandler attacker, DetectorHandler target)
    {
        var isGiven = attacker.IsPlayer;
        if (!isGiven && !target.IsPlayer)
            return;
        var weight = Weight(attacker);
        Stop(attacker, 0.03f + 0.07f * weight);
        Stop(target, 0.04f + 0.08f * weight);
        var way = target.Owner.Position - attacker.Owner.Position;
        v3rdPersonCamera.instance?.Push(way, (isGiven ? 0.06f : 0.12f) * (0.5f + weight));
        World.Current.Input.Pad.Rumble(0.25f + 0.5f * weight, isGiven ? 0.5f : 0.9f, 0.08f + 0.1f * weight);
    }

    /// <summary>From 0 for a needle to 1 for a hammer.</summary>
    private static float Weight(DetectorHandler attacker) =>
        Math.Clamp((FormulaManager.getWeaponKnockValue(attacker.currentWeaponType) - 15) / 25 + (attacker.isSprintAttack || attacker.damagePower > 1.3f ? 0.25f : 0), 0, 1);

    private static void Stop(DetectorHandler unit, float seconds)
    {
        if (unit.animatorHandler is not { } animator || unit.slowMotionBuff >= seconds)
            return;
        unit.slowMotionBuff = seconds;
        animator.Speed = Standstill;
    }
}
