using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>A card: its picture, name, stars and level, and a line for its pieces. Without a card it is an empty place.</summary>
public class QP_CardItem : ItemFrame
{
    /// <summary>A card's height in multiples of its width.</summary>
    public const float Aspect = 1.42f;

    private const float FlipTime = 0.18f,
        NameTop = 0.735f,
        PieceTop = 0.885f;

    private readonly LightRays rays = new(Colour.White, 0) { IsActive = false };
    private readonly Label cardName,
        puzzle;
    private Colour backdrop;
    private float pieceFill;
    private int starPlaces,
        fullStars;
    private bool isLocked,
        isFaceDown;

    /// <summary>An empty place of a width.</summary>
    public QP_CardItem(float width)
    {
        (Width, Height) = (width, MathF.Round(width * Aspect));
        (rays.Width, rays.Height, rays.Top) = (width * 0.96f, width * 0.96f, width * 0.13f);
        Add(rays).MoveToIndex(0);
        cardName = Add(Line(NameTop, PieceTop - NameTop, Math.Clamp(width / 9, Style.Tiny, Style.Heading)));
        puzzle = Add(Line(PieceTop, 1 - PieceTop - 0.012f, Math.Clamp(width / 11, Style.Tiny, Style.Small)));
    }

    /// <summary>The card that it shows.</summary>
    public QP_CardData? cacheData { get; private set; }

    /// <summary>Whether it shows its back.</summary>
    public bool IsFaceDown => isFaceDown;

    /// <summary>A card that only shows itself and can't be pressed.</summary>
    public static QP_CardItem Display(float width) => new(width) { IsFocusable = false, BlocksTouches = false };

    /// <summary>Shows a card of the collection with its way to the next star; null empties the place.</summary>
    public QP_CardItem FillInData(QP_CardData? card)
    {
        Clear();
        if ((cacheData = card) == null)
            return this;
        ShowFace(card!.cardId, card.rarity, CardLooks.ColourOf(card.cardId));
        var need = CardStars.getCardNextStarXp(card.cardStar);
        isLocked = card.cardStar < 1;
        (starPlaces, fullStars, Mark, rays.IsActive) = isLocked
            ? (0, 0, Icons.Lock, false)
            : (Rarity, card.cardStar - 1, (Icon?)null, rays.IsActive);
        Count =
            isLocked ? default
            : card.IsAtMaxLevel ? CardTexts.Max
            : (Text)$"{(Text)CommonTexts.LevelPrefix}{card.level}";
        (pieceFill, puzzle.Text) = card.HasAllStars
            ? (1, $"{card.cardPiece:n0} / {(Text)CardTexts.Max}")
            : ((float)card.cardPiece / need, $"{card.cardPiece:n0} / {need:n0}");
        return this;
    }

    /// <summary>Shows a card as a prize, with the pieces gained, if any.</summary>
    public QP_CardItem DrawCardData(int cardId, int pieces = 0)
    {
        Clear();
        var rarity = StaticCardData.GetCardById(cardId)!.itemRarity;
        ShowFace(cardId, rarity, CardLooks.ColourOf(cardId));
        puzzle.Text = pieces > 0 ? $"{(Text)CardTexts.Pieces} ×{pieces:n0}" : RarityColor.ConvertRarityToString(rarity);
        return this;
    }

    /// <summary>Shows the tickets that a card was turned into.</summary>
    public void ShowTickets(int count)
    {
        Clear();
        ShowFace(CardDraws.Ticket, StaticWeaponData.instance.GetItemById(CardDraws.Ticket)!.itemRarity, Palette.Price);
        puzzle.Text = $"×{count:n0}";
    }

    /// <summary>Shows the back.</summary>
    public void TurnDown()
    {
        Clear();
        isFaceDown = true;
    }

    /// <summary>Turns the card round, and fills it anew while it is seen edge-on.</summary>
    public void Flip(Action fill)
    {
        Tween.Cancel(this);
        Tween
            .Value(this, 1, 0, FlipTime, Narrow)
            .WithEase(Ease.InQuad)
            .Then(() =>
            {
                fill();
                Tween.Value(this, 0, 1, FlipTime, Narrow).WithEase(Ease.OutQuad);
            });
    }

