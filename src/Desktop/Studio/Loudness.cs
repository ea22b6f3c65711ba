namespace GreyBastion.Desktop;

/// <summary>Measures loudness as broadcasters do (ITU-R BS.1770), without gating.</summary>
internal static class Loudness
{
    /// <summary>The loudness of interleaved stereo samples in LUFS. Games are usually between -24 and -16.</summary>
    public static double Of(float[] samples)
    {
        var sum = 0.0;
        for (var channel = 0; channel < 2; channel++)
        {
            // What the head adds to the treble, then what the ear ignores of the bass.
            var head = new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var ear = new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = channel; i < samples.Length; i += 2)
            {
                var sample = ear.Next(head.Next(samples[i]));
                sum += sample * sample;
            }
        }
        return -0.691 + 10 * Math.Log10(Math.Max(1e-10, sum / (samples.Length / 2)));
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
