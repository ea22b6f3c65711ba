using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>
/// The fields of one record class, in the order in which they are written: its own first, then the inherited ones that they don't hide.
/// </summary>
internal sealed class RecordFields
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, RecordFields> cache = new();

    private readonly Dictionary<string, int> indexByName;

    private RecordFields(Type type)
    {
        var all = new List<RecordField>();
        indexByName = [];
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            foreach (var field in level.GetFields(Declared).OrderBy(static field => field.MetadataToken))
            {
                var name = KeyOf(field);
                var isInherited =
                    !field.IsPrivate || level.GetProperty(name, Declared) is { GetMethod.IsPrivate: false } && name != field.Name;
                if ((level == type || isInherited) && indexByName.TryAdd(name, all.Count))
                    all.Add(
                        new(
                            field,
                            JsonTypeLayout.Of(field.FieldType),
                            JsonEncodedText.Encode(name),
                            field.IsDefined(typeof(KeptByCopiesAttribute))
                        )
                    );
            }
        }
        All = [.. all];
    }

    /// <summary>Every serialised field.</summary>
    public RecordField[] All { get; }

    /// <summary>The cached fields of a class.</summary>
    public static RecordFields Of(Type type) => cache.GetOrAdd(type, static type => new RecordFields(type));

    /// <summary>
    /// The index of the field that a JSON key names, or -1. Keys usually come in order, so the next index is tried first.
    /// </summary>
    public int Find(JsonProperty key, int next)
    {
        if (next < All.Length && key.NameEquals(All[next].Name.EncodedUtf8Bytes))
            return next;
        return indexByName.GetValueOrDefault(key.Name, -1);
    }

    /// <summary>Copies the fields of this class; see <see cref="AbstractContent.copyFrom"/>.</summary>
    public void Copy(AbstractContent source, AbstractContent target)
    {
        foreach (var field in All)
        {
            if (!field.IsKeptByCopies)
                Copy(field.Info, source, target);
        }
    }

    /// <summary>The compiler names the field behind a property or parameter X "&lt;X&gt;…"; its key is X.</summary>
    private static string KeyOf(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    private static void Copy(FieldInfo field, AbstractContent source, AbstractContent target)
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

    private static object? Duplicate(object? value, Type declared)
    {
        if (value is not AbstractContent record)
            return value;
        var copy =
            declared == typeof(GameItem)
                ? GameItem.OfKind(((GameItem)record).itemType)
                : (AbstractContent)Activator.CreateInstance(record.GetType())!;
        copy.copyFrom(record);
        return copy;
    }
}

/// <summary>One field and its JSON key.</summary>
internal sealed record RecordField(FieldInfo Info, JsonTypeLayout Shape, JsonEncodedText Name, bool IsKeptByCopies);
