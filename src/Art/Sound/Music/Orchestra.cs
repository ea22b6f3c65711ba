/*
 * Synthesises single notes and hits and keeps them for reuse. Pitched instruments hand a recipe to
 * Note, which turns the note number into a frequency; unpitched ones hand theirs to Hit. Both look
 * in the shared cache first, and otherwise run the recipe, pass the result through Halve and store
 * it. Callers asking for the same sound get the same buffer object, so they must treat it as
 * read-only. The cache is a plain dictionary, so an instance serves one thread at a time;
 * Score.Play creates its own for each rendering.
 */
namespace GreyBastion.Art;

/// <summary>The synthesised instruments of the music, at the music's sample rate. Each note is rendered once and cached.</summary>
internal sealed class Orchestra
{
    /// <summary>Overtones above this would be lost or turn into wrong notes.</summary>
    private const float HighestOvertone = 11_000;

    /// <summary>
    /// Length is in whole milliseconds. Strings(50, 2.5f, 1) is kept under ("Strings", 50, 2500,
    /// 1). Hits leave note and length at 0 and put what sets them apart into Take, so Rise(1.5f) is
    /// ("rise", 0, 0, 150). Entries stay for the life of the orchestra.
    /// </summary>
    private readonly Dictionary<(string Player, int Note, int Length, int Take), AudioBuffer> cache = [];

    /// <summary>A string section: three slightly detuned voices whose bows open the sound and let it close again.</summary>
    public AudioBuffer Strings(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            (pitch, variant) =>
            {
                // The empty buffer collects the three voices, which share one set of overtone
                // strengths. Overtones fills it with as many as fit below 11,000 Hz, but no fewer
                // than 3 and no more than 48: 25 at 440 Hz, and 48 rather than 50 at 220 Hz.
                var (bows, bowed) = (new AudioBuffer(seconds), Overtones(pitch, 0.82f));
                for (var i = 0; i < 3; i++)
                {
                    // The voices lie 0.35 % apart, and the variant moves all three by 0.06 % down
                    // or up. At 440 Hz, variant 0 gives about 438.2, 439.7 and 441.3 Hz. Score
                    // pans variants 0 and 1 to opposite sides, so identical takes would lose that
                    // width.
                    var (own, sway) = (pitch * (1 + 0.0035f * (i - 1) + 0.0012f * (variant - 0.5f)), 0.0016f + 0.0004f * i);
                    // Each voice sways at its own speed, so they drift against each other. Unlike
                    // own and sway, i is one variable for the whole loop, so Tone must call this
                    // lambda before it returns.
                    bows.Add(AudioBuffer.Tone(seconds, t => own * (1 + sway * MathF.Sin(t * (4.1f + i * 0.7f) + variant)), bowed));
                }
                // The cutoff climbs from 1300 to 10,800 Hz at mid-note and back. The swell times
                // scale with the note, which suits Score's chords: they start early and overlap
                // the next.
                return bows.LowPass(t => 1300 + 9500 * Arch(t / seconds)).Swell(seconds * 0.3f, seconds * 0.4f).Gain(0.3f);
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
                    Vowels =
                        variant == 0
                            ? [FormantVoice.Oo, FormantVoice.Ah, FormantVoice.Oh, FormantVoice.Oo]
                            : [FormantVoice.Oh, FormantVoice.Ah, FormantVoice.Oo],
                    FormantScale = pitch > 240 ? 1.15f : 1,
                    Breath = 0.16f,
                    Roughness = 0.03f,
                    Attack = 0.25f,
                    Release = 0.4f,
                    Strain = 0.8f,
                }
                    .Render(note + variant)
                    .Add(AudioBuffer.Noise(seconds, note).BandPass(6800, 0.9f).Shape(t => Arch(t / seconds)), 0, 0.035f)
        );

