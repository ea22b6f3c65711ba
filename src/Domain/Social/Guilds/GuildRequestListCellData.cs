namespace GreyBastion.Domain;

/// <summary>A player who asks to join.</summary>
public sealed class GuildRequestListCellData
{
    public long gameID;
    public int lv;
    public string name = "";
    public int power;
    public int totalScore;
}
