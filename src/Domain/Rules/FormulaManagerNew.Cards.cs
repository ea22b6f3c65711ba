/*
 * Applies a warrior's passive cards to the stat sheet. SetupCards walks the team slots, asks
 * CardTeam for each slot's skill and rating, and hands the skills without a condition to AddCard.
 * AddCard sums a skill's values into the same fields that gear fills, so it has to run before the
 * sheet's totals are worked out. Bare effect names here are members of SkillEffectType, not the
 * members of the same name in EffectType that gear uses.
 */
using static GreyBastion.Domain.SkillEffectType;

namespace GreyBastion.Domain;

public static partial class FormulaManagerNew
{
    /// <summary>Adds the active cards to a stat sheet. Cards with a battle trigger only raise the power rating.</summary>
    public static void SetupCards(ref WarriorInfo sheet, UserWarrior warrior)
    {
        for (var slot = 0; slot < CardTeam.Size; slot++)
        {
            // A slot for which CardTeam has no skill to give is skipped, and the later slots are
            // still read.
            if (!CardTeam.TryGetSkill(warrior, slot, out var skill, out var rating))
                continue;
            // The effect of a conditional skill must stay out of the sheet, which would otherwise
            // grant it all the time.
            if (skill.condition == ConditionType.None)
                AddCard(ref sheet, skill, rating);
            else
                sheet.CardSpecialEffect += rating;
        }
    }

