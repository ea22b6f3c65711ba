namespace GreyBastion.Domain;

/// <summary>A general reply with items; the meaning of each number depends on the request code.</summary>
public sealed class ForgeReturnClass
{
    public List<GameItem> loot = [];
    public long long1;
    public int int1;
    public int int2;
    public int int3;
    public int int4;
}
