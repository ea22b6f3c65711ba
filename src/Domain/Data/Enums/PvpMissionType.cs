namespace GreyBastion.Domain;

/// <summary>What a player-versus-player task counts.</summary>
public enum PvpMissionType
{
    LevelUp = 0,
    KillPlayer = 1,
    TotalBattleTime = 2,
    OneVsOneBattleTime = 3,
    DeathMatchBattleTime = 4,
    WarBattleTime = 5,
    SurvialBattleTime = 6,
    TotalWinTime = 7,
    OneVsOneWinTime = 8,
    DeathMatchWinTime = 9,
    WarWinTime = 10,
    SurvialWinTime = 11,
    CollectPvpPoint = 12,
    SpentPvpPoint = 13,
    BuyItemValue = 14,
    ReachSegment = 15,
    ReachRanking = 16,
}
