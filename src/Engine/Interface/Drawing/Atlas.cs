using System.Numerics;
using System.Runtime.InteropServices;

namespace GreyBastion.Engine;

/// <summary>
/// One sheet with every letter, icon and corner that pages need, each drawn once at the size in which it appears.
/// A pixel holds a shade and how much of it is covered.
/// </summary>
internal sealed class Atlas
{
    /// <summary>The sheet's side in pixels.</summary>
    public const int Side = 2048;

    private readonly Dictionary<(FontFile Font, int Glyph, int Size, int Phase, int Outline), Part> letters = [];
    private readonly Dictionary<(Icon Icon, int Size), Part> icons = [];
    private readonly Dictionary<(int Radius, int Border, int Blur), Part> corners = [];
    private int shelfTop, shelfHeight, shelfLeft;

    public Atlas() => Clear();

    /// <summary>The sheet: two bytes a pixel.</summary>
    public byte[] Pixels { get; } = new byte[Side * Side * 2];

    /// <summary>The rows that changed since the sheet was last handed over.</summary>
    public (int From, int To) Changed { get; set; }

    /// <summary>Grows each time everything was thrown away to make room.</summary>
    public int Generation { get; private set; }

    /// <summary>A place that is fully covered.</summary>
    public Part Solid { get; private set; }

    /// <summary>A letter.</summary>
    /// <param name="size">In quarters of a pixel.</param>
    /// <param name="phase">In which quarter of a pixel its pen stands.</param>
    /// <param name="outline">Quarters of a pixel by which it is fatter than the plain letter.</param>
    public Part Letter(FontFile font, int glyph, int size, int phase, int outline)
    {
        if (letters.TryGetValue((font, glyph, size, phase, outline), out var part))
            return part;
        var shape = font.Shape(glyph);
        if (shape.Segments.Count > 0)
        {
            var scale = size / 4f / font.Units;
            var (low, high) = shape.Reach();
            var fat = (int)MathF.Ceiling(outline / 4f);
            var (left, top) = ((int)MathF.Floor(low.X * scale + phase / 4f) - fat, (int)MathF.Floor(low.Y * scale) - fat);
            var (right, bottom) = ((int)MathF.Ceiling(high.X * scale + phase / 4f) + fat, (int)MathF.Ceiling(high.Y * scale) + fat);
            var coverage = new Coverage(Math.Clamp(right - left, 1, 600), Math.Clamp(bottom - top, 1, 600));
            coverage.Add(shape, scale, new(phase / 4f - left, -top));
            var covered = coverage.Read();
            part = Put(coverage.Width, coverage.Height, outline > 0 ? Fatten(covered, coverage.Width, coverage.Height, outline / 4f) : covered) with { X = left, Y = top };
        }
        return letters[(font, glyph, size, phase, outline)] = part;
    }

    /// <summary>An icon, so many pixels high and wide.</summary>
    public Part Icon(Icon icon, int size)
    {
        if (icons.TryGetValue((icon, size), out var part))
            return part;
        var (covered, shades) = (new float[size * size], new float[size * size]);
        foreach (var shape in icon.Shapes)
        {
            var coverage = new Coverage(size, size);
            coverage.Add(shape.Outline, size / Engine.Icon.Side, Vector2.Zero);
            var own = coverage.Read(isClockwise: true);
            for (var i = 0; i < own.Length; i++)
            {
                var over = own[i] * shape.Solidity;
                var all = over + covered[i] * (1 - over);
                shades[i] = all <= 0 ? shape.Shade : (shape.Shade * over + shades[i] * covered[i] * (1 - over)) / all;
                covered[i] = all;
            }
        }
        return icons[(icon, size)] = Put(size, size, covered, shades);
    }

    /// <summary>The upper left corner of a round rectangle.</summary>
    /// <param name="radius">In pixels; also the part's side, to which a blur adds on both sides of the edge.</param>
    /// <param name="border">The width of its edge in pixels; 0 for a filled one.</param>
    /// <param name="blur">How many pixels beyond its edge a shadow fades.</param>
    public Part Corner(int radius, int border, int blur = 0)
    {
        if (corners.TryGetValue((radius, border, blur), out var part))
            return part;
        var side = radius + blur;
        var covered = new float[side * side];
        for (var y = 0; y < side; y++)
            for (var x = 0; x < side; x++)
            {
                var distance = Vector2.Distance(new(x + 0.5f, y + 0.5f), new(side)) - radius;
                covered[y * side + x] = blur > 0
                    ? MathF.Pow(Math.Clamp((blur - distance) / (2 * blur), 0, 1), 2) * (3 - 2 * Math.Clamp((blur - distance) / (2 * blur), 0, 1))
                    : Math.Clamp(0.5f - distance, 0, 1) - (border > 0 ? Math.Clamp(0.5f - distance - border, 0, 1) : 0);
            }
        return corners[(radius, border, blur)] = Put(side, side, covered);
    }

    /// <summary>Forgets everything, as when the window got another size.</summary>
    public void Clear()
    {
        letters.Clear();
        icons.Clear();
        corners.Clear();
        MemoryMarshal.Cast<byte, ushort>(Pixels.AsSpan()).Fill(BitConverter.IsLittleEndian ? (ushort)0x00FF : (ushort)0xFF00);
        (shelfTop, shelfHeight, shelfLeft) = (0, 0, 0);
        Changed = (0, Side);
        Generation++;
        Solid = Put(3, 3, [.. Enumerable.Repeat(1f, 9)]);
    }

    /// <summary>Puts a drawing onto the sheet, on shelves from top to bottom.</summary>
    private Part Put(int width, int height, float[] covered, float[]? shades = null)
    {
        if (shelfLeft + width + 1 > Side)
            (shelfTop, shelfLeft, shelfHeight) = (shelfTop + shelfHeight + 1, 0, 0);
        if (shelfTop + height + 1 > Side)
        {
            Clear();
            return Put(width, height, covered, shades);
        }
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var at = ((shelfTop + y) * Side + shelfLeft + x) * 2;
                Pixels[at] = (byte)((shades?[y * width + x] ?? 1) * 255 + 0.5f);
                Pixels[at + 1] = (byte)(covered[y * width + x] * 255 + 0.5f);
            }
        var part = new Part((short)shelfLeft, (short)shelfTop, (short)width, (short)height, 0, 0);
        Changed = Changed.From == Changed.To ? (shelfTop, shelfTop + height) : (Math.Min(Changed.From, shelfTop), Math.Max(Changed.To, shelfTop + height));
        shelfLeft += width + 1;
        shelfHeight = Math.Max(shelfHeight, height);
        return part;
    }

    private static float[] Fatten(float[] covered, int width, int height, float by)
    {
        var fat = new float[covered.Length];
        var reach = (int)MathF.Ceiling(by);
        for (var dy = -reach; dy <= reach; dy++)
            for (var dx = -reach; dx <= reach; dx++)
            {
                var weight = Math.Clamp(by + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                for (var y = Math.Max(0, -dy); weight > 0 && y < Math.Min(height, height - dy); y++)
                    for (var x = Math.Max(0, -dx); x < Math.Min(width, width - dx); x++)
                        fat[(y + dy) * width + x + dx] = MathF.Max(fat[(y + dy) * width + x + dx], covered[y * width + x] * weight);
            }
        return fat;
    }

    /// <summary>A place on the sheet, and how far from its point the drawing begins.</summary>
    internal readonly record struct Part(short Left, short Top, short Width, short Height, int X, int Y);
}
