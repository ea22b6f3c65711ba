namespace GreyBastion.Domain;

/// <summary>The proof of a social account.</summary>
public sealed class FacebookLinkingData
{
    public string user_id = "";
    public string access_token = "";
}