    /// <summary>A piano: bright hammers, and strings that darken as they ring.</summary>
    public AudioBuffer Piano(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            static (pitch, _) =>
                AudioBuffer
                    .Tuned(3.2f, pitch, 1.1f * MathF.Pow(220 / pitch, 0.35f), 1, 2.002f, 3.008f, 4.02f, 5.04f, 6.08f, 7.1f, 8.16f, 9.24f, 10.3f, 11.4f, 12.6f)
                    .LowPass(t => 1500 + 8000 * MathF.Exp(-t * 4))
                    .Add(AudioBuffer.Noise(0.02f, 2).BandPass(2400, 0.8f).Fade(0, 0.004f), 0, 0.5f)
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
                // The string rings for 2.4 seconds whatever length is asked for; seconds only
                // enters the cache key. Score passes 0 for solo notes, so they share one entry for
                // each pitch.
                var signal = AudioBuffer.Noise(2.4f, 7 + variant).LowPass(8500);
                // The period is rarely a whole number of samples, and averaging two neighbours adds half a sample of delay.
                var period = SoundClip.Rate / pitch - 0.5f;
                // The loop writes into samples and the method returns signal, so both must refer
                // to the same data. A period of 200.3 splits into 200 and 0.3.
                var (samples, whole, fraction) = (signal.Samples, (int)period, period % 1);
                // Starting at whole + 2 makes the first read land on index 0 and leaves the
                // samples before it as the noise burst. The loop must run upwards, as it feeds on
                // its own output. With a fraction of 0.3 the weights 0.7, 1 and 0.3 add up to 2,
                // so 0.4985 leaves 99.7 % each time round; at 0.5 the lowest part would no longer
                // die away.
                for (var i = whole + 2; i < samples.Length; i++)
                    samples[i] = 0.4985f * ((1 - fraction) * samples[i - whole] + samples[i - whole - 1] + fraction * samples[i - whole - 2]);
                // The high-pass removes any constant offset of the noise, which averaging does not
                // wear down. The long closing fade covers strings still ringing at the end.
                return signal.HighPass(70).Swell(0.002f, 0.6f).Gain(1.5f);
            }
        );

    /// <summary>Struck glass.</summary>
    public AudioBuffer Bells(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            static (pitch, _) =>
                AudioBuffer
                    .Tuned(3, pitch, 0.8f, 1, 2.003f, 2.76f, 5.4f, 8.93f)
                    .Add(AudioBuffer.Tuned(1, pitch * 2, 0.12f, 3.01f, 4.2f, 6.6f), 0, 0.4f)
                    .Swell(0.002f, 0.8f)
                    .Gain(0.7f)
        );

    /// <summary>A wooden flute, half breath.</summary>
    public AudioBuffer Flute(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            (pitch, variant) =>
                AudioBuffer
                    .Tone(
                        seconds + 0.1f,
                        t => pitch * (1 - 0.03f * MathF.Exp(-t * 24) + 0.006f * MathF.Min(1, t * 2) * MathF.Sin(t * 31)),
                        1,
                        0.35f,
                        0.22f,
                        0.07f,
                        0.05f,
                        0.02f
                    )
                    .Add(AudioBuffer.Noise(seconds + 0.1f, note).BandPass(pitch * 2, 5).Gain(0.7f))
                    .Add(AudioBuffer.Noise(seconds + 0.1f, note + 1).BandPass(t => 3500 + 4500 * Arch(t / seconds), 0.8f), 0, 0.07f)
                    .Swell(0.05f, 0.12f)
                    .Gain(0.8f)
        );

    /// <summary>A reed organ with slow bellows.</summary>
    public AudioBuffer Reed(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            (pitch, _) =>
            {
                var reeds = Overtones(pitch, 0.75f);
                // Two reeds 0.3 % apart beat slowly, about 1.3 times a second at 440 Hz. The extra
                // 0.08 seconds make room for the closing fade, so the note keeps its full length.
                return AudioBuffer
                    .Tone(seconds + 0.08f, _ => pitch * 0.9985f, reeds)
                    .Add(AudioBuffer.Tone(seconds + 0.08f, _ => pitch * 1.0015f, reeds))
                    .LowPass(t => 1300 + 5200 * Arch(t / (seconds + 0.08f)))
                    .Swell(0.04f, 0.08f)
                    .Gain(0.3f);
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
                    .Tone(0.34f, t => pitch * (1 + 0.003f * variant), Overtones(pitch, 0.8f))
                    .LowPass(t => 900 + 9000 * MathF.Exp(-t * 16))
                    .Fade(0.006f, 0.085f)
                    .Add(AudioBuffer.Noise(0.05f, variant).BandPass(3600, 0.8f).Fade(0.002f, 0.01f), 0, 0.5f)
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
                var (bows, bowed) = (new AudioBuffer(seconds + 0.12f), Overtones(pitch, 0.85f));
                for (var i = 0; i < 2; i++)
                {
                    // The two voices sit 0.2 % below and above the pitch, 439.12 and 440.88 Hz for
                    // variant 0 at 440 Hz.
                    var own = pitch * (1 + 0.004f * (i - 0.5f) + 0.001f * variant);
                    // The vibrato, nearly six swings a second, reaches full depth only after a
                    // third of a second, so the attack stays in tune. As in Strings, i must be
                    // read before the loop moves on.
                    bows.Add(AudioBuffer.Tone(seconds + 0.12f, t => own * (1 + 0.005f * MathF.Min(1, t * 3) * MathF.Sin(t * 36 + i)), bowed));
                }
                // Opposite to Strings, the sound is brightest at the start: the cutoff falls from
                // 11,000 towards 3000 Hz, which marks the attack.
                return bows.LowPass(t => 3000 + 8000 * MathF.Exp(-t * 4)).Swell(0.018f, 0.1f).Gain(0.3f);
            }
        );

    /// <summary>Horns and trombones, brightest in the middle of a note.</summary>
    public AudioBuffer Brass(int note, float seconds, int variant) =>
        Note(
            note,
            seconds,
            variant,
            (pitch, _) =>
                AudioBuffer
                    .Tone(seconds, t => pitch * (1 - 0.02f * MathF.Exp(-t * 30)), Overtones(pitch, 0.7f))
                    .LowPass(t => 400 + 7500 * Arch(MathF.Pow(t / seconds, 0.7f)))
                    .Drive(1.3f)
                    .Swell(0.05f, seconds * 0.3f)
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
                    .LowPass(t => 320 + 700 * Arch(t / seconds))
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
                    .Add(AudioBuffer.Noise(0.03f, size + 4).BandPass(3600, 0.7f).Fade(0, 0.005f), 0, 1.6f)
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

    /// <summary>
    /// The variant picks both the noise and its band; Score's four variants lie at 7200, 7800, 8400
    /// and 9000 Hz, so repeated strokes differ.
    /// </summary>
    public AudioBuffer Shaker(int variant) =>
        Hit("shaker", variant, static variant => AudioBuffer.Noise(0.07f, variant).BandPass(7200 + 600 * variant, 0.7f).Fade(0.006f, 0.014f));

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
                    .Add(AudioBuffer.Noise(2.8f, variant + 9).BandPass(t => 4300 + 500 * variant + 200 * t, 40).Swell(1.7f, 0.9f), 0, 0.5f)
                    .Gain(3)
        );

    /// <summary>A noise riser.</summary>
    public AudioBuffer Rise(float seconds) =>
        Hit(
            "rise",
            (int)(seconds * 100),
            _ => AudioBuffer.Noise(seconds, 9).BandPass(t => 300 + 6200 * MathF.Pow(t / seconds, 3), 1.2f).Shape(t => MathF.Pow(t / seconds, 2.5f))
        );

    /// <summary>The overtones of a bowed, blown or reeded note, as far as the music's sample rate carries them.</summary>
    /// <param name="pitch">The fundamental.</param>
    /// <param name="softness">1 falls like a saw's teeth; less is sharper.</param>
    private static float[] Overtones(float pitch, float softness) =>
        [.. Enumerable.Range(1, Math.Clamp((int)(HighestOvertone / pitch), 3, 48)).Select(overtone => MathF.Pow(overtone, -softness))];

    /// <summary>Rises to 1 in the middle and falls again.</summary>
    private static float Arch(float fraction) => MathF.Sin(MathF.PI * Math.Clamp(fraction, 0, 1));

    /// <summary>
    /// Whatever shapes the sound has to be part of variant, or the first rendering is returned for
    /// all. Rise counts hundredths of a second, so 1.501 and 1.509 share one sound.
    /// </summary>
    private AudioBuffer Hit(string instrument, int variant, Func<int, AudioBuffer> make) =>
        cache.TryGetValue((instrument, 0, 0, variant), out var known) ? known : cache[(instrument, 0, 0, variant)] = make(variant).Halve();

    /// <summary>
    /// The compiler fills in instrument with the calling method's name, which keeps instruments
    /// apart in the cache. Each must therefore call this directly, not through a shared helper.
    /// </summary>
    private AudioBuffer Note(
        int note,
        float seconds,
        int variant,
        Func<float, int, AudioBuffer> make,
        [System.Runtime.CompilerServices.CallerMemberName] string instrument = ""
    )
    {
        // Lengths are cut to milliseconds, so 1.2344 and 1.2349 seconds share the buffer rendered
        // first.
        var key = (instrument, note, (int)(seconds * 1000), variant);
        // Note 69 is 440 Hz and twelve notes make an octave, so 57 is 220 Hz and 50 about 146.8
        // Hz. Dividing by 12f matters: whole-number division would collapse the notes between
        // octaves.
        return cache.TryGetValue(key, out var known) ? known : cache[key] = make(440 * MathF.Pow(2, (note - 69) / 12f), variant).Halve();
    }
}
