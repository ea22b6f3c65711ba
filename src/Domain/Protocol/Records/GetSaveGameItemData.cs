namespace GreyBastion.Domain;

/// <summary>The reply to an instant star fuse, or to collecting an entry of a queue.</summary>
public sealed class GetSaveGameItemData
{
    public List<GameItem> listItems = [];
    public SavePreGameItemQueue getType;
    public int getIndex;
    public long userGem;
}
