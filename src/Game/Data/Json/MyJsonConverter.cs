using System.Collections;
using System.Globalization;
using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>
/// Turns records into JSON objects whose keys are their field names, and back. The save, the requests and the replies share this form:
/// floats, longs and unsigned numbers travel as text, enumerations as numbers, also where they are keys.
/// </summary>
public static class MyJsonConverter
{
    /// <summary>A record as a JSON object.</summary>
    public static JsonObject ClassToJson(object record)
    {
        var node = new JsonObject();
        foreach (var field in RecordFields.Of(record.GetType()).All)
            node[field.Name] = ToJson(field.GetValue(record));
        return node;
    }

    /// <summary>Any value that records hold, collections too.</summary>
    public static JsonNode? ToJson(object? value) => value switch
    {
        null => null,
        int number => JsonValue.Create(number),
        string text => JsonValue.Create(text),
        bool flag => JsonValue.Create(flag),
        Enum member => JsonValue.Create(Convert.ToInt32(member, CultureInfo.InvariantCulture)),
        double number => JsonValue.Create(double.IsFinite(number) ? number : 0),
        byte number => JsonValue.Create((int)number),
        float or long or uint or ulong => JsonValue.Create(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture)),
        JsonNode node => node.DeepClone(),
        IDictionary map => FromMap(map),
        IEnumerable list => new JsonArray([.. list.Cast<object?>().Select(ToJson)]),
        _ => ClassToJson(value),
    };

    /// <summary>
    /// Fills a record from the keys that name its fields; the others keep their values. A value that can't be read is an error,
    /// unless <paramref name="skipped"/> takes note of it: then only that value is left out.
    /// </summary>
    public static void JsonToClass(object record, JsonNode? node, Action<string>? skipped = null) => new RecordReader(skipped).Fill(record, node);

    /// <summary>Reads one value of the given type.</summary>
    public static object? ToTargetType(Type type, JsonNode? node) => new RecordReader(null).Read(type, node);

    private static JsonObject FromMap(IDictionary map)
    {
        var node = new JsonObject();
        foreach (DictionaryEntry entry in map)
            node[KeyText(entry.Key)] = ToJson(entry.Value);
        return node;
    }

    private static string KeyText(object key) => key is Enum
        ? Convert.ToInt32(key, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture)
        : Convert.ToString(key, CultureInfo.InvariantCulture)!;
}
