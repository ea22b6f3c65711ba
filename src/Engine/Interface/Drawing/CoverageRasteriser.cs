using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Rasterises outlines with exact pixel coverage, by summing signed areas along each row.</summary>
internal sealed class CoverageRasteriser(int width, int height)
{
    private readonly float[] areas = new float[(width + 2) * height];

    public int Width => width;

    public int Height => height;

    /// <summary>Adds an outline, scaled and then translated.</summary>
    public void Add(Outline outline, float scale, Vector2 offset)
    {
        foreach (var segment in outline.Segments)
        {
            var (from, to) = (segment.From * scale + offset, segment.To * scale + offset);
            if (!segment.IsCurve)
            {
                Line(from, to);
                continue;
            }
            var control = segment.Control * scale + offset;
            var steps = Math.Clamp((int)MathF.Sqrt(((from + to) / 2 - control).Length() * 3) + 1, 2, 24);
            var last = from;
            for (var i = 1; i <= steps; i++)
            {
                var t = i / (float)steps;
                var next = i == steps ? to : Vector2.Lerp(Vector2.Lerp(from, control, t), Vector2.Lerp(control, to, t), t);
                Line(last, next);
                last = next;
            }
        }
    }

    /// <summary>The result, from 0 to 1 for each pixel.</summary>
    /// <param name="isClockwise">Whether filled contours run clockwise; a hole may then reach beyond the shape it is cut from.</param>
    public float[] Read(bool isClockwise = false)
    {
        var covered = new float[width * height];
        for (var y = 0; y < height; y++)
        {
            var sum = 0f;
            for (var x = 0; x < width; x++)
            {
                sum += areas[y * (width + 2) + x];
                covered[y * width + x] = isClockwise ? Math.Clamp(-sum, 0, 1) : MathF.Min(1, MathF.Abs(sum));
            }
        }
        return covered;
    }

    private void Line(Vector2 from, Vector2 to)
    {
        if (from.Y == to.Y)
            return;
        var sign = 1f;
        if (from.Y > to.Y)
            (from, to, sign) = (to, from, -1);
        var slope = (to.X - from.X) / (to.Y - from.Y);
        var x = from.Y < 0 ? from.X - from.Y * slope : from.X;
        for (var row = Math.Max(0, (int)from.Y); row < Math.Min(height, (int)MathF.Ceiling(to.Y)); row++)
        {
            var span = MathF.Min(row + 1, to.Y) - MathF.Max(row, from.Y);
            var next = x + slope * span;
            Row(row * (width + 2), Math.Clamp(MathF.Min(x, next), 0, width), Math.Clamp(MathF.Max(x, next), 0, width), span * sign);
            x = next;
        }
    }

    private void Row(int row, float left, float right, float area)
    {
        var (first, last) = ((int)left, (int)MathF.Ceiling(right));
        if (last <= first + 1)
        {
            var part = (left + right) / 2 - first;
            areas[row + first] += area * (1 - part);
            areas[row + first + 1] += area * part;
            return;
        }
        var slope = 1 / (right - left);
        var (lead, rest) = (1 - (left - first), right - last + 1);
        var (before, after) = (slope * lead * lead / 2, slope * rest * rest / 2);
        areas[row + first] += area * before;
        if (last == first + 2)
            areas[row + first + 1] += area * (1 - before - after);
        else
        {
            var second = slope * (lead + 0.5f);
            areas[row + first + 1] += area * (second - before);
            for (var x = first + 2; x < last - 1; x++)
                areas[row + x] += area * slope;
            areas[row + last - 1] += area * (1 - (second + (last - first - 3) * slope) - after);
        }
        areas[row + last] += area * after;
    }
}
