namespace GreyBastion.Domain;

/// <summary>A pack that, once bought, pays gems at every fifth level.</summary>
/// <param name="PackId">The real-money pack.</param>
/// <param name="ClaimId">The shop pack that each claim pays.</param>
/// <param name="FromLevel">The level from which it is sold, and of its first claim.</param>
public sealed record LevelPack(int PackId, int ClaimId, int FromLevel)
{
    private const int Step = 5,
        Span = 50;

    /// <summary>The three packs, smallest first. The largest starts early, so that its last claim comes with the highest level.</summary>
    public static IReadOnlyList<LevelPack> All { get; } = [new(1101, 120003, 0), new(1102, 120004, 50), new(1103, 120005, 40)];

    /// <summary>The level of its last claim.</summary>
    public int UntilLevel => Math.Min(FromLevel + Span, CommonUtil.MaxLevelWarrior);

    /// <summary>The level pack that a real-money pack opens.</summary>
    public static LevelPack Of(int packId) => All.First(pack => pack.PackId == packId);

    /// <summary>The level pack that pays a shop pack; null when there is none.</summary>
    public static LevelPack? Paying(int claimId) => All.FirstOrDefault(pack => pack.ClaimId == claimId);

    /// <summary>The number of claims that a player has made.</summary>
    public ref int Claims(UserProfile profile) =>
        ref PackId == 1101
            ? ref profile.levelPackSmallCount
            : ref PackId == 1102 ? ref profile.levelPackMediumCount : ref profile.levelPackLargeCount;

    /// <summary>The level of a player's next claim.</summary>
    public int NextLevel(UserProfile profile) => FromLevel + Step * Claims(profile);

    /// <summary>How many claims are due to a player who can claim.</summary>
    public int Due(UserProfile profile) =>
        (Math.Min(UntilLevel, CommonUtil.HighestLevelOf(profile.userWarriorMap[1])) - NextLevel(profile)) / Step + 1;

    /// <summary>Why a player can't claim now; null when he can.</summary>
    public Refusal? WhyNoClaim(UserProfile profile) =>
        !RealMoneyPacks.GetTargetItemInfo(PackId)!.IsOwned(profile) ? Refusal.Failed
        : NextLevel(profile) > UntilLevel ? new(ShopTexts.Claimed)
        : NextLevel(profile) > CommonUtil.HighestLevelOf(profile.userWarriorMap[1]) ? new Refusal(ShopTexts.LevelTooLow)
        : null;
}
