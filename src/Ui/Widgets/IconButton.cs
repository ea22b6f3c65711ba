namespace GreyBastion.Ui;

/// <summary>A button that shows only an icon and names itself in a tooltip.</summary>
public sealed class IconButton : Button
{
    private readonly Image image;

    /// <summary>A square button.</summary>
    public IconButton(Icon icon, Text name, Action clicked, float size = Style.ButtonHeight)
    {
        (Width, Height) = (size, size);
        Tooltip = name;
        Clicked = clicked;
        image = Add(new Image(icon, Style.Dim, size * 0.52f));
    }

    /// <inheritdoc/>
    protected override int Meaning => HashCode.Combine(base.Meaning, image.Icon);

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        image.Tint = IsHovered || IsFocused ? Style.TextColour : Style.Dim;
        if (IsHovered)
            painter.Fill(new(0, 0, Size.X, Size.Y), Colour.White.Fade(0.08f), null, Style.SmallCorner);
    }
}
