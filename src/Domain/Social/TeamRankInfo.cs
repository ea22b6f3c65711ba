namespace GreyBastion.Domain;

/// <summary>A team's rank and its progress to the next.</summary>
public sealed class TeamRankInfo
{
    public StaffRankType rank;
    public int nextRankExp;
    public int rankExp;
}
