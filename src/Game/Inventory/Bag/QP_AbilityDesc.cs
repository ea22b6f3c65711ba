using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Game;

/// <summary>Explains one of the warrior's totals, and lists what it is made of.</summary>
public sealed class QP_AbilityDesc : DialogPage
{
    /// <summary>The explanation of a total, for the player's warrior.</summary>
    public QP_AbilityDesc(Rating rating)
        : base(rating.Name, 420)
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        var sheet = QP_WarriorHelper.SheetOf(warrior);
        var parts =
            rating == Rating.Damage ? DamageParts(sheet)
            : rating == Rating.Toughness ? ToughnessParts(sheet)
            : SkillParts(sheet);
        ButtonRow.IsActive = false;
        Content =
        [
            new Heading($"{rating.Read(sheet):n0}", 40) { Colour = rating.Colour, Align = Align.Centre },
            new Note(rating.About, Style.Body) { Align = Align.Centre },
            new Column(Style.Space) { Children = [new StatRow(CommonTexts.Level, $"{warrior.warriorLv}"), .. parts.OfType<StatRow>()] },
        ];
    }

    private static StatRow?[] DamageParts(WarriorInfo sheet) =>
        [
            Part(BagTexts.BaseAttack, sheet.basicATK),
            Part(BagTexts.FirstWeaponAttack, sheet.weapon_1_Atk),
            Percent(CriticalChance, MathF.Min(FormulaManager.MaxCriticalChance, sheet.criticalChangeRate)),
            Percent(CriticalDamage, sheet.criticalDamageRate),
            Bonus(ItemStats.NameOf(CounterAttackUp), sheet.comboAtk),
            Part(ItemStats.NameOf(AddFireAtk), sheet.fireDamage),
            Part(ItemStats.NameOf(AddIceAtk), sheet.iceDamage),
            Part(ItemStats.NameOf(AddLightAtk), sheet.thunderDamage),
        ];

    private static StatRow?[] ToughnessParts(WarriorInfo sheet) =>
        [
            Part(ItemStats.NameOf(HpUp), MathF.Ceiling(sheet.hp)),
            Part(ItemStats.NameOf(DefUp), MathF.Ceiling(sheet.defense)),
            Part(ItemStats.NameOf(AddFireDef), MathF.Ceiling(sheet.fireResist)),
            Part(ItemStats.NameOf(AddIceDef), MathF.Ceiling(sheet.iceResist)),
            Part(ItemStats.NameOf(AddLightDef), MathF.Ceiling(sheet.thunderResist)),
            Percent(CritDef, sheet.criticalResist),
            Bonus(ItemStats.NameOf(DodgeUp), sheet.dodgeChangeRate),
            Bonus(ItemStats.NameOf(PotionEffectUp), sheet.hpPotionEffectBonus / 100),
        ];

    private static StatRow?[] SkillParts(WarriorInfo sheet) =>
        [
            Part(ItemStats.NameOf(BombDamage), sheet.skillDamage),
            Part(ItemStats.NameOf(ApUp), sheet.fp),
            Bonus(BagTexts.ApRecovery, sheet.fpSpeed - 1),
            Bonus(ItemStats.NameOf(SkillDamageUp), sheet.rageDamage - 1),
            Bonus(ItemStats.NameOf(SPSpeedUp), sheet.spSpeed - 1),
            Part(BagTexts.Talents, sheet.unlockedTalents),
            Bonus(ItemStats.NameOf(BackstabAttackUp), sheet.backstabAttackDamage - 1),
            Bonus(ItemStats.NameOf(DashAttackUp), sheet.sprintAttackDamage - 1),
            Part(ItemStats.NameOf(CardSpecialEffect), sheet.CardSpecialEffect / 5),
        ];

    private static StatRow? Part(Text name, float value) => value > 0 ? new(name, $"{Rounding.Nearest(value):n0}") : null;

    private static StatRow Percent(EffectType effect, float value) => new(ItemStats.NameOf(effect), $"{value:0.#}%");

    private static StatRow? Bonus(Text name, float part) =>
        Rounding.Nearest(part * 100) is >= 1 and var percent ? new(name, $"+{percent}%") : null;

    [PageSample]
    private static void Sample() => new QP_AbilityDesc(Rating.Damage).Open();
}
