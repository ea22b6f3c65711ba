namespace GreyBastion.Game;

/// <summary>The picture of an offer: its goods in a pile, in a glow of their colour.</summary>
public sealed class OfferPicture : Element
{
    /// <summary>For each number of pictures: their size, and their centres from back to front, in units of the whole picture.</summary>
    private static readonly (float Size, (float X, float Y)[] At)[] piles =
    [
        (0.95f, [(0, 0)]),
        (0.74f, [(0.2f, -0.08f), (-0.18f, 0.08f)]),
        (0.62f, [(0, -0.17f), (0.25f, 0.14f), (-0.25f, 0.14f)]),
        (0.56f, [(0.17f, -0.19f), (-0.23f, -0.17f), (0.25f, 0.18f), (-0.17f, 0.2f)]),
        (0.5f, [(0.18f, -0.17f), (-0.18f, -0.17f), (0.34f, 0.15f), (-0.34f, 0.15f), (0, 0.2f)]),
        (0.48f, [(0, -0.27f), (0.2f, -0.04f), (-0.2f, -0.04f), (0.35f, 0.22f), (-0.35f, 0.22f), (0, 0.26f)]),
    ];

    private readonly Picture[] pictures;
    private readonly Colour tint;
    private readonly Icon? icon;

    /// <summary>The picture of an offer; give it a size or let it grow.</summary>
    public OfferPicture(Offer offer)
    {
        var ids = offer.Heap > 0 ? Enumerable.Repeat(offer.Contents[0].ID, offer.Heap) : offer.Contents.Select(static line => line.ID);
        pictures = [.. ids.Take(piles.Length).Select(static id => Sprites.GetSpriteDirectly(id)).OfType<Picture>()];
        (tint, icon) = (offer.Tint, offer.Icon);
    }

    /// <summary>Whether it is drawn without colour.</summary>
    public bool IsGrey { get; set; }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var (side, middle, colour) = (MathF.Min(Size.X * 0.88f, Size.Y), Size / 2, IsGrey ? Style.Faint : tint);
        painter.Shadow(Square(0, 0, 0.45f), colour.Fade(0.3f), side * 0.22f, side * 0.3f);
        for (var i = 0; i < pictures.Length; i++)
        {
            var (size, at) = piles[pictures.Length - 1];
            painter.Picture(pictures[i], Square(at[i].X, at[i].Y, size), Colour.White.Fade(IsGrey ? 0.6f : 1), IsGrey);
        }
        if (icon == null)
            return;
        if (pictures.Length == 0)
        {
            painter.Icon(icon, Square(0, 0, 0.6f), colour);
            return;
        }
        painter.Fill(Square(0.38f, 0.34f, 0.26f), Style.Raised, null, side * 0.13f);
        painter.Icon(icon, Square(0.38f, 0.34f, 0.16f), IsGrey ? Style.Dim : Style.TextColour);

        Box Square(float x, float y, float size) =>
            new(middle.X + (x - size / 2) * side, middle.Y + (y - size / 2) * side, size * side, size * side);
    }
}
