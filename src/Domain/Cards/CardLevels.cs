namespace GreyBastion.Domain;

/// <summary>How cards gain levels: by experience or for coins.</summary>
public static class CardLevels
{
    /// <summary>The experience that each card of the team gets for a mission of an energy cost.</summary>
    public static int ExperienceFor(int energyCost) => 4 * energyCost;

    /// <summary>Adds experience to a card below the highest level, and raises its level as far as that reaches.</summary>
    public static void UpgradeCardLevel(QP_CardData card, int experience)
    {
        if (!card.IsAtMaxLevel)
            card.cardXP += experience;
        while (!card.IsAtMaxLevel && card.cardXP >= QP_CardData.CardUpgradeExp(card.level))
            card.cardXP -= QP_CardData.CardUpgradeExp(card.level++);
    }

    /// <summary>The price of a card's next level.</summary>
    public static Cost getUpgradeLevelCoinCost(QP_CardData card) =>
        Cost.Coins((card.level + 1) * 200 * ((int)card.rarity + 1) * ((int)card.rarity + 1));

    /// <summary>Why no level can be bought for a card; null when one can.</summary>
    public static Refusal? WhyNot(QP_CardData card) =>
        card.cardStar < 1 ? new(CardTexts.NeedsStar)
        : card.IsAtMaxLevel ? new(CardTexts.AtMaxLevel)
        : card.HasAllStars && SkillAt(card, card.level) == SkillAt(card, StaticCardData.CARD_MAXLEVEL) ? new(CardTexts.AtFullStrength)
        : null;

    private static PassiveSkill SkillAt(QP_CardData card, int level) =>
        CardSkill.instance.SkillList[card.cardId].passiveSkill(card.cardStar, level, card.rarity);
}
