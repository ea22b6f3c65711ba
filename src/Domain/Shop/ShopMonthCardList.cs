namespace GreyBastion.Domain;

/// <summary>A gem card, whose gift is claimed in the shop once a day.</summary>
/// <param name="listID">The id of the card and of its pack.</param>
/// <param name="Gems">The gems of each day.</param>
public sealed record ShopMonthCardList(int listID, IReadOnlyList<int> Gems)
{
    private static readonly int[] richWeek = [120, 40, 40, 40, 40],
        week = [80, 40, 40, 40, 40];

    /// <summary>The three cards, smallest first.</summary>
    public static IReadOnlyList<ShopMonthCardList> All { get; } =
    [
        new(3001, [.. richWeek, .. week]),
        new(3002, [.. richWeek, .. week, .. week, .. week]),
        new(3003, [.. richWeek, .. week, .. richWeek, .. week, .. richWeek, .. week]),
    ];

    /// <summary>A card by id; null for other ids.</summary>
    public static ShopMonthCardList? GetMonthListByListID(int listID) => All.FirstOrDefault(card => card.listID == listID);

    /// <summary>The first day, from 0, that wasn't claimed.</summary>
    public static int NextDay(ShopMonthCardClass card) => int.TrailingZeroCount(~card.claimDays);

    /// <summary>Whether every day was claimed.</summary>
    public bool IsUsedUp(ShopMonthCardClass card) => NextDay(card) >= Gems.Count;

    /// <summary>Why a player can't claim its gift now; null when he can.</summary>
    public Refusal? WhyNoClaim(UserProfile profile) =>
        MonthCards.Running(profile, listID) is not { } card ? new(ShopTexts.CardNotOwned)
        : card.lastClaimedTime == VL_TimeUtils.Now.DayOfYear ? new Refusal(ShopTexts.ClaimedToday)
        : null;
}
