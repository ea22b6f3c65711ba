namespace GreyBastion.Domain;

/// <summary>The reply to <see cref="ClaimEventGift"/>.</summary>
public sealed class ClaimedEventGift
{
    public ClaimEventGift claim = new();
    public List<GameItem> items = [];

    /// <summary>The event points gained.</summary>
    public int points;
}
