namespace GreyBastion.Ui;

/// <summary>Dots that stream in a curve from a dragged item to its target. Add it last to a page, so that it lies on top.</summary>
public sealed class UIDrawPath : Element
{
    private const int Dots = 12;
    private const float DotSize = 7,
        TravelTime = 1;
    private static readonly Vector2 bending = new(0.1f, 0.2f);

    private Element? startPoint,
        endPoint;

    /// <summary>A path that shows nothing yet.</summary>
    public UIDrawPath() => (Left, Top, Right, Bottom, BlocksTouches) = (0, 0, 0, 0, false);

    /// <summary>Starts the dots between two elements, both of which may move.</summary>
    public void EnablePath(Element from, Element to) => (startPoint, endPoint) = (from, to);

    /// <summary>Hides the dots.</summary>
    public void DisablePath() => startPoint = endPoint = null;

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (startPoint.Alive() is not { } from || endPoint.Alive() is not { } to)
            return;
        var (start, end) = (FromCanvas(from.Bounds.Centre), FromCanvas(to.Bounds.Centre));
        for (var dot = 0; dot < Dots; dot++)
        {
            var t = (float)((Clock.Now / TravelTime + (double)dot / Dots) % 1);
            var at = start + (end - start) * (new Vector2(t) + bending * MathF.Sin(MathF.PI * t));
            painter.Fill(
                new(at.X - DotSize / 2, at.Y - DotSize / 2, DotSize, DotSize),
                Style.Accent.Fade(0.4f + 0.6f * t),
                null,
                DotSize / 2
            );
        }
    }
}
