namespace GreyBastion.Game;

/// <summary>What the player has won in a mission so far. It is his when the mission is.</summary>
internal sealed class MissionWinnings
{
    public int Gold, Experience, Kills, BossKills;

    /// <summary>Things picked up, in order: their ids, and beside them their levels.</summary>
    public readonly List<int> Items = [], Levels = [];
}
