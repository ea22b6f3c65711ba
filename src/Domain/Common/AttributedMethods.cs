using System.Reflection;

namespace GreyBastion.Domain;

/// <summary>Finds methods by attribute, so that a feature can register itself without editing a central table.</summary>
public static class AttributedMethods
{
    private const BindingFlags Declared =
        BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    // One search serves all attributes, as it looks at every method of the game.
    private static readonly ILookup<Type, (RegistrationAttribute Attribute, MethodInfo Method)> all = (
        from type in GameTypes.All
        from method in type.GetMethods(Declared)
        from attribute in method.GetCustomAttributes<RegistrationAttribute>()
        select method.IsStatic ? (attribute, method) : throw new InvalidOperationException($"{type.Name}.{method.Name} must be static")
    ).ToLookup(static found => found.attribute.GetType());

    /// <summary>Every use of an attribute on a method of the game. The methods must be static.</summary>
    public static IEnumerable<(T Attribute, MethodInfo Method)> With<T>()
        where T : RegistrationAttribute => all[typeof(T)].Select(static found => ((T)found.Attribute, found.Method));
}
