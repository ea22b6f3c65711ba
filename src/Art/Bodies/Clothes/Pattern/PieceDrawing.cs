namespace GreyBastion.Art;

/// <summary>Draws on one piece of the sewing pattern: x across from its middle, y down from its upper edge, in metres.</summary>
internal sealed class PieceDrawing(PatternSheet sheet, PatternPiece piece, int seed)
{
    private readonly Random random = new(seed);
    private readonly Drapery drapery = new(piece.Width, seed);

    public void Seam(params ReadOnlySpan<(float X, float Y)> line) => sheet.Seam(Lay(line));

    public void Patch(params ReadOnlySpan<(float X, float Y)> outline) => sheet.Patch(Lay(outline));

    /// <summary>Raises a band all the way across, highest below its middle.</summary>
    public void Swell(Func<float, float> top, Func<float, float> bottom, float height)
    {
        for (var x = (int)((piece.Middle.X - 0.49f) / PatternSheet.Pixel); x * PatternSheet.Pixel < piece.Middle.X + 0.49f; x++)
        {
            var across = x * PatternSheet.Pixel - piece.Middle.X;
            var (from, to) = (top(across) + piece.Middle.Y, bottom(across) + piece.Middle.Y);
            for (var y = (int)(from / PatternSheet.Pixel) + 1; y * PatternSheet.Pixel < to; y++)
            {
                var part = (y * PatternSheet.Pixel - from) / (to - from);
                sheet.At(x, y) += height * MathF.Sqrt(MathF.Sin(MathF.PI * MathF.Pow(part, 1.3f)));
            }
        }
    }

    /// <summary>Raises the whole piece by heights, which come with the distance from the next seam.</summary>
    public void Cover(Func<float, float, (float Height, float FromSeam)> shape)
    {
        var (left, top) = ((int)((piece.Middle.X - piece.Width / 2) / PatternSheet.Pixel), (int)(piece.Middle.Y / PatternSheet.Pixel));
        for (var y = top; y * PatternSheet.Pixel < piece.Middle.Y + piece.Height; y++)
        for (var x = left; x * PatternSheet.Pixel < piece.Middle.X + piece.Width / 2; x++)
        {
            var (height, fromSeam) = shape(x * PatternSheet.Pixel - piece.Middle.X, y * PatternSheet.Pixel - piece.Middle.Y);
            sheet.At(x, y) += height;
            sheet.Sew(x, y, fromSeam);
        }
    }

    /// <summary>Holds the cloth at a place, from which folds spread.</summary>
    /// <param name="from">Where it is held.</param>
    /// <param name="towards">Where they go, in degrees: 0 to the right, 90 down.</param>
    /// <param name="spread">How far they spread to each side, in degrees.</param>
    /// <param name="reach">How far from there they begin and end.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="height">How high they stand.</param>
    /// <param name="bend">How far they turn on their way, in degrees.</param>
    public void Hold((float X, float Y) from, float towards, float spread, (float Near, float Far) reach, float count, float height, float bend = 0)
    {
        const float Degree = MathF.PI / 180;
        drapery.Fans.Add(new(new(from.X, from.Y), towards * Degree, spread * Degree, reach.Near, reach.Far, count, height, bend * Degree));
    }

    /// <summary>Holds the cloth on the right side, and likewise on the left one.</summary>
    public void HoldBoth((float X, float Y) from, float towards, float spread, (float Near, float Far) reach, float count, float height, float bend = 0)
    {
        Hold(from, towards, spread, reach, count, height, bend);
        Hold((-from.X, from.Y), 180 - towards, spread, reach, count, height, -bend);
    }

    /// <summary>Lets the cloth fall from wherever it is held.</summary>
    public void Drape()
    {
        // Folds run on a little beyond both sides.
        const float Margin = 0.014f;
        var (left, right) = ((int)((piece.Middle.X - piece.Width / 2 - Margin) / PatternSheet.Pixel), piece.Middle.X + piece.Width / 2 + Margin);
        for (var y = (int)(piece.Middle.Y / PatternSheet.Pixel); y * PatternSheet.Pixel < piece.Middle.Y + piece.Height; y++)
        for (var x = left; x * PatternSheet.Pixel < right; x++)
            sheet.At(x, y) += drapery.Height(new Vector2(x + 0.5f, y + 0.5f) * PatternSheet.Pixel - piece.Middle);
    }

    /// <summary>A family of folds. The first one runs from the first point to the third, the last one from the second point to the fourth.</summary>
    /// <param name="from">Where the first begins.</param>
    /// <param name="lastFrom">Where the last begins.</param>
    /// <param name="to">Where the first ends.</param>
    /// <param name="lastTo">Where the last ends.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="sag">How far they bow to the left of their way.</param>
    /// <param name="radius">Half the width of a fold.</param>
    /// <param name="height">How high it stands.</param>
    public void Folds(
        (float X, float Y) from,
        (float X, float Y) lastFrom,
        (float X, float Y) to,
        (float X, float Y) lastTo,
        int count,
        float sag,
        float radius,
        float height
    )
    {
        Span<Vector2> line = stackalloc Vector2[7];
        for (var i = 0; i < count; i++)
        {
            var part = (i + Jitter(0.3f)) / Math.Max(1, count - 1);
            var (a, b) = (Vector2.Lerp(Point(from), Point(lastFrom), part), Vector2.Lerp(Point(to), Point(lastTo), part + Jitter(0.12f)));
            // Some begin late or end early.
            (a, b) = (Vector2.Lerp(a, b, random.NextSingle() * 0.22f), Vector2.Lerp(b, a, random.NextSingle() * 0.22f));
            var (aside, bow, wave) = (new Vector2(a.Y - b.Y, b.X - a.X) / Vector2.Distance(a, b), sag * (1 + Jitter(0.7f)), Jitter(0.005f));
            for (var step = 0; step < line.Length; step++)
            {
                var t = step / (line.Length - 1f);
                line[step] = Vector2.Lerp(a, b, t) + aside * (bow * 4 * t * (1 - t) + wave * MathF.Sin(t * 7));
            }
            Wrap(line, radius * (1 + Jitter(0.3f)), height * (1 + Jitter(0.35f)));
        }
    }

    // What runs over one side of the piece comes in at the other one, as both are sewn together.
    private void Wrap(Span<Vector2> line, float radius, float height)
    {
        const float Margin = 0.008f;
        var (left, right) = (piece.Middle.X - piece.Width / 2, piece.Middle.X + piece.Width / 2);
        sheet.Fold(line, radius, height, (left - Margin, right + Margin));
        var (first, last) = (MathF.Min(line[0].X, line[^1].X) - radius * 3, MathF.Max(line[0].X, line[^1].X) + radius * 3);
        var aside =
            first < left ? piece.Width
            : last > right ? -piece.Width
            : 0;
        if (aside == 0)
            return;
        foreach (ref var point in line)
            point.X += aside;
        sheet.Fold(line, radius, height, (left - Margin, right + Margin));
    }

    private float Jitter(float by) => (random.NextSingle() * 2 - 1) * by;

    private Vector2 Point((float X, float Y) at) => piece.Middle + new Vector2(at.X, at.Y);

    private Vector2[] Lay(ReadOnlySpan<(float X, float Y)> line)
    {
        var points = new Vector2[line.Length];
        for (var i = 0; i < points.Length; i++)
            points[i] = Point(line[i]);
        return points;
    }
}
