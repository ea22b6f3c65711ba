using System.Numerics;
using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>
/// The texture atlas of all glyphs, icons and rounded corners, each rasterised once at its size on screen. A pixel holds a shade and a
/// coverage value.
/// </summary>
internal sealed class Atlas
{
    /// <summary>The atlas' width and height in pixels. The fullest page needs three quarters of it on a screen of 5120 x 2880.</summary>
    public const int Side = 2560;

    private readonly Dictionary<(FontFile Font, int Glyph, int Size, int Phase, int Outline), Region> glyphs = [];
    private readonly Dictionary<(Icon Icon, int Size), Region> icons = [];
    private readonly Dictionary<(int Radius, int Border, int Blur), Region> corners = [];
    private int shelfTop,
        shelfHeight,
        shelfLeft;

    public Atlas() => Clear();

    /// <summary>The texture data, two bytes a pixel.</summary>
    public byte[] Pixels { get; } = new byte[Side * Side * 2];

    /// <summary>The rows that changed since the last upload.</summary>
    public (int From, int To) DirtyRows { get; set; }

    /// <summary>Increases each time the atlas is cleared.</summary>
    public int Generation { get; private set; }

    /// <summary>A fully opaque region, for plain fills.</summary>
    public Region Solid { get; private set; }

    /// <summary>The region of a glyph, rasterised on first use.</summary>
    /// <param name="size">In quarters of a pixel.</param>
    /// <param name="phase">The horizontal subpixel offset, in quarters of a pixel.</param>
    /// <param name="outline">The outline width, in quarters of a pixel.</param>
    public Region Glyph(FontFile font, int glyph, int size, int phase, int outline)
    {
        if (glyphs.TryGetValue((font, glyph, size, phase, outline), out var part))
            return part;
        var shape = font.Shape(glyph);
        if (shape.Segments.Count > 0)
        {
            var scale = size / 4f / font.Units;
            var (low, high) = shape.Bounds();
            var padding = (int)MathF.Ceiling(outline / 4f);
            var (left, top) = ((int)MathF.Floor(low.X * scale + phase / 4f) - padding, (int)MathF.Floor(low.Y * scale) - padding);
            var (right, bottom) = ((int)MathF.Ceiling(high.X * scale + phase / 4f) + padding, (int)MathF.Ceiling(high.Y * scale) + padding);
            var coverage = new CoverageRasteriser(Math.Clamp(right - left, 1, 600), Math.Clamp(bottom - top, 1, 600));
            coverage.Add(shape, scale, new(phase / 4f - left, -top));
            var covered = coverage.Read();
            part = Pack(
                coverage.Width,
                coverage.Height,
                outline > 0 ? Dilate(covered, coverage.Width, coverage.Height, outline / 4f) : covered
            ) with
            {
                X = left,
                Y = top,
            };
        }
        return glyphs[(font, glyph, size, phase, outline)] = part;
    }

    /// <summary>The region of an icon at a size in pixels.</summary>
    public Region Icon(Icon icon, int size)
    {
        if (icons.TryGetValue((icon, size), out var part))
            return part;
        var (covered, shades) = (new float[size * size], new float[size * size]);
        foreach (var shape in icon.Shapes)
        {
            var coverage = new CoverageRasteriser(size, size);
            coverage.Add(shape.Outline, size / Engine.Icon.Side, Vector2.Zero);
            var own = coverage.Read(isClockwise: true);
            for (var i = 0; i < own.Length; i++)
            {
                var over = own[i] * shape.Opacity;
                var all = over + covered[i] * (1 - over);
                shades[i] = all <= 0 ? shape.Shade : (shape.Shade * over + shades[i] * covered[i] * (1 - over)) / all;
                covered[i] = all;
            }
        }
        return icons[(icon, size)] = Pack(size, size, covered, shades);
    }

