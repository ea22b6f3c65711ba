namespace GreyBastion.Domain;

/// <summary>The result of a timed fuse, waiting in its queue.</summary>
public sealed class SimpleGameItemClass
{
    public int itemId;
    public int level;
    public int quailty;
    public int researchLv;
    public int maxLevelCap;
    public Dictionary<int, GameStone> stone = [];
    public List<AddonEffectClass> addOnEffect = [];
    public SavePreGameItem preItemType;

    /// <summary>When the wait ends, in ticks (UTC).</summary>
    public long getTime;
}
