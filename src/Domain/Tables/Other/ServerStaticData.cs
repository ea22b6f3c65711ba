namespace GreyBastion.Domain;

/// <summary>Constants shared by the game and its server.</summary>
public static class ServerStaticData
{
    public const int RankTopLimitNumber = 500;
    public const float GetRankScoreTopXInterval = 1800;
    public const float AbnormalDisconnectCountTime = 3600;
    public const float AbnormalDisconnectOfflineCountTime = 1800;
    public const int NoActionTimeoutInterval = 5400;

    public const DayOfWeek PvpAndCoopRefreshDay = DayOfWeek.Friday;
    public const int PvpEndGameWaitSeconds = 5;
    public const int PVPSegmentWidth = 300;
    public const int NoOfPVPSegments = 23;
    public const int EatChiTeamNumbers = 8;
    public const int PVPCoinCost = 100;
    public const int PVPTicketRequired = 1;
    public const int PVPMatchWaitTimeSec = 5;

    public const int RequiredGemsForCreateGuild = 100;
    public const int MaintenanceGiftIntervalDays = 7;
    public const int ActionPointsPerMinute = 150;

    public const string DefaultPlayerName = "player";
    public const int MaxNameLength = 16;
    public const int AllowSayIntervalSec = 10;

    private static readonly int[] emojiRanks =
    [
        2,
        2,
        1,
        5,
        3,
        1,
        4,
        4,
        5,
        2,
        1,
        4,
        3,
        1,
        5,
        3,
        1,
        1,
        3,
        2,
        2,
        3,
        4,
        2,
        4,
        5,
        1,
        2,
        5,
        5,
        5,
        4,
        3,
        3,
        2,
        1,
        4,
        5,
        3,
        4,
    ];

    /// <summary>The maximum number of players in a team.</summary>
    public static int PVPModeTeamPlayerMaxNumber(MultiPlayMode mode) =>
        mode switch
        {
            MultiPlayMode.Pvp_OneOnOne or MultiPlayMode.Pvp_DeathMatch => 1,
            MultiPlayMode.Pvp_EatChicken => 2,
            MultiPlayMode.Pvp_AttackDefence or MultiPlayMode.Coop_Mission => 4,
            _ => 0,
        };

    /// <summary>The players in one match.</summary>
    public static int PVPModePlayerNumber(MultiPlayMode mode) =>
        mode switch
        {
            MultiPlayMode.Pvp_OneOnOne => 2,
            MultiPlayMode.Pvp_EatChicken => 16,
            MultiPlayMode.Pvp_DeathMatch or MultiPlayMode.Pvp_AttackDefence => 8,
            MultiPlayMode.Coop_Mission => 4,
            _ => 0,
        };

    /// <summary>The rank of an emote, from 1 to 5.</summary>
    public static int getEmojiRank(int index) => index >= 0 && index < emojiRanks.Length ? emojiRanks[index] : 1;
}
