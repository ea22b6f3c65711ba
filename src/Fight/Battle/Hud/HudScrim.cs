namespace GreyBastion.Fight;

/// <summary>Darkens the top and bottom of the screen, so that the HUD's text can be read in bright rooms.</summary>
public sealed class HudScrim : Element
{
    private const float Reach = 190;

    private static readonly Colour shade = Colour.Hex(0x04070C, 0.55f);

    public HudScrim() => (Left, Top, Right, Bottom, BlocksTouches) = (0, 0, 0, 0, false);

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        painter.Fill(new(0, 0, Size.X, Reach), shade, shade.Fade(0));
        painter.Fill(new(0, Size.Y - Reach * 0.75f, Size.X, Reach * 0.75f), shade.Fade(0), shade);
    }
}
