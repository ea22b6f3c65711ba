namespace GreyBastion.Domain;

/// <summary>A request to star-fuse two pieces, optionally keeping the second one's rune for gems.</summary>
public sealed class CombineGearUpgradeStarClass
{
    public List<int> combineIDs = [];
    public bool useGemGetRune;
}