    /// <summary>The region of the upper left corner of a rounded rectangle.</summary>
    /// <param name="radius">The corner radius in pixels; a blur adds to the region's size.</param>
    /// <param name="border">The width of its edge in pixels; 0 for a filled one.</param>
    /// <param name="blur">How many pixels beyond its edge a shadow fades.</param>
    public Region Corner(int radius, int border, int blur = 0)
    {
        if (corners.TryGetValue((radius, border, blur), out var part))
            return part;
        var side = radius + blur;
        var covered = new float[side * side];
        for (var y = 0; y < side; y++)
        for (var x = 0; x < side; x++)
        {
            var distance = Vector2.Distance(new(x + 0.5f, y + 0.5f), new(side)) - radius;
            covered[y * side + x] =
                blur > 0
                    ? MathF.Pow(Math.Clamp((blur - distance) / (2 * blur), 0, 1), 2)
                        * (3 - 2 * Math.Clamp((blur - distance) / (2 * blur), 0, 1))
                    : Math.Clamp(0.5f - distance, 0, 1) - (border > 0 ? Math.Clamp(0.5f - distance - border, 0, 1) : 0);
        }
        return corners[(radius, border, blur)] = Pack(side, side, covered);
    }

    /// <summary>Empties the atlas, for example after the window was resized.</summary>
    public void Clear()
    {
        glyphs.Clear();
        icons.Clear();
        corners.Clear();
        MemoryMarshal.Cast<byte, ushort>(Pixels.AsSpan()).Fill(BitConverter.IsLittleEndian ? (ushort)0x00FF : (ushort)0xFF00);
        (shelfTop, shelfHeight, shelfLeft) = (0, 0, 0);
        DirtyRows = (0, Side);
        Generation++;
        Solid = Pack(3, 3, [.. Enumerable.Repeat(1f, 9)]);
    }

    /// <summary>Packs a bitmap into the atlas, in shelves from top to bottom.</summary>
    private Region Pack(int width, int height, float[] covered, float[]? shades = null)
    {
        if (shelfLeft + width + 1 > Side)
            (shelfTop, shelfLeft, shelfHeight) = (shelfTop + shelfHeight + 1, 0, 0);
        if (shelfTop + height + 1 > Side)
        {
            Clear();
            return Pack(width, height, covered, shades);
        }
        for (var y = 0; y < height; y++)
        for (var x = 0; x < width; x++)
        {
            var at = ((shelfTop + y) * Side + shelfLeft + x) * 2;
            Pixels[at] = (byte)((shades?[y * width + x] ?? 1) * 255 + 0.5f);
            Pixels[at + 1] = (byte)(covered[y * width + x] * 255 + 0.5f);
        }
        var part = new Region((short)shelfLeft, (short)shelfTop, (short)width, (short)height, 0, 0);
        DirtyRows =
            DirtyRows.From == DirtyRows.To
                ? (shelfTop, shelfTop + height)
                : (Math.Min(DirtyRows.From, shelfTop), Math.Max(DirtyRows.To, shelfTop + height));
        shelfLeft += width + 1;
        shelfHeight = Math.Max(shelfHeight, height);
        return part;
    }

    private static float[] Dilate(float[] covered, int width, int height, float by)
    {
        var dilated = new float[covered.Length];
        var radius = (int)MathF.Ceiling(by);
        for (var dy = -radius; dy <= radius; dy++)
        for (var dx = -radius; dx <= radius; dx++)
        {
            var weight = Math.Clamp(by + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
            for (var y = Math.Max(0, -dy); weight > 0 && y < Math.Min(height, height - dy); y++)
            for (var x = Math.Max(0, -dx); x < Math.Min(width, width - dx); x++)
                dilated[(y + dy) * width + x + dx] = MathF.Max(dilated[(y + dy) * width + x + dx], covered[y * width + x] * weight);
        }
        return dilated;
    }

    /// <summary>A rectangle in the atlas, and its offset from the drawing origin.</summary>
    internal readonly record struct Region(short Left, short Top, short Width, short Height, int X, int Y);
}
