using System.Runtime.CompilerServices;

namespace GreyBastion.Game;

/// <summary>What a unit might do next, each with its weight; chance picks one. A value, since a crowd thinks all the time.</summary>
public struct ActionDraw
{
    private Offers offers;
    private int count;
    private float total;

    /// <summary>The same with one more thing that it might do. Without a weight it never comes up.</summary>
    public readonly ActionDraw Offer(AIStatus status, float weight, bool isPossible = true)
    {
        var more = this;
        if (isPossible && weight > 0)
            more.offers[more.count++] = (status, more.total += weight);
        return more;
    }

    /// <summary>One of the offers; without any it stands still. Of two that a roll falls between, the earlier one wins.</summary>
    public readonly AIStatus Pick(IChance chance)
    {
        if (count == 0)
            return AIStatus.Idle;
        var roll = chance.Range(0f, total);
        foreach (var (status, upTo) in offers[..count])
            if (roll <= upTo)
                return status;
        return AIStatus.Idle;
    }

    [InlineArray(8)]
    private struct Offers
    {
        private (AIStatus Status, float UpTo) first;
    }
}
