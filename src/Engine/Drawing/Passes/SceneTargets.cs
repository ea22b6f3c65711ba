using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>The intermediate render targets for one size and graphics level.</summary>
internal sealed class SceneTargets : IDisposable
{
    private const PixelFormat Hdr = PixelFormat.UncompressedR16G16B16A16,
        Ldr = PixelFormat.UncompressedR8G8B8A8;

    /// <summary>The lowest level draws no more lines than this, however large the screen is.</summary>
    private const float MaxLowestHeight = 600;

    private GpuTarget? outline;

    public SceneTargets(int width, int height, int level)
    {
        (Width, Height, Level) = (width, height, level);
        var scale = level switch
        {
            0 => MathF.Min(0.6f, MaxLowestHeight / height),
            1 => 0.8f,
            4 => 1.5f,
            _ => 1,
        };
        var (w, h) = ((int)(width * scale), (int)(height * scale));
        Scene = new(w, h, level == 0 ? Ldr : Hdr, hasDepth: true, hasExtra: level >= 3);
        ToneMapped = new(w, h, Ldr);
        if (level == 0)
            return;
        for (var (x, y) = (w / 4, h / 4); Blooms.Count == 0 || Blooms.Count < 5 && Math.Min(x, y) > 6; x /= 2, y /= 2)
            Blooms.Add(new(x, y, Hdr));
        if (level < 2)
            return;
        Composite = new(w, h, Hdr);
        Fog = new(w / 4, h / 4, Hdr);
        if (level < 3)
            return;
        Occlusion = new(w / 2, h / 2, Ldr);
        Reflections = new(w / 2, h / 2, Hdr);
        BlurredReflections = new(w / 2, h / 2, Hdr);
    }

    public int Width { get; }

    public int Height { get; }

    public int Level { get; }

    /// <summary>The lit opaque scene.</summary>
    public GpuTarget Scene { get; }

    /// <summary>The outline of whom the camera shows, for those who cover him.</summary>
    public GpuTarget Outline => outline ??= new(Scene.Width / 2, Scene.Height / 2, Ldr);

    /// <summary>The scene with fog and transparent quads.</summary>
    public GpuTarget? Composite { get; }

    public GpuTarget? Fog { get; }

    public GpuTarget? Occlusion { get; }

    /// <summary>The reflections on wet and polished floors.</summary>
    public GpuTarget? Reflections { get; }

    public GpuTarget? BlurredReflections { get; }

    /// <summary>The bloom chain from a quarter of the size on, each half as large as the one before.</summary>
    public List<GpuTarget> Blooms { get; } = [];

    /// <summary>The tone-mapped picture: before anti-aliasing, or at level 0 after it.</summary>
    public GpuTarget ToneMapped { get; }

    /// <summary>The last frame that used them.</summary>
    public long LastUse { get; set; }

    public void Dispose()
    {
        Scene.Dispose();
        outline?.Dispose();
        Composite?.Dispose();
        Fog?.Dispose();
        Occlusion?.Dispose();
        Reflections?.Dispose();
        BlurredReflections?.Dispose();
        ToneMapped.Dispose();
        foreach (var bloom in Blooms)
            bloom.Dispose();
    }
}
