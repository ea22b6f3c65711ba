/*
 * Writes a 44-byte RIFF header and then the samples as 16-bit PCM, in the little-endian order that
 * BinaryWriter uses and the format needs.
 */
namespace GreyBastion.Desktop;

/// <summary>Writes sound files.</summary>
internal static class WaveFile
{
    private const int HeaderSize = 36,
        Channels = 2;

    /// <summary>Writes interleaved stereo samples with 16 bits each.</summary>
    public static void Write(string file, float[] samples)
    {
        using var output = new BinaryWriter(File.Create(file));
        var bytes = samples.Length * sizeof(short);
        output.Write("RIFF"u8);
        // This size leaves out the first 8 bytes of the file: 100 samples give 36 + 200 = 236.
        output.Write(HeaderSize + bytes);
        output.Write("WAVEfmt "u8);
        output.Write(16);
        output.Write((short)1);
        output.Write((short)Channels);
        output.Write(SoundClip.Rate);
        output.Write(SoundClip.Rate * Channels * sizeof(short));
        output.Write((short)(Channels * sizeof(short)));
        output.Write((short)16);
        output.Write("data"u8);
        output.Write(bytes);
        // Clamping keeps a loud sample from overflowing the cast: 1.5 becomes 32767.
        foreach (var sample in samples)
            output.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
