using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Game;

/// <summary>The warrior's attributes and his combat values right now: raised ones are lit, and what gear adds is in brackets.</summary>
public sealed class PlayerDetailPage : DialogPage
{
    /// <summary>The dialog, for the player's warrior.</summary>
    public PlayerDetailPage()
        : base(UpgradeTexts.Stats, 900)
    {
        var (warrior, unit) = (StaticHelper.GetCurrentWarrior(), BattleManager.instance!.player!);
        var sheet = QP_WarriorHelper.SheetOf(warrior);
        Element[] attributes =
        [
            .. WarriorAttributes.All.Select(attribute => new StatRow(AttributeTexts.NameOf(attribute), $"{warrior.Attribute(attribute)}")),
        ];
        Element[] combat =
        [
            new StatRow(
                AttributeTexts.Health,
                $"{Rounding.Up(unit.Stats.currentHp):n0}/{Rounding.Up(sheet.hp):n0}{FromGear(sheet.hpFromEquip)}"
            ),
            new StatRow(AttributeTexts.Ap, $"{(int)sheet.fp}{FromGear(sheet.fpFromEquip)}"),
            Stat(AttackUp, unit.Stats.currentAttack, unit.Stats.baseAttack, sheet.attackFromEquip),
            Stat(DefUp, unit.Stats.currentDefense, unit.Stats.baseDefense, sheet.defFromEquip),
            Stat(
                CriticalChance,
                MathF.Min(FormulaManager.MaxCriticalChance, unit.Stats.currentCriticalChangeRate),
                MathF.Min(FormulaManager.MaxCriticalChance, unit.Stats.baseCriticalChangeRate),
                sheet.criticalChangeRateFromEquip,
                "%"
            ),
            Stat(
                CriticalDamage,
                unit.Stats.currentCriticalDamageRate,
                unit.Stats.baseCriticalDamageRate,
                sheet.criticalDamageFromEquip,
                "%"
            ),
        ];
        Element[] elements =
        [
            Stat(AddFireAtk, unit.Stats.currentFireDamage, unit.Stats.baseFireDamage),
            Stat(AddFireDef, unit.Stats.currentFireDef, unit.Stats.baseFireDef),
            Stat(AddIceAtk, unit.Stats.currentIceDamage, unit.Stats.baseIceDamage),
            Stat(AddIceDef, unit.Stats.currentIceDef, unit.Stats.baseIceDef),
            Stat(AddLightAtk, unit.Stats.currentLightDamage, unit.Stats.baseLightDamage),
            Stat(AddLightDef, unit.Stats.currentLightDef, unit.Stats.baseLightDef),
        ];
        ButtonRow.IsActive = false;
        Content =
        [
            new Row(Style.Gap)
            {
                Children = [.. new[] { attributes, combat, elements }.Select(static rows => new Section { Grow = 1, Children = rows })],
            },
        ];
    }

    private static StatRow Stat(EffectType effect, float current, float normal, float fromGear = 0, string unit = "") =>
        new(CommonTexts.Effect(effect), BuffColor(Rounding.Nearest(current), Rounding.Nearest(normal)) + unit + FromGear(fromGear, unit));

    private static string BuffColor(int current, int normal) => current > normal ? $"<color=#00FFFF>{current:n0}</color>" : $"{normal:n0}";

    private static string FromGear(float value, string unit = "") => value > 0 ? $" (+{(int)value:n0}{unit})" : "";
}
