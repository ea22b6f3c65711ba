namespace GreyBastion.Art;

/// <summary>The synthesised instruments of the music. Each note is rendered once and cached.</summary>
internal sealed class Orchestra
{
    private readonly Dictionary<(string Player, int Note, int Length, int Take), AudioBuffer> cache = [];

    /// <summary>A string section: three slightly detuned voices that fade in.</summary>
    public AudioBuffer Strings(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            (pitch, variant) =>
            {
                var bows = new AudioBuffer(seconds);
                for (var i = 0; i < 3; i++)
                {
                    var (own, sway) = (pitch * (1 + 0.0035f * (i - 1) + 0.0012f * (variant - 0.5f)), 0.0016f + 0.0004f * i);
                    bows.Add(
                        AudioBuffer.Tone(
                            seconds,
                            t => own * (1 + sway * MathF.Sin(t * (4.1f + i * 0.7f) + variant)),
                            1,
                            0.62f,
                            0.45f,
                            0.33f,
                            0.26f,
                            0.2f,
                            0.15f,
                            0.12f,
                            0.09f
                        )
                    );
                }
                return bows.LowPass(3300).Swell(seconds * 0.35f, seconds * 0.4f).Gain(0.3f);
            }
        );

    /// <summary>A wordless choir.</summary>
    public AudioBuffer Choir(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            (pitch, variant) =>
                new FormantVoice
                {
                    Seconds = seconds,
                    Pitch = fraction => pitch * (1 + 0.006f * MathF.Sin(fraction * seconds * 31 + variant * 2) * MathF.Min(1, fraction * 4)),
                    Vowels = variant == 0 ? [FormantVoice.Oo, FormantVoice.Oh, FormantVoice.Oo] : [FormantVoice.Oh, FormantVoice.Oo, FormantVoice.Oo],
                    FormantScale = pitch > 240 ? 1.15f : 1,
                    Breath = 0.12f,
                    Roughness = 0.03f,
                    Attack = 0.35f,
                    Release = 0.4f,
                    Strain = 0.8f,
                }.Render(note + variant)
        );

    /// <summary>A muted piano.</summary>
    public AudioBuffer Piano(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            static (pitch, _) =>
                AudioBuffer
                    .Tuned(3.2f, pitch, 1.1f * MathF.Pow(220 / pitch, 0.35f), 1, 2.002f, 3.008f, 4.02f, 5.04f, 6.08f, 7.1f)
                    .LowPass(t => 900 + 3800 * MathF.Exp(-t * 5))
                    .Add(AudioBuffer.Noise(0.02f, 2).BandPass(900, 1).Fade(0, 0.004f), 0, 0.5f)
                    .Swell(0.002f, 0.8f)
        );

    /// <summary>A plucked string (Karplus-Strong).</summary>
    public AudioBuffer Pluck(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            static (pitch, variant) =>
            {
                var signal = AudioBuffer.Noise(2.4f, 7 + variant).LowPass(3000);
                // The period is rarely a whole number of samples, and averaging two neighbours adds half a sample of delay.
                var period = SoundClip.Rate / pitch - 0.5f;
                var (samples, whole, fraction) = (signal.Samples, (int)period, period % 1);
                for (var i = whole + 2; i < samples.Length; i++)
                    samples[i] = 0.4985f * ((1 - fraction) * samples[i - whole] + samples[i - whole - 1] + fraction * samples[i - whole - 2]);
                return signal.HighPass(70).Swell(0.002f, 0.6f).Gain(1.6f);
            }
        );

    /// <summary>Short, hard strokes of cellos and basses.</summary>
    public AudioBuffer Spiccato(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            static (pitch, variant) =>
                AudioBuffer
                    .Tone(0.34f, t => pitch * (1 + 0.003f * variant), 1, 0.85f, 0.7f, 0.6f, 0.5f, 0.42f, 0.36f, 0.3f, 0.25f, 0.2f, 0.17f, 0.14f)
                    .LowPass(t => 700 + 3600 * MathF.Exp(-t * 16))
                    .Fade(0.006f, 0.085f)
                    .Add(AudioBuffer.Noise(0.05f, variant).BandPass(2600, 1).Fade(0.002f, 0.01f), 0, 0.5f)
                    .Gain(0.5f)
        );

    /// <summary>Violins that attack each note and play it out.</summary>
    public AudioBuffer Fiddles(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            (pitch, variant) =>
            {
                var bows = new AudioBuffer(seconds + 0.12f);
                for (var i = 0; i < 2; i++)
                {
                    var own = pitch * (1 + 0.004f * (i - 0.5f) + 0.001f * variant);
                    bows.Add(
                        AudioBuffer.Tone(
                            seconds + 0.12f,
                            t => own * (1 + 0.005f * MathF.Min(1, t * 3) * MathF.Sin(t * 36 + i)),
                            1,
                            0.7f,
                            0.55f,
                            0.42f,
                            0.33f,
                            0.26f,
                            0.2f,
                            0.15f,
                            0.11f,
                            0.08f
                        )
                    );
                }
                return bows.LowPass(t => 3000 + 3600 * MathF.Exp(-t * 7)).Swell(0.018f, 0.1f).Gain(0.3f);
            }
        );

