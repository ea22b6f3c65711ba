using System.Buffers;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Unicode;

namespace GreyBastion.Domain;

/// <summary>
/// Serialises records to JSON objects keyed by field name, and back. Saves, requests and replies share this format: floats, longs and
/// unsigned numbers are written as strings, enums as numbers, also as keys.
/// </summary>
public static partial class MyJsonConverter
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

    /// <summary>A new record, filled from a JSON tree.</summary>
    public static T Read<T>(JsonNode? json)
        where T : class, new()
    {
        var record = new T();
        JsonToClass(record, json);
        return record;
    }

    /// <summary>Fills a record from outside data. It throws unless the data names one of the fields and each value is of its field's kind.</summary>
    public static T FillChecked<T>(T record, JsonNode? json)
        where T : class
    {
        var (element, fields) = (JsonSerializer.SerializeToElement(json), RecordFields.Of(record.GetType()));
        if (element.ValueKind != JsonValueKind.Object || !element.EnumerateObject().Any(key => fields.Find(key, 0) >= 0))
            throw new FormatException($"The data holds no field of {record.GetType().Name}");
        new RecordReader(null, checksKinds: true).Fill(record, element);
        return record;
    }

    /// <summary>
    /// Fills a record's fields from matching keys; other fields keep their values. An unreadable value throws, unless
    /// <paramref name="skipped"/> is given: then it is reported there and skipped.
    /// </summary>
    public static void JsonToClass(object record, JsonElement json, Action<string>? skipped = null) =>
        new RecordReader(skipped).Fill(record, json);

    /// <inheritdoc cref="JsonToClass(object, JsonElement, Action{string})"/>
    public static void JsonToClass(object record, JsonNode? json) => JsonToClass(record, JsonSerializer.SerializeToElement(json));

    /// <inheritdoc cref="JsonToClass(object, JsonElement, Action{string})"/>
    public static void JsonToClass(object record, ReadOnlyMemory<byte> utf8, Action<string>? skipped = null)
    {
        // The parser finds invalid characters only when a name or text is read, and then throws another kind of exception.
        if (!Utf8.IsValid(utf8.Span))
            throw new JsonException("The text is not valid UTF-8.");
        using var json = JsonDocument.Parse(utf8);
        try
        {
            JsonToClass(record, json.RootElement, skipped);
        }
        catch (InvalidOperationException error)
        {
            throw new JsonException(error.Message, error);
        }
    }
}
