using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Writes the icon that the build puts into the Windows program.</summary>
internal static class IconFile
{
    private const int HeaderSize = 6,
        EntrySize = 16;

    /// <summary>Draws the game's icon in the given sizes, up to 256.</summary>
    public static void Draw(string[] sizes, string file, Options options)
    {
        var pictures = sizes
            .Select(static size => GameIcon.Draw(int.Parse(size)))
            .Select(static icon => (icon.Width, PngFile.Encode(icon)))
            .ToArray();
        using var output = new BinaryWriter(File.Create(file));
        output.Write((short)0);
        output.Write((short)1);
        output.Write((short)pictures.Length);
        var start = HeaderSize + EntrySize * pictures.Length;
        foreach (var (size, png) in pictures)
        {
            // 256 is written as 0.
            output.Write((byte)size);
            output.Write((byte)size);
            output.Write((short)0);
            output.Write((short)1);
            output.Write((short)32);
            output.Write(png.Length);
            output.Write(start);
            start += png.Length;
        }
        foreach (var (_, png) in pictures)
            output.Write(png);
    }
}
