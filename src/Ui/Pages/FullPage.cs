using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>A page that fills the window, under a title bar with the purse, help and close. It hides what is below and pauses a mission.</summary>
public abstract class FullPage : Page
{
    private const float BarHeight = 64,
        MaxBodyWidth = 1500;

    private readonly Label title,
        subtitle;
    private readonly Purse purse = new(Currency.Coins, Currency.Gems);
    private readonly IconButton helpButton;
    private readonly Row bar;
    private readonly Spacer gap;

    /// <summary>An empty page with a title.</summary>
    protected FullPage(Text title)
    {
        (HidesLowerPages, PausesBattle) = (true, true);
        Add(
            new SafeArea
            {
                Children =
                [
                    bar = new Row(22, across: Align.Centre)
                    {
                        Left = Style.Margin,
                        Right = Style.Margin,
                        Top = 0,
                        Height = BarHeight,
                        Children =
                        [
                            this.title = new Label(title, 26) { IsBold = true, Wraps = false },
                            subtitle = new Label { Colour = Style.Dim, Wraps = false },
                            gap = new Spacer(),
                            purse,
                            helpButton = new IconButton(Icons.Info, PageTexts.Help, () => new QP_BasicPage(Title, Help).Open())
                            {
                                IsActive = false,
                                IsAside = true,
                                Sound = null,
                            },
                            CloseButton = new IconButton(Icons.Cross, PageTexts.Close, GoBack) { Sound = null },
                        ],
                    },
                    Body,
                ],
            }
        );
    }

    /// <summary>The page's name in the title bar.</summary>
    public Text Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    /// <summary>A quieter text beside the title.</summary>
    public Text Subtitle
    {
        get => subtitle.Text;
        set => subtitle.Text = value;
    }

    /// <summary>The text behind the help button; without one there is no such button.</summary>
    public Text Help
    {
        get;
        set => (field, helpButton.IsActive) = (value, !value.IsEmpty);
    }

    /// <summary>The part of the title bar that has no controls.</summary>
    internal Box TitleGap => gap.Bounds;

    /// <summary>The area below the title bar, at least 1270 × 634. Its children lie side by side unless it is given another layout.</summary>
    protected Element Body { get; } = new Row(Style.Gap) { Top = BarHeight + 20, Bottom = Style.Margin };

    /// <summary>Adds children to the <see cref="Body"/>.</summary>
    protected IReadOnlyList<Element> Content
    {
        init => Body.AddRange(value);
    }

    /// <summary>The close button in the title bar.</summary>
    protected IconButton CloseButton { get; }

    /// <summary>What the purse shows; coins and gems by default.</summary>
    protected IReadOnlyList<Currency> Currencies
    {
        set => purse.Show(value);
    }

    /// <summary>A control in the title bar, after the subtitle, such as the page's tabs.</summary>
    protected Element BarItem
    {
        init => bar.Add(value).MoveToIndex(2);
    }

    /// <summary>How much the background hides the scene, from 0 to 1.</summary>
    protected float BackgroundOpacity { get; set; } = 0.98f;

    /// <summary>A small picture of a place, which is shown out of focus behind the page.</summary>
    protected Picture? Place { get; init; }

    /// <inheritdoc/>
    private protected override Element FocusArea => Body;

    /// <summary>Draws what lies behind the title bar and the body.</summary>
    protected virtual void DrawBackground(Painter painter) =>
        painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Hex(0x1A2536, BackgroundOpacity), Colour.Hex(0x080A0F, BackgroundOpacity));

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (Place is not { IsReady: true })
            DrawBackground(painter);
        if (Place != null)
            DrawPlace(painter, Place);
        var barBottom = BarHeight + World.Current.Interface.FromScreen(new(World.Current.Interface.SafeMargins.Top)).Y;
        painter.Fill(new(0, 0, Size.X, barBottom), Colour.Hex(0x080B11, 0.94f), Colour.Hex(0x080B11, 0.66f));
        painter.Fill(new(0, barBottom, Size.X, 1), Style.Line.Fade(0.5f));
    }

    // Two layers, half a pixel of the small picture apart, blur it at little cost.
    private void DrawPlace(Painter painter, Picture place)
    {
        var pixel = MathF.Max(Size.X / (place.Width - 1), Size.Y / (place.Height - 1));
        var (width, height) = (place.Width * pixel, place.Height * pixel);
        var dark = Colour.White * 0.6f;
        painter.Picture(place, new(-pixel / 2, -pixel / 2, width, height), dark);
        painter.Picture(place, new(-pixel, -pixel, width, height), dark.Fade(0.5f));
    }

    /// <inheritdoc/>
    private protected override void UpdateFrame(float shown)
    {
        var margin = MathF.Max(Style.Margin, (World.Current.Interface.Size.X - MaxBodyWidth) / 2);
        Body.Left = Body.Right = bar.Left = bar.Right = margin;
        Body.Offset = new(0, -18 * (1 - shown));
        CloseButton.IsActive = IsDismissible;
    }
}
