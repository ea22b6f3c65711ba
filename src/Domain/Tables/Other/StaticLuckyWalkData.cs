namespace GreyBastion.Domain;

/// <summary>The prizes of the lucky walk.</summary>
public static class StaticLuckyWalkData
{
    private const string Rounds = """
        round  prizes
        1      8506×1,8500×1,7001×500,7802×2,9911×2,9921×2,7001×5000
        2      8506×2,8500×2,7001×1500,7802×2,9911×4,9921×4,7002×50
        3      8507×1,8501×1,8512×1,7001×3000,7802×2,9912×2,9922×2,8514×1
        4      8507×2,8501×2,8513×1,7001×4000,7802×2,9912×4,9922×4,8504×1
        5      8508×1,8502×1,8514×1,7001×5000,7802×2,9913×2,9923×2,8509×1
        """;

    /// <summary>The prizes by round; the last of each waits at the end of the board.</summary>
    public static IReadOnlyDictionary<int, IReadOnlyList<RewardsItemClass>> roundItem { get; } =
        Sheet.Read(Rounds).ToOrdered(row => row.Key, IReadOnlyList<RewardsItemClass> (row) => row.Rewards("prizes"));
}
