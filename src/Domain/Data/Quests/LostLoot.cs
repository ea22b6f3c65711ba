namespace GreyBastion.Domain;

/// <summary>What the player had collected in missions that he gave up after dying, until he recovers it.</summary>
public sealed class LostLoot : AbstractContent
{
    /// <summary>The one of those missions whose gear has the highest level, which all lost gear gets.</summary>
    public int missionId;
    public int coin;
    public int exp;
    public List<int> itemIds = [];

    /// <summary>The stars of the items that have any, by id.</summary>
    public Dictionary<int, int> stars = [];
}
