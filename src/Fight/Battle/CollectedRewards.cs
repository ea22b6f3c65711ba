namespace GreyBastion.Fight;

/// <summary>The rewards collected in a mission so far, paid out when it is won.</summary>
internal sealed class CollectedRewards
{
    public int Gold,
        Experience,
        Kills,
        BossKills;

    /// <summary>The highest coin bonus with which an enemy was defeated.</summary>
    public float CoinBonus;

    /// <summary>The items picked up, in order: their ids, and beside them their levels.</summary>
    public readonly List<int> Items = [],
        Levels = [];

    /// <summary>The stars of the items that have any, by id.</summary>
    public readonly Dictionary<int, int> Stars = [];
}
