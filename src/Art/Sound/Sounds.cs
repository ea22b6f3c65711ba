namespace GreyBastion.Art;

/// <summary>Every sound of the game by its name below "Sound/".</summary>
public static partial class Sounds
{
    private static readonly SoundRecipe[] recipes = [.. InterfaceSounds(), .. FootstepSounds(), .. CombatSounds(), .. EnvironmentSounds()];
    private static readonly Dictionary<string, SoundRecipe> recipesByName = recipes.ToDictionary(
        static family => family.Name,
        StringComparer.OrdinalIgnoreCase
    );

    /// <summary>The names of all sound effects, in the order in which a player first hears them.</summary>
    public static IEnumerable<string> Names => recipes.SelectMany(static family => family.Names);

    /// <summary>Registers the provider of all resources below "Sound/".</summary>
    public static void Install() =>
        Resources.Provide("Sound/", Make, static path => Find(path) != null || MusicScores.Has(path) || Ambiences.Has(path) || Speeches.Has(path));

    /// <summary>Synthesises all sound effects in advance; call it on a worker thread.</summary>
    public static void Preload()
    {
        foreach (var name in Names)
            _ = Resources.Load<SoundClip>("Sound/" + name)?.Samples;
    }

    private static SoundClip? Make(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        if (Find(path) is var (make, number))
            return new SoundClip(name, () => make(number).Finish());
        return MusicScores.Find(path, name) ?? Ambiences.Find(path, name) ?? Speeches.Find(path, name);
    }

    private static (Func<int, AudioBuffer> Make, int Number)? Find(string path)
    {
        if (recipesByName.TryGetValue(path, out var single) && single.Count == 0)
            return (single.Make, 1);
        var name = path.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        return recipesByName.TryGetValue(name, out var family) && int.TryParse(path[name.Length..], out var number) && number >= 1 && number <= family.Count
            ? (family.Make, number)
            : null;
    }
}
