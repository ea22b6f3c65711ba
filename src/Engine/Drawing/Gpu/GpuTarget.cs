using System.Numerics;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>A picture in the graphics card's memory that can be drawn into.</summary>
internal sealed unsafe class GpuTarget : IDisposable
{
    private readonly uint frame;
    private readonly bool ownsColour;

    /// <summary>A target of its own.</summary>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="colour">How its colours are kept; null keeps only depths.</param>
    /// <param name="hasDepth">Whether it knows how far everything is.</param>
    /// <param name="hasMore">Whether shaders write four more small values beside the colour.</param>
    public GpuTarget(int width, int height, PixelFormat? colour, bool hasDepth = false, bool hasMore = false)
    {
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        frame = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(frame);
        if (colour is { } format)
        {
            ownsColour = true;
            Colour = Rlgl.LoadTexture(null, Width, Height, format, 1);
            Smooth(Colour);
            Attach(Colour, FramebufferAttachType.ColorChannel0);
        }
        if (hasMore)
        {
            More = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
            Clamp(More);
            Attach(More, FramebufferAttachType.ColorChannel1);
            Rlgl.EnableFramebuffer(frame);
            Rlgl.ActiveDrawBuffers(2);
        }
        if (hasDepth)
        {
            Depth = Rlgl.LoadTextureDepth(Width, Height, false);
            Clamp(Depth);
            Attach(Depth, FramebufferAttachType.Depth);
        }
        Rlgl.DisableFramebuffer();
        if (!Rlgl.FramebufferComplete(frame))
            throw new GpuException($"a target of {Width} x {Height} can't be drawn into");
    }

    /// <summary>A way to draw into a texture that is there already.</summary>
    public GpuTarget(int width, int height, uint texture)
    {
        (Width, Height, Colour) = (width, height, texture);
        frame = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(frame);
        Attach(texture, FramebufferAttachType.ColorChannel0);
        Rlgl.DisableFramebuffer();
    }

    public int Width { get; }

    public int Height { get; }

    public uint Colour { get; }

    public uint Depth { get; }

    /// <summary>What shaders write beside the colour.</summary>
    public uint More { get; }

    /// <summary>The size of one dot, as a part of the whole.</summary>
    public Vector2 Step => new(1f / Width, 1f / Height);

    /// <summary>Makes it one colour, and everything drawn from now on goes here.</summary>
    public void Clear(Vector4 colour)
    {
        Use();
        Rlgl.ClearColor(Byte(colour.X), Byte(colour.Y), Byte(colour.Z), Byte(colour.W));
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Everything drawn from now on goes here.</summary>
    public void Use()
    {
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Frees it; the framebuffer takes its depth texture along.</summary>
    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(frame);
        if (ownsColour)
            Rlgl.UnloadTexture(Colour);
        if (More != 0)
            Rlgl.UnloadTexture(More);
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

    private void Attach(uint texture, FramebufferAttachType to) => Rlgl.FramebufferAttach(frame, texture, to, FramebufferAttachTextureType.Texture2D, 0);

    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
