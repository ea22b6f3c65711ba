namespace GreyBastion.Fight;

/// <summary>A card-shaped button with an icon, a text and a price.</summary>
public sealed class OfferButton : Button
{
    private readonly Image image;
    private readonly Price price = new();

    /// <summary>A card with an icon that glows in a colour.</summary>
    public OfferButton(Icon icon, Colour colour, int text)
    {
        (Width, Height, GlowColour) = (190, 150, colour);
        image = new Image(icon, colour, 40);
        Add(
            new Column(10, across: Align.Centre)
            {
                Children = [image, new Heading(text, Style.Body) { Align = Align.Centre, Width = 160 }, price],
            }
        );
    }

    public Colour GlowColour { get; }

    /// <summary>What it costs; free by default.</summary>
    public Cost Cost
    {
        set => price.Cost = value;
    }

    /// <inheritdoc/>
    public override Text PriceText => PressHints.Describe(price.Cost);

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        var isMarked = IsHovered || IsMain;
        if (isMarked)
            painter.Shadow(box, GlowColour.Fade(IsHovered ? 0.34f : 0.18f), Style.Corner, 14);
        painter.Fill(box, Colour.Hex(0x182231, 0.95f), Colour.Hex(0x0C121B, 0.95f), Style.Corner);
        painter.Fill(
            box,
            GlowColour.Fade(0.02f),
            GlowColour.Fade(
                IsDown ? 0.3f
                : IsHovered ? 0.2f
                : 0.1f
            ),
            Style.Corner
        );
        painter.Border(box, GlowColour.Fade(isMarked ? 0.9f : 0.4f), Style.Corner);
        image.Scale = IsHovered ? 1.1f : 1;
    }
}
