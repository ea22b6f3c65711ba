namespace GreyBastion.Desktop;

/// <summary>Measures loudness as broadcasters do (ITU-R BS.1770), without gating.</summary>
internal static class Loudness
{
    /// <summary>The loudness of interleaved stereo samples in LUFS. Games are usually between -24 and -16.</summary>
    public static double Of(float[] samples) => OfParts(samples, samples.Length)[0];

    /// <summary>The loudness of each part of so many samples.</summary>
    public static double[] OfParts(float[] samples, int size)
    {
        var power = new double[Math.Max(1, samples.Length / Math.Max(2, size))];
        for (var channel = 0; channel < 2; channel++)
        {
            // What the head adds to the treble, then what the ear ignores of the bass.
            var head = new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var ear = new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = channel; i < samples.Length && i / size < power.Length; i += 2)
            {
                var sample = ear.Next(head.Next(samples[i]));
                power[i / size] += sample * sample;
            }
        }
        return Array.ConvertAll(power, sum => -0.691 + 10 * Math.Log10(Math.Max(1e-10, sum / Math.Max(1, size / 2))));
    }

    /// <summary>The highest level between samples too, which a converter reaches when it plays them; 1 is full scale.</summary>
    public static float TruePeak(float[] samples)
    {
        const int Reach = 12,
            Steps = 4;
        var peak = samples.Max(MathF.Abs);
        var candidate = peak * 0.6f;
        for (var i = 2 * Reach; i < samples.Length - 2 * Reach; i++)
        {
            if (MathF.Abs(samples[i]) < candidate)
                continue;
            for (var step = 1; step < Steps; step++)
            {
                var (at, sum) = ((float)step / Steps, 0f);
                for (var tap = 1 - Reach; tap <= Reach; tap++)
                {
                    var (x, window) = (MathF.PI * (at - tap), MathF.Cos(MathF.PI / 2 * (at - tap) / (Reach + 1)));
                    sum += samples[i + 2 * tap] * MathF.Sin(x) / x * window * window;
                }
                peak = MathF.Max(peak, MathF.Abs(sum));
            }
        }
        return peak;
    }

    /// <summary>A second-order filter at the game's sample rate.</summary>
    private struct Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double first,
            second;

        public double Next(double sample)
        {
            var output = b0 * sample + first;
            first = b1 * sample - a1 * output + second;
            second = b2 * sample - a2 * output;
            return output;
        }
    }
}
