namespace GreyBastion.Art;

/// <summary>The seven steps of a scale, in semitones above its root.</summary>
internal static class MusicScale
{
    public static readonly int[] Minor = [0, 2, 3, 5, 7, 8, 10],
        Dorian = [0, 2, 3, 5, 7, 9, 10],
        Phrygian = [0, 1, 3, 5, 7, 8, 10],
        HarmonicMinor = [0, 2, 3, 5, 7, 8, 11];
}
