namespace GreyBastion.Domain;

/// <summary>Per-device data that is not part of the profile.</summary>
public sealed class UserBasicData : AbstractContent
{
    /// <summary>Seen items and introductions, kept for older files: the profile holds them now.</summary>
    public Dictionary<int, int> warriorItemBag = [],
        warriorGearBag = [],
        warriorAccessoryBag = [],
        introShop = [];

    /// <summary>A <see cref="LanguageType"/>; -1 until one was chosen.</summary>
    public int language = -1;
}
