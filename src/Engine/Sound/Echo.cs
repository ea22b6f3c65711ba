namespace GreyBastion.Engine;

/// <summary>Lets sounds run round a hall: four ways of different lengths that feed each other. Live in the mixer, and on tape when music is made.</summary>
public sealed class Echo
{
    private static readonly int[] lengths = [1433, 1889, 2311, 2777], corners = [131, 223, 379, 557];

    private readonly float[][] ways = [.. lengths.Select(static length => new float[length])];
    private readonly float[][] scattered = [.. corners.Select(static length => new float[length])];
    private readonly float[] soft = new float[4], back = new float[4];
    private readonly int[] at = new int[4], scatteredAt = new int[4];
    private float amount;

    /// <summary>Adds the hall's answer to a moment after another.</summary>
    /// <param name="dry">What sounds in the hall.</param>
    /// <param name="output">Left and right in turn.</param>
    public void Add(ReadOnlySpan<float> dry, Span<float> output, Hall hall)
    {
        for (var i = 0; i < 4; i++)
            back[i] = MathF.Pow(0.001f, lengths[i] / (MathF.Max(0.05f, hall.Seconds) * SoundClip.Rate)) / 2;
        var open = 1 - 0.85f * hall.Softness;
        for (var i = 0; i < dry.Length; i++)
        {
            amount += (hall.Amount - amount) * 0.0001f;
            // A tiny constant keeps dying echoes from becoming numbers that processors are slow with.
            var (a, b, c, d) = (Pass(0, open), Pass(1, open), Pass(2, open), Pass(3, open));
            output[2 * i] += (a + c) * amount;
            output[2 * i + 1] += (b + d) * amount;
            var fresh = Scatter(dry[i] + 1e-15f);
            Feed(0, fresh + (a + b + c + d) * back[0]);
            Feed(1, fresh + (a - b + c - d) * back[1]);
            Feed(2, fresh + (a + b - c - d) * back[2]);
            Feed(3, fresh + (a - b - c + d) * back[3]);
        }
    }

    /// <summary>Breaks each click into many without changing its colour; otherwise a step would come back as a rattle of single echoes.</summary>
    private float Scatter(float sample)
    {
        const float Share = 0.62f;
        for (var i = 0; i < corners.Length; i++)
        {
            ref var kept = ref scattered[i][scatteredAt[i]];
            var fresh = sample + kept * Share;
            (sample, kept) = (kept - fresh * Share, fresh);
            if (++scatteredAt[i] == corners[i])
                scatteredAt[i] = 0;
        }
        return sample;
    }

    private float Pass(int way, float open) => soft[way] += (ways[way][at[way]] - soft[way]) * open;

    private void Feed(int way, float sample)
    {
        ways[way][at[way]] = sample;
        if (++at[way] == lengths[way])
            at[way] = 0;
    }
}
