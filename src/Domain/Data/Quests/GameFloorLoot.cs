namespace GreyBastion.Domain;

/// <summary>The chests of one room.</summary>
public sealed class GameFloorLoot : AbstractContent
{
    public Dictionary<int, GameLoot> boxMap = [];
}

/// <summary>One chest and its contents.</summary>
public sealed class GameLoot : AbstractContent
{
    public int boxId;
    public int item;
    public BoxStatus boxStatus;
}
