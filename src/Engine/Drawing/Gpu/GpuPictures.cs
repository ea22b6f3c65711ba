using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>The pictures that the graphics card holds.</summary>
internal sealed unsafe class GpuPictures : IDisposable
{
    private const int KeptFrames = 1800;

    private readonly Dictionary<Picture, uint> held = [];
    private readonly Dictionary<Picture, long> lastUses = [];
    private long frame;

    /// <summary>Whether the card holds a picture now.</summary>
    public bool Has(Picture picture) => held.ContainsKey(picture);

    /// <summary>The texture that holds a picture, sent to the card on first use; a part of a sheet leads to the sheet's.</summary>
    public uint Get(Picture picture)
    {
        while (picture.Sheet is { } sheet)
            picture = sheet;
        if (picture.Pixels == null)
            lastUses[picture] = frame;
        if (held.TryGetValue(picture, out var texture))
            return texture;
        fixed (byte* pixels = picture.Pixels ?? new byte[picture.Width * picture.Height * 4])
            texture = Rlgl.LoadTexture(pixels, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        GpuTarget.Smooth(texture);
        return held[picture] = texture;
    }

    /// <summary>Makes smaller copies of one that will not change any more, so that it stays smooth when it is shown small.</summary>
    public void Refine(Picture picture)
    {
        const int minFilter = 0x2801, smoothBetweenCopies = 0x2703;
        var copies = 1;
        var texture = Get(picture);
        Rlgl.GenTextureMipmaps(texture, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, &copies);
        Rlgl.TextureParameters(texture, minFilter, smoothBetweenCopies);
    }

    /// <summary>Ends a frame: what was drawn here and not shown for long is given back. It can be drawn again.</summary>
    public void Turn()
    {
        if (++frame % 600 != 0)
            return;
        foreach (var (picture, use) in lastUses)
            if (frame - use > KeptFrames && held.Remove(picture, out var texture) && lastUses.Remove(picture))
                Rlgl.UnloadTexture(texture);
    }

    public void Dispose()
    {
        foreach (var texture in held.Values)
            Rlgl.UnloadTexture(texture);
        held.Clear();
    }
}
