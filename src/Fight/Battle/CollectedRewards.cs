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

    /// <summary>The index of the item that a rewarded ad unlocks; -1 for none.</summary>
    public int HeldItem = -1;

    /// <summary>The items picked up, in order: their ids, and beside them their levels.</summary>
    public List<int> Items { get; private init; } = [];

    /// <inheritdoc cref="Items"/>
    public List<int> Levels { get; private init; } = [];

    /// <summary>The stars of the items that have any, by id.</summary>
    public Dictionary<int, int> Stars { get; private init; } = [];

    /// <summary>Adds an item.</summary>
    /// <param name="isHeld">Whether it must be unlocked after the mission.</param>
    public void Add(int itemId, int level, int stars = 0, bool isHeld = false)
    {
        if (isHeld)
            HeldItem = Items.Count;
        Items.Add(itemId);
        Levels.Add(level);
        if (stars > 0)
            Stars[itemId] = Math.Max(stars, Stars.GetValueOrDefault(itemId));
    }

    /// <summary>A copy that can grow by itself.</summary>
    public CollectedRewards Copy() =>
        new()
        {
            Gold = Gold,
            Experience = Experience,
            Kills = Kills,
            BossKills = BossKills,
            CoinBonus = CoinBonus,
            HeldItem = HeldItem,
            Items = [.. Items],
            Levels = [.. Levels],
            Stars = new(Stars),
        };
}
