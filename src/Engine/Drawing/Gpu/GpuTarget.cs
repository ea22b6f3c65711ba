using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>A picture in the graphics card's memory that can be drawn into.</summary>
internal sealed unsafe class GpuTarget : IDisposable
{
    private readonly uint frame;

    public GpuTarget(int width, int height, PixelFormat? colour, bool hasDepth = false)
    {
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        frame = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(frame);
        if (colour is { } format)
        {
            Colour = Rlgl.LoadTexture(null, Width, Height, format, 1);
            Smooth(Colour);
            Rlgl.FramebufferAttach(frame, Colour, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        }
        if (hasDepth)
        {
            Depth = Rlgl.LoadTextureDepth(Width, Height, false);
            Clamp(Depth);
            Rlgl.FramebufferAttach(frame, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        Rlgl.DisableFramebuffer();
    }

    public int Width { get; }

    public int Height { get; }

    public uint Colour { get; }

    public uint Depth { get; }

    /// <summary>Everything drawn from now on goes here.</summary>
    public void Use()
    {
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    public void Dispose()
    {
        if (Colour != 0)
            Rlgl.UnloadTexture(Colour);
        Rlgl.UnloadFramebuffer(frame);
    }

    internal static void Smooth(uint texture)
    {
        const int minFilter = 0x2801, magFilter = 0x2800, linear = 0x2601;
        Rlgl.TextureParameters(texture, minFilter, linear);
        Rlgl.TextureParameters(texture, magFilter, linear);
        Clamp(texture);
    }

    private static void Clamp(uint texture)
    {
        const int wrapS = 0x2802, wrapT = 0x2803, clampToEdge = 0x812F;
        Rlgl.TextureParameters(texture, wrapS, clampToEdge);
        Rlgl.TextureParameters(texture, wrapT, clampToEdge);
    }
}
