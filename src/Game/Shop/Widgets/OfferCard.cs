using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>An offer on a shelf: picture, name, details and price. It follows the offer's state by itself.</summary>
public sealed class OfferCard : Button, ISelectable
{
    private const int TicksBetweenChecks = 10;
    private const float FooterHeight = 40;

    private readonly Offer offer;
    private readonly Colour tint;
    private readonly int rarity;
    private readonly OfferPicture picture;
    private readonly Element footer,
        terms;
    private readonly Label obstacle = new()
    {
        Colour = Style.Dim,
        IsBold = true,
        TextSize = Style.Small,
        Wraps = false,
    };

    /// <summary>A card that takes its offer when pressed.</summary>
    /// <param name="offer">The offer.</param>
    /// <param name="isLink">Whether it only leads to a page, and so has no price.</param>
    public OfferCard(Offer offer, bool isLink = false)
    {
        (this.offer, tint, Clicked) = (offer, offer.Tint, offer.Take);
        rarity = !isLink && offer.Rarity is { } best ? CommonUtil.ConvertRarityToInt(best) : 0;
        IsAside = offer.IsForMoney;
        DisabledReason = () => OnlySelects ? default : offer.Obstacle;
        (Padding, Layout) = (new(10, 12, 10, isLink ? 10 : 0), Layout.Column(2));
        terms = offer.Terms.IsEmpty
            ? new Price(offer.Cost, 18)
            : new Label(offer.Terms, 18)
            {
                IsBold = true,
                Wraps = false,
                Colour = Style.Price,
            };
        Children =
        [
            picture = new OfferPicture(offer) { Grow = 1 },
            new Label(offer.Name, 17)
            {
                Height = 34,
                IsBold = true,
                Align = Align.Centre,
                MinTextSize = Style.Tiny,
            },
            new LiveLabel(offer.Detail ?? (static () => default))
            {
                Height = 50,
                MinTextSize = Style.Tiny,
                VerticalAlign = Align.Start,
                IsActive = offer.Detail != null,
            },
            footer = new Row(0, Align.Centre, Align.Centre)
            {
                Height = FooterHeight + 6,
                Padding = new(0, 6, 0, 0),
                IsActive = !isLink,
                Children = [terms, obstacle],
            },
            new Panel
            {
                Left = 8,
                Top = 8,
                Padding = new(8, 2),
                Layout = Layout.Row(),
                Corner = 5,
                Colour = Style.Gain * 0.45f,
                Line = Colour.Clear,
                IsSolid = false,
                IsActive = !offer.Tag.IsEmpty,
                Children = [new Label(offer.Tag, Style.Tiny) { IsBold = true, Wraps = false }],
            },
        ];
        if (offer.IsMarked is { } isMarked)
            Add(new Badge(isMarked) { Width = 14, Height = 14 });
        ShowState();
    }

    /// <summary>Whether it is highlighted as the one in the detail panel.</summary>
    public bool IsSelected { get; set; }

    /// <inheritdoc/>
    protected override bool IsChosen => IsSelected;

    /// <summary>Whether it can be pressed while its offer is blocked, since pressing only selects it.</summary>
    public bool OnlySelects { get; init; }

    /// <summary>An ad doesn't take the place of a gift that was claimed.</summary>
    protected override int Meaning => offer.IsAd ? base.Meaning + 1 : base.Meaning;

    /// <inheritdoc/>
    public override bool IsCostly => offer.IsForMoney || offer.Cost.Amount > 0;

    /// <inheritdoc/>
    public override bool AsksFirst => OnlySelects || offer.AsksFirst;

    /// <inheritdoc/>
    public override Text PriceText => PressHints.Describe(offer.Cost);

    /// <inheritdoc/>
    protected override bool CanPay => OnlySelects || Shortage.Of(offer.Cost) == 0;

    /// <summary>A blocked offer is grey already.</summary>
    protected override bool IsDim => false;

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        base.Step();
        if (Clock.Ticks % TicksBetweenChecks == 0 && SaveDataManager.HasProfile)
            ShowState();
        return true;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var (box, colour) = (new Box(0, 0, Size.X, Size.Y), picture.IsGrey ? Style.Faint : tint);
        painter.Fill(box, Style.Raised.Mix(colour, IsHovered ? 0.2f : 0.1f), Colour.Hex(0x0D131C), Style.Corner);
        if (footer.IsActive)
            painter.Fill(
                new(1, Size.Y - FooterHeight - 1, Size.X - 2, FooterHeight),
                picture.IsGrey ? Style.Sunk : Style.Raised,
                null,
                Style.Corner - 1
            );
        painter.Border(box, IsSelected ? Style.TextColour : colour.Fade(IsHovered ? 0.8f : 0.35f), Style.Corner, IsSelected ? 2 : 1);
    }

    /// <inheritdoc/>
    protected override void DrawOver(Painter painter)
    {
        RarityBeads.Draw(painter, Size, rarity);
        base.DrawOver(painter);
    }

    private void ShowState()
    {
        obstacle.Text = offer.Obstacle;
        obstacle.IsActive = picture.IsGrey = !obstacle.Text.IsEmpty;
        terms.IsActive = !obstacle.IsActive;
    }
}
