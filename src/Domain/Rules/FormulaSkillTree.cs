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
        switch (node)
        {
            case RageCharge:
                sheet.spSpeed += value;
                break;
            case APCharge:
                sheet.fpSpeed += value;
                break;
            case AttackSpeed:
                sheet.attackSpeed *= value + 1;
                break;
            case CombatItemLimit:
                sheet.skillDamage *= value;
                break;
            case RareItem:
                sheet.rareItemBonus += value;
                break;
            case BulletLimit:
                sheet.bulletAddLimit = value;
                break;
            case ReloadSpeed:
                sheet.fasterReloadSpeed += value;
                break;
            case DodgeEffectiveTime:
                sheet.dodgeEffectiveTime += value;
                break;
            case ExtraATK:
                sheet.attackAddOn += value * 100;
                break;
            case ExtraDEF:
                sheet.defAddOn += value * 100;
                break;
            case ExtraHP:
                sheet.hpAddOn += value * 100;
                break;
            case AmmoPicker:
                sheet.ammoPickup += value;
                break;
            case HpPotionLimit:
                sheet.hpPotionLimit += value;
                break;
            case Skill_BackStabRangeUp:
                sheet.backstabAttackDamage += value;
                break;
        }
    }

    /// <summary>What a node is worth at a level.</summary>
    public static float getSkillValue(SkillTreeType node, int level) =>
        node switch
        {
            RageCharge or APCharge => level * 0.2f,
            AttackSpeed or ExtraDEF or ExtraHP => level * 0.03f,
            CombatItemLimit => level * 0.02f + 1,
            RareItem or DodgeEffectiveTime => level * 0.05f,
            BulletLimit => level * 5,
            ReloadSpeed => level * 0.5f,
            ExtraATK => level * 0.01f,
            AmmoPicker => level * 2,
            HpPotionLimit => level,
            Skill_BackStabRangeUp => CombatItemHelper.EffectValue(level, node),
            _ => 1,
        };

    /// <summary>What the detail panel shows as a node's gain for each level.</summary>
    public static float getUIDisplayValue(SkillTreeType node, int level) =>
        node switch
        {
            RageCharge or APCharge => 20,
            AttackSpeed or ExtraDEF or ExtraHP => 3,
            CombatItemLimit or AmmoPicker => 2,
            RareItem => level * 5,
            BulletLimit or ReloadSpeed => 5,
            DodgeEffectiveTime => 0.05f,
            _ => 1,
        };
}
