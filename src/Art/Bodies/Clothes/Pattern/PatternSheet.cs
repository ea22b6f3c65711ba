using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>A canvas of cloth: heights in metres, and how near the next seam is. Several threads may draw on it, each on pieces of its own.</summary>
internal sealed class PatternSheet
{
    /// <summary>Its size in pixels.</summary>
    public const int Width = 832,
        Height = 1696;

    /// <summary>Metres for one pixel.</summary>
    public const float Pixel = PatternPiece.FullWidth / Width;

    /// <summary>The slope, height and distance from a seam that are stored as 1.</summary>
    private const float MaxSlope = 1,
        MaxHeight = 0.006f,
        MaxFromSeam = 0.012f;

    private readonly float[] heights = new float[Width * Height],
        fromSeam = new float[Width * Height];

    public PatternSheet() => Array.Fill(fromSeam, MaxFromSeam);

    /// <summary>The cloth's height at a pixel.</summary>
    public ref float At(int x, int y) => ref heights[Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)];

    /// <summary>Tells how far a pixel is from a seam.</summary>
    public void Sew(int x, int y, float distance)
    {
        ref var nearest = ref fromSeam[Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)];
        nearest = MathF.Min(nearest, distance);
    }

    /// <summary>Raises a fold from where the cloth is pulled, with valleys beside it. It widens and fades along its way.</summary>
    /// <param name="line">Where it runs.</param>
    /// <param name="radius">Half its width.</param>
    /// <param name="height">How high it stands.</param>
    /// <param name="edges">How far it may reach to the left and to the right.</param>
    public void Fold(ReadOnlySpan<Vector2> line, float radius, float height, (float Left, float Right) edges) =>
        Draw(line, radius * 4, radius, height, 0, edges);

    /// <summary>Sews two pieces together: a line that is drawn in, with puckers beside it.</summary>
    public void Seam(ReadOnlySpan<Vector2> line, float depth = 0.0012f, float pucker = 0.0004f) =>
        Draw(line, 0.016f, 0, depth, pucker, (0, PatternPiece.FullWidth));

    // A fold has a radius, a seam none.
    [MethodImpl(HotPath.Loop)]
    private void Draw(ReadOnlySpan<Vector2> line, float reach, float radius, float height, float pucker, (float Left, float Right) edges)
    {
        var (low, high, length) = (line[0], line[0], 0f);
        for (var i = 0; i < line.Length; i++)
        {
            (low, high) = (Vector2.Min(low, line[i]), Vector2.Max(high, line[i]));
            length += i > 0 ? Vector2.Distance(line[i], line[i - 1]) : 0;
        }
        var (chord, bow) = (Vector2.Normalize(line[^1] - line[0]), reach);
        foreach (var point in line)
            bow = MathF.Max(bow, reach + MathF.Abs(Cross(chord, point - line[0])));
        var (left, top) = ((int)(MathF.Max(edges.Left, low.X - reach) / Pixel), Math.Max(0, (int)((low.Y - reach) / Pixel)));
        var (right, bottom) = (
            Math.Min(Width - 1, (int)(MathF.Min(edges.Right, high.X + reach) / Pixel) + 1),
            Math.Min(Height - 1, (int)((high.Y + reach) / Pixel) + 1)
        );
        for (var y = top; y <= bottom; y++)
        for (var x = left; x <= right; x++)
        {
            var at = new Vector2(x + 0.5f, y + 0.5f) * Pixel;
            if (MathF.Abs(Cross(chord, at - line[0])) > bow)
                continue;
            var (nearest, side, part) = (reach * reach, 0f, 0f);
            for (var i = 0; i + 1 < line.Length; i++)
            {
                var (step, from) = (line[i + 1] - line[i], at - line[i]);
                var t = Math.Clamp(Vector2.Dot(from, step) / step.LengthSquared(), 0, 1);
                var squared = (from - step * t).LengthSquared();
                if (squared < nearest)
                    (nearest, side, part) = (squared, Cross(step, from), (i + t) / (line.Length - 1));
            }
            if (nearest >= reach * reach)
                continue;
            var pixel = y * Width + x;
            if (radius > 0)
            {
                // Its crest is narrow and leans to one side, and what lies between crests hangs through: that is what tells cloth from clay.
                var across = MathF.CopySign(MathF.Sqrt(nearest), side) / (radius * (0.5f + 0.85f * part));
                across *= across > 0 ? 1.5f : 0.85f;
                var (begins, beyond) = (MathF.Min(1, part * 2.2f), across - 1.9f);
                var crest = MathF.Exp(1.6f * (0.3f - MathF.Sqrt(across * across + 0.09f))) - 0.3f * MathF.Exp(-beyond * beyond * 1.4f);
                crest *= height * begins * (2 - begins) * (1 - part * part);
                // Folds that meet run into each other.
                heights[pixel] += crest - (crest > 0 ? 0.7f * Math.Clamp(heights[pixel], 0, crest) : 0);
                continue;
            }
            fromSeam[pixel] = MathF.Min(fromSeam[pixel], MathF.Sqrt(nearest));
            var along = part * length;
            heights[pixel] +=
                pucker * MathF.Sin(along * 430 + MathF.Sin(along * 61) * 2) * MathF.Exp(-nearest * 16_000) - height * MathF.Exp(-nearest * 160_000);
        }

        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }

    /// <summary>Sews a patch on: a pocket, a flap or a band inside an outline.</summary>
    public void Patch(ReadOnlySpan<Vector2> outline, float thickness = 0.0014f)
    {
        Span<Vector2> closed = [.. outline, outline[0]];
        Seam(closed, 0.0006f, 0.0003f);
        var (low, high) = (closed[0], closed[0]);
        foreach (var point in closed)
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        for (var y = (int)(low.Y / Pixel); y <= high.Y / Pixel; y++)
        for (var x = (int)(low.X / Pixel); x <= high.X / Pixel; x++)
            if (IsInside(closed, new Vector2(x + 0.5f, y + 0.5f) * Pixel))
                At(x, y) += thickness;
    }

    /// <summary>The finished pixels: slopes, height over what is around, and distance from a seam.</summary>
    public byte[] Finish()
    {
        var around = Blur(heights, 7);
        var pixels = new byte[Width * Height * 4];
        Parallel.For(
            0,
            Height,
            y =>
            {
                for (var x = 0; x < Width; x++)
                {
                    var at = y * Width + x;
                    pixels[at * 4] = Byte(0.502f + (At(x + 1, y) - At(x - 1, y)) / (4 * Pixel * MaxSlope));
                    pixels[at * 4 + 1] = Byte(0.502f + (At(x, y + 1) - At(x, y - 1)) / (4 * Pixel * MaxSlope));
                    pixels[at * 4 + 2] = Byte(0.502f + (heights[at] - around[at]) / (2 * MaxHeight));
                    pixels[at * 4 + 3] = Byte(fromSeam[at] / MaxFromSeam);
                }
            }
        );
        // Vertices without a place on the pattern take their colour from its corner.
        for (var y = 0; y < 2; y++)
        for (var x = 0; x < 2; x++)
            ((ReadOnlySpan<byte>)[128, 128, 128, 255]).CopyTo(pixels.AsSpan((y * Width + x) * 4));
        return pixels;
    }

    private static bool IsInside(ReadOnlySpan<Vector2> closed, Vector2 point)
    {
        var isInside = false;
        for (var i = 1; i < closed.Length; i++)
            if (closed[i].Y > point.Y != closed[i - 1].Y > point.Y)
                isInside ^= point.X < closed[i - 1].X + (point.Y - closed[i - 1].Y) / (closed[i].Y - closed[i - 1].Y) * (closed[i].X - closed[i - 1].X);
        return isInside;
    }

    // The average over a square around each pixel.
    private static float[] Blur(float[] values, int reach)
    {
        var (across, all) = (new float[values.Length], new float[values.Length]);
        Parallel.For(0, Height, row => Sum(values, across, row * Width, 1, Width));
        Parallel.For(0, Width, column => Sum(across, all, column, Width, Height));
        return all;

        void Sum(float[] from, float[] to, int start, int step, int count)
        {
            var sum = 0f;
            for (var i = -reach; i < count; i++)
            {
                sum += i + reach < count ? from[start + (i + reach) * step] : 0;
                sum -= i - reach > 0 ? from[start + (i - reach - 1) * step] : 0;
                if (i >= 0)
                    to[start + i * step] = sum / (reach * 2 + 1);
            }
        }
    }

    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
