namespace GreyBastion.Domain;

/// <summary>A request to change the cards of a team.</summary>
public sealed class SendChangeCardSetDataClass
{
    public int currentTeam;
    public Dictionary<int, int> teamCardIds = [];
}
