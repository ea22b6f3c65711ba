/*
 * Paints a shaft whose lamps move down the screen without end, using only gradients and the clock.
 * Each draw works out the scroll position from the time, so no position is stored between frames.
 * The layers go from back to front: wall, storeys with their lamps, the two rails, and last the
 * dark edges.
 */
namespace GreyBastion.Game;

/// <summary>The animated lift shaft behind the loading screen.</summary>
public sealed class LiftShaft : Element
{
    private const float Storey = 250,
        Speed = 420;

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step() => true;

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var (width, height, middle) = (Size.X, Size.Y, Size.X / 2);
        painter.Fill(new(0, 0, width, height), Colour.Hex(0x0A0E15), Colour.Hex(0x04060A));
        var scroll = (float)(Clock.Now * Speed % Storey);
        // Starting one storey above the scroll position keeps the top edge filled. At time 1 the
        // scroll is 420 % 250 = 170, so storeys start at -80, 170, 420 and so on; when the scroll
        // wraps to 0, the picture matches the one before.
        for (var top = scroll - Storey; top < height; top += Storey)
        {
            // A storey's lamps get brighter towards the middle of the screen.
            var near = MathF.Max(0, 1 - MathF.Abs(top + 40 - height / 2) / height * 1.5f);
            painter.Fill(new(0, top, width, 34), Colour.Hex(0x1A2230), Colour.Hex(0x0E131C));
            painter.Fill(new(0, top + 34, width, 110), Style.Accent.Fade(0.09f * near), Style.Accent.Fade(0));
            painter.FillAcross(new(middle - 330, top + 15, 330, 4), Style.Accent.Fade(0), Style.Accent.Fade(0.2f + 0.7f * near));
            painter.FillAcross(new(middle, top + 15, 330, 4), Style.Accent.Fade(0.2f + 0.7f * near), Style.Accent.Fade(0));
        }
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            painter.Fill(new(middle + side * 430 - 9, 0, 18, height), Colour.Hex(0x222C3B), Colour.Hex(0x141A25));
            painter.Fill(new(middle + side * 430 - 2, 0, 3, height), Colour.Hex(0x3A485C));
        }
        // Painted last, so that lamps and rails fade into the dark too.
        painter.Fill(new(0, 0, width, height * 0.3f), Colour.Black.Fade(0.8f), Colour.Black.Fade(0));
        painter.Fill(new(0, height * 0.7f, width, height * 0.3f), Colour.Black.Fade(0), Colour.Black.Fade(0.85f));
    }
}
