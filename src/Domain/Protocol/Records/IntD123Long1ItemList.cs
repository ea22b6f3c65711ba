namespace GreyBastion.Domain;

/// <summary>The reply of the daily supply.</summary>
public sealed class IntD123Long1ItemList
{
    public int int1;
    public int int2;
    public int int3;
    public long long1;
    public List<GameItem> itemList = [];
}
