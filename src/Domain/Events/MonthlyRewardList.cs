namespace GreyBastion.Domain;

/// <summary>The monthly calendar, which pays on each day on which the player comes. Missed days are lost.</summary>
public static class MonthlyRewardList
{
    private const int October = 10,
        PlainPack = 1001,
        PuzzlePack = 4001;

    private static readonly int[] octoberWeek = [1003, 1001, 1001, 1001, 1001, 1002, PuzzlePack];

    /// <summary>The pack of a day of a month, both from 1.</summary>
    public static int PackOf(int month, int day) => month == October ? octoberWeek[(day - 1) % octoberWeek.Length] : PlainPack;

    /// <summary>What a pack holds.</summary>
    public static RewardsItemClass DailyLoginRewardPack(int pack) =>
        pack switch
        {
            PuzzlePack => Rewards.Of(11054, 5),
            1003 => Rewards.Of(StaticWeaponData.GEM_ITEMID, 40),
            1002 => Rewards.Of(StaticWeaponData.GEM_ITEMID, 20),
            _ => Rewards.Of(StaticWeaponData.GEM_ITEMID, 10),
        };

    /// <summary>Whether a pack holds puzzle pieces of its item in place of the item.</summary>
    public static bool IsPuzzle(int pack) => pack == PuzzlePack;

    /// <summary>Whether today's pack is still to be claimed.</summary>
    public static bool IsReady(UserProfile profile) => LastClaim(profile) < VL_TimeUtils.Now.Date;

    /// <summary>One bit for each claimed day of this month.</summary>
    public static int ClaimedDays(UserProfile profile) =>
        LastClaim(profile) > VL_TimeUtils.Now.Date.AddDays(-VL_TimeUtils.Now.Day) ? profile.dailyLoginRewardRecord : 0;

    private static DateTime LastClaim(UserProfile profile) =>
        new(profile.userCountDown.GetValueOrDefault((int)VL_CountItem.DailyLogin_RefreshDay));
}
