using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// A vector path of lines and quadratic curves, x right and y down, used for glyphs and icons. A contour with the opposite winding cuts a
/// hole.
/// </summary>
public sealed class Outline
{
    private readonly List<Segment> segments = [];
    private Vector2 start,
        pen;

    /// <summary>Begins a contour.</summary>
    public Outline MoveTo(float x, float y)
    {
        Close();
        start = pen = new(x, y);
        return this;
    }

    /// <summary>Adds a straight line.</summary>
    public Outline LineTo(float x, float y)
    {
        var to = new Vector2(x, y);
        segments.Add(new(pen, (pen + to) / 2, to, false));
        pen = to;
        return this;
    }

    /// <summary>Adds a quadratic curve with the given control point.</summary>
    public Outline CurveTo(float controlX, float controlY, float x, float y)
    {
        var to = new Vector2(x, y);
        segments.Add(new(pen, new(controlX, controlY), to, true));
        pen = to;
        return this;
    }

    /// <summary>Closes the current contour.</summary>
    public Outline Close()
    {
        if (pen != start)
            LineTo(start.X, start.Y);
        return this;
    }

    /// <summary>Adds a polygon.</summary>
    public Outline Polygon(params ReadOnlySpan<Vector2> corners) => AddContour(corners, AreaOf(corners) < 0);

    /// <summary>Cuts a hole with these corners.</summary>
    public Outline Hole(params ReadOnlySpan<Vector2> corners) => AddContour(corners, AreaOf(corners) > 0);

    /// <summary>Adds an ellipse, or the hole of one.</summary>
    public Outline Ellipse(Vector2 centre, float width, float height, bool isHole = false)
    {
        const int Arcs = 8;
        var (rx, ry) = (width / 2, height / 2);
        var bend = 1 / MathF.Cos(MathF.PI / Arcs);
        MoveTo(centre.X + rx, centre.Y);
        for (var i = 1; i <= Arcs; i++)
        {
            var (middle, end) = ((i - 0.5f) * MathF.Tau / Arcs, i * MathF.Tau / Arcs);
            if (isHole)
                (middle, end) = (-middle, -end);
            CurveTo(
                centre.X + rx * bend * MathF.Cos(middle),
                centre.Y + ry * bend * MathF.Sin(middle),
                centre.X + rx * MathF.Cos(end),
                centre.Y + ry * MathF.Sin(end)
            );
        }
        return Close();
    }

    /// <summary>Adds a circle, or the hole of one.</summary>
    public Outline Circle(float x, float y, float radius, bool isHole = false) => Ellipse(new(x, y), radius * 2, radius * 2, isHole);

    /// <summary>Adds a rectangle with round corners, or the hole of one.</summary>
    public Outline Box(float x, float y, float width, float height, float radius = 0, bool isHole = false)
    {
        var (right, bottom, r) = (x + width, y + height, MathF.Min(radius, MathF.Min(width, height) / 2));
        if (isHole)
            return MoveTo(x + r, y)
                .CurveTo(x, y, x, y + r)
                .LineTo(x, bottom - r)
                .CurveTo(x, bottom, x + r, bottom)
                .LineTo(right - r, bottom)
                .CurveTo(right, bottom, right, bottom - r)
                .LineTo(right, y + r)
                .CurveTo(right, y, right - r, y)
                .Close();
        return MoveTo(x + r, y)
            .LineTo(right - r, y)
            .CurveTo(right, y, right, y + r)
            .LineTo(right, bottom - r)
            .CurveTo(right, bottom, right - r, bottom)
            .LineTo(x + r, bottom)
            .CurveTo(x, bottom, x, bottom - r)
            .LineTo(x, y + r)
            .CurveTo(x, y, x + r, y)
            .Close();
    }

    /// <summary>Adds a stroke with round ends through points.</summary>
    public Outline Stroke(float width, params ReadOnlySpan<Vector2> points)
    {
        for (var i = 1; i < points.Length; i++)
        {
            var (a, b, r) = (points[i - 1], points[i], width / 2);
            var along = Vector2.Normalize(b - a) * r;
            var side = new Vector2(-along.Y, along.X);
            var (p, q, s, t) = (a - side, b - side, b + side, a + side);
            MoveTo(p.X, p.Y).LineTo(q.X, q.Y);
            Cap(b, -side, along);
            LineTo(t.X, t.Y);
            Cap(a, side, -along);
            Close();
        }
        return this;

        void Cap(Vector2 centre, Vector2 from, Vector2 over)
        {
            var (corner, top, next, end) = (centre + from + over, centre + over, centre - from + over, centre - from);
            CurveTo(corner.X, corner.Y, top.X, top.Y).CurveTo(next.X, next.Y, end.X, end.Y);
        }
    }

    /// <summary>Adds all contours of another shape.</summary>
    public Outline Add(Outline other)
    {
        Close();
        segments.AddRange(other.segments);
        pen = start;
        return this;
    }

    private Outline AddContour(ReadOnlySpan<Vector2> corners, bool isReversed)
    {
        MoveTo(corners[0].X, corners[0].Y);
        for (var i = 1; i < corners.Length; i++)
        {
            var corner = corners[isReversed ? corners.Length - i : i];
            LineTo(corner.X, corner.Y);
        }
        return Close();
    }

    /// <summary>Twice the signed area of a polygon; positive when it winds clockwise.</summary>
    private static float AreaOf(ReadOnlySpan<Vector2> corners)
    {
        var area = 0f;
        for (var i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Length]);
            area += a.X * b.Y - b.X * a.Y;
        }
        return area;
    }

    internal IReadOnlyList<Segment> Segments
    {
        get
        {
            Close();
            return segments;
        }
    }

    /// <summary>The bounding box.</summary>
    internal (Vector2 Low, Vector2 High) Bounds()
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var segment in Segments)
        {
            low = Vector2.Min(low, Vector2.Min(segment.From, segment.Control));
            high = Vector2.Max(high, Vector2.Max(segment.From, segment.Control));
        }
        return (low, high);
    }

    internal readonly record struct Segment(Vector2 From, Vector2 Control, Vector2 To, bool IsCurve);
}
