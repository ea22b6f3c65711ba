namespace GreyBastion.Domain;

/// <summary>One level of a shop: its strength in a raid, what it does, and what reaching it takes. Of the five things needed, those with id 0 are none.</summary>
public sealed record BasementLevelData(int Hp, float effect1, float effect2, int needReputaion, IReadOnlyList<RewardsItemClass> needItem);
