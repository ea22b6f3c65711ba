namespace GreyBastion.Art;

/// <summary>
/// What music is written on: left and right, and once more left and right for those who only join in when it gets hot.
/// It runs in a circle: whatever rings on after the end is heard at the beginning.
/// </summary>
internal sealed class Tape(float seconds, int lanes)
{
    private readonly float[][] tracks = [.. Enumerable.Range(0, lanes).Select(_ => new float[(int)(seconds * SoundClip.Rate)])];

    /// <summary>Writes a sound at a time.</summary>
    /// <param name="sound">What is heard.</param>
    /// <param name="at">When it begins.</param>
    /// <param name="gain">How loud.</param>
    /// <param name="side">From -1, left, to 1, right.</param>
    /// <param name="isHot">Whether it only joins in when it gets hot.</param>
    public void Write(Signal sound, float at, float gain, float side = 0, bool isHot = false)
    {
        var first = isHot && lanes == 4 ? 2 : 0;
        var start = (int)(at * SoundClip.Rate) % tracks[0].Length;
        var (right, left) = MathF.SinCos(MathF.PI / 4 * (1 + side));
        Lay(tracks[first], sound.Samples, start < 0 ? start + tracks[0].Length : start, left * gain);
        Lay(tracks[first + 1], sound.Samples, start < 0 ? start + tracks[0].Length : start, right * gain);
    }

    /// <summary>Puts it all into a hall and hands out the samples, as loud as a level says.</summary>
    public short[] Finish(Hall hall, float level)
    {
        for (var i = 0; i < lanes; i += 2)
            Ring(tracks[i], tracks[i + 1], hall);
        var gain = level / Loudness();
        var made = new short[tracks[0].Length * lanes];
        for (var lane = 0; lane < lanes; lane++)
            for (var i = 0; i < tracks[lane].Length; i++)
                made[i * lanes + lane] = (short)(MathF.Tanh(tracks[lane][i] * gain) * short.MaxValue);
        return made;
    }

    private static void Lay(float[] track, float[] sound, int at, float gain)
    {
        for (var done = 0; done < sound.Length;)
        {
            var some = Math.Min(sound.Length - done, track.Length - at);
            for (var i = 0; i < some; i++)
                track[at + i] += sound[done + i] * gain;
            (done, at) = (done + some, 0);
        }
    }

    /// <summary>The hall answers. It hears the end of the tape before the beginning, as it will later.</summary>
    private static void Ring(float[] left, float[] right, Hall hall)
    {
        var echo = new Echo();
        var dry = new float[left.Length];
        for (var i = 0; i < dry.Length; i++)
            dry[i] = (left[i] + right[i]) * 0.5f;
        var wet = new float[dry.Length * 2];
        var before = Math.Min(dry.Length, 4 * SoundClip.Rate);
        echo.Add(dry.AsSpan(dry.Length - before), wet.AsSpan(0, before * 2), hall);
        Array.Clear(wet);
        echo.Add(dry, wet, hall);
        for (var i = 0; i < dry.Length; i++)
        {
            left[i] += wet[2 * i];
            right[i] += wet[2 * i + 1];
        }
    }

    /// <summary>Its strength on the whole, as ears weigh it, when everybody plays.</summary>
    private float Loudness()
    {
        var (heard, last, sum) = (0f, 0f, 1e-6);
        for (var i = 0; i < tracks[0].Length; i++)
        {
            var sample = 0f;
            foreach (var track in tracks)
                sample += track[i];
            heard = 0.98f * (heard + sample - last);
            last = sample;
            sum += heard * heard;
        }
        return (float)Math.Sqrt(sum / tracks[0].Length) / 1.4f;
    }
}
