namespace GreyBastion.Engine;

/// <summary>
/// A picture that pages and things in the world can show: made of pixels on any thread, drawn by a camera, or cut out of a larger one.
/// </summary>
public sealed class Picture
{
    /// <summary>An empty one that a camera can draw into.</summary>
    public Picture(int width, int height) => (Width, Height) = (width, height);

    /// <summary>One of pixels, from the top left, four bytes each: red, green, blue, alpha.</summary>
    public Picture(int width, int height, byte[] pixels) : this(width, height) => Pixels = pixels;

    /// <summary>One of a thing, drawn when it is first shown.</summary>
    public Picture(int width, int height, Portrait portrait) : this(width, height) => Portrait = portrait;

    /// <summary>A part of a larger one.</summary>
    public Picture(Picture sheet, int left, int top, int width, int height) : this(width, height) => (Sheet, Left, Top) = (sheet, left, top);

    /// <summary>Its size in pixels.</summary>
    public int Width { get; }

    /// <summary>Its size in pixels.</summary>
    public int Height { get; }

    /// <summary>Whether it can be shown; icons of things become ready a few frames after they were asked for.</summary>
    public bool IsReady { get; internal set; } = true;

    internal byte[]? Pixels { get; }

    internal Portrait? Portrait { get; }

    internal Picture? Sheet { get; }

    internal int Left { get; }

    internal int Top { get; }
}
