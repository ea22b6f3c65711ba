using static GreyBastion.Domain.TextForm;

namespace GreyBastion.Domain;

/// <summary>The text forms of combat skills and potions.</summary>
internal static class GrowthTextForms
{
    public static TextForm[] Forms =>
        [
            Keyed(
                "CombatItemHelper",
                CombatItemHelper.combatItemMap.Select(static skill => KeyValuePair.Create(skill.Key, NumbersOf(skill.Value))),
                static row => Join('_', row.Basic, row.UpPerLevel, row.MaxLevel, row.UnlockCost, row.CostPerLevel, row.BasicCD),
                static text => new SkillNumbers(text.Number(0), text.Number(1), text[2], text[3], text[4], text.Number(5))
            ),
            new NumbersForm("PotionByLevel", EquipGrowth.PotionByLevel),
            new NumbersForm("PotionCostByLevel", EquipGrowth.PotionCostByLevel),
        ];

    /// <summary>A skill either gets stronger with its level or is ready sooner, so that one step says both.</summary>
    private static SkillNumbers NumbersOf(CombatItemDetail skill) =>
        new(
            skill.Strength.First,
            skill.Strength.Step + skill.Cooldown.Step,
            skill.MaxLevel,
            skill.UnlockCost.Amount,
            skill.CostPerLevel,
            skill.Cooldown.First
        );

    private sealed record SkillNumbers(float Basic, float UpPerLevel, int MaxLevel, int UnlockCost, int CostPerLevel, float BasicCD);
}
