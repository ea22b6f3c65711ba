using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>The proof of an email account.</summary>
public sealed class GoogleSignInData
{
    public JsonNode? ggsiToken;
    public int platform;
}
