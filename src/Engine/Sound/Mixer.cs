namespace GreyBastion.Engine;

/// <summary>Adds up what all speakers play. The game tells it once a tick who is heard how loud; the device takes the samples on its own thread.</summary>
public sealed class Mixer
{
    private const int MostVoices = 40;
    private const float Smoothing = 0.004f;

    private readonly Voice[] voices = new Voice[MostVoices];
    private readonly Lock gate = new();

    /// <summary>Who hears; usually the camera.</summary>
    public SceneObject? Listener { get => field.Alive(); set; }

    /// <summary>How loud everything is, from 0 to 1.</summary>
    public float Volume { get; set; } = 0.8f;

    /// <summary>Whether a device takes the samples. Without one, long pieces are never made.</summary>
    public bool IsHeard { get; internal set; }

    internal List<Speaker> Speakers { get; } = [];

    /// <summary>Brings the voices in line with the speakers; voices without one fade out.</summary>
    public void Follow()
    {
        lock (gate)
        {
            for (var i = 0; i < voices.Length; i++)
                if (voices[i].Speaker is { } speaker && (!speaker.IsPlaying || speaker.Starts != voices[i].Start))
                    (voices[i].Speaker, voices[i].ToLeft, voices[i].ToRight) = (null, 0, 0);
            foreach (var speaker in Speakers)
            {
                if (!speaker.IsPlaying)
                    continue;
                if (!speaker.Clip!.IsReady)
                {
                    if (IsHeard)
                        speaker.Clip.Prepare();
                    continue;
                }
                var (left, right) = speaker.LoudnessAt(Listener);
                var place = Find(speaker);
                if (place < 0 && (left + right < 0.002f || (place = FindFree(left + right)) < 0))
                    continue;
                ref var voice = ref voices[place];
                if (!ReferenceEquals(voice.Speaker, speaker))
                    voice = new Voice { Speaker = speaker, Start = speaker.Starts, Samples = speaker.Clip!.Samples, IsLooping = speaker.IsLooping, Left = left, Right = right };
                (voice.ToLeft, voice.ToRight) = (left, right);
            }
        }
    }

    /// <summary>The next samples, left and right in turn.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        lock (gate)
            for (var i = 0; i < voices.Length; i++)
                if (voices[i].Samples != null)
                    Add(ref voices[i], output);
        for (var i = 0; i < output.Length; i++)
            output[i] = Limit(output[i] * Volume);
    }

    /// <summary>Leaves quiet sounds alone and presses loud ones softly below 1.</summary>
    private static float Limit(float sample)
    {
        var size = MathF.Abs(sample);
        return size < 0.6f ? sample : MathF.CopySign(0.6f + 0.4f * MathF.Tanh((size - 0.6f) / 0.4f), sample);
    }

    private static void Add(ref Voice voice, Span<float> output)
    {
        var samples = voice.Samples!;
        for (var i = 0; i < output.Length; i += 2)
        {
            if (voice.At >= samples.Length)
            {
                voice.At = 0;
                if (!voice.IsLooping)
                {
                    voice = default;
                    return;
                }
            }
            voice.Left += (voice.ToLeft - voice.Left) * Smoothing;
            voice.Right += (voice.ToRight - voice.Right) * Smoothing;
            var sample = samples[voice.At++];
            output[i] += sample * voice.Left;
            output[i + 1] += sample * voice.Right;
        }
        if (voice.Speaker == null && voice.Left + voice.Right < 0.001f)
            voice = default;
    }

    private int Find(Speaker speaker)
    {
        for (var i = 0; i < voices.Length; i++)
            if (ReferenceEquals(voices[i].Speaker, speaker))
                return i;
        return -1;
    }

    /// <summary>A free voice, or the quietest when all are taken and it is quieter than the new one.</summary>
    private int FindFree(float loudness)
    {
        var quietest = -1;
        for (var i = 0; i < voices.Length; i++)
        {
            if (voices[i].Samples == null)
                return i;
            if (voices[i].ToLeft + voices[i].ToRight < loudness)
                (quietest, loudness) = (i, voices[i].ToLeft + voices[i].ToRight);
        }
        return quietest;
    }

    private struct Voice
    {
        public Speaker? Speaker;
        public int Start, At;
        public float[]? Samples;
        public bool IsLooping;
        public float Left, Right, ToLeft, ToRight;
    }
}
