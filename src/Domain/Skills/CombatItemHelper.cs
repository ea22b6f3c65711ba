namespace GreyBastion.Domain;

/// <summary>What combat skills cost and do at each level.</summary>
public static partial class CombatItemHelper
{
    /// <summary>The share of its damage with which a follower's item counts.</summary>
    public const float FollowerShare = 0.5f;

    private const float Scale = EquipGrowth.WeaponScale / EquipGrowth.SkillDamageScale;

    /// <summary>A combat skill; null for a passive one or another move.</summary>
    public static CombatItemDetail? Find(SkillTreeType skill) => combatItemMap.GetValueOrDefault(skill);

    /// <summary>The price of the next level.</summary>
    public static int LevelUpCost(SkillTreeType skill, int currentLevel) =>
        currentLevel < 1 ? combatItemMap[skill].UnlockCost.Amount : combatItemMap[skill].CostPerLevel * currentLevel;

    /// <summary>How strong a skill is. The damage of an attack is a multiple of the user's bomb damage.</summary>
    public static float EffectValue(int currentLevel, SkillTreeType skill) =>
        combatItemMap[skill].Strength.At(currentLevel) * (combatItemMap[skill].Hit == null ? 1 : Scale);

    /// <summary>What a hit of a skill deals to an unprotected target, as a multiple of the user's bomb damage.</summary>
    public static float DamageOf(SkillTreeType skill, int level)
    {
        var strength = EffectValue(level, skill);
        return combatItemMap[skill].Hit is not { } hit ? strength
            : hit.Element == ElementType.None ? strength * hit.Share
            : strength * hit.Share * FormulaManager.ElementShare;
    }

    /// <summary>What a hit of a follower's item deals, as a multiple of the damage that it is thrown with.</summary>
    public static float FollowerDamageOf(SkillTreeType skill) => FollowerShare * DamageOf(skill, combatItemMap[skill].MaxLevel);

    /// <summary>Seconds until it can be used again.</summary>
    public static float EffectCD(int currentLevel, SkillTreeType skill) => combatItemMap[skill].Cooldown.At(currentLevel);

    /// <summary>Uses per battle; <see cref="Unlimited"/> when only the cooldown limits them.</summary>
    public static int CanUseItemValue(SkillTreeType skill) => Find(skill)?.Uses ?? DefaultUses;
}
