using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Writes PNG files without a window.</summary>
public static class PngFile
{
    /// <summary>Writes RGBA bytes, starting at the top left.</summary>
    public static unsafe void Write(string path, int width, int height, byte[] pixels)
    {
        fixed (byte* data = pixels)
            Raylib.ExportImage(
                new Raylib_cs.Image
                {
                    Data = data,
                    Width = width,
                    Height = height,
                    Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                },
                path
            );
    }
}
