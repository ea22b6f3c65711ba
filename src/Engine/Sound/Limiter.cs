namespace GreyBastion.Engine;

/// <summary>A look-ahead limiter (one millisecond) that keeps many simultaneous hits from clipping.</summary>
internal sealed class Limiter
{
    private const int LookAhead = SoundClip.Rate / 1000,
        Hold = SoundClip.Rate / 80;

    /// <summary>Leaves headroom for peaks between samples.</summary>
    private const float Ceiling = 0.8f;

    private const float Recovery = 1.00015f,
        HoldMargin = 1.02f;

    private readonly (float Left, float Right)[] delayLine = new (float, float)[LookAhead];
    private float gain = 1,
        target = 1,
        attackStep;
    private int position,
        held;

    /// <summary>Limits a block of interleaved stereo samples in place.</summary>
    public void Process(Span<float> output)
    {
        for (var i = 0; i < output.Length; i += 2)
        {
            var allowed = Ceiling / MathF.Max(MathF.Max(MathF.Abs(output[i]), MathF.Abs(output[i + 1])), 0.01f);
            if (allowed < target)
                (target, attackStep) = (allowed, MathF.Max(attackStep, (gain - allowed) / LookAhead));
            if (allowed < target * HoldMargin)
                held = Hold;
            else if (held > 0)
                held--;
            else
                (target, attackStep) = (MathF.Min(1, target * Recovery), 0);
            gain = MathF.Max(target, gain - attackStep);

            var (left, right) = delayLine[position];
            delayLine[position] = (output[i], output[i + 1]);
            position = (position + 1) % LookAhead;
            (output[i], output[i + 1]) = (left * gain, right * gain);
        }
    }
}
