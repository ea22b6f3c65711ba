namespace GreyBastion.Art;

/// <summary>
/// A piece of music as it stands on paper. Lines are written in eighths: a digit is a step of the minor key, 0 its ground tone and 7 the octave;
/// "-" holds the note, "." is silence. Drums are written in sixteenths: "X" hard, "x" soft.
/// </summary>
internal sealed record Score
{
    private static readonly int[] key = [0, 2, 3, 5, 7, 8, 10];

    /// <summary>Beats a minute, four to a bar.</summary>
    public required float Beats { get; init; }

    /// <summary>The ground tone of the key: 50 is a low D.</summary>
    public int Ground { get; init; } = 50;

    /// <summary>The step that each chord stands on.</summary>
    public required string Chords { get; init; }

    /// <summary>Bars that a chord lasts.</summary>
    public int Bars { get; init; } = 2;

    /// <summary>How often all chords come round; each time the next lines play.</summary>
    public int Rounds { get; init; } = 2;

    /// <summary>Lines of a lonely player, one for each round, and who he is.</summary>
    public string[] Melody { get; init; } = [];

    /// <inheritdoc cref="Melody"/>
    public Solo Solo { get; init; }

    /// <summary>A figure of one bar that goes on and on, above each chord's own tone.</summary>
    public string Figure { get; init; } = "";

    /// <summary>What the low strings drive with when it gets hot, a bar that repeats above each chord's own tone.</summary>
    public string Drive { get; init; } = "";

    /// <summary>The great drums, the rails and the rattles when it gets hot, a bar that repeats.</summary>
    public string Drums { get; init; } = "";

    /// <inheritdoc cref="Drums"/>
    public string Rails { get; init; } = "";

    /// <inheritdoc cref="Drums"/>
    public string Rattle { get; init; } = "";

    /// <summary>What the brass has to say to it, a line over all chords.</summary>
    public string Brass { get; init; } = "";

    /// <summary>How loud the choir, the strings, the deep drone and the bowed steel are, from 0 to 1.</summary>
    public float Choir { get; init; }

    /// <inheritdoc cref="Choir"/>
    public float Strings { get; init; } = 0.6f;

    /// <inheritdoc cref="Choir"/>
    public float Drone { get; init; } = 0.6f;

    /// <inheritdoc cref="Choir"/>
    public float Dread { get; init; }

    /// <summary>Whether a heart beats in it.</summary>
    public bool HasHeart { get; init; }

    /// <summary>How loud it is beside other pieces.</summary>
    public float Level { get; init; } = 1;

    /// <summary>Whether it has players who wait for a fight.</summary>
    public bool HasHeat => Drums.Length + Drive.Length + Brass.Length > 0;

    /// <summary>Plays it once through; the end leads back to the beginning.</summary>
    public short[] Play()
    {
        var eighth = 30 / Beats;
        var chord = eighth * 8 * Bars;
        var tape = new Tape(chord * Chords.Length * Rounds, HasHeat ? 4 : 2);
        var players = new Orchestra();
        for (var i = 0; i < Chords.Length * Rounds; i++)
            Accompany(tape, players, i, chord);
        for (var round = 0; round < Rounds; round++)
        {
            var at = round * Chords.Length * chord;
            if (Melody.Length > 0)
                Sing(Melody[round % Melody.Length], at, eighth, (step, time, length) => Lead(tape, players, step, time, length));
            Sing(Brass, at, eighth, (step, time, length) =>
            {
                tape.Write(players.Brass(Note(step) - 12, length, 0), time, 0.34f, -0.3f, isHot: true);
                tape.Write(players.Brass(Note(step), length, 0), time, 0.22f, 0.3f, isHot: true);
            });
        }
        for (var bar = 0; bar < Chords.Length * Rounds * Bars; bar++)
            Beat(tape, players, bar, eighth);
        return tape.Finish(new(2.6f, 0.3f, 0.55f), 0.075f * Level);
    }

