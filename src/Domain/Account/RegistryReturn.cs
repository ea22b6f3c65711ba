namespace GreyBastion.Domain;

/// <summary>A new player's profile and session key.</summary>
public sealed class RegistryReturn
{
    public UserProfile userProfile = new();
    public string keyStr = "";
}
