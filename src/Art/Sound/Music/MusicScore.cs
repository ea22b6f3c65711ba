namespace GreyBastion.Art;

/// <summary>
/// A piece of music in text notation. Melodies are in eighths: a digit is a degree of the scale (0 the root, 7 the octave), "-" holds the note and "." is
/// a rest. Drums are in sixteenths: "X" hard, "x" soft.
/// </summary>
internal sealed record MusicScore
{
    private const string Fill = "X.xxX.xxX.X.XXXX";
    private const float LoudFloorLevel = 0.66f;

    /// <summary>Beats per minute, four to a bar.</summary>
    public required float Tempo { get; init; }

    /// <summary>The root of the key as a MIDI note; 50 is a low D.</summary>
    public int RootNote { get; init; } = 50;

    /// <summary>The scale.</summary>
    public int[] Scale { get; init; } = MusicScale.Minor;

    /// <summary>The scale degree of each chord.</summary>
    public required string Chords { get; init; }

    /// <summary>The chords of the quiet section; empty for the usual ones.</summary>
    public string Bridge { get; init; } = "";

    /// <summary>Bars per chord.</summary>
    public int Bars { get; init; } = 2;

    /// <summary>The sections in their order, each one pass through the chords; see <see cref="MusicSection.Of"/>.</summary>
    public required string Form { get; init; }

    /// <summary>The melodies, which sections with a lead play in turn, and the instrument.</summary>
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

    /// <summary>The floor on which the game turns the piece up fully, unlike on the others; it is written quieter there.</summary>
    public int LoudFloor { get; init; }

    /// <summary>Whether the piece has a layer that fades in during combat.</summary>
    public bool HasCombatLayer => Drums.Length + BassLine.Length + Brass.Length > 0;

    private float Eighth => 30 / Tempo;

    private float ChordLength => Eighth * 8 * Bars;

    /// <summary>The piece in the key and colour of a floor of the tower.</summary>
    public MusicScore ForFloor(int floor)
    {
        var (shift, scale, lead, pace) = FloorArrangement.Of(floor);
        var level = floor == LoudFloor ? Level * LoudFloorLevel : Level;
        return HasCombatLayer ? this with { RootNote = RootNote + shift, Scale = scale, Solo = lead, Tempo = Tempo * pace, Level = level } : this;
    }

    /// <summary>Renders the piece as a seamless loop.</summary>
    public short[] Render()
    {
        var pass = ChordLength * Chords.Length;
        var mix = new MusicMix(pass * Form.Length, HasCombatLayer ? 4 : 2);
        var orchestra = new Orchestra();
        var melodies = 0;
        for (var i = 0; i < Form.Length; i++)
        {
            var (section, at) = (MusicSection.Of(Form[i]), i * pass);
            var chords = Form[i] == 'd' && Bridge != "" ? Bridge : Chords;
            for (var chord = 0; chord < chords.Length; chord++)
                WriteChord(mix, orchestra, section, chord, Step(chords[chord]), at + chord * ChordLength);
            if (section.Melody > 0 && Melody.Length > 0)
                ForEachNote(
                    Melody[melodies++ % Melody.Length],
                    at,
                    Eighth,
                    (step, time, length) => WriteLead(mix, orchestra, Note(step) + 12, time, length, section.Melody, isCombatLayer: false)
                );
            WriteCombatLines(mix, orchestra, section, at);
            for (var bar = 0; bar < chords.Length * Bars; bar++)
                WriteRhythm(mix, orchestra, section, Step(chords[bar / Bars]), at + bar * Eighth * 8, isLast: bar == chords.Length * Bars - 1);
        }
        return mix.Finish(new(2.6f, 0.3f, 0.45f), 0.14f * Level);
    }

    private void WriteChord(MusicMix mix, Orchestra orchestra, in MusicSection section, int index, int step, float at)
    {
        var length = ChordLength;
        for (var tone = 0; tone < 3; tone++)
        {
            var note = Note(step + 2 * tone);
            for (var variant = 0; variant < 2 && Strings > 0; variant++)
                mix.Write(orchestra.Strings(note, length * 1.3f, variant), at - length * 0.12f, 0.3f * Strings * section.Strings, variant == 0 ? -0.8f : 0.8f);
            if (Choir * section.Choir > 0)
                mix.Write(
                    orchestra.Choir(note + (tone == 0 ? 12 : 0), length * 1.2f, tone % 2),
                    at - length * 0.08f,
                    0.5f * Choir * section.Choir,
                    0.5f * (tone - 1)
                );
        }
        if (Drone > 0)
            mix.Write(orchestra.Drone(Note(step) - 12, length * 1.25f, 0), at - length * 0.1f, 0.42f * Drone);
        if (BowedMetal > 0 && index % 2 == 1)
            mix.Write(orchestra.Scrape(index % 5), at + length * 0.3f, 0.4f * BowedMetal, index % 4 == 1 ? 0.7f : -0.7f);
        if (HasCombatLayer && index == Chords.Length - 1)
            mix.Write(orchestra.Rise(length / 2), at + length / 2, 0.16f, 0, isCombatLayer: true);
    }

