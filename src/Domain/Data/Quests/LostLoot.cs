namespace GreyBastion.Domain;

/// <summary>What the player had collected in missions that he gave up after dying, until he recovers it.</summary>
public sealed class LostLoot : AbstractContent
{
    private const int MostItems = 24;

    /// <summary>The one of those missions whose gear has the highest level, which all lost gear gets.</summary>
    public int missionId;
    public int coin;
    public int exp;
    public List<int> itemIds = [];

    /// <summary>The stars of the items that have any, by id.</summary>
    public Dictionary<int, int> stars = [];

    /// <summary>This loot, after what was found in another mission.</summary>
    public LostLoot With(int fromMission, int coins, int experience, IEnumerable<int> items, IReadOnlyDictionary<int, int> itemStars) =>
        new()
        {
            missionId = MissionLoot.ReturnDropItemLevel(fromMission) > MissionLoot.ReturnDropItemLevel(missionId) ? fromMission : missionId,
            coin = coin + coins,
            exp = exp + experience,
            // Tokens and materials, which stack, push no gear out.
            itemIds =
            [
                .. items
                    .Concat(itemIds)
                    .GroupBy(static id => Goods.IsGear(id) ? new object() : id)
                    .Take(MostItems)
                    .SelectMany(static same => same),
            ],
            stars = stars
                .Concat(itemStars)
                .GroupBy(static item => item.Key, static item => item.Value)
                .ToDictionary(static item => item.Key, static item => item.Max()),
        };
}
