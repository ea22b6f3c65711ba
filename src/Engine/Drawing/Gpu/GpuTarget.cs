using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>A render target.</summary>
internal sealed unsafe partial class GpuTarget : IDisposable
{
    private readonly uint framebuffer;
    private readonly bool ownsColour;

    /// <summary>Creates a target with its own textures.</summary>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="colour">The colour format; null for a depth-only target.</param>
    /// <param name="hasDepth">Whether it has a depth buffer.</param>
    /// <param name="hasExtra">Whether it has a second colour attachment.</param>
    public GpuTarget(int width, int height, PixelFormat? colour, bool hasDepth = false, bool hasExtra = false)
    {
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(framebuffer);
        if (colour is { } format)
        {
            ownsColour = true;
            Colour = Rlgl.LoadTexture(null, Width, Height, format, 1);
            SetBilinear(Colour);
            Attach(Colour, FramebufferAttachType.ColorChannel0);
        }
        else
            GpuInfo.LeaveOutColours();
        if (hasExtra)
        {
            Extra = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
            Clamp(Extra);
            Attach(Extra, FramebufferAttachType.ColorChannel1);
            Rlgl.EnableFramebuffer(framebuffer);
            Rlgl.ActiveDrawBuffers(2);
        }
        if (hasDepth)
        {
            Depth = Rlgl.LoadTextureDepth(Width, Height, false);
            Clamp(Depth);
            Attach(Depth, FramebufferAttachType.Depth);
        }
        Rlgl.DisableFramebuffer();
        if (!Rlgl.FramebufferComplete(framebuffer))
            throw new GpuException($"a target of {Width} x {Height} can't be drawn into");
    }

    /// <summary>Creates a target that draws into an existing texture.</summary>
    public GpuTarget(int width, int height, uint texture)
    {
        (Width, Height, Colour) = (width, height, texture);
        framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(framebuffer);
        Attach(texture, FramebufferAttachType.ColorChannel0);
        Rlgl.DisableFramebuffer();
    }

    public int Width { get; }

    public int Height { get; }

    public uint Colour { get; }

    public uint Depth { get; }

    /// <summary>The second colour attachment.</summary>
    public uint Extra { get; }

    /// <summary>The size of one texel in UV units.</summary>
    public Vector2 TexelSize => new(1f / Width, 1f / Height);

    /// <summary>Binds the target and clears it to a colour.</summary>
    public void Clear(Vector4 colour)
    {
        Use();
        Rlgl.ClearColor(Byte(colour.X), Byte(colour.Y), Byte(colour.Z), Byte(colour.W));
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Binds the target.</summary>
    public void Use()
    {
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Copies its depth to a target of the same size.</summary>
    public void CopyDepthTo(GpuTarget other)
    {
        const uint read = 0x8CA8,
            write = 0x8CA9;
        const int depth = 0x100;
        Rlgl.BindFramebuffer(read, framebuffer);
        Rlgl.BindFramebuffer(write, other.framebuffer);
        Blit(0, 0, Width, Height, 0, 0, Width, Height, depth);
    }

    /// <summary>Frees it; the framebuffer takes its depth texture along.</summary>
    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(framebuffer);
        if (ownsColour)
            Rlgl.UnloadTexture(Colour);
        if (Extra != 0)
            Rlgl.UnloadTexture(Extra);
    }

    internal static void SetBilinear(uint texture)
    {
        const int minFilter = 0x2801,
            magFilter = 0x2800,
            linear = 0x2601;
        Rlgl.TextureParameters(texture, minFilter, linear);
        Rlgl.TextureParameters(texture, magFilter, linear);
        Clamp(texture);
    }

    private static void Clamp(uint texture)
    {
        const int wrapS = 0x2802,
            wrapT = 0x2803,
            clampToEdge = 0x812F;
        Rlgl.TextureParameters(texture, wrapS, clampToEdge);
        Rlgl.TextureParameters(texture, wrapT, clampToEdge);
    }

    private void Attach(uint texture, FramebufferAttachType to) =>
        Rlgl.FramebufferAttach(framebuffer, texture, to, FramebufferAttachTextureType.Texture2D, 0);

    // Raylib-cs declares this without its arguments.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(int x, int y, int width, int height, int toX, int toY, int toWidth, int toHeight, int buffers);

    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
