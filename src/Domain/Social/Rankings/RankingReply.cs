namespace GreyBastion.Domain;

/// <summary>All that a server says about a ranking.</summary>
public sealed class RankingReply
{
    public RankingTable table = new();
    public RankingModeWarrior best = new();

    /// <summary>What the ranked players are worth in a fight.</summary>
    public List<RankingWarriorData> players = [];
}
