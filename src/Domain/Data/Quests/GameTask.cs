namespace GreyBastion.Domain;

/// <summary>One objective: so many of this enemy, item or object.</summary>
public sealed class GameTask : AbstractContent
{
    public int gameTaskReqId;
    public int gameTaskReqNumber;
}
