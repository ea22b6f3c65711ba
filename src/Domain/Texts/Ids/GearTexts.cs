namespace GreyBastion.Domain;

/// <summary>Text ids of Gear.txt: bags, gear, runes and fusing.</summary>
public static class GearTexts
{
    public const int Received = 7108;
    public const int ItemAndCount = 7333;
    public const int NewEmote = 200412;
    public const int PvpPoints = 201623;
    public const int Card = 6807;
    public const int Blueprint = 99999;
}
