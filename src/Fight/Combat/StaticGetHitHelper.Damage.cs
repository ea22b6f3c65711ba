namespace GreyBastion.Fight;

public static partial class StaticGetHitHelper
{
    /// <summary>Whether a hit comes from a combat skill that does damage of its own.</summary>
    public static bool isSkill(SkillTreeType skill) => CombatItemHelper.Find(skill)?.Hit != null;

    /// <summary>Computes a hit's physical damage and its fire, ice and lightning damage.</summary>
    /// <param name="given">What its sender decided: a skill, an amount, or nothing.</param>
    public static void CalculateDamage(
        out DamageInfo record,
        out ElementDamages elements,
        DetectorHandler target,
        DetectorHandler? attacker,
        DamageInfo given
    )
    {
        elements = default;
        if (attacker == null)
            record = given;
        else if (CombatItemHelper.Find(given.skillType)?.Hit is { } hit)
            record = SkillDamage(target, attacker, given, hit);
        else if (given.damage < 1)
        {
            record = FormulaManager.CalculateRealDamage(attacker.Stats, target.Stats, given.skillType);
            record.skillType = given.skillType;
            if (record.type == DamageType.NoDamage)
            {
                elements.Add(new(record.damage, DamageType.Element_Fire));
                record.damage = 0;
                return;
            }
            elements.Add(FormulaManager.CalculateElementDamage(attacker.Stats, target.Stats, ElementType.Fire));
            elements.Add(FormulaManager.CalculateElementDamage(attacker.Stats, target.Stats, ElementType.Ice));
            elements.Add(FormulaManager.CalculateElementDamage(attacker.Stats, target.Stats, ElementType.Light));
        }
        else
        {
            record = ElementOf(given.type) is { } element
                ? FormulaManager.CalculateElementDamageByValue(attacker.Stats, target.Stats, element, given.damage, true)
                : FormulaManager.CalculateRealDamageByValue(attacker.Stats, target.Stats, given.damage);
            (record.skillType, record.type) = (given.skillType, given.type);
        }
    }

    private static ElementType? ElementOf(DamageType type) =>
        type switch
        {
            DamageType.Element_Light => ElementType.Light,
            DamageType.Element_Ice => ElementType.Ice,
            DamageType.Element_Fire => ElementType.Fire,
            _ => null,
        };

    /// <summary>The damage of a combat skill: it grows with the skill's level and not with the weapon.</summary>
    private static DamageInfo SkillDamage(DetectorHandler target, DetectorHandler attacker, in DamageInfo given, SkillHit hit)
    {
        attacker.CardTriggers.RunCards(ConditionType.SkillAttack);
        var amount = Amount(attacker, given);
        var record =
            hit.Element == ElementType.None
                ? FormulaManager.CalculateRealDamageByValue(attacker.Stats, target.Stats, amount)
                : FormulaManager.CalculateElementDamageByValue(attacker.Stats, target.Stats, hit.Element, amount, true);
        var share = given.skillType == SkillTreeType.Skill_CounterAttack ? attacker.Finishers.CounterShare : hit.Share;
        // The user's own blast spares him most of it.
        record.damage = attacker == target && hit.IsBlast ? Math.Max(1, record.damage / 4) : Rounding.Nearest(record.damage * share);
        (record.type, record.skillType) = (hit.Type, given.skillType);
        attacker.CardTriggers.LifeSteal(ConditionType.SkillAttack, record.damage);
        return record;
    }

    private static int Amount(DetectorHandler attacker, in DamageInfo given)
    {
        var (skill, most) = (given.skillType, CombatItemHelper.combatItemMap[given.skillType].MaxLevel);
        if (given.type == DamageType.Follower)
            return (int)(given.damage * CombatItemHelper.FollowerShare * CombatItemHelper.EffectValue(most, skill));
        if (attacker.IsGameEnemy())
            return (int)(
                attacker.Stats.MaxHp * 0.07f * CombatItemHelper.EffectValue((attacker.warrior?.warriorLv ?? 0) * (most - 1) / 90 + 1, skill)
            );
        return (int)(
            attacker.Stats.skillDamage * CombatItemHelper.EffectValue(QP_CombatTreeRule.LevelOf(SaveDataManager.GetProfile(), skill), skill)
        );
    }
}
