namespace GreyBastion.Engine;

/// <summary>One sound that is being heard.</summary>
internal struct Voice
{
    private const float Loudest = 1 / 32768f;

    /// <summary>Who plays it; null for one that dies away.</summary>
    public Speaker? Speaker;

    /// <summary>Which start of that speaker it belongs to.</summary>
    public int Start;

    /// <summary>What it plays; null when the voice is free.</summary>
    public short[]? Samples;

    public int Lanes;
    public bool IsLooping, HasPlace;
    public float Pitch, Smoothing;
    public Heard To;
    public float ToHeat;

    private double at, dueAt;
    private float left, right, clearness, heat, dull;

    /// <summary>Whether it is free.</summary>
    public readonly bool IsFree => Samples == null;

    /// <summary>Begins with a speaker's sound: short ones at full strength, slow ones out of silence.</summary>
    public static Voice Of(Speaker speaker, Heard heard) => new()
    {
        Speaker = speaker,
        Start = speaker.Starts,
        Samples = speaker.Clip!.Samples,
        Lanes = speaker.Clip.Lanes,
        IsLooping = speaker.IsLooping,
        HasPlace = speaker.Reach > 0,
        Smoothing = 1 / MathF.Max(1, speaker.Fade * SoundClip.Rate),
        dueAt = speaker.EndsAt,
        clearness = heard.Clearness,
        heat = speaker.Heat,
        left = speaker.Fade > 0.1f ? 0 : heard.Left,
        right = speaker.Fade > 0.1f ? 0 : heard.Right,
    };

    /// <summary>Lets it die away; what nobody has heard yet just goes.</summary>
    public void Leave()
    {
        (Speaker, To) = (null, To with { Left = 0, Right = 0 });
        if (at == 0)
            this = default;
    }

    /// <summary>Its speaker is done with it. The ticks of a slow frame come all at once, ahead of the device, so what wasn't stopped early plays to its end.</summary>
    public void End()
    {
        if (Clock.Now + Clock.Delta < dueAt)
            Leave();
        else
            Speaker = null;
    }

    /// <summary>Adds its next moments to left and right in turn, and to what the hall hears.</summary>
    public void Add(Span<float> output, Span<float> hall)
    {
        var samples = Samples!;
        var count = samples.Length / Lanes;
        for (var i = 0; i < output.Length; i += 2)
        {
            if (at >= count)
            {
                if (!IsLooping || count == 0)
                {
                    this = default;
                    return;
                }
                at -= count;
            }
            left += (To.Left - left) * Smoothing;
            right += (To.Right - right) * Smoothing;
            var now = (int)at;
            var next = now + 1 < count ? now + 1 : IsLooping ? 0 : now;
            var part = (float)(at - now);
            at += Pitch;
            if (Lanes == 1)
            {
                clearness += (To.Clearness - clearness) * Smoothing;
                dull += ((samples[now] + (samples[next] - samples[now]) * part) * Loudest - dull) * clearness;
                output[i] += dull * left;
                output[i + 1] += dull * right;
                if (HasPlace)
                    hall[i / 2] += dull * (left + right) * 0.5f;
                continue;
            }
            heat += (ToHeat - heat) * 0.00003f;
            output[i] += Read(samples, 0, now, next, part) * left;
            output[i + 1] += Read(samples, 1, now, next, part) * right;
        }
        if (Speaker == null && left + right < 0.001f)
            this = default;
    }

    private readonly float Read(short[] samples, int lane, int now, int next, float part)
    {
        var (a, b) = (now * Lanes + lane, next * Lanes + lane);
        var calm = samples[a] + (samples[b] - samples[a]) * part;
        return (Lanes < 4 ? calm : calm + (samples[a + 2] + (samples[b + 2] - samples[a + 2]) * part) * heat) * Loudest;
    }
}
