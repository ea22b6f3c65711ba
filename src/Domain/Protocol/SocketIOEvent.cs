using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>An event from the server.</summary>
public sealed record SocketIOEvent(string name, JsonNode? data = null)
{
    /// <summary>The payload as a record, filled by field name.</summary>
    public T Read<T>()
        where T : class, new() => MyJsonConverter.Read<T>(data);

    /// <summary>A number in the payload, which may arrive as a float or as text; null when the key is missing.</summary>
    public int? Number(string key) =>
        (data as JsonObject)?[key] is { } value ? (int)CommonFunctions.ParseFloatString2Value(value.ToString()) : null;
}
