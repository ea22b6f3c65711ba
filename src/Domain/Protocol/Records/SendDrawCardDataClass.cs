namespace GreyBastion.Domain;

/// <summary>A request to draw cards.</summary>
public sealed class SendDrawCardDataClass
{
    public GameValueType valueType;
    public int drawCount;
}
