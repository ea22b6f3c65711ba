namespace GreyBastion.Domain;

/// <summary>What the player did and found in a mission that was won.</summary>
public sealed record MissionReport(int MissionId)
{
    /// <summary>5 when both challenges were met, 2 or 3 when only that one was, else 1.</summary>
    public int Score { get; init; } = 1;

    public int Coins { get; init; }

    /// <summary>The highest coin bonus of the run. The player may have changed gear since.</summary>
    public float CoinBonus { get; init; }

    /// <summary>The experience since the last level.</summary>
    public int Experience { get; init; }

    /// <summary>All experience of the mission, also what levels have used up.</summary>
    public int AllExperience { get; init; }

    /// <summary>The ids of the items found.</summary>
    public IReadOnlyList<int> Loot { get; init; } = [];

    /// <summary>The stars of the items that have any, by id.</summary>
    public IReadOnlyDictionary<int, int> Stars { get; init; } = new Dictionary<int, int>();

    /// <summary>The index of the item withheld for a rewarded ad; -1 for none.</summary>
    public int HeldItem { get; init; } = -1;

    /// <summary>The enemies defeated, without bosses.</summary>
    public int Kills { get; init; }

    public int Bosses { get; init; }

    /// <summary>The chests opened.</summary>
    public int Boxes { get; init; }
}