    /// <summary>Writes the brass and the tune of one section.</summary>
    private void WriteCombatLines(MusicMix mix, Orchestra orchestra, MusicSection section, float at)
    {
        if (section.Brass > 0)
            ForEachNote(
                Brass,
                at,
                Eighth,
                (step, time, length) =>
                {
                    mix.Write(orchestra.Brass(Note(step) - 12, length, 0), time, 0.34f * section.Brass, -0.3f, isCombatLayer: true);
                    mix.Write(orchestra.Brass(Note(step), length, 0), time, 0.22f * section.Brass, 0.3f, isCombatLayer: true);
                }
            );
        if (section.Tune > 0)
            ForEachNote(
                Tune,
                at,
                Eighth,
                (step, time, length) =>
                {
                    mix.Write(orchestra.Fiddles(Note(step), length, 1), time, 0.6f * section.Tune, 0.25f, isCombatLayer: true);
                    WriteLead(mix, orchestra, Note(step) + 12, time, length, 0.9f * section.Tune, isCombatLayer: true);
                }
            );
    }

    /// <summary>Writes one bar of the rhythm parts.</summary>
    private void WriteRhythm(MusicMix mix, Orchestra orchestra, MusicSection section, int step, float at, bool isLast)
    {
        if (section.Ostinato > 0)
            ForEachNote(
                Ostinato,
                at,
                Eighth,
                (own, time, length) =>
                    mix.Write(orchestra.Pluck(Note(step + own) + 12, length, own % 2), time, 0.16f * section.Ostinato, own % 2 == 0 ? -0.4f : 0.4f)
            );
        ForEachNote(
            BassLine,
            at,
            Eighth / (BassLine.Length / 8f),
            (own, time, length) =>
            {
                mix.Write(orchestra.Spiccato(Note(step + own) - 12, length, 0), time, 0.5f * section.Bass, -0.35f, isCombatLayer: true);
                mix.Write(orchestra.Spiccato(Note(step + own), length, 1), time, 0.3f * section.Bass, 0.35f, isCombatLayer: true);
            }
        );
        ForEachHit(
            isLast && section.Drums >= 0.5f ? Fill : Drums,
            at,
            section.Drums,
            (i, time, force) => mix.Write(orchestra.Taiko(force > 0.9f ? 2 : i % 2), time, 0.62f * force, (i % 4 - 1.5f) * 0.2f, isCombatLayer: true)
        );
        ForEachHit(Anvil, at, section.Metal, (i, time, force) => mix.Write(orchestra.Anvil(i % 3), time, 0.3f * force, 0.4f, isCombatLayer: true));
        ForEachHit(Shaker, at, section.Metal, (i, time, force) => mix.Write(orchestra.Shaker(i % 4), time, 0.3f * force, -0.5f, isCombatLayer: true));
        if (HasHeartbeat)
            mix.Write(orchestra.Heart(), at, 0.6f);
    }

    private void WriteLead(MusicMix mix, Orchestra orchestra, int note, float time, float length, float force, bool isCombatLayer)
    {
        var (sound, gain) = Solo switch
        {
            SoloInstrument.Piano => (orchestra.Piano(note, 0, 0), 0.5f),
            SoloInstrument.Pluck => (orchestra.Pluck(note, 0, 0), 0.5f),
            SoloInstrument.Fiddle => (orchestra.Fiddles(note, length, 0), 0.7f),
            SoloInstrument.Horn => (orchestra.Brass(note - 12, length, 0), 0.5f),
            SoloInstrument.Bells => (orchestra.Bells(note, 0, 0), 0.4f),
            SoloInstrument.Flute => (orchestra.Flute(note, length, 0), 0.5f),
            SoloInstrument.Reed => (orchestra.Reed(note - 12, length, 0), 0.45f),
            _ => (orchestra.Choir(note, length * 1.15f, 0), 0.7f),
        };
        mix.Write(sound, time, gain * force, isCombatLayer ? -0.25f : 0.12f, isCombatLayer);
    }

    /// <summary>Calls back for each hit of a bar. A weak part drops its soft hits, a strong one fills its gaps.</summary>
    private void ForEachHit(string line, float at, float force, Action<int, float, float> hit)
    {
        if (Drums.Length == 0)
            return;
        for (var i = 0; i < line.Length; i++)
        {
            var strength = line[i] switch
            {
                'X' => 1,
                'x' when force >= 0.5f => 0.55f,
                '.' when force > 1 && i % 2 == 0 => 0.3f,
                _ => 0,
            };
            if (strength > 0)
                hit(i, at + i * Eighth / 2, strength * MathF.Min(1, force + 0.2f));
        }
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

    private int Note(int step) => RootNote + Scale[step % 7] + 12 * (step / 7);
}
