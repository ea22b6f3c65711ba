namespace GreyBastion.Domain;

/// <summary>A request: what is asked for. It travels as JSON by its field names.</summary>
public class GameAction : AbstractContent
{
    public ActionType actionType;

    /// <summary>How often it has been sent.</summary>
    [KeptByCopies] public int t;
}
