using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>The reply to a registration: the new id in d1, its password in d2, and a compressed <see cref="RegistryReturn"/> in d5.</summary>
public sealed class RegistryReturnData
{
    public int i;
    public JsonNode? d1;
    public JsonNode? d2;
    public JsonNode? d5;
}
