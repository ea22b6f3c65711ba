using System.Collections.Concurrent;

namespace GreyBastion.Engine;

/// <summary>Puts an object together; called for each copy.</summary>
public delegate SceneObject Template();

/// <summary>
/// Everything that is loaded by path. Art is made by code, so a provider serves a path prefix and makes things on first use.
/// What it makes is kept for the whole program and never changed. Letter case and the kind of slash don't matter.
/// </summary>
public static class Resources
{
    private static readonly ConcurrentDictionary<(Type Kind, string Prefix), Provider> providers = new();
    private static readonly ConcurrentDictionary<(Type Kind, string Path), Lazy<object?>> made = new();

    /// <summary>Serves all paths of one kind that begin with a prefix. The longest prefix wins; a later call replaces an earlier one.</summary>
    /// <param name="prefix">Such as "Prefabs/Weapon/".</param>
    /// <param name="make">Makes the thing from the rest of the path; null when there is none.</param>
    /// <param name="exists">Tells whether there is one, without making it.</param>
    public static void Provide<T>(string prefix, Func<string, T?> make, Func<string, bool>? exists = null) where T : class
    {
        providers[(typeof(T), Normal(prefix))] = new Provider(make, exists ?? (rest => make(rest) != null));
        foreach (var key in made.Keys)
            if (key.Kind == typeof(T) && key.Path.StartsWith(Normal(prefix), StringComparison.Ordinal))
                made.TryRemove(key, out _);
    }

    /// <summary>The thing at a path; null when there is none, which the log tells once. Who only wonders asks <see cref="Exists"/>.</summary>
    public static T? Load<T>(string path) where T : class
    {
        path = Normal(path);
        return (T?)made.GetOrAdd((typeof(T), path), static key => new Lazy<object?>(() => Make(key.Kind, key.Path))).Value;
    }

    /// <summary>Whether there is something at a path, without making it.</summary>
    public static bool Exists<T>(string path) where T : class => Find(typeof(T), Normal(path)) is { } found && found.Provider.Exists(found.Name);

    private static object? Make(Type kind, string path)
    {
        var thing = Find(kind, path) is { } found ? found.Provider.Make(found.Name) : null;
        if (thing == null)
            Debug.Log($"There is no {kind.Name} at {path}");
        return thing;
    }

    private static (Provider Provider, string Name)? Find(Type kind, string path)
    {
        for (var length = path.Length; length >= 0; length--)
            if (providers.TryGetValue((kind, path[..length]), out var provider))
                return (provider, path[length..]);
        return null;
    }

    private static string Normal(string path) => path.Replace('\\', '/').ToLowerInvariant();

    private sealed record Provider(Func<string, object?> Make, Func<string, bool> Exists);
}
