using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>The reply to a login: a compressed <see cref="LoginReturnData"/>.</summary>
public sealed class JsonNodeData
{
    public JsonNode? jn;
}
