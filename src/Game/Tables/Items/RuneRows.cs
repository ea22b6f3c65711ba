/*
 * Lists the kinds of rune, one row for five consecutive item ids, with the slot group a rune fits,
 * the effect it acts on and the amount of one step. ShopPacks keeps its own table of names, texts
 * and prices that starts from the same first ids, so a kind added or renumbered here needs a
 * matching entry there.
 */
using static GreyBastion.Game.EffectType;

namespace GreyBastion.Game;

/// <summary>One kind of rune: five runes from Worn to Legendary, each step adding the same amount.</summary>
internal readonly record struct RuneRow(int FirstId, StoneType Fits, EffectType Acts, int Amount, string Name);

/// <summary>Every kind of rune. Draws pick by position.</summary>
internal static class RuneRows
{
    /// <summary>
    /// First ids lie five apart within a block, because a kind takes five: 20101 to 20105 are Ice
    /// Power and 20106 begins Fire Power. Add new kinds at the end, since a row put in between
    /// shifts the position of those after it. The Bomb Damage amount comes from
    /// EquipGrowth.SkillDamageScale and changes with it.
    /// </summary>
    public static readonly RuneRow[] All =
    [
        new(20101, StoneType.Weapon, AddIceAtk, 5, "Ice Power"),
        new(20106, StoneType.Weapon, AddFireAtk, 5, "Fire Power"),
        new(20111, StoneType.Weapon, AddLightAtk, 5, "Lightning Power"),
        new(20116, StoneType.Weapon, AttackUp, 3, "Strength Power"),
        new(20121, StoneType.Common, CriticalDamage, 4, "Critical Damage"),
        new(20126, StoneType.HpArmor, BombDamage, EquipGrowth.SkillDamageScale, "Bomb Damage"),
        new(20131, StoneType.Common, SkillDamageUp, 2, "Skill Damage"),
        new(20136, StoneType.Common, CritDef, 4, "Critical Defense"),
        new(21101, StoneType.DefArmor, AddIceDef, 15, "Ice Shield"),
        new(21106, StoneType.DefArmor, AddFireDef, 15, "Fire Shield"),
        new(21111, StoneType.DefArmor, AddLightDef, 15, "Lightning Shield"),
        new(21116, StoneType.DefArmor, DefUp, 5, "Defense"),
        new(21121, StoneType.Common, CriticalChance, 4, "Critical Chance"),
        new(21126, StoneType.Common, BackstabAttackUp, 4, "Backstab"),
        new(21131, StoneType.HpArmor, HpUp, 5, "Health"),
    ];
}
