using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Domain;

/// <summary>What combat skills cost and do at each level.</summary>
public static class CombatItemHelper
{
    /// <summary>The share of its damage with which a follower's item counts.</summary>
    public const float FollowerShare = 0.5f;

    private const float DefaultCooldown = 5,
        Boost = 1.5f,
        Scale = EquipGrowth.WeaponScale / EquipGrowth.SkillDamageScale;

    public static IReadOnlyDictionary<SkillTreeType, CombatItemDetail> combatItemMap { get; } =
        new Dictionary<SkillTreeType, CombatItemDetail>
        {
            [Skill_Combo4] = new(0, 0, 1, 1000, 1000),
            [Skill_CounterAttack] = new(20, -1, 10, 500, 500, 20),
            [Skill_Grenade] = new(3, 0.2f, 10, 0, 500),
            [Skill_Molotov] = new(1.5f, 0.1f, 10, 2000, 1000),
            [Skill_Poison] = new(3, 0.2f, 10, 1500, 800),
            [Skill_FireBombo] = new(4, 0.2f, 20, 4000, 3000),
            [Skill_IceBomb] = new(1.5f, 0.1f, 20, 4000, 4000),
            [Skill_ThunderBomb] = new(1, 0.1f, 20, 4000, 3000),
            [Skill_OnePunchHero] = new(6, 0.4f, 10, 4500, 1000, 10),
            [Skill_OilTank] = new(4, 0.2f, 15, 2000, 1000),
            [Skill_TotalShield] = new(20, -1, 10, 3000, 500, 30),
            [Skill_Combo5] = new(0, 0, 1, 5000, 2500),
            [Skill_TankTurrent] = new(1, 0.1f, 20, 500, 5000),
            [Skill_SuperShotGun] = new(1.5f, 0.1f, 20, 4000, 3000),
            [Skill_RunAndKick] = new(3.5f, 0.4f, 10, 2000, 1500, 8),
            [Skill_BackStabRangeUp] = new(0.2f, 0.1f, 20, 1000, 800),
            [Skill_LaserBeam] = new(2, 0.1f, 15, 6000, 5000),
            [Skill_AttackUp] = new(20, -1, 10, 4000, 3000, 65),
            [Skill_DefUp] = new(20, -1, 10, 4500, 3000, 65),
        };

    /// <summary>The price of the next level.</summary>
    public static int LevelUpCost(SkillTreeType skill, int currentLevel) =>
        currentLevel < 1 ? combatItemMap[skill].unlockCost : combatItemMap[skill].costPerLevel * currentLevel;

    /// <summary>How strong a skill is: its damage, as a multiple of the user's bomb damage.</summary>
    public static float EffectValue(int currentLevel, SkillTreeType skill) =>
        skill switch
        {
            Skill_CounterAttack => Scale * 5,
            Skill_TotalShield => 0,
            Skill_AttackUp or Skill_DefUp => Boost,
            Skill_BackStabRangeUp => ValueAtLevel(skill, currentLevel),
            _ => ValueAtLevel(skill, currentLevel) * Scale,
        };

    /// <summary>The share of that damage that a hit deals.</summary>
    public static float HitShare(SkillTreeType skill) =>
        skill switch
        {
            Skill_TankTurrent => 0.65f,
            Skill_RunAndKick => 1 / 1.5f,
            Skill_Molotov or Skill_Poison => 0.25f,
            _ => 1,
        };

    /// <summary>What a hit of a skill deals to an unprotected target, as a multiple of the user's bomb damage.</summary>
    public static float DamageOf(SkillTreeType skill, int level) =>
        EffectValue(level, skill)
        * HitShare(skill)
        * (skill is Skill_Molotov or Skill_FireBombo or Skill_IceBomb or Skill_ThunderBomb ? FormulaManager.ElementShare : 1);

    /// <summary>What a hit of a follower's item deals, as a multiple of the damage that it is thrown with.</summary>
    public static float FollowerDamageOf(SkillTreeType skill) => FollowerShare * DamageOf(skill, combatItemMap[skill].maxLevel);

    /// <summary>Seconds until it can be used again.</summary>
    public static float EffectCD(int currentLevel, SkillTreeType skill) =>
        skill switch
        {
            Skill_CounterAttack or Skill_TotalShield or Skill_AttackUp or Skill_DefUp => combatItemMap[skill].basicCD
                + combatItemMap[skill].upPerLevel * (currentLevel - 1),
            Skill_OnePunchHero or Skill_RunAndKick => combatItemMap[skill].basicCD,
            _ => DefaultCooldown,
        };

    /// <summary>Uses per battle; -1 for unlimited.</summary>
    public static int CanUseItemValue(SkillTreeType skill) =>
        skill switch
        {
            Skill_CounterAttack or Skill_OnePunchHero or Skill_TotalShield or Skill_RunAndKick => -1,
            >= Skill_Grenade and <= Skill_ThunderBomb or Skill_TankTurrent => 3,
            _ => 5,
        };

    private static float ValueAtLevel(SkillTreeType skill, int level) =>
        combatItemMap[skill].basicValue + combatItemMap[skill].upPerLevel * (level - 1);
}
