using System.Reflection;

namespace GreyBastion.Engine;

/// <summary>Registers a static method as the template for a path.</summary>
/// <param name="path">Such as "Prefabs/UIShare/UIMessageManager".</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    /// <summary>Where it can be loaded from.</summary>
    public string Path => path;

    /// <summary>Registers all such methods of an assembly. They take no arguments and return a scene object.</summary>
    public static void ProvideAll(Assembly library)
    {
        foreach (var type in library.GetTypes())
        foreach (
            var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        )
        foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
        {
            var make = method.CreateDelegate<Template>();
            Resources.Provide(template.Path, rest => rest.Length == 0 ? make : null);
        }
    }
}
