namespace GreyBastion.Art;

/// <summary>Spoken lines by path: "Voice/Ysolde/60171-9" is line 60171 in Ysolde's voice, with nine syllables.</summary>
internal static class Speeches
{
    private const string Folder = "Voice/";

    /// <summary>The clip of a line; null when the path names none.</summary>
    public static SoundClip? Find(string path, string name) =>
        Parse(path) is var (speaker, line, syllables)
            ? new SoundClip(name, () => SpeechSynth.Line(Speaker.Of(speaker), syllables, Speaker.SeedOf(speaker) + line).Level(0.75f).Finish())
            : null;

    /// <summary>Whether a path names a line.</summary>
    public static bool Has(string path) => Parse(path) != null;

    private static (string Speaker, int Line, int Syllables)? Parse(string path) =>
        path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase)
        && path[Folder.Length..].Split('/', '-') is [{ Length: > 0 } speaker, var line, var syllables]
        && int.TryParse(line, out var id)
        && int.TryParse(syllables, out var count)
        && count is > 0 and <= 40
            ? (speaker, id, count)
            : null;
}
