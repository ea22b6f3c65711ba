namespace GreyBastion.Domain;

/// <summary>Text ids of Ads.txt: the ad break.</summary>
public static class AdTexts
{
    public const int AdBreak = 5013211;
    public const int RewardIn = 5013212;
    public const int Skip = 5013213;
}
