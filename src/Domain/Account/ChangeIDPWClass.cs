namespace GreyBastion.Domain;

/// <summary>The request that gives a guest account an id and a password.</summary>
public sealed class ChangeIDPWClass
{
    public string id = "";
    public string pw = "";
}
