namespace GreyBastion.Fight;

/// <summary>One notice of the battle banner.</summary>
/// <param name="isGlobalMessage">Whether it is about others; otherwise it is the player's own, with a score line.</param>
/// <param name="teamID">Whether the one who acted is on the player's team.</param>
/// <param name="score">Good news from 0 up.</param>
/// <param name="streamKill">The length of a kill streak, from 2 to 5; 0 for every other kind.</param>
public sealed record PVPQueueNotice(
    PVP_MidPopupTextType noticeType,
    bool isGlobalMessage = false,
    bool teamID = false,
    int score = 0,
    int streamKill = 0,
    string killer = "",
    string victim = "",
    int trapType = 0
);
