using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>A push from the server: its kind and its data.</summary>
public sealed class ServerEmit
{
    public ServerEmitType t;
    public JsonNode? d;
}
