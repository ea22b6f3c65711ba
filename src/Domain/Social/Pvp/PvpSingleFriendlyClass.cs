namespace GreyBastion.Domain;

/// <summary>A friendly challenge.</summary>
public sealed class PvpSingleFriendlyClass
{
    public long targetID;
}
