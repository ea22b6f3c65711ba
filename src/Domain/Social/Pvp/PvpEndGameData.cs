namespace GreyBastion.Domain;

/// <summary>One player's report of a finished match; -1 stands for no winner and no best player.</summary>
public sealed class PvpEndGameData
{
    public string? RoomID;
    public int WinTeam = -1;
    public long Mvp = -1;
    public int kill;
    public int death;
    public int dmg;
    public int suffer;
    public int buildTrap;
    public int MatchScore;
    public bool IUsedBoost;
    public List<long> Placing = [];
}
