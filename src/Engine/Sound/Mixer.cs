namespace GreyBastion.Engine;

/// <summary>Adds up what all speakers play. The game tells it once a tick who is heard how loud; the device takes the samples on its own thread.</summary>
public sealed class Mixer
{
    private const int MostVoices = 40, MostAlike = 4, Leaving = 24, Block = 256;
    private const float Latest = 0.2f;

    private readonly Voice[] voices = new Voice[MostVoices + Leaving];
    private readonly Lock gate = new();
    private readonly float[] music = new float[Block * 2], hall = new float[Block];
    private readonly Echo echo = new();
    private readonly Limiter limiter = new();
    private float musicGain = 1;

    /// <summary>Who hears; usually the camera.</summary>
    public SceneObject? Listener { get => field.Alive(); set; }

    /// <summary>Whom the camera follows. What is near him is near, however far the camera stands back.</summary>
    public SceneObject? Centre { get => field.Alive(); set; }

    /// <summary>How loud everything is, from 0 to 1.</summary>
    public float Volume { get; set; } = 0.8f;

    /// <summary>Whether anything but music is heard.</summary>
    public bool HasEffects { get; set; } = true;

    /// <summary>Where everything sounds that has a place.</summary>
    public Hall Hall { get; set; } = new(0.8f, 0.12f, 0.5f);

    /// <summary>Whether a device takes the samples. Without one, nothing is made that only ears need.</summary>
    public bool IsHeard { get; internal set; }

    internal List<Speaker> Speakers { get; } = [];

    /// <summary>Brings the voices in line with the speakers; voices without one come to their end.</summary>
    public void Follow()
    {
        lock (gate)
        {
            for (var i = 0; i < voices.Length; i++)
                if (voices[i].Speaker is { } speaker && (!speaker.IsPlaying || speaker.Starts != voices[i].Start))
                    voices[i].End();
            foreach (var speaker in Speakers)
                if (speaker.IsPlaying)
                    Follow(speaker);
        }
    }

    /// <summary>The next samples, left and right in turn.</summary>
    public void Mix(Span<float> output)
    {
        lock (gate)
            for (; output.Length > 0; output = output[Math.Min(output.Length, Block * 2)..])
                MixBlock(output[..Math.Min(output.Length, Block * 2)]);
    }

    private void Follow(Speaker speaker)
    {
        if (!speaker.Clip!.IsReady)
        {
            if (IsHeard)
                speaker.Clip.Prepare();
            return;
        }
        var heard = HasEffects || speaker.IsMusic ? speaker.HeardFrom(Listener, Centre) : default;
        var place = Find(speaker);
        if (place < 0)
        {
            // What couldn't begin in time stays silent, and what had to make room doesn't begin anew.
            if (heard.Loudness < 0.002f || !speaker.IsLooping && (speaker.Taken == speaker.Starts || speaker.Age > Latest) || (place = FindFree(speaker, heard.Loudness)) < 0)
                return;
            voices[place] = Voice.Of(speaker, heard);
            speaker.Taken = speaker.Starts;
        }
        (voices[place].To, voices[place].ToHeat, voices[place].Pitch) = (heard, speaker.Heat, speaker.Pitch);
    }

    private void MixBlock(Span<float> output)
    {
        var music = this.music.AsSpan(0, output.Length);
        var hall = this.hall.AsSpan(0, output.Length / 2);
        output.Clear();
        music.Clear();
        hall.Clear();
        for (var i = 0; i < voices.Length; i++)
            if (!voices[i].IsFree)
                voices[i].Add(voices[i].Lanes == 1 ? output : music, hall);
        echo.Add(hall, output, Hall);

        // Music steps back while the fight is loud, quickly, and comes forward again slowly.
        var aim = 1 - 0.45f * MathF.Min(1, Peak(output));
        var next = musicGain + (aim - musicGain) * (aim < musicGain ? 0.12f : 0.006f);
        for (var i = 0; i < output.Length; i++)
            output[i] = (output[i] + music[i] * (musicGain + (next - musicGain) * i / output.Length)) * Volume;
        musicGain = next;
        limiter.Press(output);
    }

    private static float Peak(ReadOnlySpan<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples)
            peak = MathF.Max(peak, MathF.Abs(sample));
        return peak;
    }

    private int Find(Speaker speaker)
    {
        for (var i = 0; i < voices.Length; i++)
            if (ReferenceEquals(voices[i].Speaker, speaker))
                return i;
        return -1;
    }

    /// <summary>A free voice. When too many sound, of all or of the same sound, the quietest has to leave for it; only what has a place does.</summary>
    private int FindFree(Speaker speaker, float loudness)
    {
        var (free, busy, alike) = (-1, 0, 0);
        var (quietest, least, twin, leastTwin) = (-1, loudness, -1, loudness);
        for (var i = 0; i < voices.Length; i++)
        {
            ref var voice = ref voices[i];
            if (voice.IsFree)
                free = i;
            if (voice.Speaker == null)
                continue;
            busy++;
            var its = voice.To.Loudness;
            if (voice.HasPlace && its < least)
                (quietest, least) = (i, its);
            if (speaker.Reach <= 0 || !ReferenceEquals(voice.Samples, speaker.Clip!.Samples))
                continue;
            alike++;
            if (its <= leastTwin)
                (twin, leastTwin) = (i, its);
        }
        if (alike < MostAlike && busy < MostVoices)
            return free;
        var leaves = alike < MostAlike ? quietest : twin;
        if (leaves < 0 || free < 0)
            return leaves;
        voices[leaves].Leave();
        return free;
    }
}
