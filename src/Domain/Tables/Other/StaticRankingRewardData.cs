namespace GreyBastion.Domain;

/// <summary>The rewards of a ranking's top nine.</summary>
public static class StaticRankingRewardData
{
    /// <summary>The rewards by place, the winner's first.</summary>
    public static IReadOnlyList<IReadOnlyList<RewardsItemClass>> RankingReward { get; } =
    [
        .. Enumerable
            .Range(0, 9)
            .Select(place =>
                new RewardsItemClass[]
                {
                    new() { ID = 7001, Value = 10000 - 1000 * place },
                    new() { ID = 7004, Value = 10000 - 1000 * place },
                    new() { ID = 7003, Value = 100 - 10 * place },
                }
            ),
    ];
}
