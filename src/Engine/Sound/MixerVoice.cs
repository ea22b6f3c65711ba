namespace GreyBastion.Engine;

/// <summary>One playing sound in the mixer.</summary>
internal struct MixerVoice
{
    private const float SampleScale = 1 / 32768f;

    /// <summary>The source that plays it; null while it fades out.</summary>
    public SoundSource? Source;

    /// <summary>The source's play count when this voice started.</summary>
    public int PlayCount;

    /// <summary>The clip's samples; null when the voice is free.</summary>
    public short[]? Samples;

    public int Channels;
    public bool IsLooping,
        IsPositional;
    public float Pitch,
        Smoothing;
    public SpatialGain TargetGain;
    public float TargetIntensity;

    private double position,
        endsAt;
    private float left,
        right,
        brightness,
        intensity,
        filtered;

    /// <summary>Whether the voice is unused.</summary>
    public readonly bool IsFree => Samples == null;

    /// <summary>Starts a voice for a source: at full volume, or from silence when the source has a slow fade.</summary>
    public static MixerVoice Of(SoundSource source, SpatialGain gain) =>
        new()
        {
            Source = source,
            PlayCount = source.PlayCount,
            Samples = source.Clip!.Samples,
            Channels = source.Clip.Channels,
            IsLooping = source.IsLooping,
            IsPositional = source.Range > 0,
            Smoothing = 1 / MathF.Max(1, source.Fade * SoundClip.Rate),
            endsAt = source.EndsAt,
            brightness = gain.Brightness,
            intensity = source.Intensity,
            left = source.Fade > 0.1f ? 0 : gain.Left,
            right = source.Fade > 0.1f ? 0 : gain.Right,
        };

    /// <summary>Fades the voice out; one that hasn't started is freed at once.</summary>
    public void FadeOut()
    {
        (Source, TargetGain) = (null, TargetGain with { Left = 0, Right = 0 });
        if (position == 0)
            this = default;
    }

    /// <summary>
    /// Detaches the source. A slow frame runs its ticks ahead of the device, so a sound that wasn't stopped early plays to its end.
    /// </summary>
    public void End()
    {
        if (Clock.Now + Clock.Delta < endsAt)
            FadeOut();
        else
            Source = null;
    }

    /// <summary>Mixes the next samples into the stereo output and the reverb send.</summary>
    public void Add(Span<float> output, Span<float> reverbSend)
    {
        var samples = Samples!;
        var count = samples.Length / Channels;
        for (var i = 0; i < output.Length; i += 2)
        {
            if (position >= count)
            {
                if (!IsLooping || count == 0)
                {
                    this = default;
                    return;
                }
                position -= count;
            }
            left += (TargetGain.Left - left) * Smoothing;
            right += (TargetGain.Right - right) * Smoothing;
            var now = (int)position;
            var next =
                now + 1 < count ? now + 1
                : IsLooping ? 0
                : now;
            var fraction = (float)(position - now);
            position += Pitch;
            if (Channels == 1)
            {
                brightness += (TargetGain.Brightness - brightness) * Smoothing;
                filtered += ((samples[now] + (samples[next] - samples[now]) * fraction) * SampleScale - filtered) * brightness;
                output[i] += filtered * left;
                output[i + 1] += filtered * right;
                if (IsPositional)
                    reverbSend[i / 2] += filtered * (left + right) * 0.5f;
                continue;
            }
            intensity += (TargetIntensity - intensity) * 0.00003f;
            output[i] += Read(samples, 0, now, next, fraction) * left;
            output[i + 1] += Read(samples, 1, now, next, fraction) * right;
        }
        if (Source == null && left + right < 0.001f)
            this = default;
    }

    private readonly float Read(short[] samples, int channel, int now, int next, float fraction)
    {
        var (a, b) = (now * Channels + channel, next * Channels + channel);
        var baseLayer = samples[a] + (samples[b] - samples[a]) * fraction;
        return (Channels < 4 ? baseLayer : baseLayer + (samples[a + 2] + (samples[b + 2] - samples[a + 2]) * fraction) * intensity)
            * SampleScale;
    }
}
