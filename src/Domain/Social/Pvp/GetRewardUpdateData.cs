namespace GreyBastion.Domain;

/// <summary>The reward for a place in the PvP ranking.</summary>
public sealed class GetRewardUpdateData
{
    public int addCoins;
    public int addGem;
    public int addPvpPoint;
    public List<GameItem> gameItemList = [];
}
