/*
 * Turns the bonuses on items into entries of a warrior's stat sheet. Add-ons go through AddAddOns,
 * which scales each stored value with CalAddOnValue and hands it to AddPercent; runes go from
 * AddRune straight to AddAmount. AddPercent keeps health, attack, defence and elements in the
 * AddOn fields and passes the rest to AddAmount, which sums into the other bonus fields. The
 * totals are worked out from these sums, so the calls have to come before that step. Bare effect
 * names here are members of EffectType.
 */
using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Domain;

public static partial class FormulaManagerNew
{
    /// <summary>
    /// Key of the one socket that is read; a stone under another key adds nothing to the sheet.
    /// </summary>
    private const int RuneSocket = 1;

    /// <summary>An add-on's displayed value: the stored value scaled and rounded up.</summary>
    public static int CalAddOnValue(EffectType effect, float value) =>
        Rounding.Up(
            effect switch
            {
                AttackUp or AddFireAtk or AddIceAtk or AddLightAtk => value * 0.25f,
                CounterAttackUp or BombDamage => value * 0.5f,
                BackstabAttackUp or CritDef => value * 2,
                _ => value,
            }
        );

    /// <summary>Whether an add-on reads as a percentage.</summary>
    public static bool IsAddOnPercent(EffectType effect) => !IsFlat(effect);

    /// <summary>
    /// Decides two things: IsAddOnPercent negates it for display, and AddRune uses it to choose
    /// which runes scale with their host item. Adding an effect here changes both.
    /// </summary>
    private static bool IsFlat(EffectType effect) =>
        effect
            is HpUp
                or AttackUp
                or DefUp
                or ApUp
                or AddFireDef
                or AddIceDef
                or AddLightDef
                or AddFireAtk
                or AddIceAtk
                or AddLightAtk
                or BombDamage;

    /// <summary>
    /// Repeats of an effect add up, each rounded up on its own: two AttackUp add-ons stored as 10
    /// give 3 + 3 = 6, not 5.
    /// </summary>
    private static void AddAddOns(ref WarriorInfo sheet, List<AddonEffectClass> addOns)
    {
        foreach (var addOn in addOns)
            AddPercent(ref sheet, addOn.effectType, CalAddOnValue(addOn.effectType, addOn.effectValue));
    }

    /// <summary>A rune gives a percentage of its host item's stat, or a flat bonus.</summary>
    private static void AddRune(ref WarriorInfo sheet, Dictionary<int, GameStone> sockets, int hostValue)
    {
        // An empty socket adds nothing. For a flat effect the rune's number is a percentage of the
        // host's value: 5 on a host worth 230 gives 11.5, rounded up to 12. Other effects go in as
        // they are, and AddAmount sets their unit.
        if (sockets.GetValueOrDefault(RuneSocket) is { } rune)
            AddAmount(
                ref sheet,
                rune.effectType,
                IsFlat(rune.effectType) ? Rounding.Up(rune.itemEffect * hostValue * 0.01f) : rune.itemEffect
            );
    }

    /// <summary>Adds a percentage bonus; elements are scaled by attack and health later.</summary>
    private static void AddPercent(ref WarriorInfo sheet, EffectType effect, float value)
    {
        // The health, attack and defence sums are divided by 100 when the totals are made, so 20
        // in hpAddOn multiplies health by 1.2.
        switch (effect)
        {
            case HpUp:
                sheet.hpAddOn += value;
                break;
            case AttackUp:
                sheet.attackAddOn += value;
                break;
            case DefUp:
                sheet.defAddOn += value;
                break;
            // Element bonuses wait in fields of their own because ScaleElements multiplies them by
            // steps of attack or health, which it doesn't do to the FromEquip amounts.
            case AddFireAtk:
                sheet.fireDamageAddOn += value;
                break;
            case AddIceAtk:
                sheet.iceDamageAddOn += value;
                break;
            case AddLightAtk:
                sheet.thunderDamageAddOn += value;
                break;
            case AddFireDef:
                sheet.fireDefAddOn += value;
                break;
            case AddIceDef:
                sheet.iceDefAddOn += value;
                break;
            case AddLightDef:
                sheet.thunderDefAddOn += value;
                break;
            default:
                AddAmount(ref sheet, effect, value);
                break;
        }
    }

    /// <summary>Adds a flat bonus. Effects that the stat sheet doesn't track are ignored.</summary>
    private static void AddAmount(ref WarriorInfo sheet, EffectType effect, float value)
    {
        switch (effect)
        {
            case HpUp:
                sheet.hpFromEquip += value;
                break;
            case AttackUp:
                sheet.attackFromEquip += value;
                break;
            case DefUp:
                sheet.defFromEquip += value;
                break;
            case ApUp:
                sheet.fpFromEquip += value;
                break;
            case AddFireAtk:
                sheet.fireDamageFromEquip += value;
                break;
            case AddIceAtk:
                sheet.iceDamageFromEquip += value;
                break;
            case AddLightAtk:
                sheet.thunderDamageFromEquip += value;
                break;
            case AddFireDef:
                sheet.fireResistFromEquip += value;
                break;
            case AddIceDef:
                sheet.iceResistFromEquip += value;
                break;
            case AddLightDef:
                sheet.thunderResistFromEquip += value;
                break;
            // Raises skillDamage, while SkillDamageUp below raises rageDamage; the two are easily
            // mixed up.
            case BombDamage:
                sheet.skillDamage += value;
                break;
            case CritDef:
                sheet.criticalResist += value;
                break;
            case CriticalChance:
                sheet.criticalChangeRateFromEquip += value;
                break;
            case CriticalDamage:
                sheet.criticalDamageFromEquip += value;
                break;
            // From here the effects arrive as percentages and are kept on the sheet as shares, so
            // 5 becomes 0.05. PotionEffectUp is the exception: its sum stays in percent until the
            // sheet's potion effect is worked out.
            case DodgeUp:
                sheet.dodgeChangeRate += value * 0.01f;
                break;
            case PotionEffectUp:
                sheet.hpPotionEffectBonus += value;
                break;
            case RareItemUp:
                sheet.rareItemBonus += value * 0.01f;
                break;
            case SPSpeedUp:
                sheet.spSpeed += value * 0.01f;
                break;
            case PickCoinUp:
                sheet.coinBonus += value * 0.01f;
                break;
            case XPPlus:
                sheet.expBonus += value * 0.01f;
                break;
            case DashAttackUp:
                sheet.sprintAttackDamage += value * 0.01f;
                break;
            case BackstabAttackUp:
                sheet.backstabAttackDamage += value * 0.01f;
                break;
            case CounterAttackUp:
                sheet.comboAtk += value * 0.01f;
                break;
            case SkillDamageUp:
                sheet.rageDamage += value * 0.01f;
                break;
        }
    }
}
