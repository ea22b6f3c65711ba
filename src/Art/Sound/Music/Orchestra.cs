namespace GreyBastion.Art;

/// <summary>Who plays the music of the tower. Each note is made once and then played as often as the score wants it.</summary>
internal sealed class Orchestra
{
    private readonly Dictionary<(string Player, int Note, int Length, int Take), Signal> played = [];

    /// <summary>Strings that come out of nowhere: several bows, none quite in tune.</summary>
    public Signal Strings(int note, float seconds, int take) => Note(note, seconds, take, (pitch, take) =>
    {
        var bows = new Signal(seconds);
        for (var i = 0; i < 3; i++)
        {
            var (own, sway) = (pitch * (1 + 0.0035f * (i - 1) + 0.0012f * (take - 0.5f)), 0.0016f + 0.0004f * i);
            bows.Add(Signal.Tone(seconds, t => own * (1 + sway * MathF.Sin(t * (4.1f + i * 0.7f) + take)), 1, 0.62f, 0.45f, 0.33f, 0.26f, 0.2f, 0.15f, 0.12f, 0.09f));
        }
        return bows.Low(3300).Swell(seconds * 0.35f, seconds * 0.4f).Gain(0.3f);
    });

    /// <summary>Voices without words.</summary>
    public Signal Choir(int note, float seconds, int take) => Note(note, seconds, take, (pitch, take) => new Throat
    {
        Seconds = seconds,
        Pitch = part => pitch * (1 + 0.006f * MathF.Sin(part * seconds * 31 + take * 2) * MathF.Min(1, part * 4)),
        Vowels = take == 0 ? [Throat.Oo, Throat.Oh, Throat.Oo] : [Throat.Oh, Throat.Oo, Throat.Oo],
        Smallness = pitch > 240 ? 1.15f : 1,
        Breath = 0.12f,
        Rot = 0.03f,
        Attack = 0.35f,
        Release = 0.4f,
        Strain = 0.8f,
    }.Voice(note + take));

    /// <summary>An old piano in an empty room.</summary>
    public Signal Piano(int note, float seconds, int take) => Note(note, seconds, take, static (pitch, _) =>
        Signal.Tuned(3.2f, pitch, 1.1f * MathF.Pow(220 / pitch, 0.35f), 1, 2.002f, 3.008f, 4.02f, 5.04f, 6.08f, 7.1f).Low(t => 900 + 3800 * MathF.Exp(-t * 5)).Add(Signal.Noise(0.02f, 2).Band(900, 1).Fade(0, 0.004f), 0, 0.5f).Swell(0.002f, 0.8f));

    /// <summary>A string that is plucked, soft and near.</summary>
    public Signal Pluck(int note, float seconds, int take) => Note(note, seconds, take, static (pitch, take) =>
    {
        var signal = Signal.Noise(2.4f, 7 + take).Low(3000);
        // A wave is seldom a whole number of samples long, and the mean of two neighbours comes half a sample late.
        var wave = SoundClip.Rate / pitch - 0.5f;
        var (samples, whole, part) = (signal.Samples, (int)wave, wave % 1);
        for (var i = whole + 2; i < samples.Length; i++)
            samples[i] = 0.4985f * ((1 - part) * samples[i - whole] + samples[i - whole - 1] + part * samples[i - whole - 2]);
        return signal.High(70).Swell(0.002f, 0.6f).Gain(1.6f);
    });

    /// <summary>Celli and basses that strike their strings short and hard.</summary>
    public Signal Spiccato(int note, float seconds, int take) => Note(note, seconds, take, static (pitch, take) =>
        Signal.Tone(0.34f, t => pitch * (1 + 0.003f * take), 1, 0.85f, 0.7f, 0.6f, 0.5f, 0.42f, 0.36f, 0.3f, 0.25f, 0.2f, 0.17f, 0.14f).Low(t => 700 + 3600 * MathF.Exp(-t * 16)).Fade(0.006f, 0.085f)
            .Add(Signal.Noise(0.05f, take).Band(2600, 1).Fade(0.002f, 0.01f), 0, 0.5f).Gain(0.5f));

