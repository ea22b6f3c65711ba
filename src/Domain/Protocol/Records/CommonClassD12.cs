using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>A message of two JSON values.</summary>
public sealed class CommonClassD12
{
    public JsonNode? d1;
    public JsonNode? d2;
}
