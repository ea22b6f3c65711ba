namespace GreyBastion.Art;

/// <summary>
/// The mix buffer of a piece: a stereo pair, and a second pair for the combat layer. It wraps around, so tails past the end continue at the start.
/// </summary>
internal sealed class MusicMix(float seconds, int channels)
{
    private readonly float[][] tracks = [.. Enumerable.Range(0, channels).Select(_ => new float[(int)(seconds * SoundClip.MusicRate)])];

    /// <summary>Mixes a sound in at a time.</summary>
    /// <param name="sound">The sound to add.</param>
    /// <param name="at">The start time in seconds.</param>
    /// <param name="gain">The volume.</param>
    /// <param name="pan">The pan, from -1 (left) to 1 (right).</param>
    /// <param name="isCombatLayer">Whether the sound belongs to the combat layer.</param>
    public void Write(AudioBuffer sound, float at, float gain, float pan = 0, bool isCombatLayer = false)
    {
        var first = isCombatLayer && channels == 4 ? 2 : 0;
        var start = (int)MathF.Round(at * SoundClip.MusicRate) % tracks[0].Length;
        var (right, left) = MathF.SinCos(MathF.PI / 4 * (1 + pan));
        AddWrapped(tracks[first], sound.Samples, start < 0 ? start + tracks[0].Length : start, left * gain);
        AddWrapped(tracks[first + 1], sound.Samples, start < 0 ? start + tracks[0].Length : start, right * gain);
    }

    /// <summary>Adds reverb, brings both layers to their levels and returns the interleaved samples.</summary>
    public short[] Finish(ReverbSettings reverb, float level)
    {
        const float CalmShare = 0.6f;
        var output = new short[tracks[0].Length * channels];
        for (var first = 0; first < channels; first += 2)
        {
            AddReverb(tracks[first], tracks[first + 1], reverb);
            var share =
                channels == 2 ? 1
                : first == 0 ? CalmShare
                : MathF.Sqrt(1 - CalmShare * CalmShare);
            var gain = level * share / Loudness(tracks[first], tracks[first + 1]);
            for (var channel = first; channel < first + 2; channel++)
            for (var i = 0; i < tracks[channel].Length; i++)
                output[i * channels + channel] = (short)(MathF.Tanh(tracks[channel][i] * gain) * short.MaxValue);
        }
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
        var reverb = new ReverbProcessor(SoundClip.MusicRate);
        var dry = new float[left.Length];
        for (var i = 0; i < dry.Length; i++)
            dry[i] = (left[i] + right[i]) * 0.5f;
        var wet = new float[dry.Length * 2];
        var before = Math.Min(dry.Length, 4 * SoundClip.MusicRate);
        reverb.Add(dry.AsSpan(dry.Length - before), wet.AsSpan(0, before * 2), settings);
        Array.Clear(wet);
        reverb.Add(dry, wet, settings);
        for (var i = 0; i < dry.Length; i++)
        {
            left[i] += wet[2 * i];
            right[i] += wet[2 * i + 1];
        }
    }

    /// <summary>The RMS level of a stereo pair, weighted so that bass counts less.</summary>
    private static float Loudness(float[] left, float[] right)
    {
        var sum = 1e-6;
        foreach (var track in new[] { left, right })
        {
            var (weighted, last) = (0f, 0f);
            foreach (var sample in track)
            {
                weighted = 0.96f * (weighted + sample - last);
                last = sample;
                sum += weighted * weighted;
            }
        }
        return (float)Math.Sqrt(sum / left.Length) / 1.4f;
    }
}
