using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>The cache of uploaded textures.</summary>
internal sealed unsafe class GpuTextureCache : IDisposable
{
    private const int KeptMilliseconds = 30_000,
        CheckEvery = 1000;

    /// <summary>How much memory portraits that aren't shown may take, in bytes.</summary>
    private const long MaxHiddenPortraits = 64_000_000;

    private readonly Dictionary<Picture, uint> cache = [];
    private readonly Dictionary<Picture, long> lastUses = [];
    private long now = Environment.TickCount64,
        checkedAt;

    /// <summary>Whether a picture is uploaded.</summary>
    public bool Has(Picture picture) => cache.ContainsKey(picture);

    /// <summary>A picture's texture, uploaded on first use; an atlas region returns the atlas's texture.</summary>
    public uint Get(Picture picture)
    {
        while (picture.Sheet is { } sheet)
            picture = sheet;
        if (picture.Pixels == null)
            lastUses[picture] = now;
        if (cache.TryGetValue(picture, out var texture))
            return texture;
        using var _ = FrameParts.Time("texture upload");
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

    /// <summary>
    /// Ends a frame and frees rendered textures that were not shown for long. Portraits take long to build, so the latest stay while there is
    /// room.
    /// </summary>
    public void EndFrame()
    {
        var thisFrame = now;
        now = Environment.TickCount64;
        if (now - checkedAt < CheckEvery)
            return;
        checkedAt = now;
        var hidden = 0L;
        foreach (var (picture, use) in lastUses.OrderByDescending(static pair => pair.Value))
            if (
                use != thisFrame
                && (picture.Portrait == null ? now - use > KeptMilliseconds : (hidden += SizeOf(picture)) > MaxHiddenPortraits)
            )
                Remove(picture);
    }

    public void Dispose()
    {
        foreach (var texture in cache.Values)
            Rlgl.UnloadTexture(texture);
        cache.Clear();
    }

    /// <summary>In bytes, with mipmaps.</summary>
    private static long SizeOf(Picture picture) => picture.Width * picture.Height * 4L * 4 / 3;

    private void Remove(Picture picture)
    {
        lastUses.Remove(picture);
        if (cache.Remove(picture, out var texture))
            Rlgl.UnloadTexture(texture);
        if (picture.Portrait != null)
            picture.IsReady = false;
    }
}
