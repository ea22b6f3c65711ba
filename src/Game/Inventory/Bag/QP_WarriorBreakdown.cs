using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Game;

/// <summary>All of the warrior's numbers, grouped by the total that they count towards.</summary>
public sealed class QP_WarriorBreakdown : DialogPage
{
    private const float MinVariance = 0.05f,
        SlowestReload = 10;

    /// <summary>The dialog, for the player's warrior.</summary>
    public QP_WarriorBreakdown()
        : base(StaticHelper.GetCurrentWarrior().warriorName, 1000)
    {
        var (warrior, unit) = (StaticHelper.GetCurrentWarrior(), BattleManager.instance!.player!);
        var sheet = QP_WarriorHelper.SheetOf(warrior);
        var variance = MathF.Max(MinVariance, unit.Stats.WeaponVariance / 100);
        var header =
            $"{(Text)CommonTexts.Level} {warrior.warriorLv} · "
            + $"{(Text)CommonTexts.Experience} {ExperienceText.Of(SaveDataManager.GetProfile(), warrior)} · "
            + $"{(Text)UpgradeTexts.Power} {sheet.power:n0}";
        var usual = new WarriorInfo();
        StatRow[] damage =
        [
            new(AttributeTexts.Attack, $"{unit.Stats.currentAttack * (1 - variance):n0} ~ {unit.Stats.currentAttack * (1 + variance):n0}"),
            new(UpgradeTexts.BaseAttack, $"{sheet.basicATK:n0}"),
            Percent(CriticalChance, MathF.Min(FormulaManager.MaxCriticalChance, sheet.criticalChangeRate)),
            Percent(CriticalDamage, sheet.criticalDamageRate),
            Number(AddFireAtk, sheet.fireDamage),
            Number(AddIceAtk, sheet.iceDamage),
            Number(AddLightAtk, sheet.thunderDamage),
            .. Extra(BagTexts.DefenceIgnored, sheet.DefPenetration * 100, "%"),
            .. Extra(BagTexts.MeleeSpeed, (sheet.attackSpeed / usual.attackSpeed - 1) * 100, "%"),
            .. Extra(BagTexts.ReloadSpeed, (sheet.fasterReloadSpeed / SlowestReload - 1) * 100, "%"),
            .. Extra(BagTexts.SpareRounds, sheet.bulletAddLimit),
            .. Extra(BagTexts.RoundsPerDrop, sheet.ammoPickup),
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
            .. Extra(BagTexts.RollProtection, sheet.dodgeEffectiveTime, " s"),
            .. Extra(BagTexts.PotionsCarried, sheet.hpPotionLimit),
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
            .. Extra(BagTexts.SprintSaving, (usual.sprintFpValue - sheet.sprintFpValue) * 100, "%"),
            .. Extra(BagTexts.StartRage, sheet.StartSp),
        ];
        StatRow[] rewards =
        [
            Bonus(CommonTexts.Effect(PickCoinUp), unit.Stats.coinBonus),
            Bonus(CommonTexts.Effect(XPPlus), unit.Stats.expBonus),
            Bonus(CommonTexts.Effect(RareItemUp), sheet.rareItemBonus),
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

    /// <summary>A number that only some warriors have.</summary>
    private static IEnumerable<StatRow> Extra(Text name, float value, string unit = "") =>
        value > 0.005f ? [new(name, $"{value:0.##}{unit}")] : [];

    private static StatRow Bonus(Text name, float share) => new(name, $"{share * 100:+0.#;-0.#}%");
}