    /// <summary>Horns and trombones.</summary>
    public AudioBuffer Brass(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            (pitch, _) =>
                AudioBuffer
                    .Tone(seconds, t => pitch * (1 - 0.02f * MathF.Exp(-t * 30)), 0.9f, 1, 0.85f, 0.7f, 0.55f, 0.42f, 0.32f, 0.25f, 0.18f, 0.13f)
                    .LowPass(t => 380 + 2700 * MathF.Min(1, t / seconds * 1.6f))
                    .Drive(1.3f)
                    .Swell(0.07f, seconds * 0.3f)
                    .Gain(0.5f)
        );

    /// <summary>A deep drone, with enough overtones to be audible on small speakers.</summary>
    public AudioBuffer Drone(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            (pitch, variant) =>
                AudioBuffer
                    .Tone(seconds, _ => pitch * (1 + 0.002f * variant), 1, 0.8f, 0.5f, 0.55f, 0.25f, 0.3f, 0.1f, 0.15f)
                    .Drive(1.2f)
                    .LowPass(t => 320 + 260 * MathF.Sin(MathF.PI * t / seconds))
                    .Swell(seconds * 0.2f, seconds * 0.2f)
                    .Gain(0.6f)
        );

    /// <summary>A large drum, size 0 to 2.</summary>
    public AudioBuffer Taiko(int size) =>
        Hit(
            "taiko",
            size,
            static size =>
                AudioBuffer
                    .Thump(210 - 45 * size, 82 - 17 * size, 0.085f + 0.035f * size)
                    .Add(AudioBuffer.Noise(0.3f, size).BandPass(520 - 110 * size, 0.7f).Fade(0.001f, 0.035f), 0, 2.4f)
                    .Add(AudioBuffer.Noise(0.03f, size + 4).BandPass(2400, 0.8f).Fade(0, 0.004f), 0, 1.6f)
                    .Drive(1.3f)
        );

    /// <summary>A metal strike.</summary>
    public AudioBuffer Anvil(int variant) =>
        Hit(
            "anvil",
            variant,
            static variant =>
                AudioBuffer.Steel(310 + 60 * variant, 0.13f, variant, 2600).Add(AudioBuffer.Noise(0.02f, variant).HighPass(2000).Fade(0, 0.004f)).Gain(0.6f)
        );

    public AudioBuffer Shaker(int variant) =>
        Hit("shaker", variant, static variant => AudioBuffer.Noise(0.07f, variant).BandPass(5600 + 500 * variant, 0.8f).Fade(0.006f, 0.014f));

    /// <summary>A heartbeat.</summary>
    public AudioBuffer Heart() =>
        Hit(
            "heart",
            0,
            static _ =>
                AudioBuffer
                    .Thump(110, 58, 0.06f)
                    .Add(AudioBuffer.Thump(95, 52, 0.05f), 0.27f, 0.7f)
                    .Add(AudioBuffer.Noise(0.1f, 1).BandPass(240, 1).Fade(0.004f, 0.02f), 0, 0.8f)
        );

    /// <summary>Bowed metal.</summary>
    public AudioBuffer Scrape(int variant) =>
        Hit(
            "scrape",
            variant,
            static variant =>
                AudioBuffer
                    .Noise(2.8f, variant)
                    .BandPass(t => 900 + 170 * variant + 160 * MathF.Sin(t * 2.1f + variant), 28)
                    .Flutter(19, 0.6f, variant)
                    .Swell(1.2f, 1.3f)
                    .Add(AudioBuffer.Noise(2.8f, variant + 5).BandPass(t => 1430 + 190 * variant - 60 * t, 34).Swell(1.5f, 1), 0, 0.8f)
                    .Gain(3)
        );

    /// <summary>A noise riser.</summary>
    public AudioBuffer Rise(float seconds) =>
        Hit(
            "rise",
            (int)(seconds * 100),
            _ => AudioBuffer.Noise(seconds, 9).BandPass(t => 300 + 4200 * MathF.Pow(t / seconds, 3), 1.2f).Shape(t => MathF.Pow(t / seconds, 2.5f))
        );

    private AudioBuffer Hit(string instrument, int variant, Func<int, AudioBuffer> make) =>
        cache.TryGetValue((instrument, 0, 0, variant), out var known) ? known : cache[(instrument, 0, 0, variant)] = make(variant);

    private AudioBuffer Note(
        int note,
        float seconds,
        int variant,
        Func<float, int, AudioBuffer> make,
        [System.Runtime.CompilerServices.CallerMemberName] string instrument = ""
    )
    {
        var key = (instrument, note, (int)(seconds * 1000), variant);
        return cache.TryGetValue(key, out var known) ? known : cache[key] = make(440 * MathF.Pow(2, (note - 69) / 12f), variant);
    }
}
