/*
 * Turns JSON elements into field values, driven by the layouts in RecordFields. Fill matches the
 * keys of an object to fields, and Read converts one value, calling itself for elements and Fill
 * for nested records. Errors are handled at the nearest field, list element or map entry: with a
 * listener only that piece is lost, without one the exception ends the whole read. The reader
 * keeps no state between calls beyond its two parameters.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>Reads records from JSON: strictly, or leaving out and reporting what it can't read.</summary>
/// <param name="skipped">Hears of each value that is left out.</param>
/// <param name="checksKinds">Whether a value of the wrong kind throws, where it would read as zero or empty.</param>
internal sealed class RecordReader(Action<string>? skipped, bool checksKinds = false)
{
    public void Fill(object record, JsonElement json)
    {
        if (json.ValueKind != JsonValueKind.Object)
            return;
        var fields = RecordFields.Of(record.GetType());
        var next = 0;
        foreach (var item in json.EnumerateObject())
        {
            var index = fields.Find(item, next);
            if (index < 0)
            {
                skipped?.Invoke($"{item.Name}: {record.GetType().Name} has no such field");
                continue;
            }
            // Data in field order thus matches at the first try; an unknown key leaves the guess
            // where it was.
            next = index + 1;
            // A null leaves the field as it is, so a collection created by its initialiser stays
            // usable.
            if (item.Value.ValueKind == JsonValueKind.Null)
                continue;
            var field = fields.All[index];
            try
            {
                // Collections are replaced by new ones, not merged into those that the record
                // holds.
                field.Info.SetValue(record, Read(field.Shape, item.Value));
            }
            catch (Exception error) when (Skip(field.Info.Name, error)) { }
        }
    }

    private object? Read(JsonTypeLayout shape, JsonElement json)
    {
        // Without a listener such a value reads as zero or empty; with one it is reported like any other unreadable value.
        if ((skipped != null || (checksKinds && json.ValueKind != JsonValueKind.Null)) && !Fits(shape.Kind, json))
            throw new FormatException($"a JSON {json.ValueKind} can't be read as {shape.Kind}");
        switch (shape.Kind)
        {
            case ValueKind.Int:
                return ReadInt(json);
            case ValueKind.Enum:
                return Enum.ToObject(shape.Type, ReadInt(json));
            case ValueKind.Float:
                return (float)ReadDouble(json);
            case ValueKind.Double:
                return ReadDouble(json);
            case ValueKind.Bool:
                return ReadBool(json);
            case ValueKind.String:
                return ReadString(json);
            case ValueKind.Long:
                // Accepts 123 as well as "123". Unlike the int case there is no fallback to zero:
                // empty or malformed text throws.
                return long.Parse(ReadString(json) ?? "", CultureInfo.InvariantCulture);
            case ValueKind.UInt:
                return uint.Parse(ReadString(json) ?? "", CultureInfo.InvariantCulture);
            case ValueKind.Node:
                // Parsing the raw text again gives a tree of its own, which outlives the
                // JsonDocument that the caller disposes.
                return JsonNode.Parse(json.GetRawText());
            case ValueKind.Array:
                return ReadArray(shape.Element!, json);
            case ValueKind.List:
                return ReadList(shape, json);
            case ValueKind.Map:
                return ReadMap(shape, json);
            default:
                var record = RecordFactory.Create(shape.Type, json);
                if (record != null)
                    Fill(record, json);
                return record;
        }
    }

    /// <summary>
    /// Covers only the kinds that would otherwise turn silently into zero or empty; arrays, longs
    /// and unsigned numbers throw by themselves when read. Numeric text fits too, so "12.5" passes
    /// for an int and is read as 12.
    /// </summary>
    private static bool Fits(ValueKind kind, JsonElement json) =>
        kind switch
        {
            ValueKind.Record or ValueKind.Map => json.ValueKind == JsonValueKind.Object,
            ValueKind.List => json.ValueKind == JsonValueKind.Array,
            ValueKind.Int or ValueKind.Enum or ValueKind.Float or ValueKind.Double => json.ValueKind == JsonValueKind.Number
                || double.TryParse(ReadString(json), NumberStyles.Float, CultureInfo.InvariantCulture, out _),
            _ => true,
        };

    private Array ReadArray(JsonTypeLayout element, JsonElement json)
    {
        var items = json.ValueKind == JsonValueKind.Array ? json.GetArrayLength() : throw new FormatException("a list was expected");
        var array = Array.CreateInstance(element.Type, items);
        for (var i = 0; i < items; i++)
        {
            // A null keeps the default value in its slot, so length and positions match the JSON.
            // Elements aren't caught one by one: an unreadable one fails the whole array.
            if (json[i].ValueKind != JsonValueKind.Null)
                array.SetValue(Read(element, json[i]), i);
        }
        return array;
    }

    private IList ReadList(JsonTypeLayout shape, JsonElement json)
    {
        var list = (IList)Activator.CreateInstance(shape.Type)!;
        if (json.ValueKind != JsonValueKind.Array)
            return list;
        foreach (var item in json.EnumerateArray())
        {
            try
            {
                // Nulls, such as events of unknown kind, and skipped values leave no gap:
                // [1,"x",2] read as ints with a listener gives [1,2] and a report for "[1]".
                if (Read(shape.Element!, item) is { } value)
                    list.Add(value);
            }
            catch (Exception error) when (Skip($"[{list.Count}]", error)) { }
        }
        return list;
    }

    private IDictionary ReadMap(JsonTypeLayout shape, JsonElement json)
    {
        var map = (IDictionary)Activator.CreateInstance(shape.Type)!;
        if (json.ValueKind != JsonValueKind.Object)
            return map;
        foreach (var item in json.EnumerateObject())
        {
            try
            {
                // Add throws on a repeated key, so the first entry wins when there is a listener:
                // {"1":5,"01":6} with int keys keeps 5 and reports "01".
                if (Read(shape.Element!, item.Value) is { } value)
                    map.Add(ParseKey(shape.KeyType!, item.Name), value);
            }
            catch (Exception error) when (Skip(item.Name, error)) { }
        }
        return map;
    }

    /// <summary>Reports an unreadable value; without a listener the exception propagates.</summary>
    private bool Skip(string name, Exception error)
    {
        // Runs inside exception filters: returning false means the exception is never caught there
        // and keeps its stack trace.
        skipped?.Invoke($"{name}: {error.Message}");
        return skipped != null;
    }

    private static object ParseKey(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        if (type == typeof(long))
            return long.Parse(text, CultureInfo.InvariantCulture);
        // Enum keys are expected as numbers, as RecordWriter writes them. They must be boxed as
        // the enum type, because the non-generic Add rejects a key of another type.
        var number = int.Parse(text, CultureInfo.InvariantCulture);
        return type.IsEnum ? Enum.ToObject(type, number) : number;
    }

    private static string? ReadString(JsonElement json) =>
        json.ValueKind switch
        {
            JsonValueKind.Null or JsonValueKind.Undefined => null,
            JsonValueKind.String => json.GetString(),
            _ => json.GetRawText(),
        };

    /// <summary>
    /// Fractions and exponents take the detour through double and are cut toward zero: 3.9 gives 3,
    /// and 1e3 gives 1000. Text that is no number gives 0.
    /// </summary>
    public static int ReadInt(JsonElement json) =>
        json.ValueKind == JsonValueKind.Number && json.TryGetInt32(out var number) ? number : (int)ReadDouble(json);

    private static double ReadDouble(JsonElement json)
    {
        if (json.ValueKind == JsonValueKind.Number)
            return json.GetDouble();
        return double.TryParse(ReadString(json), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// <summary>
    /// Null, empty text and "false" in any casing are false; other text counts as true.
    /// </summary>
    private static bool ReadBool(JsonElement json) =>
        json.ValueKind switch
        {
            JsonValueKind.True => true,
            JsonValueKind.False => false,
            _ => ReadString(json) is { Length: > 0 } text && !text.Equals("false", StringComparison.OrdinalIgnoreCase),
        };
}
