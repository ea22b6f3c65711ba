using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Fight;

public static partial class StaticGetHitHelper
{
    /// <summary>Whether a hit comes from a combat skill that does damage of its own.</summary>
    public static bool isSkill(SkillTreeType skill) =>
        skill is >= Skill_CounterAttack and <= Skill_OilTank or >= Skill_TankTurrent and <= Skill_RunAndKick or Skill_LaserBeam;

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
        else if (isSkill(given.skillType))
            record = SkillDamage(target, attacker, given);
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
    private static DamageInfo SkillDamage(DetectorHandler target, DetectorHandler attacker, in DamageInfo given)
    {
        attacker.CardTriggers.RunCards(ConditionType.SkillAttack);
        var skill = given.skillType;
        var amount = Amount(attacker, given);
        var (element, type) = skill switch
        {
            Skill_Grenade => (ElementType.None, DamageType.ThrowItem),
            Skill_Molotov => (ElementType.Fire, DamageType.Burning),
            Skill_Poison => (ElementType.None, DamageType.Poisoned),
            Skill_FireBombo => (ElementType.Fire, DamageType.Element_Fire),
            Skill_IceBomb => (ElementType.Ice, DamageType.Element_Ice),
            Skill_ThunderBomb => (ElementType.Light, DamageType.Element_Light),
            Skill_OilTank => (ElementType.None, DamageType.Bleeding),
            Skill_SuperShotGun => (ElementType.None, DamageType.ShotGun),
            _ => (ElementType.None, DamageType.NormalWithoutElement),
        };
        var record =
            element == ElementType.None
                ? FormulaManager.CalculateRealDamageByValue(attacker.Stats, target.Stats, amount)
                : FormulaManager.CalculateElementDamageByValue(attacker.Stats, target.Stats, element, amount, true);
        record.damage = skill switch
        {
            Skill_CounterAttack => Rounding.Nearest(record.damage * attacker.Finishers.CounterShare),
            Skill_OilTank when attacker == target => Math.Max(1, record.damage / 4),
            Skill_TankTurrent or Skill_RunAndKick => Math.Max(1, Rounding.Nearest(record.damage * CombatItemHelper.HitShare(skill))),
            _ => Rounding.Nearest(record.damage * CombatItemHelper.HitShare(skill)),
        };
        (record.type, record.skillType) = (type, skill);
        attacker.CardTriggers.LifeSteal(ConditionType.SkillAttack, record.damage);
        return record;
    }

    private static int Amount(DetectorHandler attacker, in DamageInfo given)
    {
        var (skill, most) = (given.skillType, CombatItemHelper.combatItemMap[given.skillType].maxLevel);
        if (given.type == DamageType.Follower)
            return (int)(given.damage * CombatItemHelper.FollowerShare * CombatItemHelper.EffectValue(most, skill));
        if (attacker.IsGameEnemy())
            return (int)(
                attacker.Stats.MaxHp * 0.07f * CombatItemHelper.EffectValue((attacker.warrior?.warriorLv ?? 0) * (most - 1) / 90 + 1, skill)
            );
        return (int)(
            attacker.Stats.skillDamage
            * CombatItemHelper.EffectValue(SaveDataManager.GetProfile().userSkillTree.GetValueOrDefault(skill)?.level ?? 0, skill)
        );
    }
}
