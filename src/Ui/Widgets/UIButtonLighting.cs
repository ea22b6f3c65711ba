namespace GreyBastion.Ui;

/// <summary>A streak of light that sweeps across its parent again and again, to draw the eye to a button.</summary>
public sealed class UIButtonLighting : Element
{
    private const float StreakWidth = 44,
        SweepTime = 1,
        Period = 2.4f;

    /// <summary>A streak that fills its parent.</summary>
    public UIButtonLighting() => (Left, Top, Right, Bottom, BlocksTouches) = (2, 1, 2, 1, false);

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var progress = (float)(Clock.Now % Period) / SweepTime;
        if (progress >= 1)
            return;
        var middle = StreakWidth + progress * (Size.X - 2 * StreakWidth);
        var light = Colour.White.Fade(0.3f * MathF.Sin(progress * MathF.PI));
        painter.FillAcross(new(middle - StreakWidth, 0, StreakWidth, Size.Y), Colour.Clear, light);
        painter.FillAcross(new(middle, 0, StreakWidth, Size.Y), light, Colour.Clear);
    }
}
