namespace GreyBastion.Art;

/// <summary>
/// The mix buffer of a piece: a stereo pair, and a second pair for the combat layer. It wraps around, so tails past the end continue at the start.
/// </summary>
internal sealed class MusicMix(float seconds, int channels)
{
    private readonly float[][] tracks = [.. Enumerable.Range(0, channels).Select(_ => new float[(int)(seconds * SoundClip.Rate)])];

    /// <summary>Mixes a sound in at a time.</summary>
    /// <param name="sound">The sound to add.</param>
    /// <param name="at">The start time in seconds.</param>
    /// <param name="gain">The volume.</param>
    /// <param name="pan">The pan, from -1 (left) to 1 (right).</param>
    /// <param name="isCombatLayer">Whether the sound belongs to the combat layer.</param>
    public void Write(AudioBuffer sound, float at, float gain, float pan = 0, bool isCombatLayer = false)
    {
        var first = isCombatLayer && channels == 4 ? 2 : 0;
        var start = (int)(at * SoundClip.Rate) % tracks[0].Length;
        var (right, left) = MathF.SinCos(MathF.PI / 4 * (1 + pan));
        AddWrapped(tracks[first], sound.Samples, start < 0 ? start + tracks[0].Length : start, left * gain);
        AddWrapped(tracks[first + 1], sound.Samples, start < 0 ? start + tracks[0].Length : start, right * gain);
    }

    /// <summary>Adds reverb, normalises to a level and returns the interleaved samples.</summary>
    public short[] Finish(ReverbSettings reverb, float level)
    {
        for (var i = 0; i < channels; i += 2)
            AddReverb(tracks[i], tracks[i + 1], reverb);
        var gain = level / Loudness();
        var output = new short[tracks[0].Length * channels];
        for (var channel = 0; channel < channels; channel++)
        for (var i = 0; i < tracks[channel].Length; i++)
            output[i * channels + channel] = (short)(MathF.Tanh(tracks[channel][i] * gain) * short.MaxValue);
        return output;
    }

    private static void AddWrapped(float[] track, float[] sound, int at, float gain)
    {
        for (var done = 0; done < sound.Length; )
        {
            var count = Math.Min(sound.Length - done, track.Length - at);
            for (var i = 0; i < count; i++)
                track[at + i] += sound[done + i] * gain;
            (done, at) = (done + count, 0);
        }
    }

    /// <summary>Applies reverb, primed with the end of the loop so that the seam is inaudible.</summary>
    private static void AddReverb(float[] left, float[] right, ReverbSettings settings)
    {
        var reverb = new ReverbProcessor();
        var dry = new float[left.Length];
        for (var i = 0; i < dry.Length; i++)
            dry[i] = (left[i] + right[i]) * 0.5f;
        var wet = new float[dry.Length * 2];
        var before = Math.Min(dry.Length, 4 * SoundClip.Rate);
        reverb.Add(dry.AsSpan(dry.Length - before), wet.AsSpan(0, before * 2), settings);
        Array.Clear(wet);
        reverb.Add(dry, wet, settings);
        for (var i = 0; i < dry.Length; i++)
        {
            left[i] += wet[2 * i];
            right[i] += wet[2 * i + 1];
        }
    }

    /// <summary>The perceptually weighted RMS level of all channels together.</summary>
    private float Loudness()
    {
        var (weighted, last, sum) = (0f, 0f, 1e-6);
        for (var i = 0; i < tracks[0].Length; i++)
        {
            var sample = 0f;
            foreach (var track in tracks)
                sample += track[i];
            weighted = 0.98f * (weighted + sample - last);
            last = sample;
            sum += weighted * weighted;
        }
        return (float)Math.Sqrt(sum / tracks[0].Length) / 1.4f;
    }
}
