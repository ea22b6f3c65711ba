namespace GreyBastion.Fight;

/// <summary>A floor's picture, cropped to fill the element and darkened towards the bottom for the text over it.</summary>
public sealed class FloorImage : Element
{
    /// <summary>An image that fills its parent.</summary>
    public FloorImage() => (Left, Top, Right, Bottom, BlocksTouches) = (0, 0, 0, 0, false);

    public int FloorId { get; set; } = 1;

    /// <summary>The number of a mission, for a close-up of its own part of the hall; 0 shows the whole hall.</summary>
    public int Session { get; set; }

    /// <summary>Whether it is drawn grey and dim, as for locked content.</summary>
    public bool IsGrey { get; set; }

    /// <summary>Draws as much of a picture as fills a size; the focus says which part, in fractions of what is left over.</summary>
    public static void Cover(Painter painter, Picture picture, Vector2 size, bool isGrey, Vector2 focus, float zoom = 1)
    {
        var part = size / new Vector2(picture.Width, picture.Height);
        part /= MathF.Max(part.X, part.Y) * zoom;
        var from = (Vector2.One - part) * focus;
        painter.Fill(new(0, 0, size.X, size.Y), Colour.Hex(0x0B1018));
        painter.Picture(picture, new(0, 0, size.X, size.Y), Colour.White * (isGrey ? 0.55f : 1), isGrey, from, from + part);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        Vector2 focus = Session switch
        {
            1 => new(0, 0.55f),
            2 => new(1, 0.6f),
            3 => new(0.25f, 0.35f),
            4 => new(0.8f, 0.4f),
            _ => new(0.45f),
        };
        Cover(painter, FloorPictures.Of(FloorId), Size, IsGrey, focus, Session > 0 ? 2 : 1);
        painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Black.Fade(0.1f), Colour.Black.Fade(0.72f));
    }
}
