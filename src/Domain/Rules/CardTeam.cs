namespace GreyBastion.Domain;

/// <summary>The five cards that a warrior has put to work.</summary>
public static class CardTeam
{
    /// <summary>Cards in a team.</summary>
    public const int Size = 5;

    /// <summary>The skill of the card at a place of the active team, from 0 to 4; false when nothing there has one.</summary>
    public static bool TryGetSkill(UserWarrior warrior, int place, out PassiveSkill skill, out int worth)
    {
        (skill, worth) = (default!, 0);
        if (At(warrior, place) is not { } card || !CardSkill.instance.SkillList.TryGetValue(card.cardId, out var definition))
            return false;
        skill = definition.passiveSkill(card.cardStar, card.level, definition.rarity);
        worth = CommonUtil.ConvertRarityToInt(definition.rarity) * (card.level + 5 * card.cardStar + 10) * 5;
        return true;
    }

    /// <summary>The cards of the active team.</summary>
    public static IEnumerable<QP_CardData> Of(UserWarrior warrior) => Enumerable.Range(0, Size).Select(place => At(warrior, place)).OfType<QP_CardData>();

    private static QP_CardData? At(UserWarrior warrior, int place) =>
        warrior.skillCardSlot.TryGetValue((int)CardSlotType.CurrentCardTeam, out var team)
        && warrior.skillCardSlot.TryGetValue(team * Size + place + 1, out var cardId)
            ? warrior.skillCard.GetValueOrDefault(cardId)
            : null;
}
