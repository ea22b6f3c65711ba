using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace GreyBastion.Engine;

/// <summary>
/// Names the class of a <see cref="StateHook"/> and the values of its fields. An unknown class is logged once and skipped.
/// </summary>
public sealed record Hook(string Name, params (string Field, object Value)[] Fields)
{
    private static readonly ConcurrentDictionary<string, Type?> cache = new();

    /// <summary>A bare name serves for a hook without values.</summary>
    public static implicit operator Hook(string name) => new(name);

    internal StateHook? Make()
    {
        if (cache.GetOrAdd(Name, Search) is not { } type)
            return null;
        var hook = (StateHook)Activator.CreateInstance(type)!;
        foreach (var (field, value) in Fields)
            Set(hook, field, value);
        return hook;
    }

    private static void Set(StateHook hook, string name, object value)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase;
        if (hook.GetType().GetField(name, Any) is { } field)
            field.SetValue(hook, As(field.FieldType, value));
        else if (hook.GetType().GetProperty(name, Any) is { CanWrite: true } property)
            property.SetValue(hook, As(property.PropertyType, value));
        else
            Debug.LogError($"The hook {hook.GetType().Name} has no field {name}");
    }

    private static object As(Type type, object value) =>
        type.IsEnum ? Enum.ToObject(type, value) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);

    private static Type? Search(string name)
    {
        var type = GameTypes.Find<StateHook>(name);
        if (type == null)
            Debug.Log($"There is no state hook {name}");
        return type;
    }
}
