using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>The common reply to a purchase or a claim: the new totals, and up to four values whose meaning depends on the request.</summary>
public sealed class MessageReturnContent
{
    public int latestGem;
    public int latestCoin;
    public JsonNode? d1;
    public JsonNode? d2;
    public JsonNode? d3;
    public JsonNode? d4;

    /// <summary>A reply with a profile's totals.</summary>
    public static MessageReturnContent Of(UserProfile profile, JsonNode? d1 = null, JsonNode? d2 = null, JsonNode? d3 = null) =>
        new()
        {
            latestGem = (int)profile.userGem,
            latestCoin = (int)profile.userCoin,
            d1 = d1,
            d2 = d2,
            d3 = d3,
        };
}
