namespace GreyBastion.Domain;

/// <summary>Per-device data that is not part of the profile.</summary>
public sealed class UserBasicData : AbstractContent
{
    /// <summary>Bag ids that count as seen, by bag.</summary>
    public Dictionary<int, int> warriorItemBag = [],
        warriorGearBag = [],
        warriorAccessoryBag = [];

    /// <summary>The progress of each shopkeeper's introduction, by NPC id.</summary>
    public Dictionary<int, int> introShop = [];

    /// <summary>A <see cref="LanguageType"/>; -1 until one was chosen.</summary>
    public int language = -1;
}
