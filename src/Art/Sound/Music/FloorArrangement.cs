namespace GreyBastion.Art;

/// <summary>How the pieces of the tower sound on one floor.</summary>
/// <param name="Shift">The key, in semitones above the written one.</param>
/// <param name="Scale">The scale.</param>
/// <param name="Lead">Who plays the melody.</param>
/// <param name="Pace">Scales the tempo.</param>
internal sealed record FloorArrangement(int Shift, int[] Scale, SoloInstrument Lead, float Pace)
{
    private static readonly FloorArrangement[] all =
    [
        new(0, MusicScale.Minor, SoloInstrument.Pluck, 1),
        new(2, MusicScale.Dorian, SoloInstrument.Fiddle, 0.98f),
        new(0, MusicScale.Minor, SoloInstrument.Choir, 1.02f),
        new(5, MusicScale.HarmonicMinor, SoloInstrument.Reed, 1.04f),
        new(-2, MusicScale.Phrygian, SoloInstrument.Horn, 1),
        new(4, MusicScale.Dorian, SoloInstrument.Bells, 0.97f),
        new(-3, MusicScale.Phrygian, SoloInstrument.Flute, 1.06f),
        new(5, MusicScale.Minor, SoloInstrument.Piano, 1.03f),
        new(-2, MusicScale.HarmonicMinor, SoloInstrument.Fiddle, 1.05f),
        new(0, MusicScale.Minor, SoloInstrument.Horn, 1),
        new(0, MusicScale.Phrygian, SoloInstrument.Bells, 1),
        new(2, MusicScale.Phrygian, SoloInstrument.Reed, 1.03f),
        new(-4, MusicScale.HarmonicMinor, SoloInstrument.Choir, 1.04f),
        new(4, MusicScale.Dorian, SoloInstrument.Flute, 1.05f),
        new(-5, MusicScale.HarmonicMinor, SoloInstrument.Horn, 1.08f),
    ];

    /// <summary>The arrangement of a floor of the tower; higher numbers start again.</summary>
    public static FloorArrangement Of(int floor) => all[(floor - 1) % all.Length];
}
