using System.Reflection;

namespace GreyBastion.Engine;

/// <summary>The assemblies that the game consists of.</summary>
public static class GameAssemblies
{
    /// <summary>All of them, also those from which nothing has run yet.</summary>
    public static IReadOnlyList<Assembly> All { get; } = Find();

    private static List<Assembly> Find()
    {
        var found = AppDomain.CurrentDomain.GetAssemblies().Where(static assembly => IsOurs(assembly.GetName())).ToList();
        for (var i = 0; i < found.Count; i++)
            found.AddRange(found[i].GetReferencedAssemblies().Where(IsOurs).Select(Assembly.Load).Except(found).ToArray());
        return found;
    }

    private static bool IsOurs(AssemblyName name) => name.Name!.StartsWith(nameof(GreyBastion), StringComparison.Ordinal);
}
