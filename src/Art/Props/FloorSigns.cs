using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>Floor numbers, painted on the ground for a viewer who looks along +z.</summary>
public static class FloorSigns
{
    private const float Width = 0.6f,
        Height = 0.7f,
        Stroke = 0.14f;

    /// <summary>The strokes of each digit as bits: top, upper right, lower right, bottom, lower left, upper left, middle.</summary>
    private static readonly int[] digits = [0x3F, 0x06, 0x5B, 0x4F, 0x66, 0x6D, 0x7D, 0x07, 0x7F, 0x6F];

    private static readonly Vector2[] strokes = [new(0, 1), new(0.5f, 0.5f), new(0.5f, -0.5f), new(0, -1), new(-0.5f, -0.5f), new(-0.5f, 0.5f), new(0, 0)];

    private static readonly ConcurrentDictionary<int, Model> cache = new();

    /// <summary>A number of two digits.</summary>
    public static Model Of(int floor) =>
        cache.GetOrAdd(
            floor,
            static number =>
                Model.Of(builder =>
                {
                    builder.Occludes = false;
                    builder.Surface = new(Colour.Hex(0xC8A040), 0.8f, 0, 0.15f);
                    Digit(builder, number / 10 % 10, -0.5f);
                    Digit(builder, number % 10, 0.5f);
                })
        );

    private static void Digit(ModelBuilder builder, int digit, float offset)
    {
        // The strokes touch: from some way off, gaps would be thinner than a pixel, and come and go.
        var right = Angles.Direction(90);
        foreach (var (index, at) in strokes.Index())
            if ((digits[digit] >> index & 1) != 0)
                builder.Box(
                    right * (offset + at.X * Width) + new Vector3(0, 0.012f, at.Y * (at.X == 0 ? Height - Stroke / 2 : Height)),
                    at.X == 0 ? new(Width - Stroke, 0.02f, Stroke) : new(Stroke, 0.02f, Height),
                    0,
                    Sides.All & ~Sides.Top
                );
    }
}
