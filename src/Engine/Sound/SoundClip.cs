namespace GreyBastion.Engine;

/// <summary>A sound that is synthesised on first use, then shared and never changed.</summary>
/// <param name="name">The last part of its path.</param>
/// <param name="make">Synthesises the interleaved samples.</param>
/// <param name="channels">1 for a positional sound, 2 for stereo, 4 for stereo plus a stereo combat layer.</param>
/// <param name="rate">The sample rate; long pieces save half their memory at <see cref="MusicRate"/>.</param>
public sealed class SoundClip(string name, Func<short[]> make, int channels = 1, int rate = SoundClip.Rate)
{
    /// <summary>The sample rate; most devices play it natively, so nothing is resampled.</summary>
    public const int Rate = 48_000;

    /// <summary>The sample rate of music, which reaches up to 11 kHz.</summary>
    public const int MusicRate = Rate / 2;

    private Lazy<short[]> samples = new(make);
    private int isRequested;

    /// <summary>The last part of its path.</summary>
    public string Name => name;

    /// <summary>The number of channels.</summary>
    public int Channels => channels;

    /// <summary>How far playback moves in the samples with each one that it mixes.</summary>
    public float Step => (float)rate / Rate;

    /// <summary>The samples. This blocks while they are synthesised; check <see cref="IsReady"/> to avoid that.</summary>
    public short[] Samples => samples.Value;

    /// <summary>The length in seconds; 1 until the clip is synthesised, so that the game never waits for a sound.</summary>
    public float Length => IsReady ? Samples.Length / channels / (float)rate : 1;

    /// <summary>Whether the samples have been synthesised.</summary>
    public bool IsReady => samples.IsValueCreated;

    /// <summary>Starts synthesising on a worker thread.</summary>
    public void Prepare()
    {
        if (IsReady || Interlocked.Exchange(ref isRequested, 1) != 0)
            return;
        var wanted = samples;
        Task.Run(() => wanted.Value);
    }

    /// <summary>
    /// Frees the samples, even those that are still being made. Voices that are playing continue; the next use synthesises them again.
    /// </summary>
    public void Unload() => (samples, isRequested) = (new(make), 0);
}
