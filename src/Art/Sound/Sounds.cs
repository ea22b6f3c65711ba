namespace GreyBastion.Art;

/// <summary>Every sound of the game by its name below "Sound/".</summary>
public static partial class Sounds
{
    private static readonly Family[] families = [.. Pages(), .. Feet(), .. Fights(), .. Places()];
    private static readonly Dictionary<string, Family> known = families.ToDictionary(static family => family.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>The names of all short ones; what a player hears first comes first.</summary>
    public static IEnumerable<string> Names => families.SelectMany(static family => family.Names);

    /// <summary>Serves every sound below "Sound/".</summary>
    public static void Install() => Resources.Provide("Sound/", Make, static path => Find(path) != null || Scores.Has(path) || Airs.Has(path));

    /// <summary>Makes all short sounds ahead; meant for another thread.</summary>
    public static void Warm()
    {
        foreach (var name in Names)
            _ = Resources.Load<SoundClip>("Sound/" + name)?.Samples;
    }

    private static SoundClip? Make(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        if (Find(path) is var (make, number))
            return new SoundClip(name, () => make(number).Finish());
        return Scores.Find(path, name) ?? Airs.Find(path, name);
    }

    private static (Func<int, Signal> Make, int Number)? Find(string path)
    {
        if (known.TryGetValue(path, out var single) && single.Count == 0)
            return (single.Make, 1);
        var name = path.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        return known.TryGetValue(name, out var family) && int.TryParse(path[name.Length..], out var number) && number >= 1 && number <= family.Count ? (family.Make, number) : null;
    }
}
