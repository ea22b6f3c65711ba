using System.Reflection;

namespace GreyBastion.Engine;

/// <summary>The types of all assemblies that the game consists of.</summary>
public static class GameTypes
{
    private static readonly ILookup<string, Type> byName;

    static GameTypes()
    {
        // An assembly from which nothing has run yet isn't loaded, but another one refers to it.
        var found = AppDomain.CurrentDomain.GetAssemblies().Where(static assembly => IsOurs(assembly.GetName())).ToList();
        for (var i = 0; i < found.Count; i++)
            found.AddRange(found[i].GetReferencedAssemblies().Where(IsOurs).Select(Assembly.Load).Except(found).ToArray());
        All = [.. found.SelectMany(static assembly => assembly.GetTypes())];
        byName = All.ToLookup(static type => type.Name);
    }

    /// <summary>All of them.</summary>
    public static IReadOnlyList<Type> All { get; }

    /// <summary>The class of this name that is a kind of <typeparamref name="T"/> and can be created; null when there is none.</summary>
    public static Type? Find<T>(string name) =>
        byName[name].FirstOrDefault(static type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract);

    private static bool IsOurs(AssemblyName name) => name.Name!.StartsWith(nameof(GreyBastion), StringComparison.Ordinal);
}
