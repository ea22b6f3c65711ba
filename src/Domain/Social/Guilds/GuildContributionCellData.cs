namespace GreyBastion.Domain;

/// <summary>A row of the contribution list.</summary>
public sealed class GuildContributionCellData
{
    public long gameID;
    public int ranking;
    public string name = "";
    public int contribute;
}
