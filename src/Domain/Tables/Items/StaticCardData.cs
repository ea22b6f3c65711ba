namespace GreyBastion.Domain;

/// <summary>The cards as items.</summary>
public static partial class StaticCardData
{
    /// <summary>The highest level of a card.</summary>
    public const int CARD_MAXLEVEL = 10;

    /// <summary>Pieces that combine into a card.</summary>
    public const int PUZZLE_COMBINECARD = 60;

    /// <summary>How many teams of cards there can be.</summary>
    public const int CARD_MAXTEAM = 10;

    private static readonly Dictionary<int, GameItem> cardMap = [];
    private static readonly List<int> ids = [];

    static StaticCardData()
    {
        foreach (var (id, skill) in CardSkill.instance.SkillList)
        {
            ids.Add(id);
            cardMap.Add(
                id,
                new GameItem
                {
                    itemId = id,
                    itemType = ItemType.Card,
                    materialType = MaterialType.Cloth,
                    itemMainLevel = 1,
                    itemRarity = skill.rarity,
                }
            );
        }
    }

    /// <summary>All cards, in the order of the collection.</summary>
    public static IReadOnlyList<int> cardIdList => ids;

    public static bool HasCardById(int cardId) => cardMap.ContainsKey(cardId);

    /// <summary>A card's shared template, which must not be changed; null, with a logged error, for an unknown id.</summary>
    public static GameItem? GetCardById(int cardId)
    {
        if (cardMap.TryGetValue(cardId, out var card))
            return card;
        Debug.LogError($"No Card Id: {cardId}");
        return null;
    }
}