    /// <summary>Lets the card jump, to show that it changed.</summary>
    public void Punch() => Tween.Value(this, 1.18f, 1, 0.35f, size => Scale = size).WithEase(Ease.OutBack);

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        if (isFaceDown)
            DrawBack(painter, box);
        else if (Rarity == 0)
            base.Draw(painter);
        else
            DrawFace(painter, box);
    }

    /// <inheritdoc/>
    protected override void DrawOver(Painter painter)
    {
        if (isLocked)
            painter.Fill(new(3, 26, Size.X - 6, Size.Y * NameTop - 26), Colour.Black.Fade(0), Colour.Black.Fade(0.55f));
        var side = Size.X * 0.15f;
        for (var star = 0; star < starPlaces; star++)
        {
            var place = new Box((Size.X - starPlaces * side) / 2 + star * side, Size.Y * NameTop - side - 1, side, side);
            painter.Icon(Icons.Star, place with { Top = place.Top + 1 }, Colour.Black.Fade(0.8f));
            painter.Icon(Icons.Star, place, star < fullStars ? Style.Price : Style.Faint);
        }
        base.DrawOver(painter);
    }

    private static Label Line(float top, float height, float textSize) =>
        new()
        {
            Area = new(0, top, 1, height),
            Left = 4,
            Right = 4,
            Top = 0,
            Bottom = 0,
            TextSize = textSize,
            MinTextSize = Style.Tiny,
            IsBold = true,
            Wraps = false,
            Align = Align.Centre,
            Outline = 1,
        };

    private static void DrawBack(Painter painter, Box box)
    {
        painter.Fill(box, Colour.Hex(0x27405F), Colour.Hex(0x0E1726), Style.Corner);
        painter.Border(box, Style.Accent.Fade(0.8f), Style.Corner, 2);
        painter.Border(new(8, 8, box.Width - 16, box.Height - 16), Style.Accent.Fade(0.3f), Style.SmallCorner);
        painter.Icon(Icons.Tower, new(box.Width * 0.2f, 0, box.Width * 0.6f, box.Height), Style.Accent.Fade(0.75f));
    }

    private void DrawFace(Painter painter, Box box)
    {
        var frame = Palette.Rarity[Rarity - 1].Mix(Style.Dim, isLocked ? 0.65f : 0.12f);
        var light = Colour.Hex(0x101722).Mix(backdrop, (isLocked ? 0.08f : 0.42f) + (IsHovered ? 0.1f : 0));
        if (IsSelected || !isLocked && Rarity >= (int)RarityType.Superior)
            painter.Shadow(box, (IsSelected ? Colour.White : frame).Fade(0.4f), Style.Corner, 8);
        painter.Fill(box, Colour.Hex(0x0A0F17), null, Style.Corner);
        painter.Fill(box with { Height = box.Height * NameTop }, Colour.Hex(0x101722), light, Style.Corner);
        painter.Fill(new(0, box.Height * (NameTop - 0.07f), box.Width, box.Height * 0.07f), light);
        painter.Fill(new(0, box.Height * NameTop, box.Width, box.Height * (PieceTop - NameTop)), frame * 0.42f, frame * 0.2f);
        if (pieceFill > 0)
            painter.Fill(
                new(3, box.Height * PieceTop + 1, (box.Width - 6) * MathF.Min(1, pieceFill), box.Height * (1 - PieceTop) - 4),
                (pieceFill < 1 ? Style.Accent : Style.Gain).Fade(0.4f),
                null,
                5
            );
        painter.Border(box, IsSelected ? Colour.White : frame, Style.Corner, IsSelected ? 3 : 2);
    }

    private void ShowFace(int itemId, RarityType rarity, Colour colour)
    {
        Picture = Sprites.GetSpriteDirectly(itemId);
        Rarity = (int)rarity;
        backdrop = colour;
        cardName.Text = itemId;
        (rays.Tint, rays.IsActive) = (colour, rarity >= RarityType.Rare);
    }

    private void Clear()
    {
        Picture = null;
        Rarity = 0;
        Mark = null;
        Count = default;
        cardName.Text = default;
        puzzle.Text = default;
        cacheData = null;
        pieceFill = 0;
        starPlaces = 0;
        isLocked = false;
        isFaceDown = false;
        rays.IsActive = false;
    }

    private void Narrow(float width) => LocalScale = new(MathF.Max(0.02f, width), 1 + 0.08f * (1 - width), 1);
}
