namespace GreyBastion.Engine;

/// <summary>An image for pages and billboards: raw pixels from any thread, a camera's render target, or a region of an atlas.</summary>
public sealed class Picture
{
    /// <summary>Creates an empty render target.</summary>
    public Picture(int width, int height) => (Width, Height) = (width, height);

    /// <summary>Creates a picture from RGBA bytes, starting at the top left.</summary>
    public Picture(int width, int height, byte[] pixels)
        : this(width, height) => Pixels = pixels;

    /// <summary>Creates a render of a model, drawn when first shown.</summary>
    public Picture(int width, int height, Portrait portrait)
        : this(width, height) => (Portrait, IsReady) = (portrait, false);

    /// <summary>Creates a region of an atlas, or of another region.</summary>
    public Picture(Picture sheet, int left, int top, int width, int height)
        : this(width, height) => (Sheet, Left, Top) = (sheet.Sheet ?? sheet, sheet.Left + left, sheet.Top + top);

    /// <summary>Its size in pixels.</summary>
    public int Width { get; }

    /// <summary>Its size in pixels.</summary>
    public int Height { get; }

    /// <summary>Whether it can be shown. A render of a model becomes ready a few frames after it was first drawn.</summary>
    public bool IsReady { get; internal set; } = true;

    internal byte[]? Pixels { get; }

    internal Portrait? Portrait { get; }

    internal Picture? Sheet { get; }

    internal int Left { get; }

    internal int Top { get; }
}
