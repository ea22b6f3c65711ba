/*
 * Sorts a .NET type into one of the value kinds that the JSON code handles, and for collections
 * also resolves the layout of the elements. Of is the way in: it builds a layout once per type and
 * caches it for the whole process. RecordFields keeps one for each field, and RecordReader chooses
 * by its Kind how to read a value.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>Cached serialisation info for one type.</summary>
internal sealed class JsonTypeLayout
{
    private static readonly ConcurrentDictionary<Type, JsonTypeLayout> cache = new();

    private JsonTypeLayout(Type type)
    {
        Type = type;
        Kind = KindOf(type);
        // The last generic argument is the value type: Dictionary<int, GameStone> gets GameStone
        // as Element and int as KeyType. A record's own fields aren't resolved here, so a class
        // may hold itself without endless recursion.
        if (Kind == ValueKind.Array)
            Element = Of(type.GetElementType()!);
        else if (Kind is ValueKind.List or ValueKind.Map)
            Element = Of(type.GetGenericArguments()[^1]);
        if (Kind == ValueKind.Map)
            KeyType = type.GetGenericArguments()[0];
    }

    public Type Type { get; }

    public ValueKind Kind { get; }

    /// <summary>The element type of a collection.</summary>
    public JsonTypeLayout? Element { get; }

    /// <summary>The key type of a dictionary.</summary>
    public Type? KeyType { get; }

    public static JsonTypeLayout Of(Type type) => cache.GetOrAdd(type, static type => new JsonTypeLayout(type));

    private static ValueKind KindOf(Type type)
    {
        if (type.IsEnum)
            return ValueKind.Enum;
        if (type == typeof(int))
            return ValueKind.Int;
        if (type == typeof(long))
            return ValueKind.Long;
        if (type == typeof(uint))
            return ValueKind.UInt;
        if (type == typeof(float))
            return ValueKind.Float;
        if (type == typeof(double))
            return ValueKind.Double;
        if (type == typeof(bool))
            return ValueKind.Bool;
        if (type == typeof(string))
            return ValueKind.String;
        // Arrays implement IList too, so this test must come before the one for lists.
        if (type.IsArray)
            return ValueKind.Array;
        if (typeof(JsonNode).IsAssignableFrom(type))
            return ValueKind.Node;
        if (typeof(IList).IsAssignableFrom(type))
            return ValueKind.List;
        return typeof(IDictionary).IsAssignableFrom(type) ? ValueKind.Map : ValueKind.Record;
    }
}

/// <summary>The kinds of value that records hold.</summary>
internal enum ValueKind
{
    Record,
    Int,
    Long,
    UInt,
    Float,
    Double,
    Bool,
    String,
    Enum,
    Array,
    List,
    Map,
    Node,
}
