/*
 * Measures how strong each pitch is over the course of a recording. The constructor cuts the sound
 * into overlapping or spaced windows and stores one column of powers for each, using Transform.
 * Save and Octaves only read these columns, turning pitches into indices with Bin. Levels are
 * powers until they are shown, and become decibels only then.
 */
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>What a recording holds at which pitch: as a picture over time, and in octaves.</summary>
internal sealed class Spectrogram
{
    /// <summary>
    /// Size must be a power of two, or Transform would not work.
    /// </summary>
    private const int Size = 4096,
        Height = 480,
        MostColumns = 1600;
    private const float Lowest = 30,
        Highest = 20_000,
        Floor = -90;

    /// <summary>
    /// Indexed by window, then by frequency bin, with Size / 2 bins in each.
    /// </summary>
    private readonly float[][] columns;

    /// <summary>Analyses interleaved stereo samples.</summary>
    public Spectrogram(float[] samples)
    {
        var frames = samples.Length / 2;
        // Long recordings are stepped through faster to limit the width: 4,800,000 frames give
        // steps of 3,000 and 1,599 columns. One shorter than a window still gets a column, padded
        // with zeros.
        var step = Math.Max(256, frames / MostColumns);
        columns = new float[Math.Max(1, (frames - Size) / step + 1)][];
        // Each pass has its own wave and writes only its own column, so no lock is needed.
        Parallel.For(
            0,
            columns.Length,
            column =>
            {
                var wave = new Complex[Size];
                for (var i = 0; i < Size && column * step + i < frames; i++)
                {
                    var at = 2 * (column * step + i);
                    // Mixes to mono and fades the window's ends to zero (a Hann window), since
                    // hard edges would smear a tone over many bins.
                    wave[i] = (samples[at] + samples[at + 1]) / 2 * (0.5 - 0.5 * Math.Cos(Math.Tau * i / Size));
                }
                Transform(wave);
                // A sine of amplitude 1 reaches Size / 4 after the fade; squared and times 16 /
                // Size², that makes 1, or 0 dB.
                columns[column] =
                [
                    .. wave.Take(Size / 2).Select(static x => (float)(x.Real * x.Real + x.Imaginary * x.Imaginary) * 16 / Size / Size),
                ];
            }
        );
    }

    /// <summary>The level of each octave from 31 Hz to 16 kHz in decibels, compared with all of them.</summary>
    public double[] Octaves()
    {
        // Edges lie half an octave either side of the centre: 22.1 to 44.2 Hz around 31 Hz.
        var powers = Enumerable.Range(0, 10).Select(octave => Power(22.1 * Math.Pow(2, octave), 22.1 * Math.Pow(2, octave + 1))).ToArray();
        return Array.ConvertAll(powers, power => 10 * Math.Log10(Math.Max(1e-12, power) / Math.Max(1e-12, powers.Sum())));
    }

    /// <summary>Draws time from left to right and pitch from 30 Hz to 20 kHz upwards, with lines at 100, 1,000 and 10,000 Hz.</summary>
    public void Save(string file)
    {
        var pixels = new byte[columns.Length * Height * 4];
        for (var y = 0; y < Height; y++)
        {
            var pitch = PitchAt(y);
            // Both ends are included, so a bass row narrower than a bin still shows one.
            var (from, to) = (Bin(PitchAt(y + 1)), Bin(pitch));
            var isLine = new[] { 100f, 1000, 10_000 }.Any(line => PitchAt(y + 1) < line && pitch >= line);
            for (var x = 0; x < columns.Length; x++)
            {
                var power = 0f;
                for (var bin = from; bin <= to; bin++)
                    power = MathF.Max(power, columns[x][bin]);
                // 0 dB gives 1, -45 dB gives 0.5, and -90 dB or less gives 0.
                var level = Math.Clamp(1 - 10 * MathF.Log10(power + 1e-12f) / Floor, 0, 1);
                var at = (y * columns.Length + x) * 4;
                pixels[at] = (byte)(255 * Math.Clamp(level * 2.2f - 0.5f, 0, 1));
                pixels[at + 1] = (byte)(255 * Math.Clamp(level * 2.4f - 1.2f, 0, 1));
                pixels[at + 2] = (byte)(
                    255 * Math.Clamp(level < 0.5f ? level * 1.6f : 1.6f - level * 1.6f + MathF.Max(0, level - 0.8f) * 4, 0, 1)
                );
                pixels[at + 3] = 255;
                if (isLine)
                    pixels[at + 1] = Math.Max(pixels[at + 1], (byte)90);
            }
        }
        PngFile.Write(file, columns.Length, Height, pixels);
    }

    /// <summary>
    /// Logarithmic: row 0 is 20 kHz, row 240 about 775 Hz, and row 480, the lower edge, 30 Hz.
    /// </summary>
    private static float PitchAt(int y) => Lowest * MathF.Pow(Highest / Lowest, 1 - (float)y / Height);

    private static int Bin(double pitch) => Math.Min(Size / 2 - 1, (int)Math.Round(pitch * Size / SoundClip.Rate));

    /// <summary>
    /// The upper bin is left out, so adjoining octaves don't count it twice.
    /// </summary>
    private double Power(double from, double to) => columns.Average(column => column[Bin(from)..Bin(to)].Sum());

    /// <summary>A fast Fourier transform in place.</summary>
    private static void Transform(Complex[] wave)
    {
        // Puts the samples in bit-reversed order, as the loop below expects; of 8, index 1 changes
        // places with 4. Testing i < j swaps each pair once instead of back again.
        for (int i = 1, j = 0; i < wave.Length; i++)
        {
            var bit = wave.Length >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            if (i < j)
                (wave[i], wave[j]) = (wave[j], wave[i]);
        }
        // Joins transforms of half the length into longer ones, in pairs, until one spans the
        // array.
        for (var length = 2; length <= wave.Length; length *= 2)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.Tau / length);
            for (var start = 0; start < wave.Length; start += length)
            {
                var phase = Complex.One;
                for (var i = start; i < start + length / 2; i++, phase *= turn)
                    (wave[i], wave[i + length / 2]) = (wave[i] + wave[i + length / 2] * phase, wave[i] - wave[i + length / 2] * phase);
            }
        }
    }
}