    private void Accompany(Tape tape, Orchestra players, int i, float length)
    {
        var (at, step) = (i * length, Step(Chords[i % Chords.Length]));
        for (var tone = 0; tone < 3; tone++)
        {
            var note = Note(step + 2 * tone);
            for (var take = 0; take < 2 && Strings > 0; take++)
                tape.Write(players.Strings(note, length * 1.3f, take), at - length * 0.12f, 0.3f * Strings, take == 0 ? -0.8f : 0.8f);
            if (Choir > 0)
                tape.Write(players.Choir(note + (tone == 0 ? 12 : 0), length * 1.2f, tone % 2), at - length * 0.08f, 0.5f * Choir, 0.5f * (tone - 1));
        }
        if (Drone > 0)
            tape.Write(players.Drone(Note(step) - 12, length * 1.25f, 0), at - length * 0.1f, 0.42f * Drone);
        if (Dread > 0 && i % 2 == 1)
            tape.Write(players.Scrape(i % 5), at + length * 0.3f, 0.4f * Dread, i % 4 == 1 ? 0.7f : -0.7f);
        if (HasHeat && i % Chords.Length == Chords.Length - 1)
            tape.Write(players.Rise(length / 2), at + length / 2, 0.16f, 0, isHot: true);
    }

    /// <summary>One bar of those who keep the time.</summary>
    private void Beat(Tape tape, Orchestra players, int bar, float eighth)
    {
        var (at, step) = (bar * eighth * 8, Step(Chords[bar / Bars % Chords.Length]));
        var isLast = bar % (Bars * Chords.Length) == Bars * Chords.Length - 1;
        Sing(Figure, at, eighth, (own, time, length) => tape.Write(players.Pluck(Note(step + own) + 12, length, own % 2), time, 0.16f, own % 2 == 0 ? -0.4f : 0.4f));
        Sing(Drive, at, eighth / (Drive.Length / 8f), (own, time, length) =>
        {
            tape.Write(players.Spiccato(Note(step + own) - 12, length, 0), time, 0.5f, -0.35f, isHot: true);
            tape.Write(players.Spiccato(Note(step + own), length, 1), time, 0.3f, 0.35f, isHot: true);
        });
        Strike(isLast ? "X.xxX.xxX.X.XXXX" : Drums, at, eighth, (i, force) => tape.Write(players.Taiko(force > 0.9f ? 2 : i % 2), at + i * eighth / 2, 0.62f * force, (i % 4 - 1.5f) * 0.2f, isHot: true));
        Strike(Rails, at, eighth, (i, force) => tape.Write(players.Anvil(i % 3), at + i * eighth / 2, 0.3f * force, 0.4f, isHot: true));
        Strike(Rattle, at, eighth, (i, force) => tape.Write(players.Shaker(i % 4), at + i * eighth / 2, 0.14f * force, -0.5f, isHot: true));
        if (HasHeart)
            tape.Write(players.Heart(), at, 0.6f);
    }

    private void Lead(Tape tape, Orchestra players, int step, float time, float length)
    {
        var note = Note(step) + 12;
        var sound = Solo switch { Solo.Piano => players.Piano(note, 0, 0), Solo.Pluck => players.Pluck(note, 0, 0), _ => players.Choir(note, length * 1.15f, 0) };
        tape.Write(sound, time, Solo == Solo.Choir ? 0.7f : 0.5f, 0.12f);
    }

    private void Strike(string line, float at, float eighth, Action<int, float> hit)
    {
        if (Drums.Length == 0)
            return;
        for (var i = 0; i < line.Length; i++)
            if (line[i] != '.')
                hit(i, line[i] == 'X' ? 1 : 0.55f);
    }

    private static void Sing(string line, float at, float unit, Action<int, float, float> play)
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

    private int Note(int step) => Ground + key[step % 7] + 12 * (step / 7);
}
