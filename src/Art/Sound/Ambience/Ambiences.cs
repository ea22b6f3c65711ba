/*
 * Holds the ready-made settings for background sounds and turns sound paths into clips that play
 * them. A path is the folder prefix followed by a name from the table, both compared without
 * regard to case. Find asks Has first, cuts off the prefix, looks up the settings with Of and
 * hands their Render method to the clip, so the lookup itself renders no samples.
 */
namespace GreyBastion.Art;

/// <summary>The ambiences by name.</summary>
public static class Ambiences
{
    /// <summary>
    /// Its length is what Has and Find cut off: "air/stone" leaves "stone", which finds "Stone".
    /// </summary>
    private const string Folder = "Air/";

    /// <summary>
    /// These must stay above the table: static fields are initialised in the order of the text, and
    /// entries built earlier would copy empty pairs.
    /// </summary>
    private static readonly (string, int) drop = ("Drop_", 4),
        knock = ("Knock_", 4),
        creak = ("Creak_", 3),
        moan = ("Moan_", 4),
        rubble = ("Rubble_", 3),
        steam = ("Steam_", 2),
        thunder = ("Thunder_", 3);

    /// <summary>
    /// What an entry leaves out keeps the default of Ambience, where a volume of 0 skips that
    /// layer. A sound listed twice fills two places, as creak does in two of the four of "Wood".
    /// </summary>
    private static readonly Dictionary<string, Ambience> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Stone"] = new()
        {
            Wind = 0.6f,
            WindPitch = 290,
            DistantSounds = [moan, knock, rubble, drop, creak],
            Reverb = new(1.5f, 0.24f, 0.45f),
        },
        ["Wood"] = new()
        {
            Wind = 0.4f,
            WindPitch = 350,
            DistantSounds = [creak, creak, moan, knock],
            Reverb = new(0.7f, 0.13f, 0.7f),
        },
        ["Works"] = new()
        {
            Hum = 0.7f,
            Engine = 1,
            Strokes = 0.8f,
            DistantSounds = [knock, steam, knock, moan, creak],
            Reverb = new(1.8f, 0.26f, 0.35f),
        },
        ["Wires"] = new()
        {
            Hum = 1,
            HumPitch = 60,
            Wind = 0.2f,
            WindPitch = 620,
            DistantSounds = [knock, creak, moan, steam],
            Reverb = new(1, 0.18f, 0.3f),
        },
        ["Ice"] = new()
        {
            Wind = 1,
            WindPitch = 540,
            Hum = 0.3f,
            DistantSounds = [creak, drop, drop, moan],
            Reverb = new(2.1f, 0.28f, 0.2f),
        },
        ["Fire"] = new()
        {
            Fire = 1,
            Wind = 0.3f,
            WindPitch = 230,
            DistantSounds = [rubble, creak, moan, steam],
            Reverb = new(0.9f, 0.16f, 0.6f),
        },
        ["Heights"] = new()
        {
            Wind = 1.1f,
            WindPitch = 430,
            DistantSounds = [thunder, creak, moan],
            Reverb = new(2.6f, 0.3f, 0.3f),
        },
        ["Waste"] = new()
        {
            Wind = 1,
            WindPitch = 320,
            DistantSounds = [thunder, rubble, moan],
            Reverb = new(0.3f, 0.05f, 0.8f),
        },
        ["Rain"] = new()
        {
            Rain = 1,
            Wind = 0.5f,
            WindPitch = 300,
            DistantSounds = [thunder, drop, thunder, moan],
            Reverb = new(0.3f, 0.05f, 0.8f),
        },
        ["Home"] = new()
        {
            Hum = 0.35f,
            Wind = 0.15f,
            WindPitch = 260,
            DistantSounds = [drop, creak],
            Reverb = new(0.8f, 0.14f, 0.65f),
        },
    };

    /// <summary>
    /// Takes the bare name without the folder and throws a KeyNotFoundException for an unknown one.
    /// Callers with the same name share one instance.
    /// </summary>
    public static Ambience Of(string name) => all[name];

    /// <summary>Whether a sound path names an ambience.</summary>
    internal static bool Has(string path) => path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase) && all.ContainsKey(path[Folder.Length..]);

    /// <summary>The ambience's loop as a clip; null when the path names none.</summary>
    internal static SoundClip? Find(string path, string name) => Has(path) ? new SoundClip(name, Of(path[Folder.Length..]).Render, 2) : null;
}
