namespace GreyBastion.Game;

/// <summary>The rewards collected in a mission so far, paid out when it is won.</summary>
internal sealed class CollectedRewards
{
    public int Gold,
        Experience,
        Kills,
        BossKills;

    /// <summary>The items picked up, in order: their ids, and beside them their levels.</summary>
    public readonly List<int> Items = [],
        Levels = [];
}
