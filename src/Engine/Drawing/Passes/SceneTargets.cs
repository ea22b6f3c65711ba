using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>The pictures between the scene and the screen, for one size and graphics level.</summary>
internal sealed class SceneTargets : IDisposable
{
    private const PixelFormat Light = PixelFormat.UncompressedR16G16B16A16, Plain = PixelFormat.UncompressedR8G8B8A8;

    public SceneTargets(int width, int height, int level)
    {
        (Width, Height, Level) = (width, height, level);
        var scale = level switch { 0 => 0.55f, 1 => 0.8f, 4 => 1.5f, _ => 1 };
        var (w, h) = ((int)(width * scale), (int)(height * scale));
        Scene = new(w, h, level == 0 ? Plain : Light, hasDepth: true, hasMore: level >= 3);
        if (level == 0)
            return;
        for (var (x, y) = (w / 2, h / 2); Blooms.Count == 0 || Blooms.Count < 6 && Math.Min(x, y) > 6; x /= 2, y /= 2)
            Blooms.Add(new(x, y, Light));
        Finished = new(w, h, Plain);
        if (level < 2)
            return;
        Through = new(w, h, Light);
        Air = new(w / 4, h / 4, Light);
        if (level < 3)
            return;
        Corners = new(w / 2, h / 2, Plain);
        Mirrored = new(w / 2, h / 2, Light);
        Softened = new(w / 2, h / 2, Light);
    }

    public int Width { get; }

    public int Height { get; }

    public int Level { get; }

    /// <summary>What the things themselves send to the eye.</summary>
    public GpuTarget Scene { get; }

    /// <summary>The same seen through the air, with what shines in it.</summary>
    public GpuTarget? Through { get; }

    public GpuTarget? Air { get; }

    public GpuTarget? Corners { get; }

    /// <summary>What wet and polished floors mirror.</summary>
    public GpuTarget? Mirrored { get; }

    /// <summary>The same, less sharply.</summary>
    public GpuTarget? Softened { get; }

    /// <summary>What shines over its edges, each half as large as the one before.</summary>
    public List<GpuTarget> Blooms { get; } = [];

    /// <summary>The picture as it will be shown, but for its edges.</summary>
    public GpuTarget? Finished { get; }

    /// <summary>The last frame that used them.</summary>
    public long LastUse { get; set; }

    public void Dispose()
    {
        Scene.Dispose();
        Through?.Dispose();
        Air?.Dispose();
        Corners?.Dispose();
        Mirrored?.Dispose();
        Softened?.Dispose();
        Finished?.Dispose();
        foreach (var bloom in Blooms)
            bloom.Dispose();
    }
}
