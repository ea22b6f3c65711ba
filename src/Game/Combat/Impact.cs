namespace GreyBastion.Game;

/// <summary>
/// The weight of a blow in the player's hands: both bodies stop for a moment, the struck one is pushed back, the camera is
/// pushed along, the gamepad shakes.
/// </summary>
public static class Impact
{
    private const float Shove = 2.2f, Heavy = 0.55f;

    /// <summary>A blow hurt somebody who lives on.</summary>
    public static void Land(DetectorHandler attacker, DetectorHandler target, in DamageInfo record)
    {
        if (FormulaManager.getAtkType(record.type) > 3)
            return;
        var isMelee = FormulaManager.IsMeleeWeapon(attacker.currentWeaponType);
        var weight = Weight(attacker);
        var way = target.Owner.Position - attacker.Owner.Position;
        if (isMelee && target.roleType is not (RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss) && !target.IsInvincibleAnimation())
            target.walker?.Push(way, Shove * (0.4f + weight));
        if (!isMelee || !attacker.IsPlayer && !target.IsPlayer)
            return;
        if (attacker.IsPlayer && target.roleType is RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss && record.skillType != SkillTreeType.Skill_TankTurrent)
        {
            var weapon = attacker.weaponList[InterfaceManager.selectedWeaponIndex].weaponType;
            attacker.Trigger_SlowMotion(weapon);
            target.Trigger_SlowMotion(weapon);
        }
        else
        {
            attacker.StandStill(0.03f + 0.05f * weight);
            target.StandStill(0.04f + 0.06f * weight);
        }
        v3rdPersonCamera.instance?.Push(way, (attacker.IsPlayer ? 0.06f : 0.12f) * (0.5f + weight));
        World.Current.Input.Pad.Rumble(0.25f + 0.5f * weight, attacker.IsPlayer ? 0.5f : 0.9f, 0.08f + 0.1f * weight);
    }

    /// <summary>The last blow: the heavier it was, the farther the body goes.</summary>
    /// <returns>Whether it takes him off his feet.</returns>
    public static bool Fell(DetectorHandler? attacker, DetectorHandler target)
    {
        if (attacker == null || attacker == target || !target.IsGameEnemy())
            return false;
        var isMelee = FormulaManager.IsMeleeWeapon(attacker.currentWeaponType);
        var weight = isMelee ? Weight(attacker) : 0;
        var isThrown = weight >= Heavy;
        if (isThrown)
            target.Owner.LookAt(attacker.Owner.Position);
        target.walker?.Push(target.Owner.Position - attacker.Owner.Position, isThrown ? 4 + 5 * weight : 1.5f, up: isThrown ? 5 + 3 * weight : 0);
        if (!attacker.IsPlayer)
            return isThrown;
        attacker.StandStill(0.05f + 0.06f * weight);
        World.Current.Stage.Shake(0.08f + 0.12f * weight);
        World.Current.Input.Pad.Rumble(0.5f + 0.5f * weight, 0.8f, 0.15f);
        return isThrown;
    }

    /// <summary>How long a weapon stops a great enemy.</summary>
    public static float StopOf(WeaponType weapon) => weapon switch
    {
        WeaponType.Gun or WeaponType.TwoHandRifle => 0,
        WeaponType.TwoHandSword or WeaponType.HeavyToolWeapon or WeaponType.SpearWeapon or WeaponType.TwoHandHammer or WeaponType.TwoHandAxe => 0.1f,
        WeaponType.SingleHandWeapon or WeaponType.SingleHandAxe or WeaponType.SamuraiSword => 0.07f,
        _ => 0.05f,
    };

    /// <summary>From 0 for a needle to 1 for a hammer.</summary>
    private static float Weight(DetectorHandler attacker) =>
        Math.Clamp((FormulaManager.getWeaponKnockValue(attacker.currentWeaponType) - 15) / 25 + (attacker.isSprintAttack || attacker.damagePower > 1.3f ? 0.25f : 0), 0, 1);
}
