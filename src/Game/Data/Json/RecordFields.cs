using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace GreyBastion.Game;

/// <summary>The fields of one record class, in the order in which they are written: its own first, then those it inherits.</summary>
public sealed class RecordFields
{
    private static readonly ConcurrentDictionary<Type, RecordFields> known = new();

    private readonly FieldInfo[] copied;

    private RecordFields(Type type)
    {
        var all = new List<FieldInfo>();
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            all.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(field => level == type || !field.IsPrivate)
                .OrderBy(field => field.MetadataToken));
        }
        All = [.. all];
        copied = [.. all.Where(field => !field.IsDefined(typeof(KeptByCopiesAttribute)))];
    }

    /// <summary>Every field that travels.</summary>
    public IReadOnlyList<FieldInfo> All { get; }

    /// <summary>The fields of a class, looked up once.</summary>
    public static RecordFields Of(Type type) => known.GetOrAdd(type, static type => new RecordFields(type));

    internal void Copy(AbstractContent source, AbstractContent target)
    {
        foreach (var field in copied)
        {
            switch (field.GetValue(source))
            {
                case IDictionary entries when field.GetValue(target) is IDictionary own:
                    var valueType = field.FieldType.GetGenericArguments()[1];
                    foreach (DictionaryEntry entry in entries)
                        own[entry.Key] = Duplicate(entry.Value, valueType);
                    break;
                case IList entries when field.GetValue(target) is IList { IsFixedSize: false } own:
                    var elementType = field.FieldType.GetGenericArguments()[0];
                    foreach (var entry in entries)
                        own.Add(Duplicate(entry, elementType));
                    break;
                case var value:
                    field.SetValue(target, value);
                    break;
            }
        }
    }

    private static object? Duplicate(object? value, Type declared)
    {
        if (value is not AbstractContent record)
            return value;
        var copy = declared == typeof(GameItem) ? GameItem.OfKind(((GameItem)record).itemType) : (AbstractContent)Activator.CreateInstance(record.GetType())!;
        copy.copyFrom(record);
        return copy;
    }
}
