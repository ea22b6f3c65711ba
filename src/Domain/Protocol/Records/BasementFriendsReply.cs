using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>The friends to show in the basement.</summary>
public sealed class BasementFriendsReply
{
    /// <summary>The friends who are online; each is an array with the name at index 1.</summary>
    public JsonNode? on = new JsonArray();
}
