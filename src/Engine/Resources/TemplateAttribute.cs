using System.Reflection;

namespace GreyBastion.Engine;

/// <summary>Registers a static method, or a class with a constructor without arguments, as the template for a path.</summary>
/// <param name="path">Such as "Prefabs/UIShare/UIMessageManager".</param>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class TemplateAttribute(string path) : Attribute
{
    private const BindingFlags StaticMethods =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Where it can be loaded from.</summary>
    public string Path => path;

    /// <summary>Registers all templates of the game.</summary>
    public static void ProvideAll()
    {
        foreach (var type in GameTypes.All)
        {
            foreach (var template in type.GetCustomAttributes<TemplateAttribute>())
                template.Provide(() => (SceneObject)Activator.CreateInstance(type, nonPublic: true)!);
            foreach (var method in type.GetMethods(StaticMethods))
            foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
                template.Provide(method.CreateDelegate<Template>());
        }
    }

    private void Provide(Template make) => Resources.ProvideSingle(Path, make);
}
