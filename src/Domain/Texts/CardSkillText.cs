/*
 * Looks up a card's skill, computes its values at a low and a high point, and fills them into a
 * localised text. Range joins the two ends, and Number rounds them and adds the percent sign. For
 * a card as it is held, both ends are the same result, so each range shrinks to one number.
 */
using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>Fills the numbers into the text of a card's skill.</summary>
public static class CardSkillText
{
    /// <summary>
    /// FirstText is a base for the last three digits of the card id, so 12037 would give 24537;
    /// NoSkill is a full id.
    /// </summary>
    private const int FirstText = 24500,
        NoSkill = 201621;

    /// <summary>The card's skill text.</summary>
    /// <param name="card">The card.</param>
    /// <param name="show">Whether to show the range over all stars and levels, rather than the card as it is held.</param>
    public static string Desc(this QP_CardData card, bool show)
    {
        if (!CardSkill.instance.SkillList.TryGetValue(card.cardId, out var skill))
            return GameLanguageManager.GetStringById(NoSkill);
        // A card with 0 stars is counted as having 1.
        var low = show ? skill.passiveSkill(1, 1, skill.rarity) : skill.passiveSkill(Math.Max(card.cardStar, 1), card.level, skill.rarity);
        // The top star count is the rarity's number plus one.
        var high = show ? skill.passiveSkill((int)skill.rarity + 1, StaticCardData.CARD_MAXLEVEL, skill.rarity) : low;
        return GameLanguageManager.Format(
            FirstText + card.cardId % 1000,
            ("<VALUE>", Range(Shown(low.effectValue), Shown(high.effectValue), low.isPercent)),
            ("<VALUE2>", Range(low.effectValue2, high.effectValue2, low.isPercent2)),
            ("<CHANCE>", Range(low.chance, high.chance, false)),
            ("<HP>", Range(low.MinHp * 100, high.MinHp * 100, false)),
            ("<TIME>", Range(low.time, high.time, false))
        );

        // The cast drops the fraction after scaling, for this one effect type.
        float Shown(float value) =>
            skill.skillEffectType == SkillEffectType.ReactiveArmor ? (int)(value * FormulaManager.ElementShare) : value;
    }

    private static string Range(float min, float max, bool isPercent)
    {
        var (from, to) = (Number(min, isPercent), Number(max, isPercent));
        // The ends are compared as rounded text, so 1.01 and 1.04 show as a single 1.
        return from == to ? from : $"{from}~{to}";
    }

    private static string Number(float value, bool isPercent)
    {
        value *= isPercent ? 100 : 1;
        // Tests the first decimal after rounding: 12.04 gives 120 and counts as whole, 12.5 gives
        // 125 and keeps its decimal.
        var isWhole = MathF.Round(value * 10) % 10 < 1;
        // Only whole values are raised to 1, so 0.04 shows as 1 but 0.5 stays 0.5.
        return (isWhole ? MathF.Max(1, value) : value).ToString(isWhole ? "0" : "0.0", CultureInfo.InvariantCulture)
            + (isPercent ? "%" : "");
    }
}
