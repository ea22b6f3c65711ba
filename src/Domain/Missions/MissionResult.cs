namespace GreyBastion.Domain;

/// <summary>What a won mission paid.</summary>
/// <param name="Loot">The items to show, with the quantities found.</param>
/// <param name="StarReward">The reward for the first three stars: below 0 so many gems, else an item; 0 for none.</param>
public sealed record MissionResult(int Coins, IReadOnlyList<GameItem> Loot, int StarReward = 0)
{
    /// <summary>All experience of the mission, also what levels have used up.</summary>
    public int Experience { get; init; }

    public bool IsFirstWin { get; init; }
}
