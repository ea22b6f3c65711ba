/*
 * Writes a value by its runtime type, calling itself for the contents of records, maps and lists.
 * RecordReader must be able to read each form chosen here, so change the two together. Visited
 * objects aren't tracked, so a record must not contain itself.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>Writes records as JSON.</summary>
internal static class RecordWriter
{
    /// <summary>
    /// Must hold the longest number, as the result of TryFormat isn't checked; long.MinValue takes
    /// 20 bytes.
    /// </summary>
    private const int MaxNumberLength = 32;

    public static void Write(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            case null:
                writer.WriteNullValue();
                break;
            case int number:
                writer.WriteNumberValue(number);
                break;
            case Enum:
                // Unboxing to int works only for enums based on int; others throw.
                writer.WriteNumberValue((int)value);
                break;
            case string text:
                writer.WriteStringValue(text);
                break;
            case bool flag:
                writer.WriteBooleanValue(flag);
                break;
            case double number:
                // JSON has no NaN or infinity, and the writer would throw on them.
                writer.WriteNumberValue(double.IsFinite(number) ? number : 0);
                break;
            case byte number:
                writer.WriteNumberValue(number);
                break;
            case float or long or uint or ulong:
                WriteAsText(writer, (IUtf8SpanFormattable)value);
                break;
            case JsonNode node:
                node.WriteTo(writer);
                break;
            case IDictionary map:
                WriteMap(writer, map);
                break;
            // Strings, JSON nodes and maps are enumerable too, so their cases must stay above this
            // one.
            case IEnumerable list:
                writer.WriteStartArray();
                foreach (var element in list)
                    Write(writer, element);
                writer.WriteEndArray();
                break;
            default:
                WriteRecord(writer, value);
                break;
        }
    }

    private static void WriteRecord(Utf8JsonWriter writer, object record)
    {
        writer.WriteStartObject();
        // Null and default values are written as well. The order is the one that RecordReader
        // tries first when it looks up keys.
        foreach (var field in RecordFields.Of(record.GetType()).All)
        {
            writer.WritePropertyName(field.Name);
            Write(writer, field.Info.GetValue(record));
        }
        writer.WriteEndObject();
    }

    private static void WriteMap(Utf8JsonWriter writer, IDictionary map)
    {
        writer.WriteStartObject();
        foreach (DictionaryEntry entry in map)
        {
            // Convert.ToString would give an enum's name, which the reader can't parse as a key.
            writer.WritePropertyName(
                entry.Key switch
                {
                    Enum => ((int)entry.Key).ToString(CultureInfo.InvariantCulture),
                    var key => Convert.ToString(key, CultureInfo.InvariantCulture)!,
                }
            );
            Write(writer, entry.Value);
        }
        writer.WriteEndObject();
    }

    private static void WriteAsText(Utf8JsonWriter writer, IUtf8SpanFormattable number)
    {
        Span<byte> text = stackalloc byte[MaxNumberLength];
        // The invariant culture keeps the decimal point the same on every machine, as the reader
        // expects.
        number.TryFormat(text, out var length, default, CultureInfo.InvariantCulture);
        writer.WriteStringValue(text[..length]);
    }
}
