namespace GreyBastion.Domain;

/// <summary>An invitation to another match.</summary>
public sealed class PlayAgainInvitation
{
    public MultiPlayMode mode;
    public List<long> gids = [];
}
