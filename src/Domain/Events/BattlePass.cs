namespace GreyBastion.Domain;

/// <summary>The weekly ladder of tiers that kills unlock, each with a free reward and one for holders of the pass.</summary>
public static class BattlePass
{
    /// <summary>The number of tiers that pay; the further ones only raise the tier number.</summary>
    public const int RewardedTiers = 17;

    private const int PassesKept = 8;

    /// <summary>Each row has the free reward and the VIP one; "even" replaces them on even days of the month.</summary>
    private const string Rows = """
        tier  rewards            even
        1     7001×1000,7003×20
        2     8101×3,7003×30
        3     8101×5,8502×1      8101×5,8508×1
        4     8501×2,8103×3      8507×2,8103×3
        5     8102×3,8103×5
        6     8102×5,8503×1      8102×5,8509×1
        7     8502×2,8104×3      8508×2,8104×3
        8     8103×3,8104×5
        9     8103×5,7003×50
        10    8503×1,8504×1      8509×1,8510×1
        11    8104×3,8105×3
        12    8104×5,8105×5
        13    8504×1,9913×100    8510×1,9913×100
        14    8105×1,9923×100
        15    8105×3,8510×1
        16    8105×5,8504×1
        17    8105×10,8515×1
        """;

    private static readonly SheetRow[] tiers = [.. Sheet.Read(Rows)];

    /// <summary>The kills that each tier takes.</summary>
    public static IReadOnlyList<int> KillRequire { get; } =
    [
        0,
        50,
        100,
        150,
        200,
        300,
        400,
        500,
        600,
        700,
        800,
        1000,
        1200,
        1400,
        1600,
        1800,
        2000,
        2400,
        2800,
        3200,
        3600,
        4000,
        4500,
        5000,
        6000,
        7000,
    ];

    /// <summary>When the running campaign ends.</summary>
    public static DateTime End => new DateTime(CorvinUtils.GetCountDownValue(VL_CountItem.Campaign_StartDay)).AddDays(7);

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>The tier reached, from 1.</summary>
    public static int GetCurrentTier() => Math.Max(1, KillRequire.Count(static kills => Profile.battlePassKill >= kills));

    /// <summary>The kills made and needed between this tier and the next; the last tier is always full.</summary>
    public static (int Kills, int Span) TierProgress()
    {
        var next = Math.Min(GetCurrentTier(), KillRequire.Count - 1);
        var span = KillRequire[next] - KillRequire[next - 1];
        return (Math.Min(span, Profile.battlePassKill - KillRequire[next - 1]), span);
    }

    /// <summary>Today's reward of a tier, counted from 0.</summary>
    public static RewardsItemClass RewardOf(int tier, bool isVip)
    {
        var isEven = VL_TimeUtils.Now.Day % 2 == 0 && tiers[tier].Text("even") != "";
        return tiers[tier].Rewards(isEven ? "even" : "rewards")[isVip ? 1 : 0];
    }

    /// <summary>Whether a tier's reward is locked, claimable or claimed.</summary>
    public static RewardState State(int tier, bool isVip) =>
        Rewards.StateOf(
            ClaimedBits(isVip).ContainBit(tier),
            Profile.battlePassKill >= KillRequire[tier] && (!isVip || Profile.haveBattlePass)
        );

    /// <summary>The number of rewards that wait.</summary>
    public static int CountReady() =>
        Enumerable
            .Range(0, RewardedTiers)
            .Sum(static tier => (State(tier, false) == RewardState.Ready ? 1 : 0) + (State(tier, true) == RewardState.Ready ? 1 : 0));

    /// <summary>Mails the free rewards that wait, before the pass ends. Those of the other row each take an ad.</summary>
    public static void MailFreeRewards()
    {
        foreach (var tier in Enumerable.Range(0, RewardedTiers).Where(static tier => State(tier, isVip: false) == RewardState.Ready))
        {
            ClaimedBits(isVip: false) |= 1 << tier;
            MailBox.SendUnclaimed(Profile, HubTexts.BattlePass, [RewardOf(tier, isVip: false)]);
        }
    }

    /// <summary>Takes the passes over that earlier versions saved in another way.</summary>
    public static void TakeOver(UserProfile profile)
    {
        if (profile.battlePassStart == 0)
            profile.battlePassStart = CorvinUtils.GetCountDownValue(VL_CountItem.Campaign_StartDay);
        if (profile.passBefore is { start: > 0 } before)
            profile.otherPasses.Add(before);
        profile.passBefore = null;
    }

    /// <summary>Starts the pass of a week, or goes on with it if a wrong clock had left it.</summary>
    /// <param name="monday">The ticks of its first day.</param>
    public static void StartWeek(UserProfile profile, long monday)
    {
        if (profile.battlePassStart == monday)
            return;
        profile.otherPasses.Add(
            new()
            {
                start = profile.battlePassStart,
                kills = profile.battlePassKill,
                claimed = profile.battlePassCurrentReward_Normal,
                claimedVip = profile.battlePassCurrentReward_VIP,
                isOwned = profile.haveBattlePass,
            }
        );
        if (profile.otherPasses.Count > PassesKept)
            profile.otherPasses.RemoveAt(0);
        var pass = profile.otherPasses.Find(pass => pass.start == monday) ?? new();
        profile.otherPasses.Remove(pass);
        (profile.battlePassStart, profile.battlePassKill, profile.haveBattlePass) = (monday, pass.kills, pass.isOwned);
        (profile.battlePassCurrentReward_Normal, profile.battlePassCurrentReward_VIP) = (pass.claimed, pass.claimedVip);
    }

    /// <summary>
    /// Goes back to the pass of an earlier week, for a clock that was ahead. If there was none, the clock is behind now, and the present
    /// pass runs on.
    /// </summary>
    public static void ReturnTo(UserProfile profile, long monday)
    {
        if (profile.otherPasses.Exists(pass => pass.start == monday))
            StartWeek(profile, monday);
    }

    /// <summary>Pays a tier's reward; null when it isn't claimable.</summary>
    public static RewardsItemClass? Claim(int tier, bool isVip)
    {
        if (State(tier, isVip) != RewardState.Ready)
            return null;
        ClaimedBits(isVip) |= 1 << tier;
        var reward = RewardOf(tier, isVip);
        Rewards.Grant(reward);
        return reward;
    }

    private static ref int ClaimedBits(bool isVip) =>
        ref isVip ? ref Profile.battlePassCurrentReward_VIP : ref Profile.battlePassCurrentReward_Normal;
}
