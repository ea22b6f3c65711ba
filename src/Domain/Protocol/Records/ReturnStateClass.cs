namespace GreyBastion.Domain;

/// <summary>Whether a request succeeded.</summary>
public sealed class ReturnStateClass
{
    public bool status;
}
