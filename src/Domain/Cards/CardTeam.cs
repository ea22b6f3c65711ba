namespace GreyBastion.Domain;

/// <summary>A warrior's team of five cards.</summary>
public static class CardTeam
{
    /// <summary>Cards in a team.</summary>
    public const int Size = 5;

    /// <summary>The skill of the card in a slot (0 to 4) of the active team; false when there is none.</summary>
    public static bool TryGetSkill(UserWarrior warrior, int index, out PassiveSkill skill, out int rating)
    {
        (skill, rating) = (default!, 0);
        if (At(warrior, index) is not { } card || !CardSkill.instance.SkillList.TryGetValue(card.cardId, out var definition))
            return false;
        skill = definition.passiveSkill(card.cardStar, card.level, definition.rarity) with { cardId = card.cardId };
        rating = CommonUtil.ConvertRarityToInt(definition.rarity) * (card.level + 5 * card.cardStar + 10) * 5;
        return true;
    }

    /// <summary>The cards of the active team.</summary>
    public static IEnumerable<QP_CardData> Of(UserWarrior warrior) =>
        Enumerable.Range(0, Size).Select(index => At(warrior, index)).OfType<QP_CardData>();

    private static QP_CardData? At(UserWarrior warrior, int index) =>
        warrior.skillCardSlot.TryGetValue((int)CardSlotType.CurrentCardTeam, out var team)
        && warrior.skillCardSlot.TryGetValue(team * Size + index + 1, out var cardId)
            ? warrior.skillCard.GetValueOrDefault(cardId)
            : null;
}
