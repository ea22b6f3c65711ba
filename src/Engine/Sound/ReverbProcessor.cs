namespace GreyBastion.Engine;

/// <summary>A reverb built from a four-line feedback delay network. The mixer runs it live; music bakes it in.</summary>
/// <param name="rate">The sample rate.</param>
public sealed class ReverbProcessor(int rate = SoundClip.Rate)
{
    private readonly float[][] delayLines = MakeLines(rate, 1433, 1889, 2311, 2777);
    private readonly float[][] diffusers = MakeLines(rate, 131, 223, 379, 557);
    private readonly float[] damped = new float[4],
        feedback = new float[4];
    private readonly int[] positions = new int[4],
        diffuserPositions = new int[4];
    private float amount;

    /// <summary>Adds the reverb of a block of samples to the output.</summary>
    /// <param name="dry">The mono input.</param>
    /// <param name="output">The interleaved stereo output.</param>
    public void Add(ReadOnlySpan<float> dry, Span<float> output, ReverbSettings settings)
    {
        for (var i = 0; i < 4; i++)
            feedback[i] = MathF.Pow(0.001f, delayLines[i].Length / (MathF.Max(0.05f, settings.Seconds) * rate)) / 2;
        var brightness = 1 - 0.85f * settings.Damping;
        for (var i = 0; i < dry.Length; i++)
        {
            amount += (settings.Amount - amount) * 0.0001f;
            // The tiny constant keeps the tail from decaying into slow denormal numbers.
            var (a, b, c, d) = (ReadLine(0, brightness), ReadLine(1, brightness), ReadLine(2, brightness), ReadLine(3, brightness));
            output[2 * i] += (a + c) * amount;
            output[2 * i + 1] += (b + d) * amount;
            var fresh = Diffuse(dry[i] + 1e-15f);
            WriteLine(0, fresh + (a + b + c + d) * feedback[0]);
            WriteLine(1, fresh + (a - b + c - d) * feedback[1]);
            WriteLine(2, fresh + (a + b - c - d) * feedback[2]);
            WriteLine(3, fresh + (a - b - c + d) * feedback[3]);
        }
    }

    private static float[][] MakeLines(int rate, params int[] lengths) =>
        [.. lengths.Select(length => new float[length * rate / SoundClip.Rate])];

    /// <summary>Diffuses the input with all-pass filters; without them a footstep would return as separate echoes.</summary>
    private float Diffuse(float sample)
    {
        const float Feedback = 0.62f;
        for (var i = 0; i < diffusers.Length; i++)
        {
            ref var delayed = ref diffusers[i][diffuserPositions[i]];
            var input = sample + delayed * Feedback;
            (sample, delayed) = (delayed - input * Feedback, input);
            if (++diffuserPositions[i] == diffusers[i].Length)
                diffuserPositions[i] = 0;
        }
        return sample;
    }

    private float ReadLine(int line, float brightness) => damped[line] += (delayLines[line][positions[line]] - damped[line]) * brightness;

    private void WriteLine(int line, float sample)
    {
        delayLines[line][positions[line]] = sample;
        if (++positions[line] == delayLines[line].Length)
            positions[line] = 0;
    }
}