    /// <summary>
    /// An effect without a case changes nothing and raises no error. The same effect on several
    /// cards adds up, except for SpRestore.
    /// </summary>
    private static void AddCard(ref WarriorInfo sheet, PassiveSkill skill, int rating)
    {
        // Shares such as XPPlus are added as they are: 0.05 here equals an add-on's 5, which
        // AddAmount multiplies by 0.01. Sending a card's share through AddAmount would make it a
        // hundred times too small.
        var (x, y) = (skill.effectValue, skill.effectValue2);
        switch (skill.effectType)
        {
            case Atk:
                sheet.attackFromEquip += x;
                // Attack is paid for with health. hpModify is a factor on the finished health, so
                // y is a share: 0.2 takes a factor of 1 down to 0.8, and a second such card takes
                // it to 0.6.
                sheet.hpModify -= y;
                break;
            case SpRestore:
                // Set, not added, so with two such cards the later slot wins; the cast drops any
                // fraction.
                sheet.StartSp = (int)x;
                break;
            case ComboAtk:
                sheet.comboAtk += x;
                break;
            case HpUp:
                sheet.hpFromEquip += x;
                break;
            case DefPenetration:
                sheet.DefPenetration += x;
                // Defence penetration, dodge and dash cost also count their rating in
                // CardSpecialEffect, though the skill has no condition.
                sheet.CardSpecialEffect += rating;
                break;
            case CriticalChance:
                sheet.criticalChangeRateFromEquip += x;
                break;
            case CriticalDamage:
                // The sheet keeps critical damage in percentage points, while the card holds a
                // share: 0.25 becomes 25. Any case that raises critical damage needs the same
                // factor.
                sheet.criticalDamageFromEquip += x * 100;
                break;
            case DefUp:
                sheet.defFromEquip += x;
                break;
            case ApUp:
                sheet.fpFromEquip += x;
                break;
            case HPandDef:
                sheet.hpFromEquip += x;
                sheet.defFromEquip += y;
                break;
            case HPandAP:
                sheet.hpFromEquip += x;
                sheet.fpFromEquip += y;
                break;
            case DoubleCritical:
                sheet.criticalChangeRateFromEquip += x;
                // Here the critical damage is the second value, so y takes the factor of 100 and
                // x, the chance, goes in unscaled.
                sheet.criticalDamageFromEquip += y * 100;
                break;
            case SPSpeedUp:
                sheet.spSpeed += x;
                break;
            case PickCoinUp:
                sheet.coinBonus += x;
                break;
            case DashAttackUp:
                sheet.sprintAttackDamage += x;
                break;
            case XPPlus:
                sheet.expBonus += x;
                break;
            case RageDamageUp:
                sheet.rageDamage += x;
                break;
            case DodgeUp:
                sheet.dodgeChangeRate += x;
                sheet.CardSpecialEffect += rating;
                break;
            case BackstabAttackUp:
                sheet.backstabAttackDamage += x;
                break;
            case AddFireAtk:
                sheet.fireDamageFromEquip += x;
                break;
            case AddIceAtk:
                sheet.iceDamageFromEquip += x;
                break;
            case AddLightAtk:
                sheet.thunderDamageFromEquip += x;
                break;
            case BombDamage:
                sheet.skillDamage += x;
                break;
            case APCharge:
                sheet.fpSpeed += x;
                break;
            case AntiCritical:
                sheet.criticalResist += x;
                break;
            case DashCostDown:
                sheet.sprintFpValue -= x;
                sheet.CardSpecialEffect += rating;
                break;
            case DoubleDef:
                sheet.defFromEquip += x;
                sheet.criticalResist += y;
                break;
            case AddFireAtkAndDef:
                sheet.fireDamageFromEquip += x;
                sheet.fireResistFromEquip += y;
                break;
            case AddIceAtkAndDef:
                sheet.iceDamageFromEquip += x;
                sheet.iceResistFromEquip += y;
                break;
            case AddLightAtkAndDef:
                sheet.thunderDamageFromEquip += x;
                sheet.thunderResistFromEquip += y;
                break;

            // From here on y is an elemental amount, either damage or resistance. It goes to the
            // FromEquip fields, which ScaleElements adds once, without multiplying them by steps
            // of attack or health.
            case DefPenetrationFA:
                sheet.DefPenetration += x;
                // Only half the rating counts here, against all of it for the plain DefPenetration
                // card, and integer division drops the fraction: 25 adds 12.
                sheet.CardSpecialEffect += rating / 2;
                sheet.fireDamageFromEquip += y;
                break;
            case DashAttackUpFA:
                sheet.sprintAttackDamage += x;
                sheet.fireDamageFromEquip += y;
                break;
            case AtkFA:
                sheet.attackFromEquip += x;
                sheet.fireDamageFromEquip += y;
                break;
            case BackstabAttackUpIA:
                sheet.backstabAttackDamage += x;
                sheet.iceDamageFromEquip += y;
                break;
            case CriticalChanceIA:
                sheet.criticalChangeRateFromEquip += x;
                sheet.iceDamageFromEquip += y;
                break;
            case ApUpIA:
                sheet.fpFromEquip += x;
                sheet.iceDamageFromEquip += y;
                break;
            case ComboAtkLA:
                sheet.comboAtk += x;
                sheet.thunderDamageFromEquip += y;
                break;
            case RageDamageUpLA:
                sheet.rageDamage += x;
                sheet.thunderDamageFromEquip += y;
                break;
            case CriticalDamageLA:
                sheet.criticalDamageFromEquip += x * 100;
                sheet.thunderDamageFromEquip += y;
                break;
            case HpUpFD:
                sheet.hpFromEquip += x;
                sheet.fireResistFromEquip += y;
                break;
            case AntiCriticalFD:
                sheet.criticalResist += x;
                sheet.fireResistFromEquip += y;
                break;
            case BombDamageFD:
                sheet.skillDamage += x;
                sheet.fireResistFromEquip += y;
                break;
            case DefUpID:
                sheet.defFromEquip += x;
                sheet.iceResistFromEquip += y;
                break;
            case AntiCriticalID:
                sheet.criticalResist += x;
                sheet.iceResistFromEquip += y;
                break;
            case DefPenetrationLD:
                sheet.DefPenetration += x;
                sheet.CardSpecialEffect += rating / 2;
                sheet.thunderResistFromEquip += y;
                break;
            case ApUpLD:
                sheet.fpFromEquip += x;
                sheet.thunderResistFromEquip += y;
                break;
            case DefUpLD or CounterAttackUpLD:
                sheet.thunderResistFromEquip += y;
                break;
        }
    }
}
