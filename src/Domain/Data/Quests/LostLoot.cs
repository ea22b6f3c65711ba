namespace GreyBastion.Domain;

/// <summary>What the player had collected in the last mission that he gave up after dying.</summary>
public sealed class LostLoot : AbstractContent
{
    public int missionId;
    public int coin;
    public int exp;
    public List<int> itemIds = [];

    /// <summary>The stars of the items that have any, by id.</summary>
    public Dictionary<int, int> stars = [];
}
