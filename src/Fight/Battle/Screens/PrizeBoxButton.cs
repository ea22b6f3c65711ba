using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A closed box that shows its prize once opened.</summary>
internal sealed class PrizeBoxButton : Button
{
    /// <summary>How far a long name reaches out to both sides, and how far below the box it is.</summary>
    private const float Aside = 14,
        Below = 6;

    private readonly Image picture = new()
    {
        Picture = SupplyBox.Closed,
        Left = 6,
        Right = 6,
        Top = 30,
        Bottom = -6,
    };

    public PrizeBoxButton()
    {
        (Width, Height, Sound) = (250, 230, null);
        Add(picture);
    }

    public bool IsOpen { get; private set; }

    /// <summary>Opens the lid and lets the prize rise.</summary>
    public void Open(GameItem? prize)
    {
        (IsOpen, IsFocusable, Clicked, picture.Picture) = (true, false, null, SupplyBox.Open);
        // The frame of the chosen box would lie over its prize.
        World.Current.Interface.Focus(null);
        Tween.Value(picture, 0, 1, 0.5f, t => picture.Scale = 1 + 0.16f * Ease.Punch(t));
        if (prize == null)
            return;
        var card = Add(
            new UICardUpgrade(prize, 120)
            {
                IsFocusable = false,
                IsSelected = true,
                Opacity = 0,
            }
        );
        var colour = RarityColor.ConvertRarityToColor(prize.itemRarity).Mix(Colour.White, 0.3f);
        Add(
            new Heading(ItemLabels.Name(prize), Style.Body)
            {
                Left = -Aside,
                Right = -Aside,
                Top = Size.Y + Below,
                Align = Align.Centre,
                Wraps = true,
                Colour = colour,
                Components = [new PopIn(0.7f)],
            }
        );
        Tween
            .Value(card, 0, 1, 0.6f, t => (card.Opacity, card.Scale, card.Offset) = (t, 0.4f + 0.6f * t, new(0, 62 * t)))
            .WithEase(Ease.OutBack)
            .After(0.25f);
    }

    protected override void Draw(Painter painter)
    {
        var glow = IsOpen ? Style.Price.Fade(0.5f) : Style.Accent.Fade(IsHovered ? 0.26f : 0.08f);
        painter.Shadow(new(Size.X * 0.2f, Size.Y * 0.42f, Size.X * 0.6f, Size.Y * 0.36f), glow, 40, 60);
    }
}
