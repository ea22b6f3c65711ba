namespace GreyBastion.Domain;

/// <summary>Words that player names must not contain.</summary>
public static class StaticBadWordsData
{
    /// <summary>A name that contains one of these, in whatever letter case, is refused.</summary>
    public static IReadOnlyList<string> badWordsMap { get; } = Words("BadWords");

    private static string[] Words(string list)
    {
        using var file = typeof(StaticBadWordsData).Assembly.GetManifestResourceStream($"Words/{list}");
        if (file == null)
        {
            Debug.LogError($"The word list {list} is missing.");
            return [];
        }
        return new StreamReader(file).ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }
}
