using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>The tiling detail texture for the dirt, streaks and bumps of all surfaces.</summary>
internal static unsafe class GrainTexture
{
    private const int Size = 256;

    /// <summary>Generates the pixels: red is cloud noise, green streaks, blue and alpha the bump slopes.</summary>
    public static byte[] Make()
    {
        var heights = new float[Size * Size];
        var pixels = new byte[Size * Size * 4];
        Parallel.For(
            0,
            Size,
            y =>
            {
                for (var x = 0; x < Size; x++)
                {
                    var (u, v) = (x / (float)Size, y / (float)Size);
                    heights[y * Size + x] =
                        Noise.Fractal(u * 16, v * 16, 16, 4, 40) * 0.7f + Noise.Fractal(u * 64, v * 64, 64, 2, 50) * 0.3f;
                    pixels[(y * Size + x) * 4] = Byte((Noise.Fractal(u * 5, v * 5, 5, 6, 10) - 0.5f) * 1.9f + 0.5f);
                    pixels[(y * Size + x) * 4 + 1] = Byte((Streaks(u, v) - 0.5f) * 1.7f + 0.5f);
                }
            }
        );
        Parallel.For(
            0,
            Size,
            y =>
            {
                for (var x = 0; x < Size; x++)
                {
                    float At(int i, int j) => heights[(j & (Size - 1)) * Size + (i & (Size - 1))];
                    pixels[(y * Size + x) * 4 + 2] = Byte((At(x + 1, y) - At(x - 1, y)) * 2.4f + 0.5f);
                    pixels[(y * Size + x) * 4 + 3] = Byte((At(x, y + 1) - At(x, y - 1)) * 2.4f + 0.5f);
                }
            }
        );
        return pixels;
    }

    /// <summary>Uploads the texture.</summary>
    public static uint Load(byte[] pixels)
    {
        const int minFilter = 0x2801,
            magFilter = 0x2800,
            linear = 0x2601,
            nearestMipmap = 0x2701;
        uint texture;
        fixed (byte* first = pixels)
            texture = Rlgl.LoadTexture(first, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
        int mipCount;
        Rlgl.GenTextureMipmaps(texture, Size, Size, PixelFormat.UncompressedR8G8B8A8, &mipCount);
        Rlgl.TextureParameters(texture, minFilter, nearestMipmap);
        Rlgl.TextureParameters(texture, magFilter, linear);
        return texture;
    }

    /// <summary>Noise stretched along v.</summary>
    private static float Streaks(float u, float v) => Noise.Value(u * 32, v * 4, 32, 20) * 0.6f + Noise.Value(u * 64, v * 8, 64, 21) * 0.4f;

    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
