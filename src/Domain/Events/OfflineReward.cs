namespace GreyBastion.Domain;

/// <summary>What the time since the last claim pays.</summary>
public static class OfflineReward
{
    /// <summary>The minutes after which the reward stops growing.</summary>
    public const int MaxMinutes = 4320;

    private const int CoinsPerMinute = 2,
        CoinsPerExperience = 10,
        MinutesPerDraw = 200;

    private static readonly int[] materials = [7802, 9911, 9921];

    /// <summary>The time since the last claim.</summary>
    public static TimeSpan Away => VL_TimeUtils.Now - new DateTime(Stamp);

    /// <summary>The time until there is something to claim.</summary>
    public static TimeSpan Wait => TimeSpan.FromHours(1) - Away;

    /// <summary>Whether there is something to claim.</summary>
    public static bool IsReady => Wait <= TimeSpan.Zero;

    private static long Stamp => CorvinUtils.GetCountDownValue(VL_CountItem.Offline_LastTakeTime);

    /// <summary>The reward as of now; empty in the first hour. The last claim's time seeds the materials, so asking again gives the same.</summary>
    public static List<RewardsItemClass> GetOfflineReward()
    {
        if (!IsReady)
            return [];
        var (minutes, random) = ((int)Math.Min(MaxMinutes, Away.TotalMinutes), new SeededRandom((int)(Stamp % 1_000_000)));
        var draws = Enumerable.Range(0, minutes / MinutesPerDraw).Select(_ => materials[random.Range(0, materials.Length)]);
        return
        [
            Rewards.Of(StaticWeaponData.COIN_ITEMID, CoinsPerMinute * minutes),
            Rewards.Of(StaticWeaponData.EXP_ITEMID, CoinsPerMinute * minutes / CoinsPerExperience),
            .. draws.GroupBy(static id => id).Select(static same => Rewards.Of(same.Key, same.Count())),
        ];
    }

    /// <summary>Pays the reward as of now, once or twice over, and starts the time again.</summary>
    public static List<RewardsItemClass> Claim(bool twice)
    {
        var rewards = GetOfflineReward().ConvertAll(reward => Rewards.Of(reward.ID, reward.Value * (twice ? 2 : 1)));
        if (IsReady)
            CorvinUtils.SetCountDownValue(VL_CountItem.Offline_LastTakeTime, VL_TimeUtils.Now.Ticks);
        Rewards.Grant(rewards);
        return rewards;
    }
}
