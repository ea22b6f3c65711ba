namespace GreyBastion.Ui;

/// <summary>A button of the hub: a coloured icon over its name.</summary>
public sealed class HubTile : Button
{
    private readonly Colour tint;

    public HubTile(Icon icon, Text name, Colour tint, float width, float height)
    {
        this.tint = tint;
        (Width, Height) = (width, height);
        Layout = Layout.Column(height * 0.07f, Align.Centre, Align.Centre);
        Children =
        [
            new Image(icon, tint.Mix(Colour.White, 0.25f), height * 0.42f),
            new Label(name, height > 80 ? Style.Small : Style.Tiny)
            {
                Width = width - 8,
                Align = Align.Centre,
                IsBold = true,
                Wraps = false,
                MinTextSize = Style.Tiny,
            },
        ];
    }

    protected override void Draw(Painter painter)
    {
        var (box, glow) = (new Box(0, 0, Size.X, Size.Y), IsHovered || IsFocused ? 0.3f : 0.12f);
        painter.Shadow(box, Colour.Black.Fade(0.45f), Style.Corner, 12);
        painter.Fill(box, Style.Glass.Mix(tint, glow), Style.Glass, Style.Corner);
        painter.Border(box, tint.Fade(0.2f + glow * 1.5f), Style.Corner);
    }
}
