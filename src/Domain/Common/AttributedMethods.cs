using System.Reflection;

namespace GreyBastion.Domain;

/// <summary>Finds methods by attribute, so that a feature can register itself without editing a central table.</summary>
public static class AttributedMethods
{
    private const BindingFlags Declared =
        BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Every use of an attribute on a method of the game. The methods must be static.</summary>
    public static IEnumerable<(T Attribute, MethodInfo Method)> With<T>()
        where T : Attribute =>
        from type in GameTypes.All
        from method in type.GetMethods(Declared)
        from attribute in method.GetCustomAttributes<T>()
        select method.IsStatic ? (attribute, method) : throw new InvalidOperationException($"{type.Name}.{method.Name} must be static");
}
