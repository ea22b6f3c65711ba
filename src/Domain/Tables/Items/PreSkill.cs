namespace GreyBastion.Domain;

/// <summary>
/// A card's skill over all its stars and levels. Health threshold and chance are in percent, and so are effect values that are flagged as
/// percent.
/// </summary>
public sealed record PreSkill(
    RarityType rarity,
    ConditionType conditionType,
    SkillEffectType skillEffectType,
    SkillRange effect1,
    SkillRange effect2,
    SkillRange MinHp,
    SkillRange time,
    SkillRange chance,
    bool isPercent1,
    bool isPercent2
)
{
    private const int LevelsPerStar = 5,
        LastLevel = 9;

    /// <summary>The skill of a card that has reached a star and a level. A card's top star is one above its rarity.</summary>
    public PassiveSkill passiveSkill(int star, int lv, RarityType rarity)
    {
        var stars = (int)rarity;
        var raised = Math.Min(star - 1, stars);
        var levels = Math.Min(lv - 1, LastLevel);

        // Where time, health share or chance grow with the star, the effect grows with the level alone.
        var starsGrowElsewhere = !(time.IsFlat && MinHp.IsFlat && chance.IsFlat);
        var effectIsFlat = effect1.IsFlat && effect2.IsFlat;
        var (step, steps) =
            starsGrowElsewhere && !effectIsFlat
                ? (levels, LastLevel)
                : (levels + LevelsPerStar * raised, LastLevel + LevelsPerStar * stars);

        return new PassiveSkill
        {
            condition = conditionType,
            effectType = skillEffectType,
            time = time.Whole(raised, stars),
            chance = chance.Whole(raised, stars),
            MinHp = (effectIsFlat ? MinHp.At(step, steps) : MinHp.Whole(raised, stars)) * 0.01f,
            effectValue = RoundUpToFifty(effect1.At(step, steps)) * (isPercent1 ? 0.01f : 1),
            effectValue2 = effect2.At(step, steps) * (isPercent2 ? 0.01f : 1),
            isPercent = isPercent1,
            isPercent2 = isPercent2,
        };
    }

    /// <summary>A value just below a multiple of 50 counts as that multiple.</summary>
    private static float RoundUpToFifty(float value) => value % 50 > 48 ? value + 50 - value % 50 : value;
}
