using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>A message of one JSON value.</summary>
public sealed class CommonClassD1
{
    public JsonNode? d1;
}
