namespace GreyBastion.Domain;

/// <summary>An account id and its password; both are empty for a new guest.</summary>
public sealed class UserData
{
    public string userId = "";
    public string pw = "";
}
