namespace GreyBastion.Domain;

/// <summary>The tally of a season.</summary>
public sealed class PVPSeasonData : AbstractContent
{
    public int Win;
    public int Draw;
    public int Lose;
    public int Disconnect;
    public int Score;
    public int ContinueWin;
}
