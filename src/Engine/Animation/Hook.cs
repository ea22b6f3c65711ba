using System.Collections.Concurrent;

namespace GreyBastion.Engine;

/// <summary>
/// Asks for code that runs while a state plays, and holds its values. Each kind of hook is a record of its own, and the
/// <see cref="StateHook{T}"/> for that record is the code; without one, the hook is logged once and skipped.
/// </summary>
public abstract record Hook
{
    private static readonly ConcurrentDictionary<Type, Type?> cache = new();

    internal StateHook? Make()
    {
        if (cache.GetOrAdd(GetType(), Search) is not { } type)
            return null;
        var made = (StateHook)Activator.CreateInstance(type)!;
        made.Take(this);
        return made;
    }

    private static Type? Search(Type hook)
    {
        var kind = typeof(StateHook<>).MakeGenericType(hook);
        var type = GameTypes.All.FirstOrDefault(type => type.IsSubclassOf(kind) && !type.IsAbstract);
        if (type == null)
            Debug.Log($"There is no state hook for {hook}");
        return type;
    }
}
