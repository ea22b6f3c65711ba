namespace GreyBastion.Domain;

/// <summary>The server's daily and lifetime counters.</summary>
public sealed class LatestEventData
{
    public Dictionary<CounterType, uint> dc = [],
        oc = [];
}
