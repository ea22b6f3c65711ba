namespace GreyBastion.Fight;

/// <summary>Shows hits: blood, sparks and the numbers over the target.</summary>
internal static class HitEffects
{
    /// <summary>An element that adds less than this share of the blow gets a small number.</summary>
    private const float SmallElement = 0.1f;

    /// <summary>Shows a hit. On a corpse only strong attacks show numbers.</summary>
    public static void Show(in Hit hit)
    {
        var (target, attacker, record, elements, position, wasDead) = hit;
        var kind = FormulaManager.getAtkType(record.type);
        var weapon = attacker == null ? WeaponType.Punch : StaticGetHitHelper.WeaponOf(attacker, record);
        if (attacker != null)
        {
            PSEffectManager.BloodEffect(weapon, position, target.Stats.currentHp <= 0, target.isMachineModel ? 1 : 0);
            if (kind <= 2)
                PSEffectManager.HitEffect(position, weapon, attacker.getWeaponElement());
        }
        if (wasDead && record.type is not (DamageType.Skill or DamageType.SprintAttack or DamageType.Backstab))
            return;
        var isGunFire = record.skillType == SkillTreeType.isGunFire;
        var isFar = attacker != null && !IsPlayerSide(attacker);
        if (record.type is not (DamageType.NoDamage or DamageType.Bounce))
            PSEffectManager.DamageText(
                record.damage,
                record.isOnGuard ? DamageType.Defense : record.type,
                position,
                IsPlayerSide(target),
                isFar,
                isGunFire
            );
        for (var i = 0; i < elements.Count; i++)
            PSEffectManager.DamageText(
                elements[i].damage,
                elements[i].type,
                position,
                IsPlayerSide(target),
                isFar,
                isGunFire || elements[i].damage < record.damage * SmallElement,
                delay: (i + 1) * 0.15f
            );
        if (attacker == null || target.Stats.currentHp <= 0)
            return;
        target.bodyNode?.HitReaction(position, weapon, record.type == DamageType.Follower);
    }

    private static bool IsPlayerSide(DetectorHandler unit) => unit.roleType is RoleType.Player or RoleType.Pvp_Player;
}
