namespace GreyBastion.Art;

/// <summary>
/// A piece of music in text notation. Melodies are in eighths: a digit is a degree of the minor scale (0 the root, 7 the octave), "-" holds the note and "." is
/// a rest. Drums are in sixteenths: "X" hard, "x" soft.
/// </summary>
internal sealed record MusicScore
{
    private static readonly int[] minorScale = [0, 2, 3, 5, 7, 8, 10];

    /// <summary>Beats per minute, four to a bar.</summary>
    public required float Tempo { get; init; }

    /// <summary>The root of the key as a MIDI note; 50 is a low D.</summary>
    public int RootNote { get; init; } = 50;

    /// <summary>The scale degree of each chord.</summary>
    public required string Chords { get; init; }

    /// <summary>Bars per chord.</summary>
    public int Bars { get; init; } = 2;

    /// <summary>How often the chord sequence repeats; each repeat plays the next melody.</summary>
    public int Repeats { get; init; } = 2;

    /// <summary>The melody of each repeat, and the instrument that plays it.</summary>
    public string[] Melody { get; init; } = [];

    /// <inheritdoc cref="Melody"/>
    public SoloInstrument Solo { get; init; }

    /// <summary>A one-bar plucked ostinato, relative to each chord's root.</summary>
    public string Ostinato { get; init; } = "";

    /// <summary>A one-bar bass line for the combat layer, relative to each chord's root.</summary>
    public string BassLine { get; init; } = "";

    /// <summary>One-bar patterns of the combat layer for drums, anvil and shaker.</summary>
    public string Drums { get; init; } = "";

    /// <inheritdoc cref="Drums"/>
    public string Anvil { get; init; } = "";

    /// <inheritdoc cref="Drums"/>
    public string Shaker { get; init; } = "";

    /// <summary>The combat layer's brass line, spanning all chords.</summary>
    public string Brass { get; init; } = "";

    /// <summary>The combat layer's tune, spanning all chords.</summary>
    public string Tune { get; init; } = "";

    /// <summary>The volumes of choir, strings, drone and bowed metal, from 0 to 1.</summary>
    public float Choir { get; init; }

    /// <inheritdoc cref="Choir"/>
    public float Strings { get; init; } = 0.6f;

    /// <inheritdoc cref="Choir"/>
    public float Drone { get; init; } = 0.6f;

    /// <inheritdoc cref="Choir"/>
    public float BowedMetal { get; init; }

    /// <summary>Whether a heartbeat plays on each bar.</summary>
    public bool HasHeartbeat { get; init; }

    /// <summary>The loudness relative to other pieces.</summary>
    public float Level { get; init; } = 1;

    /// <summary>Whether the piece has a layer that fades in during combat.</summary>
    public bool HasCombatLayer => Drums.Length + BassLine.Length + Brass.Length > 0;

    /// <summary>Renders the piece as a seamless loop.</summary>
    public short[] Render()
    {
        var eighth = 30 / Tempo;
        var chord = eighth * 8 * Bars;
        var mix = new MusicMix(chord * Chords.Length * Repeats, HasCombatLayer ? 4 : 2);
        var orchestra = new Orchestra();
        for (var i = 0; i < Chords.Length * Repeats; i++)
            WriteChord(mix, orchestra, i, chord);
        for (var round = 0; round < Repeats; round++)
        {
            var at = round * Chords.Length * chord;
            if (Melody.Length > 0)
                ForEachNote(Melody[round % Melody.Length], at, eighth, (step, time, length) => WriteMelodyNote(mix, orchestra, step, time, length));
            ForEachNote(
                Brass,
                at,
                eighth,
                (step, time, length) =>
                {
                    mix.Write(orchestra.Brass(Note(step) - 12, length, 0), time, 0.34f, -0.3f, isCombatLayer: true);
                    mix.Write(orchestra.Brass(Note(step), length, 0), time, 0.22f, 0.3f, isCombatLayer: true);
                }
            );
            ForEachNote(
                Tune,
                at,
                eighth,
                (step, time, length) =>
                {
                    mix.Write(orchestra.Fiddles(Note(step) + 12, length, 0), time, 0.74f, -0.25f, isCombatLayer: true);
                    mix.Write(orchestra.Fiddles(Note(step), length, 1), time, 0.6f, 0.25f, isCombatLayer: true);
                }
            );
        }
        for (var bar = 0; bar < Chords.Length * Repeats * Bars; bar++)
            WriteRhythm(mix, orchestra, bar, eighth);
        return mix.Finish(new(2.6f, 0.3f, 0.55f), 0.14f * Level);
    }

