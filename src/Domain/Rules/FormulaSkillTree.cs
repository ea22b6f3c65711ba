using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Domain;

/// <summary>What the nodes of the passive skill tree are worth.</summary>
public static class FormulaSkillTree
{
    /// <summary>Adds everything that was bought in the trees to a stat sheet.</summary>
    public static void CalculateSkillTreeEffect(ref WarriorInfo sheet, Dictionary<SkillTreeType, SkillTreeData> tree)
    {
        foreach (var (node, data) in tree)
            AddSkillValue(ref sheet, node, data.level);
    }

    /// <summary>Adds one node to a stat sheet.</summary>
    public static void AddSkillValue(ref WarriorInfo sheet, SkillTreeType node, int level)
    {
        if (level < 1)
            return;
        sheet.unlockedTalents += level;
        var value = getSkillValue(node, level);
        if (SkillTreeNodes.All.TryGetValue(node, out var row))
            row.Effect(ref sheet, value);
        else if (node == Skill_BackStabRangeUp)
            sheet.backstabAttackDamage += value;
    }

    /// <summary>What a node is worth at a level.</summary>
    public static float getSkillValue(SkillTreeType node, int level) =>
        SkillTreeNodes.All.TryGetValue(node, out var row) ? row.BaseValue + level * row.PerLevel
        : node == Skill_BackStabRangeUp ? CombatItemHelper.EffectValue(level, node)
        : 1;

    /// <summary>What the detail panel shows as a node's gain for each level; of <see cref="RareItem"/> it is that of all levels.</summary>
    public static float getUIDisplayValue(SkillTreeType node, int level) =>
        SkillTreeNodes.All.TryGetValue(node, out var row) ? row.PerLevel * row.TextFactor * (node == RareItem ? level : 1) : 1;
}
