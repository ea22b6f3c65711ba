namespace GreyBastion.Domain;

/// <summary>The terms of buying more bag places.</summary>
public static class BagExpansion
{
    /// <summary>The places that one purchase adds.</summary>
    public const int Places = 10;

    /// <summary>The most entries that bags hold. Gear beyond it goes to the mail, so more places would be of no use.</summary>
    public const int MaxPlaces = 999;

    /// <summary>What a place is worth.</summary>
    public const int GemsPerPlace = 5;

    /// <summary>The price of one purchase.</summary>
    public static Cost Price { get; } = Cost.Gems(Places * GemsPerPlace);

    /// <summary>How many entries a warrior's bag holds before it is full.</summary>
    public static int LimitOf(UserWarrior warrior) => Math.Min(MaxPlaces, warrior.warriorMaxItemSlot);

    /// <summary>Why a warrior's bag can't grow; null when it can.</summary>
    public static Refusal? WhyNot(UserWarrior warrior) => warrior.warriorMaxItemSlot >= MaxPlaces ? new(BagTexts.AtLargest) : null;
}
