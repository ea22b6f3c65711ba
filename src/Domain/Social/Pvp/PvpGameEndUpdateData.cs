namespace GreyBastion.Domain;

/// <summary>The player's totals after a PvP match.</summary>
public sealed class PvpGameEndUpdateData
{
    public double coins;
    public int pvpPoint;
    public int pvpCashOverFlow;
    public int rank = -1;
    public int totalDisconnect;
    public int totalWin;
    public int totalLose;
    public int totalDraw;
    public int totalkill;
    public int totalDeath;
    public int totalDamage;
    public int totalGetHit;
    public int totalMvp;
    public int CurrentSeasonScore;
    public MultiPlayMode mode;
    public PVP_TotalModeRecordData pvpTotalModeRecord = new();
    public int Exp;
    public int PvpLevel = 1;
    public int PVP_DailyReward;
    public int PVP_WinTimes;
    public int PVP_ConWinTimes;
    public int introStep;
    public Dictionary<PvpMissionType, int> pvpMissionSaveDetailProcess = [];
}
