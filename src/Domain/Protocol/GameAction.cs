namespace GreyBastion.Domain;

/// <summary>A request, serialised to JSON by field name.</summary>
public class GameAction : AbstractContent
{
    public ActionType actionType;

    /// <summary>How often it has been sent.</summary>
    public int t;
}