    /// <summary>Horns and trombones that lean into a note.</summary>
    public Signal Brass(int note, float seconds, int take) => Note(note, seconds, take, (pitch, _) =>
        Signal.Tone(seconds, t => pitch * (1 - 0.02f * MathF.Exp(-t * 30)), 0.9f, 1, 0.85f, 0.7f, 0.55f, 0.42f, 0.32f, 0.25f, 0.18f, 0.13f).Low(t => 380 + 2700 * MathF.Min(1, t / seconds * 1.6f)).Drive(1.3f).Swell(0.07f, seconds * 0.3f).Gain(0.5f));

    /// <summary>A tone that is more felt than heard, with enough above it to be heard at all.</summary>
    public Signal Drone(int note, float seconds, int take) => Note(note, seconds, take, (pitch, take) =>
        Signal.Tone(seconds, _ => pitch * (1 + 0.002f * take), 1, 0.8f, 0.5f, 0.55f, 0.25f, 0.3f, 0.1f, 0.15f).Drive(1.2f).Low(t => 320 + 260 * MathF.Sin(MathF.PI * t / seconds)).Swell(seconds * 0.2f, seconds * 0.2f).Gain(0.6f));

    /// <summary>Drums as high as a man. Size 0 to 2.</summary>
    public Signal Taiko(int size) => Hit("taiko", size, static size =>
        Signal.Thump(210 - 45 * size, 82 - 17 * size, 0.085f + 0.035f * size).Add(Signal.Noise(0.3f, size).Band(520 - 110 * size, 0.7f).Fade(0.001f, 0.035f), 0, 2.4f).Add(Signal.Noise(0.03f, size + 4).Band(2400, 0.8f).Fade(0, 0.004f), 0, 1.6f).Drive(1.3f));

    /// <summary>A rod on a rail.</summary>
    public Signal Anvil(int take) => Hit("anvil", take, static take => Signal.Steel(310 + 60 * take, 0.13f, take, 2600).Add(Signal.Noise(0.02f, take).High(2000).Fade(0, 0.004f)).Gain(0.6f));

    /// <summary>A rattle that keeps the time.</summary>
    public Signal Shaker(int take) => Hit("shaker", take, static take => Signal.Noise(0.07f, take).Band(5600 + 500 * take, 0.8f).Fade(0.006f, 0.014f));

    /// <summary>A heart, two beats.</summary>
    public Signal Heart() => Hit("heart", 0, static _ => Signal.Thump(110, 58, 0.06f).Add(Signal.Thump(95, 52, 0.05f), 0.27f, 0.7f).Add(Signal.Noise(0.1f, 1).Band(240, 1).Fade(0.004f, 0.02f), 0, 0.8f));

    /// <summary>Steel that is bowed: it cries.</summary>
    public Signal Scrape(int take) => Hit("scrape", take, static take =>
        Signal.Noise(2.8f, take).Band(t => 900 + 170 * take + 160 * MathF.Sin(t * 2.1f + take), 28).Rough(19, 0.6f, take).Swell(1.2f, 1.3f).Add(Signal.Noise(2.8f, take + 5).Band(t => 1430 + 190 * take - 60 * t, 34).Swell(1.5f, 1), 0, 0.8f).Gain(3));

    /// <summary>Something comes nearer, and is there.</summary>
    public Signal Rise(float seconds) => Hit("rise", (int)(seconds * 100), _ => Signal.Noise(seconds, 9).Band(t => 300 + 4200 * MathF.Pow(t / seconds, 3), 1.2f).Shape(t => MathF.Pow(t / seconds, 2.5f)));

    private Signal Hit(string player, int take, Func<int, Signal> make) => played.TryGetValue((player, 0, 0, take), out var known) ? known : played[(player, 0, 0, take)] = make(take);

    private Signal Note(int note, float seconds, int take, Func<float, int, Signal> make, [System.Runtime.CompilerServices.CallerMemberName] string player = "")
    {
        var key = (player, note, (int)(seconds * 1000), take);
        return played.TryGetValue(key, out var known) ? known : played[key] = make(440 * MathF.Pow(2, (note - 69) / 12f), take);
    }
}
