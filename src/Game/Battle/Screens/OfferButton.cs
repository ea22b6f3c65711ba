using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>One of several ways on, as a card: what it is, and what it costs.</summary>
public sealed class OfferButton : Button
{
    private readonly Image sign;
    private readonly Label price;

    /// <param name="icon">Its sign.</param>
    /// <param name="colour">The colour of its light.</param>
    /// <param name="text">What it does.</param>
    /// <param name="currency">What it is paid in; none for what is free.</param>
    public OfferButton(Icon icon, Colour colour, int text, Icon? currency = null)
    {
        (Width, Height, Light) = (190, 150, colour);
        Add(new Column(10, across: Align.Centre)
        {
            Children =
            [
                sign = new Image(icon, colour, 40),
                new Label(text) { IsBold = true, Align = Align.Centre, Width = 160 },
                new Row(6, across: Align.Centre) { Children = [new Image { Icon = currency, Tint = colour, Width = 16, Height = 16, IsActive = currency != null }, price = new Label { Colour = Style.Dim, Wraps = false }] },
            ],
        });
    }

    /// <summary>The colour of its light.</summary>
    public Colour Light { get; }

    /// <summary>What it costs.</summary>
    public int Price { set => price.Text = $"{value:n0}"; }

    /// <summary>What stands in place of a price.</summary>
    public Text Note { init => price.Text = value; }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        if (IsHovered || IsMain)
            painter.Shadow(box, Light.Fade(IsHovered ? 0.34f : 0.18f), Style.Corner, 14);
        painter.Fill(box, Colour.Hex(0x182231, 0.95f), Colour.Hex(0x0C121B, 0.95f), Style.Corner);
        painter.Fill(box, Light.Fade(0.02f), Light.Fade(IsDown ? 0.3f : IsHovered ? 0.2f : 0.1f), Style.Corner);
        painter.Border(box, Light.Fade(IsHovered || IsMain ? 0.9f : 0.4f), Style.Corner);
        sign.Scale = IsHovered ? 1.1f : 1;
    }
}
