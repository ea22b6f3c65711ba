namespace GreyBastion.Domain;

/// <summary>What belongs to this device and not to the player.</summary>
public sealed class UserBasicData : AbstractContent
{
    /// <summary>Bag ids that count as seen, by bag.</summary>
    public Dictionary<int, int> warriorItemBag = [], warriorGearBag = [], warriorAccessoryBag = [];

    /// <summary>How far each keeper has introduced the shop, by character.</summary>
    public Dictionary<int, int> introShop = [];

    /// <summary>A <see cref="LanguageType"/>; -1 until one was chosen.</summary>
    public int language = -1;
}