    private void WriteChord(MusicMix mix, Orchestra orchestra, int i, float length)
    {
        var (at, step) = (i * length, Step(Chords[i % Chords.Length]));
        for (var tone = 0; tone < 3; tone++)
        {
            var note = Note(step + 2 * tone);
            for (var variant = 0; variant < 2 && Strings > 0; variant++)
                mix.Write(orchestra.Strings(note, length * 1.3f, variant), at - length * 0.12f, 0.3f * Strings, variant == 0 ? -0.8f : 0.8f);
            if (Choir > 0)
                mix.Write(orchestra.Choir(note + (tone == 0 ? 12 : 0), length * 1.2f, tone % 2), at - length * 0.08f, 0.5f * Choir, 0.5f * (tone - 1));
        }
        if (Drone > 0)
            mix.Write(orchestra.Drone(Note(step) - 12, length * 1.25f, 0), at - length * 0.1f, 0.42f * Drone);
        if (BowedMetal > 0 && i % 2 == 1)
            mix.Write(orchestra.Scrape(i % 5), at + length * 0.3f, 0.4f * BowedMetal, i % 4 == 1 ? 0.7f : -0.7f);
        if (HasCombatLayer && i % Chords.Length == Chords.Length - 1)
            mix.Write(orchestra.Rise(length / 2), at + length / 2, 0.16f, 0, isCombatLayer: true);
    }

    /// <summary>Writes one bar of the rhythm parts.</summary>
    private void WriteRhythm(MusicMix mix, Orchestra orchestra, int bar, float eighth)
    {
        var (at, step) = (bar * eighth * 8, Step(Chords[bar / Bars % Chords.Length]));
        var isLast = bar % (Bars * Chords.Length) == Bars * Chords.Length - 1;
        ForEachNote(
            Ostinato,
            at,
            eighth,
            (own, time, length) => mix.Write(orchestra.Pluck(Note(step + own) + 12, length, own % 2), time, 0.16f, own % 2 == 0 ? -0.4f : 0.4f)
        );
        ForEachNote(
            BassLine,
            at,
            eighth / (BassLine.Length / 8f),
            (own, time, length) =>
            {
                mix.Write(orchestra.Spiccato(Note(step + own) - 12, length, 0), time, 0.5f, -0.35f, isCombatLayer: true);
                mix.Write(orchestra.Spiccato(Note(step + own), length, 1), time, 0.3f, 0.35f, isCombatLayer: true);
            }
        );
        ForEachHit(
            isLast ? "X.xxX.xxX.X.XXXX" : Drums,
            at,
            eighth / 2,
            (i, time, force) => mix.Write(orchestra.Taiko(force > 0.9f ? 2 : i % 2), time, 0.62f * force, (i % 4 - 1.5f) * 0.2f, isCombatLayer: true)
        );
        ForEachHit(Anvil, at, eighth / 2, (i, time, force) => mix.Write(orchestra.Anvil(i % 3), time, 0.3f * force, 0.4f, isCombatLayer: true));
        ForEachHit(Shaker, at, eighth / 2, (i, time, force) => mix.Write(orchestra.Shaker(i % 4), time, 0.26f * force, -0.5f, isCombatLayer: true));
        if (HasHeartbeat)
            mix.Write(orchestra.Heart(), at, 0.6f);
    }

    private void WriteMelodyNote(MusicMix mix, Orchestra orchestra, int step, float time, float length)
    {
        var note = Note(step) + 12;
        var sound = Solo switch
        {
            SoloInstrument.Piano => orchestra.Piano(note, 0, 0),
            SoloInstrument.Pluck => orchestra.Pluck(note, 0, 0),
            _ => orchestra.Choir(note, length * 1.15f, 0),
        };
        mix.Write(sound, time, Solo == SoloInstrument.Choir ? 0.7f : 0.5f, 0.12f);
    }

    private void ForEachHit(string line, float at, float unit, Action<int, float, float> hit)
    {
        if (Drums.Length == 0)
            return;
        for (var i = 0; i < line.Length; i++)
            if (line[i] != '.')
                hit(i, at + i * unit, line[i] == 'X' ? 1 : 0.55f);
    }

    private static void ForEachNote(string line, float at, float unit, Action<int, float, float> play)
    {
        for (var i = 0; i < line.Length; i++)
        {
            if (!char.IsAsciiDigit(line[i]))
                continue;
            var end = i + 1;
            while (end < line.Length && line[end] == '-')
                end++;
            play(Step(line[i]), at + i * unit, (end - i) * unit);
        }
    }

    private static int Step(char digit) => digit - '0';

    private int Note(int step) => RootNote + minorScale[step % 7] + 12 * (step / 7);
}
