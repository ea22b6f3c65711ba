using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>The cache of uploaded textures.</summary>
internal sealed unsafe class GpuTextureCache : IDisposable
{
    private const int KeptFrames = 1800;

    private readonly Dictionary<Picture, uint> cache = [];
    private readonly Dictionary<Picture, long> lastUses = [];
    private long frame;

    /// <summary>Whether a picture is uploaded.</summary>
    public bool Has(Picture picture) => cache.ContainsKey(picture);

    /// <summary>A picture's texture, uploaded on first use; an atlas region returns the atlas's texture.</summary>
    public uint Get(Picture picture)
    {
        while (picture.Sheet is { } sheet)
            picture = sheet;
        if (picture.Pixels == null)
            lastUses[picture] = frame;
        if (cache.TryGetValue(picture, out var texture))
            return texture;
        fixed (byte* pixels = picture.Pixels ?? new byte[picture.Width * picture.Height * 4])
            texture = Rlgl.LoadTexture(pixels, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        GpuTarget.SetBilinear(texture);
        return cache[picture] = texture;
    }

    /// <summary>The texture of a picture that is seen from near and far.</summary>
    public uint GetWithMipmaps(Picture picture)
    {
        if (!Has(picture))
        {
            // Uploading a texture unbinds the active slot.
            Rlgl.ActiveTextureSlot(TextureSlots.Pattern);
            GenerateMipmaps(picture, areBlended: false);
        }
        return Get(picture);
    }

    /// <summary>Generates mipmaps for a picture that will not change any more.</summary>
    public void GenerateMipmaps(Picture picture, bool areBlended = true)
    {
        const int minFilter = 0x2801,
            nearestMipmap = 0x2701,
            trilinear = 0x2703;
        var mipCount = 1;
        var texture = Get(picture);
        Rlgl.GenTextureMipmaps(texture, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, &mipCount);
        Rlgl.TextureParameters(texture, minFilter, areBlended ? trilinear : nearestMipmap);
    }

    /// <summary>Ends a frame and frees rendered textures that were not shown for long; they can be rendered again.</summary>
    public void EndFrame()
    {
        if (++frame % 600 != 0)
            return;
        foreach (var (picture, use) in lastUses)
            if (frame - use > KeptFrames && cache.Remove(picture, out var texture) && lastUses.Remove(picture))
                Rlgl.UnloadTexture(texture);
    }

    public void Dispose()
    {
        foreach (var texture in cache.Values)
            Rlgl.UnloadTexture(texture);
        cache.Clear();
    }
}
