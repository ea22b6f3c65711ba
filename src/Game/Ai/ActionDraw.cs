namespace GreyBastion.Game;

/// <summary>What a unit might do next, each with its weight; chance picks one.</summary>
public sealed class ActionDraw
{
    private readonly List<(AIStatus Status, float Weight)> offers = [];

    /// <summary>Adds something that it might do. Without a weight it never comes up.</summary>
    public ActionDraw Offer(AIStatus status, float weight, bool isPossible = true)
    {
        if (isPossible && weight > 0)
            offers.Add((status, weight));
        return this;
    }

    /// <summary>One of the offers; without any it stands still. Of two that a roll falls between, the earlier one wins.</summary>
    public AIStatus Pick(IChance chance)
    {
        if (offers.Count == 0)
            return AIStatus.Idle;
        var roll = chance.Range(0f, offers.Sum(static offer => offer.Weight));
        var sum = 0f;
        foreach (var (status, weight) in offers)
            if (roll <= (sum += weight))
                return status;
        return AIStatus.Idle;
    }
}
