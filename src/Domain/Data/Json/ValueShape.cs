using System.Collections;
using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>What kind of value a type holds, looked up once for each type.</summary>
internal sealed class ValueShape
{
    private static readonly ConcurrentDictionary<Type, ValueShape> known = new();

    private ValueShape(Type type)
    {
        Type = type;
        Kind = KindOf(type);
        if (Kind == ValueKind.Array)
            Element = Of(type.GetElementType()!);
        else if (Kind is ValueKind.List or ValueKind.Map)
            Element = Of(type.GetGenericArguments()[^1]);
        if (Kind == ValueKind.Map)
            KeyType = type.GetGenericArguments()[0];
    }

    public Type Type { get; }

    public ValueKind Kind { get; }

    /// <summary>What a collection holds.</summary>
    public ValueShape? Element { get; }

    /// <summary>What a map is keyed by.</summary>
    public Type? KeyType { get; }

    public static ValueShape Of(Type type) => known.GetOrAdd(type, static type => new ValueShape(type));

    private static ValueKind KindOf(Type type)
    {
        if (type.IsEnum)
            return ValueKind.Member;
        if (type == typeof(int))
            return ValueKind.Int;
        if (type == typeof(long))
            return ValueKind.Long;
        if (type == typeof(uint))
            return ValueKind.Unsigned;
        if (type == typeof(float))
            return ValueKind.Float;
        if (type == typeof(double))
            return ValueKind.Double;
        if (type == typeof(bool))
            return ValueKind.Flag;
        if (type == typeof(string))
            return ValueKind.Text;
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
    Record, Int, Long, Unsigned, Float, Double, Flag, Text, Member, Array, List, Map, Node,
}
