/*
 * Draws a card that glows in its own colour. The constructor lays out icon, text and price row,
 * while Draw paints the background and picks its strength from the hover, press and IsMain states.
 * Price and Note write to the same label, so the later one replaces the earlier; Note can be set
 * only at creation, Price at any time.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A card-shaped button with an icon, a text and a price.</summary>
public sealed class OfferButton : Button
{
    private readonly Image image;
    private readonly Label price;

    /// <param name="icon">The card's icon.</param>
    /// <param name="colour">The glow colour.</param>
    /// <param name="text">What it does.</param>
    /// <param name="currency">The currency icon; null when it is free.</param>
    public OfferButton(Icon icon, Colour colour, int text, Icon? currency = null)
    {
        (Width, Height, GlowColour) = (190, 150, colour);
        Add(
            new Column(10, across: Align.Centre)
            {
                Children =
                [
                    image = new Image(icon, colour, 40),
                    new Label(text)
                    {
                        IsBold = true,
                        Align = Align.Centre,
                        Width = 160,
                    },
                    new Row(6, across: Align.Centre)
                    {
                        Children =
                        [
                            new Image
                            {
                                // Without a currency the small icon is inactive, which leaves the
                                // row to the label.
                                Icon = currency,
                                Tint = colour,
                                Width = 16,
                                Height = 16,
                                IsActive = currency != null,
                            },
                            price = new Label { Colour = Style.Dim, Wraps = false },
                        ],
                    },
                ],
            }
        );
    }

    /// <summary>The glow colour.</summary>
    public Colour GlowColour { get; }

    /// <summary>What it costs.</summary>
    public int Price
    {
        set => price.Text = $"{value:n0}";
    }

    /// <summary>A text shown instead of a price.</summary>
    public Text Note
    {
        init => price.Text = value;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        // Hovering outweighs IsMain: a main card has a shadow of 0.18 at rest and 0.34 under the
        // pointer.
        if (IsHovered || IsMain)
            painter.Shadow(box, GlowColour.Fade(IsHovered ? 0.34f : 0.18f), Style.Corner, 14);
        painter.Fill(box, Colour.Hex(0x182231, 0.95f), Colour.Hex(0x0C121B, 0.95f), Style.Corner);
        // Tints the dark base from 0.02 up to a strength that depends on the state. Pressing is
        // tested first, so a card both hovered and pressed gets 0.3, not 0.2.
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
        painter.Border(box, GlowColour.Fade(IsHovered || IsMain ? 0.9f : 0.4f), Style.Corner);
        // Set on each draw, so the icon returns to its normal size once the card is drawn without
        // the pointer on it.
        image.Scale = IsHovered ? 1.1f : 1;
    }
}
