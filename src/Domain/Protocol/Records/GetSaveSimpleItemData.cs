namespace GreyBastion.Domain;

/// <summary>The reply to a timed star fuse: what is delivered at once, the queued result and the totals.</summary>
public sealed class GetSaveSimpleItemData
{
    public List<GameItem> listItems = [];
    public SimpleGameItemClass simpleItem = new();
    public long userCoins;
    public long userGems;
}
