namespace GreyBastion.Domain;

/// <summary>Text ids of Growth.txt: levels, skills, cards, the base and followers.</summary>
public static class GrowthTexts
{
    public const int PointsToSpend = 2018;
}
