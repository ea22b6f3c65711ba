namespace GreyBastion.Domain;

/// <summary>The weekly board game: a ring of squares with prizes, and a final prize for going round.</summary>
public static class LuckyWalk
{
    /// <summary>The ring is short enough for a week's rolls to get round it more often than not.</summary>
    public const int Squares = 10;

    /// <summary>The week's free rolls, and those that take an ad.</summary>
    public const int FREEROLLTIMES = 3,
        ADSROLLTIMES = 3;

    private const int MaxMove = 3;

    /// <summary>The rolls left this week.</summary>
    public static int RollsLeft => Math.Max(0, FREEROLLTIMES + ADSROLLTIMES - Profile.luckyWalkDrawTimes);

    /// <summary>The rolls left that take no ad.</summary>
    public static int FreeRollsLeft => Math.Max(0, RollsLeft - ADSROLLTIMES);

    /// <summary>The square that the warrior stands on.</summary>
    public static int Step => Profile.currentLuckyWalkStep is > 0 and < Squares and var step ? step : 0;

    /// <summary>When the rolls come back.</summary>
    public static DateTime NextReset => new DateTime(CorvinUtils.GetCountDownValue(VL_CountItem.LastWeekOpen)).AddDays(7);

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>The prize of each square, null for an empty one, and then the final prize; made when the profile has no board.</summary>
    public static RewardsItemClass?[] Board(IRandom random)
    {
        var stored = Profile.currentLuckyWalkRoundGameItem;
        if (stored.Count != Squares + 1)
            MakeBoard(random);
        return
        [
            .. Enumerable
                .Range(0, Squares + 1)
                .Select(square =>
                    stored.GetValueOrDefault(square) is { itemId: > 0 } item ? Rewards.Of(item.itemId, item.carryNumber) : null
                ),
        ];
    }

    /// <summary>Rolls, moves and pays at once, and starts the next round at the end of the board; null without a roll left.</summary>
    public static (int From, int To, RewardsItemClass? Prize)? Roll(IRandom random)
    {
        if (RollsLeft == 0)
            return null;
        var (board, from) = (Board(random), Step);
        var to = Math.Min(Squares, from + random.Range(1, MaxMove + 1));
        Profile.luckyWalkDrawTimes++;
        Profile.currentLuckyWalkStep = to;
        if (to == Squares)
        {
            Profile.currentLuckyWalkRound++;
            MakeBoard(random);
        }
        Rewards.Grant(board[to] is { } prize ? [prize] : Array.Empty<RewardsItemClass>());
        return (from, to, board[to]);
    }

    private static void MakeBoard(IRandom random)
    {
        var round = Profile.currentLuckyWalkRound = Math.Clamp(Profile.currentLuckyWalkRound, 1, StaticLuckyWalkData.roundItem.Count);
        var (prizes, board) = (StaticLuckyWalkData.roundItem[round], Profile.currentLuckyWalkRoundGameItem);
        board.Clear();
        for (var square = 0; square < Squares; square++)
            board[square] =
                square == 0 || square == Step || random.Range(0, 2) == 0
                    ? new GameItem()
                    : ItemOf(prizes[random.Range(0, prizes.Count - 2)]);
        board[Squares] = ItemOf(prizes[^1]);
        SaveDataManager.SaveUserProfile_Locally();

        static GameItem ItemOf(RewardsItemClass prize) => GameItem.CreateItem(prize.ID, prize.Value);
    }
}
