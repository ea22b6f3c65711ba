namespace GreyBastion.Domain;

/// <summary>The rules of the combat tree: prerequisites, level caps and prices.</summary>
public static class QP_CombatTreeRule
{
    /// <summary>All combat skills, each after its prerequisites.</summary>
    public static IEnumerable<SkillTreeType> Skills => CombatItemHelper.combatItemMap.Keys;

    /// <summary>A profile's level in a skill; 0 while it is locked.</summary>
    public static int LevelOf(UserProfile profile, SkillTreeType skill) => profile.userSkillTree.GetValueOrDefault(skill)?.level ?? 0;

    /// <summary>The skills that must be unlocked first.</summary>
    public static IReadOnlyList<SkillTreeType> Prerequisites(SkillTreeType skill) => CombatItemHelper.combatItemMap[skill].Needs;

    /// <summary>Whether all prerequisites are unlocked.</summary>
    public static bool CanUnlockTree(UserProfile profile, SkillTreeType skill) =>
        CombatItemHelper.Find(skill)?.Needs.All(needed => LevelOf(profile, needed) > 0) == true;

    /// <summary>The highest level that the player can buy.</summary>
    public static int RetuenMaxLevel(SkillTreeType skill) => CombatItemHelper.combatItemMap[skill].Cap;

    /// <summary>Whether it has more than one level.</summary>
    public static bool HasLevel(SkillTreeType skill) => RetuenMaxLevel(skill) > 1;

    /// <summary>What kind of skill it is. Passive ones need no slot.</summary>
    public static SkillTreeEffectType ReturnEffectType(SkillTreeType skill) =>
        CombatItemHelper.Find(skill)?.Kind ?? SkillTreeEffectType.Passive;

    /// <summary>The price of the next level.</summary>
    public static Cost DetermineUnlockCost(SkillTreeType skill, int level) =>
        level < 1 ? CombatItemHelper.combatItemMap[skill].UnlockCost : Cost.Coins(CombatItemHelper.LevelUpCost(skill, level));

    /// <summary>Whether levels raise its damage.</summary>
    public static bool UpgradeDamage(SkillTreeType skill) => CombatItemHelper.Find(skill)?.Strength.Step > 0;

    /// <summary>Whether levels shorten its cooldown.</summary>
    public static bool UpgradeCD(SkillTreeType skill) => CombatItemHelper.Find(skill)?.Cooldown.Step < 0;

    /// <summary>Why the next level can't be bought at any price; null when it can.</summary>
    public static Refusal? CheckNextLevel(UserProfile profile, SkillTreeType skill) =>
        CombatItemHelper.Find(skill) == null ? Refusal.Failed
        : LevelOf(profile, skill) >= RetuenMaxLevel(skill) ? new(CombatSkillTexts.AtMaxLevel)
        : LevelOf(profile, skill) < 1 && !CanUnlockTree(profile, skill) ? new(CombatSkillTexts.NeedsPrerequisites)
        : null;
}
