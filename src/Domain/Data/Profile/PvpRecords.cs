namespace GreyBastion.Domain;

/// <summary>Lifetime PvP totals.</summary>
public sealed class PVP_TotalRecordClass : AbstractContent
{
    public int TotalDisconnect;
    public int TotalWin;
    public int TotalLose;
    public int TotalDraw;
    public int TotalKill;
    public int TotalDeath;
    public int TotalAssist;
    public int TotalDamage;
    public int TotalGetHit;
    public int TotalMVP;
    public Dictionary<MultiPlayMode, PVP_TotalModeRecordData> ModeRecord = [];
    public int Exp;
    public List<int> SkillLevel = [];
    public int CurrentSeason;
    public int PvpLevel = 1;
    public int TotalRankScore;

    /// <summary>The highest rank reached this season, in any mode.</summary>
    public int HighestSegment =>
        ModeRecord.Values.Select(static mode => Math.Max(mode.CurrentSegment, mode.CurrentHighestSegment)).DefaultIfEmpty().Max();
}

/// <summary>This season and the last in one mode.</summary>
public sealed class PVP_TotalModeRecordData : AbstractContent
{
    public int HighestContinueWin;
    public int HighestScore;
    public int CurrentWin;
    public int CurrentDraw;
    public int CurrentLose;
    public int CurrentDisconnect;
    public int CurrentContinueWin;
    public int CurrentSegment;
    public int CurrentHighestSegment;
    public int CurrentScore;
    public float CurrentRank;
    public int PreviousSegment;
    public int PreviousScore;
    public float PreviousRank;
    public int getPvpRewardSeason;
}

/// <summary>Wins of the day in one mode.</summary>
public sealed class PVP_DailyRewardClass : AbstractContent
{
    public int winTimes;
    public int continueWinTimes;
    public int DailyReward;
}
