namespace GreyBastion.Domain;

/// <summary>One level of a shop: its hit points in a raid, its effects and its upgrade cost. Needed items with id 0 are unused.</summary>
public sealed record BasementLevelData(int Hp, float effect1, float effect2, int needReputaion, IReadOnlyList<RewardsItemClass> needItem);
