using System.Runtime.CompilerServices;

namespace GreyBastion.Fight;

/// <summary>A weighted random choice of the next action. A struct, so that choosing allocates nothing.</summary>
public struct WeightedActions
{
    private Entries entries;
    private int count;
    private float total;

    /// <summary>Returns a copy with one more action. An action without weight is never picked.</summary>
    public readonly WeightedActions With(AIStatus status, float weight, bool isPossible = true)
    {
        var more = this;
        if (isPossible && weight > 0)
            more.entries[more.count++] = (status, more.total += weight);
        return more;
    }

    /// <summary>Picks an action, or Idle if there is none. A roll on a boundary picks the earlier action.</summary>
    public readonly AIStatus Pick(IRandom random)
    {
        if (count == 0)
            return AIStatus.Idle;
        var roll = random.Range(0f, total);
        foreach (var (status, upTo) in entries[..count])
            if (roll <= upTo)
                return status;
        return AIStatus.Idle;
    }

    [InlineArray(8)]
    private struct Entries
    {
        private (AIStatus Status, float UpTo) first;
    }
}
