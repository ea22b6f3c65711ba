namespace GreyBastion.Domain;

/// <summary>Reports a completed store purchase, so that the server grants its pack.</summary>
public sealed class MessagePurchase : GameAction
{
    /// <summary>The price paid.</summary>
    public double money;

    /// <summary>The gems among the goods.</summary>
    public double diamond;

    /// <summary>The id of the bought pack.</summary>
    public List<int> result = [];
}
