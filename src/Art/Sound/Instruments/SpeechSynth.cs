/*
 * Builds wordless speech by cutting a count of syllables into phrases, drawing each syllable's
 * length, consonant, vowel and stress at random, and voicing a phrase as one FormantVoice. Line
 * places the phrases in time. Phrase bends pitch and volume by asking Find which syllable a moment
 * belongs to, then lays the consonant noises over the result. One Random runs through the whole
 * line, so an added or moved draw changes everything drawn after it for the same seed.
 */
using static GreyBastion.Art.FormantVoice;

namespace GreyBastion.Art;

/// <summary>Synthesises speech without words: syllables with consonants, a melody and breath, in the voice of a character.</summary>
internal static class SpeechSynth
{
    private const float Lead = 0.16f,
        Pause = 0.17f;
    private const int PhraseLength = 7;

    /// <summary>
    /// Eh and Ah stand here twice, so each is drawn two times in eight and the others once.
    /// </summary>
    private static readonly (float, float)[] vowels = [Ah, Oh, Uh, Eh, Oo, Ih, Eh, Ah];

    /// <summary>
    /// Phrase casts a draw from 0 to 3 to this type, so the values must stay unbroken from 0 and
    /// match that range.
    /// </summary>
    private enum Consonant
    {
        None,
        Stop,
        Hiss,
        Nasal,
    }

    /// <summary>A line of so many syllables; the seed decides which.</summary>
    public static AudioBuffer Line(Speaker speaker, int syllables, int seed)
    {
        var random = new Random(seed);
        var line = new AudioBuffer(0);
        for (var (left, at) = (syllables, 0f); left > 0; )
        {
            // Up to 9 syllables stay together; otherwise 5 to 7 are taken, which leaves at least 3
            // and so no stub at the end. With 20, draws of 7 and 5 leave a last phrase of 8.
            var count = left <= PhraseLength + 2 ? left : PhraseLength - random.Next(3);
            left -= count;
            // A machine takes no breath, but Lead still passes, in silence. As left has already
            // shrunk, each phrase's breath gets another seed.
            if (speaker is { IsMachine: false })
                line.Add(AudioBuffer.Noise(Lead, seed + left).BandPass(1500 * speaker.Size, 1.2f).Swell(0.09f, 0.06f), at, 0.05f + 0.1f * speaker.Breath);
            var phrase = Phrase(speaker, count, isLast: left == 0, random);
            line.Add(phrase, at + Lead);
            at += Lead + phrase.Seconds + Pause;
        }
        return speaker.IsMachine ? line.Drive(1.8f).BandPass(1400, 0.6f) : line;
    }

    private static AudioBuffer Phrase(Speaker speaker, int count, bool isLast, Random random)
    {
        var sounds = new Syllable[count];
        var end = 0f;
        for (var i = 0; i < count; i++)
        {
            // At a pace of 6 a syllable lasts 0.13 to 0.2 seconds, and the last of a phrase 0.22
            // to 0.28.
            var length = (0.8f + 0.4f * random.NextSingle() + (i == count - 1 ? 0.5f : 0)) / speaker.Pace;
            var stress = random.NextSingle() * (i % 2 == 0 ? 1 : 0.5f);
            sounds[i] = new(end, length, (Consonant)random.Next(4), vowels[random.Next(vowels.Length)], stress);
            end += length;
        }
        // The voice sinks over a sentence; a phrase that goes on stays up, and so does a question.
        var final = !isLast || random.Next(4) == 0 ? 1.12f : 0.8f;
        var voice = new FormantVoice
        {
            Seconds = end,
            Pitch = fraction =>
            {
                var at = fraction * end;
                var own = Find(sounds, at);
                var bend = MathF.Sin(MathF.PI * Math.Clamp((at - own.Start) / own.Length, 0, 1));
                // The middle factor starts at 1.08 and lands exactly on final, since 1.08 - 0.12 =
                // 0.96; the fourth power holds most of that turn back for the end. The last factor
                // dips between syllables and peaks within stressed ones.
                return speaker.Pitch
                    * (1.08f - 0.12f * fraction + (final - 0.96f) * MathF.Pow(fraction, 4))
                    * (1 + speaker.Melody * (1.6f * own.Stress * bend - 0.3f));
            },
            Vowels = [.. sounds.SelectMany(static sound => new[] { sound.Vowel, sound.Vowel })],
            FormantScale = speaker.Size,
            Breath = speaker.Breath,
            Roughness = speaker.Roughness,
            Strain = speaker.Strain,
            Attack = 0.02f,
            Release = 0.08f,
        }
            .Render(random.Next())
            .Shape(at => Find(sounds, at).Loudness(at));
        // Added after Shape, or Loudness would mute the noises along with the vowel they precede.
        foreach (var sound in sounds)
            if (sound.Noise(speaker, random.Next()) is { } noise)
                voice.Add(noise, sound.Start);
        return voice;
    }

    /// <summary>
    /// Needs at least one syllable, sorted by Start; times outside the phrase get the first or
    /// last.
    /// </summary>
    private static Syllable Find(Syllable[] sounds, float at)
    {
        for (var i = sounds.Length - 1; i > 0; i--)
            if (at >= sounds[i].Start)
                return sounds[i];
        return sounds[0];
    }

    private readonly record struct Syllable(float Start, float Length, Consonant First, (float, float) Vowel, float Stress)
    {
        /// <summary>The volume of the vowel, which the consonant before it closes.</summary>
        public float Loudness(float time)
        {
            var (at, closed, floor) = (
                time - Start,
                First switch
                {
                    Consonant.Stop => 0.045f,
                    Consonant.Hiss => 0.07f,
                    Consonant.Nasal => 0.05f,
                    _ => 0.012f,
                },
                First switch
                {
                    Consonant.Nasal => 0.35f,
                    Consonant.None => 0.6f,
                    _ => 0,
                }
            );
            var open = Math.Clamp((at - closed) / 0.025f, 0, 1);
            var close = Math.Clamp((Length - at) / 0.035f, 0, 1);
            // After a stop the vowel is silent for 45 ms, half open at 57.5 ms and full at 70 ms.
            // A syllable's end sinks to a quarter, not to silence, so neighbours stay joined.
            return (floor + (1 - floor) * open) * (0.25f + 0.75f * close) * (0.7f + 0.3f * Stress);
        }

        /// <summary>The noise of the consonant; null when it has none.</summary>
        public AudioBuffer? Noise(Speaker speaker, int seed) =>
            First switch
            {
                Consonant.Stop => AudioBuffer.Noise(0.05f, seed).BandPass((1400 + seed % 5 * 550) * speaker.Size, 1.2f).Fade(0.001f, 0.009f).Gain(0.5f),
                Consonant.Hiss => AudioBuffer.Noise(0.085f, seed).BandPass((3000 + seed % 3 * 1200) * speaker.Size, 1.6f).Swell(0.025f, 0.04f).Gain(0.3f),
                _ => null,
            };
    }
}
