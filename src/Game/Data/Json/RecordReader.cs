using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>Reads records from JSON: strictly, or leaving out and reporting what it can't read.</summary>
internal sealed class RecordReader(Action<string>? skipped)
{
    public void Fill(object record, JsonNode? node)
    {
        if (node is not JsonObject source)
            return;
        foreach (var field in RecordFields.Of(record.GetType()).All)
        {
            if (!source.TryGetPropertyValue(field.Name, out var item) || item == null)
                continue;
            Try(field.Name, () => field.SetValue(record, Read(field.FieldType, item)));
        }
    }

    public object? Read(Type type, JsonNode? node)
    {
        if (type == typeof(int))
            return (int)Number(node);
        if (type == typeof(string))
            return Text(node);
        if (type == typeof(bool))
            return Flag(node);
        if (type == typeof(double))
            return Number(node);
        if (type == typeof(float))
            return (float)Number(node);
        if (type == typeof(long))
            return long.Parse(Text(node) ?? "", CultureInfo.InvariantCulture);
        if (type == typeof(uint))
            return uint.Parse(Text(node) ?? "", CultureInfo.InvariantCulture);
        if (type == typeof(ulong))
            return ulong.Parse(Text(node) ?? "", CultureInfo.InvariantCulture);
        if (type == typeof(byte))
            return (byte)(int)Number(node);
        if (type.IsEnum)
            return Enum.ToObject(type, (int)Number(node));
        if (typeof(JsonNode).IsAssignableFrom(type))
            return node?.DeepClone();
        if (type.IsArray)
            return ReadArray(type.GetElementType()!, node);
        if (typeof(IList).IsAssignableFrom(type))
            return ReadList(type, node);
        if (typeof(IDictionary).IsAssignableFrom(type))
            return ReadMap(type, node);
        return ReadRecord(type, node);
    }

    private Array ReadArray(Type element, JsonNode? node)
    {
        var items = node as JsonArray ?? throw new FormatException("a list was expected");
        var array = Array.CreateInstance(element, items.Count);
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is { } item)
                Try($"[{i}]", () => array.SetValue(Read(element, item), i));
        }
        return array;
    }

    private IList ReadList(Type type, JsonNode? node)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        var element = type.GetGenericArguments()[0];
        foreach (var item in node as JsonArray ?? [])
        {
            Try($"[{list.Count}]", () =>
            {
                if (Read(element, item) is { } value)
                    list.Add(value);
            });
        }
        return list;
    }

    private IDictionary ReadMap(Type type, JsonNode? node)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        var (keyType, valueType) = (type.GetGenericArguments()[0], type.GetGenericArguments()[1]);
        foreach (var (key, item) in node as JsonObject ?? [])
        {
            Try(key, () =>
            {
                if (Read(valueType, item) is { } value)
                    map.Add(Key(keyType, key), value);
            });
        }
        return map;
    }

    private object? ReadRecord(Type type, JsonNode? node)
    {
        var record = RecordKinds.Create(type, node as JsonObject);
        if (record != null)
            Fill(record, node);
        return record;
    }

    private static object Key(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        if (type == typeof(long))
            return long.Parse(text, CultureInfo.InvariantCulture);
        var number = int.Parse(text, CultureInfo.InvariantCulture);
        return type.IsEnum ? Enum.ToObject(type, number) : number;
    }

    private void Try(string name, Action read)
    {
        if (skipped == null)
        {
            read();
            return;
        }
        try
        {
            read();
        }
        catch (Exception error)
        {
            skipped($"{name}: {error.Message}");
        }
    }

    private static string? Text(JsonNode? node) => node?.GetValueKind() switch
    {
        null => null,
        JsonValueKind.String => node.GetValue<string>(),
        _ => node.ToJsonString(),
    };

    private static double Number(JsonNode? node) =>
        double.TryParse(Text(node), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static bool Flag(JsonNode? node) => Text(node) is { Length: > 0 } text && !text.Equals("false", StringComparison.OrdinalIgnoreCase);
}
