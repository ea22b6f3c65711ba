namespace GreyBastion.Art;

/// <summary>How a piece of music is made: its pace, its chords and who plays.</summary>
/// <param name="Beats">A minute.</param>
/// <param name="Root">The lowest note of the key, in hertz.</param>
/// <param name="Chords">One chord a bar, each as the semitones of its root above the key, and whether it is minor.</param>
/// <param name="Drums">How hard the drums drive, from 0 to 1.</param>
/// <param name="Pulse">How loud the low strings march, from 0 to 1.</param>
/// <param name="Melody">How much a lonely voice sings over it, from 0 to 1.</param>
/// <param name="Dark">How muffled it is, from 0 to 1.</param>
public readonly record struct Score(float Beats, float Root, (int Step, bool IsMinor)[] Chords, float Drums, float Pulse, float Melody, float Dark)
{
    private static readonly int[] scale = [0, 2, 3, 5, 7, 8, 10, 12, 14, 15];

    /// <summary>Plays it once through; the end leads back to the beginning.</summary>
    public Signal Play(int seed)
    {
        var chance = new Random(seed);
        var beat = 60 / Beats;
        var bar = beat * 4;
        var (root, dark) = (Root, Dark);
        var rounds = (int)MathF.Ceiling(42 / (bar * Chords.Length));
        var music = new Signal(bar * Chords.Length * rounds);
        var place = 4;
        for (var n = 0; n < rounds * Chords.Length; n++)
        {
            var (step, isMinor) = Chords[n % Chords.Length];
            var at = n * bar;
            var heat = rounds == 1 ? 1 : 0.55f + 0.45f * MathF.Sin(MathF.PI * n / (rounds * Chords.Length));
            foreach (var tone in (int[])[0, isMinor ? 3 : 4, 7, 12])
                Lay(music, at, Signal.Tone(bar * 1.15f, Note(root * 2, step + tone, 0.15f * tone), 1, 0.5f, 0.33f, 0.2f, 0.14f, 0.1f).Low(_ => 1500 - 1000 * dark).Swell(bar * 0.3f, bar * 0.35f), 0.055f);
            Lay(music, at, Signal.Tone(bar, Note(root, step, 0), 1, 0.6f, 0.2f).Swell(0.05f, 0.4f), 0.14f);
            for (var i = 0; i < 8 && Pulse > 0; i++)
                Lay(music, at + i * beat / 2, Signal.Tone(beat * 0.45f, Note(root, step + (i is 3 or 6 ? 12 : 0), 0), 1, 0.8f, 0.7f, 0.5f, 0.3f, 0.2f).Low(900 - 400 * dark).Fade(0.004f, beat * 0.16f), 0.12f * Pulse * heat * (i % 2 == 0 ? 1 : 0.7f));
            Drum(music, at, beat, heat, n);
            if (Melody <= 0 || n % 4 == 3)
                continue;
            for (var t = 0f; t < 4;)
            {
                var length = chance.Next(3) switch { 0 => 1, 1 => 2, _ => 1.5f };
                place = Math.Clamp(place + chance.Next(-2, 3), 0, scale.Length - 1);
                if (chance.Next(4) > 0)
                    Lay(music, at + t * beat, Signal.Tone(length * beat * 1.3f, Note(root * 4, scale[place], 0.4f), 1, 0.1f, 0.25f, 0.05f).Fade(0.03f, length * beat * 0.5f), 0.075f * Melody);
                t += length;
            }
        }
        return Wrap(music.Room(1.8f, 0.5f), bar * Chords.Length * rounds);
    }

    private static Func<float, float> Note(float root, int semitones, float sway)
    {
        var pitch = root * MathF.Pow(2, semitones / 12f);
        return t => pitch * (1 + 0.004f * sway * MathF.Sin(t * 31));
    }

    private static void Lay(Signal music, float at, Signal sound, float gain) => music.Add(sound, at, gain);

    private void Drum(Signal music, float at, float beat, float heat, int bar)
    {
        if (Drums <= 0)
            return;
        for (var i = 0; i < 16; i++)
        {
            var time = at + i * beat / 4;
            if (i is 0 or 6 or 10 || Drums > 0.7f && i is 3 or 14)
                Lay(music, time, Signal.Tone(0.35f, t => 42 + 95 * MathF.Exp(-t * 34), 1, 0.2f).Fade(0.001f, 0.09f), 0.42f * Drums * heat);
            if (i is 4 or 12)
                Lay(music, time, Signal.Noise(0.25f, i).Band(_ => 900, 0.7f).Fade(0, 0.06f).Add(Signal.Struck(0.2f, 170, 0.05f, 3, 1, 1.6f)), 0.2f * Drums * heat);
            if (Drums > 0.4f)
                Lay(music, time, Signal.Noise(0.05f, i + bar).High(7000).Fade(0, 0.012f), (i % 4 == 2 ? 0.07f : 0.03f) * Drums * heat);
        }
        if (bar % 8 == 7)
            for (var i = 0; i < 6; i++)
                Lay(music, at + beat * (2.5f + i * 0.25f), Signal.Tone(0.3f, t => 70 - 4 * i + 60 * MathF.Exp(-t * 30), 1, 0.3f).Fade(0.001f, 0.08f), 0.25f * Drums);
    }

    /// <summary>Lets what rings on after the end sound at the beginning, so that the loop has no seam.</summary>
    private static Signal Wrap(Signal music, float seconds)
    {
        var loop = new Signal(seconds);
        for (var i = 0; i < music.Samples.Length; i++)
            loop.Samples[i % loop.Samples.Length] += music.Samples[i];
        return loop;
    }
}
