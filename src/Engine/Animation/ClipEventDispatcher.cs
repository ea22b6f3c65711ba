/*
 * Turns a clip event into a method call on a component. On the first event for a component type,
 * Search walks its class hierarchy for marked methods, and Bind picks a wrapper by each method's
 * parameter. The wrappers give all methods one delegate shape, so later events need only two
 * dictionary lookups. Types without marked methods are cached too, with an empty table.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace GreyBastion.Engine;

/// <summary>Finds the methods that are marked for clip events, cached as delegates per component type.</summary>
internal static class ClipEventDispatcher
{
    /// <summary>
    /// Keyed by the component's runtime type, then by event key. The tables aren't changed once
    /// Search has returned them.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Dictionary<Enum, Action<Behaviour, ClipEvent>>> cache = new();

    /// <summary>Calls the marked method on a component, if it has one.</summary>
    public static void Call(Behaviour component, ClipEvent clipEvent)
    {
        if (cache.GetOrAdd(component.GetType(), Search).TryGetValue(clipEvent.Key, out var call))
            call(component, clipEvent);
    }

    private static Dictionary<Enum, Action<Behaviour, ClipEvent>> Search(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var calls = new Dictionary<Enum, Action<Behaviour, ClipEvent>>();
        // Goes from the derived class to its bases, asking each for its own methods, as private
        // ones of a base aren't listed on the derived type. TryAdd keeps the first find, so a
        // derived class's method wins over a base's for the same key.
        for (var holder = type; holder != null && holder != typeof(Behaviour); holder = holder.BaseType)
            foreach (var method in holder.GetMethods(Own))
            foreach (var mark in method.GetCustomAttributes<ClipEventAttribute>())
                calls.TryAdd(mark.Key, Bind(method));
        return calls;
    }

    /// <summary>
    /// An unsupported signature throws while the type is searched, so at its first event of
    /// whatever key, not only when that method is due.
    /// </summary>
    private static Action<Behaviour, ClipEvent> Bind(MethodInfo method) =>
        method.GetParameters() switch
        {
            [] => Make(method, nameof(Plain)),
            [{ ParameterType: var kind }] when kind == typeof(int) => Make(method, nameof(WithInt)),
            [{ ParameterType: var kind }] when kind == typeof(float) => Make(method, nameof(WithFloat)),
            [{ ParameterType: var kind }] when kind == typeof(string) => Make(method, nameof(WithText)),
            _ => throw new ArgumentException($"{method.DeclaringType}.{method.Name} takes what no clip event brings"),
        };

    /// <summary>
    /// The wrappers are generic over the declaring class, known only at run time, so reflection
    /// closes and runs them once per method.
    /// </summary>
    private static Action<Behaviour, ClipEvent> Make(MethodInfo method, string form) =>
        (Action<Behaviour, ClipEvent>)
            typeof(ClipEventDispatcher)
                .GetMethod(form, BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(method.DeclaringType!)
                .Invoke(null, [method])!;

    private static Action<Behaviour, ClipEvent> Plain<T>(MethodInfo method)
        where T : Behaviour
    {
        // An Action can't be bound to a method that returns something. Such a method is invoked by
        // reflection and its result dropped.
        if (method.ReturnType != typeof(void))
            return (component, _) => method.Invoke(component, null);
        var call = method.CreateDelegate<Action<T>>();
        return (component, _) => call((T)component);
    }

    private static Action<Behaviour, ClipEvent> WithInt<T>(MethodInfo method)
        where T : Behaviour
    {
        var call = method.CreateDelegate<Action<T, int>>();
        // The cast cuts off the fraction: 2.9 arrives as 2.
        return (component, clipEvent) => call((T)component, (int)clipEvent.Number);
    }

    private static Action<Behaviour, ClipEvent> WithFloat<T>(MethodInfo method)
        where T : Behaviour
    {
        var call = method.CreateDelegate<Action<T, float>>();
        return (component, clipEvent) => call((T)component, clipEvent.Number);
    }

    private static Action<Behaviour, ClipEvent> WithText<T>(MethodInfo method)
        where T : Behaviour
    {
        var call = method.CreateDelegate<Action<T, string>>();
        // An event without a text passes an empty one, so the method never receives null from
        // here.
        return (component, clipEvent) => call((T)component, clipEvent.Text ?? "");
    }
}
