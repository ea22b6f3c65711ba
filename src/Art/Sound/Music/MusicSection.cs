namespace GreyBastion.Art;

/// <summary>How hard each part plays during one pass through the chords of a piece, from 0.</summary>
/// <param name="Melody">The lead's melody.</param>
/// <param name="Ostinato">The plucked figure.</param>
/// <param name="Strings">The chords of the strings.</param>
/// <param name="Choir">The chords of the choir.</param>
/// <param name="Drums">The drums. Below 0.5 only the hard hits sound, above 1 soft ones fill the gaps.</param>
/// <param name="Bass">The combat layer's bass line.</param>
/// <param name="Metal">Its anvil and shaker.</param>
/// <param name="Brass">Its brass.</param>
/// <param name="Tune">Its tune.</param>
internal readonly record struct MusicSection(
    float Melody,
    float Ostinato,
    float Strings,
    float Choir,
    float Drums,
    float Bass,
    float Metal,
    float Brass,
    float Tune
)
{
    /// <summary>The sections by their letter in <see cref="MusicScore.Form"/>.</summary>
    public static MusicSection Of(char letter) =>
        letter switch
        {
            // Melody, ostinato, strings, choir; then the combat layer's drums, bass, metal, brass, tune.
            'a' => new(0, 0.8f, 0.6f, 0.3f, 0.45f, 0.6f, 0.4f, 0, 0.6f),
            'b' => new(1, 1, 0.7f, 0, 0.9f, 0.9f, 0.8f, 0, 1),
            'c' => new(0, 1, 1, 0.5f, 1, 1, 1, 1, 0),
            'd' => new(0.9f, 0, 0.5f, 1, 0.4f, 0.4f, 0.25f, 0.5f, 0),
            'e' => new(1, 1, 1, 0.8f, 1.15f, 1.1f, 1, 1, 1),
            _ => throw new ArgumentOutOfRangeException(nameof(letter), letter, "No section has this letter."),
        };
}
