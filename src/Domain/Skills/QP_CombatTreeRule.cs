using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Domain;

/// <summary>The rules of the combat tree: prerequisites, level caps and prices.</summary>
public static class QP_CombatTreeRule
{
    private static readonly Dictionary<SkillTreeType, (int Cap, SkillTreeEffectType Kind, SkillTreeType[] Needs)> nodes = new()
    {
        [Skill_Grenade] = (10, SkillTreeEffectType.Attack, []),
        [Skill_Combo4] = (1, SkillTreeEffectType.Passive, [Skill_Grenade]),
        [Skill_CounterAttack] = (10, SkillTreeEffectType.Special, [Skill_Grenade]),
        [Skill_Poison] = (10, SkillTreeEffectType.Attack, [Skill_Grenade]),
        [Skill_BackStabRangeUp] = (20, SkillTreeEffectType.Passive, [Skill_Grenade]),
        [Skill_Molotov] = (15, SkillTreeEffectType.Attack, [Skill_Combo4]),
        [Skill_TotalShield] = (10, SkillTreeEffectType.Special, [Skill_CounterAttack]),
        [Skill_OilTank] = (15, SkillTreeEffectType.Attack, [Skill_Poison]),
        [Skill_RunAndKick] = (15, SkillTreeEffectType.Attack, [Skill_BackStabRangeUp]),
        [Skill_Combo5] = (1, SkillTreeEffectType.Passive, [Skill_Molotov, Skill_TotalShield, Skill_OilTank, Skill_RunAndKick]),
        [Skill_FireBombo] = (20, SkillTreeEffectType.Attack, [Skill_Combo5]),
        [Skill_ThunderBomb] = (20, SkillTreeEffectType.Attack, [Skill_Combo5]),
        [Skill_SuperShotGun] = (20, SkillTreeEffectType.Attack, [Skill_Combo5]),
        [Skill_AttackUp] = (10, SkillTreeEffectType.Attack, [Skill_Combo5]),
        [Skill_IceBomb] = (20, SkillTreeEffectType.Attack, [Skill_FireBombo]),
        [Skill_OnePunchHero] = (10, SkillTreeEffectType.Attack, [Skill_ThunderBomb]),
        [Skill_LaserBeam] = (10, SkillTreeEffectType.Attack, [Skill_SuperShotGun]),
        [Skill_DefUp] = (10, SkillTreeEffectType.Special, [Skill_AttackUp]),
        [Skill_TankTurrent] = (10, SkillTreeEffectType.Attack, [Skill_IceBomb, Skill_OnePunchHero, Skill_LaserBeam, Skill_DefUp]),
    };

    /// <summary>All combat skills, each after its prerequisites.</summary>
    public static IReadOnlyCollection<SkillTreeType> Skills => nodes.Keys;

    /// <summary>A profile's level in a skill; 0 while it is locked.</summary>
    public static int LevelOf(UserProfile profile, SkillTreeType skill) => profile.userSkillTree.GetValueOrDefault(skill)?.level ?? 0;

    /// <summary>The skills that must be unlocked first.</summary>
    public static IReadOnlyList<SkillTreeType> Prerequisites(SkillTreeType skill) => nodes[skill].Needs;

    /// <summary>Whether all prerequisites are unlocked.</summary>
    public static bool CanUnlockTree(UserProfile profile, SkillTreeType skill) =>
        nodes.TryGetValue(skill, out var node) && node.Needs.All(needed => LevelOf(profile, needed) > 0);

    /// <summary>The highest level that the player can buy.</summary>
    public static int RetuenMaxLevel(SkillTreeType skill) => nodes[skill].Cap;

    /// <summary>Whether it has more than one level.</summary>
    public static bool HasLevel(SkillTreeType skill) => RetuenMaxLevel(skill) > 1;

    /// <summary>What kind of skill it is. Passive ones need no slot.</summary>
    public static SkillTreeEffectType ReturnEffectType(SkillTreeType skill) =>
        nodes.TryGetValue(skill, out var node) ? node.Kind : SkillTreeEffectType.Passive;

    /// <summary>The price of the next level: coins, but gems to unlock the turret.</summary>
    public static Cost DetermineUnlockCost(SkillTreeType skill, int level) =>
        new(skill == Skill_TankTurrent && level < 1 ? Currency.Gems : Currency.Coins, CombatItemHelper.LevelUpCost(skill, level));

    /// <summary>Whether levels raise its damage.</summary>
    public static bool UpgradeDamage(SkillTreeType skill) =>
        skill is >= Skill_Grenade and <= Skill_OilTank or >= Skill_TankTurrent and <= Skill_LaserBeam;

    /// <summary>Whether levels shorten its cooldown.</summary>
    public static bool UpgradeCD(SkillTreeType skill) => skill is Skill_CounterAttack or Skill_TotalShield or Skill_AttackUp or Skill_DefUp;

    /// <summary>Why the next level can't be bought at any price; null when it can.</summary>
    public static Refusal? CheckNextLevel(UserProfile profile, SkillTreeType skill) =>
        !nodes.ContainsKey(skill) ? Refusal.Failed
        : LevelOf(profile, skill) >= RetuenMaxLevel(skill) ? new(CombatSkillTexts.AtMaxLevel)
        : LevelOf(profile, skill) < 1 && !CanUnlockTree(profile, skill) ? new(CombatSkillTexts.NeedsPrerequisites)
        : null;
}
