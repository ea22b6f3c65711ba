using System.Buffers;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>
/// Turns records into JSON objects whose keys are their field names, and back. The save, the requests and the replies share this form:
/// floats, longs and unsigned numbers travel as text, enumerations as numbers, also where they are keys.
/// </summary>
public static class MyJsonConverter
{
    /// <summary>A record, or any value that records hold, as JSON text in UTF-8.</summary>
    public static ReadOnlyMemory<byte> ToUtf8(object? value)
    {
        var text = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(text))
            RecordWriter.Write(writer, value);
        return text.WrittenMemory;
    }

    /// <summary>A record, or any value that records hold, as a JSON tree.</summary>
    public static JsonNode? ClassToJson(object? value) => JsonNode.Parse(ToUtf8(value).Span);

    /// <summary>
    /// Fills a record from the keys that name its fields; the others keep their values. A value that can't be read is an error,
    /// unless <paramref name="skipped"/> takes note of it: then only that value is left out.
    /// </summary>
    public static void JsonToClass(object record, JsonElement json, Action<string>? skipped = null) => new RecordReader(skipped).Fill(record, json);

    /// <inheritdoc cref="JsonToClass(object, JsonElement, Action{string})"/>
    public static void JsonToClass(object record, JsonNode? json) => JsonToClass(record, JsonSerializer.SerializeToElement(json));

    /// <inheritdoc cref="JsonToClass(object, JsonElement, Action{string})"/>
    public static void JsonToClass(object record, ReadOnlyMemory<byte> utf8, Action<string>? skipped = null)
    {
        using var json = JsonDocument.Parse(utf8);
        JsonToClass(record, json.RootElement, skipped);
    }
}
