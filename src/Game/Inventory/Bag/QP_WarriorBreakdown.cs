using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Game;

/// <summary>All of the warrior's numbers, grouped by the total that they count towards.</summary>
public sealed class QP_WarriorBreakdown : DialogPage
{
    private const float MinVariance = 0.05f;

    /// <summary>The dialog, for the player's warrior.</summary>
    public QP_WarriorBreakdown()
        : base(StaticHelper.GetCurrentWarrior().warriorName, 1000)
    {
        var (warrior, unit) = (StaticHelper.GetCurrentWarrior(), BattleManager.instance!.player!);
        var sheet = QP_WarriorHelper.SheetOf(warrior);
        var (variance, needed) = (MathF.Max(MinVariance, unit.Stats.WeaponVariance / 100), CommonUtil.CalNextExp(warrior.warriorLv));
        var header =
            $"{(Text)CommonTexts.Level} {warrior.warriorLv} · "
            + $"{(Text)CommonTexts.Experience} {Math.Min(needed, SaveDataManager.GetProfile().userExp):n0}/{needed:n0} · "
            + $"{(Text)UpgradeTexts.Power} {sheet.power:n0}";
        StatRow[] damage =
        [
            new(AttributeTexts.Attack, $"{unit.Stats.currentAttack * (1 - variance):n0} ~ {unit.Stats.currentAttack * (1 + variance):n0}"),
            new(UpgradeTexts.BaseAttack, $"{sheet.basicATK:n0}"),
            Percent(CriticalChance, sheet.criticalChangeRate),
            Percent(CriticalDamage, sheet.criticalDamageRate),
            Number(AddFireAtk, sheet.fireDamage),
            Number(AddIceAtk, sheet.iceDamage),
            Number(AddLightAtk, sheet.thunderDamage),
        ];
        StatRow[] toughness =
        [
            Number(HpUp, MathF.Ceiling(sheet.hp)),
            Number(DefUp, sheet.defense),
            Number(AddFireDef, MathF.Ceiling(sheet.fireResist)),
            Number(AddIceDef, MathF.Ceiling(sheet.iceResist)),
            Number(AddLightDef, MathF.Ceiling(sheet.thunderResist)),
            Percent(CritDef, sheet.criticalResist),
            Bonus(CommonTexts.Effect(DodgeUp), sheet.dodgeChangeRate),
        ];
        StatRow[] skill =
        [
            Number(BombDamage, MathF.Ceiling(sheet.skillDamage)),
            Number(ApUp, sheet.fp),
            Bonus(BagTexts.ApRecovery, sheet.fpSpeed - 1),
            Bonus(CommonTexts.Effect(SkillDamageUp), sheet.rageDamage - 1),
            Bonus(CommonTexts.Effect(SPSpeedUp), sheet.spSpeed - 1),
            new(BagTexts.Talents, $"{sheet.unlockedTalents}"),
            Bonus(CommonTexts.Effect(PotionEffectUp), sheet.hpPotionEffectBonus / 100),
            Bonus(CommonTexts.Effect(BackstabAttackUp), sheet.backstabAttackDamage - 1),
            Bonus(CommonTexts.Effect(DashAttackUp), sheet.sprintAttackDamage - 1),
            Bonus(CommonTexts.Effect(CounterAttackUp), sheet.comboAtk),
        ];
        StatRow[] rewards =
        [
            Bonus(CommonTexts.Effect(PickCoinUp), unit.Stats.coinBonus),
            Bonus(CommonTexts.Effect(XPPlus), unit.Stats.expBonus),
        ];
        ButtonRow.IsActive = false;
        Content =
        [
            new Note(header, Style.Body) { Align = Align.Centre },
            new Row(Style.Gap)
            {
                Children =
                [
                    Rated(Rating.All[0], sheet, damage),
                    Rated(Rating.All[1], sheet, [.. toughness, new Heading(UpgradeTexts.Rewards, 18) { Colour = Style.Price }, .. rewards]),
                    Rated(Rating.All[2], sheet, skill),
                ],
            },
        ];
    }

    private static Section Rated(Rating rating, WarriorInfo sheet, Element[] rows) =>
        new()
        {
            Grow = 1,
            Children = [new Heading($"{(Text)rating.Name}  {rating.Read(sheet):n0}", 18) { Colour = rating.Colour }, .. rows],
        };

    private static StatRow Number(EffectType effect, float value) => new(CommonTexts.Effect(effect), $"{value:n0}");

    private static StatRow Percent(EffectType effect, float value) => new(CommonTexts.Effect(effect), $"{value:0.#}%");

    private static StatRow Bonus(Text name, float share) => new(name, $"{share * 100:+0.#;-0.#}%");
}
