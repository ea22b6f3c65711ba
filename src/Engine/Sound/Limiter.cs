namespace GreyBastion.Engine;

/// <summary>Holds loud moments down as a whole, so that many blows at once stay clean. It hears everything a millisecond early, and is down before a peak is there.</summary>
internal sealed class Limiter
{
    private const int Ahead = SoundClip.Rate / 1000, Hold = SoundClip.Rate / 80;

    /// <summary>The rest is room for the peaks that lie between two samples.</summary>
    private const float Ceiling = 0.8f;

    private const float Recovery = 1.00015f, Close = 1.02f;

    private readonly (float Left, float Right)[] waiting = new (float, float)[Ahead];
    private float gain = 1, aim = 1, fall;
    private int at, held;

    /// <summary>Changes the next samples in place, left and right in turn.</summary>
    public void Press(Span<float> output)
    {
        for (var i = 0; i < output.Length; i += 2)
        {
            var allowed = Ceiling / MathF.Max(MathF.Max(MathF.Abs(output[i]), MathF.Abs(output[i + 1])), 0.01f);
            if (allowed < aim)
                (aim, fall) = (allowed, MathF.Max(fall, (gain - allowed) / Ahead));
            if (allowed < aim * Close)
                held = Hold;
            else if (held > 0)
                held--;
            else
                (aim, fall) = (MathF.Min(1, aim * Recovery), 0);
            gain = MathF.Max(aim, gain - fall);

            var (left, right) = waiting[at];
            waiting[at] = (output[i], output[i + 1]);
            at = (at + 1) % Ahead;
            (output[i], output[i + 1]) = (left * gain, right * gain);
        }
    }
}
