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
    private readonly IconButton helpButton,
        closeButton;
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
                        IsFocusBar = true,
                        Children =
                        [
                            this.title = new Label(title, 26) { IsBold = true, Wraps = false },
                            subtitle = new Label { Colour = Style.Dim, Wraps = false },
                            gap = new Spacer(),
                            purse,
                            helpButton = new IconButton(Icons.Info, PageTexts.Help, () => new QP_BasicPage(Title, Help).Open())
                            {
                                IsActive = false,
                                Sound = null,
                            },
                            closeButton = new IconButton(Icons.Cross, PageTexts.Close, GoBack) { Sound = null, LeavesPage = true },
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

    /// <summary>A small picture of a place, which is shown out of focus behind the page, and darker towards its right.</summary>
    protected Picture? Place { get; init; }

    /// <inheritdoc/>
    private protected override Element FocusArea => Body;

    /// <summary>Draws what lies behind the title bar and the body.</summary>
    protected virtual void DrawBackground(Painter painter) =>
        painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Hex(0x1A2536, BackgroundOpacity), Colour.Hex(0x080A0F, BackgroundOpacity));

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        DrawBackground(painter);
        if (Place != null)
            DrawPlace(painter, Place);
        var barBottom = BarHeight + World.Current.Interface.FromScreen(new(World.Current.Interface.SafeMargins.Top)).Y;
        painter.Fill(new(0, 0, Size.X, barBottom), Colour.Hex(0x080B11, 0.94f), Colour.Hex(0x080B11, 0.66f));
        painter.Fill(new(0, barBottom, Size.X, 1), Style.Line.Fade(0.5f));
    }

    private void DrawPlace(Painter painter, Picture place)
    {
        const int Layers = 7;
        const float Blur = 7;
        var size = Size + new Vector2(2 * Blur);
        size = Vector2.Max(size, new Vector2(size.Y * place.Width / place.Height, size.X * place.Height / place.Width));
        for (var layer = 0; layer < Layers; layer++)
        {
            var (sin, cos) = MathF.SinCos(layer * 2.4f);
            var at = (new Vector2(cos, sin) * MathF.Sqrt((float)layer / Layers) - Vector2.One) * Blur;
            painter.Picture(place, new(at.X, at.Y, size.X, size.Y), Colour.White.Fade(0.8f / (layer + 1)));
        }
        painter.FillAcross(new(0, 0, Size.X, Size.Y), Colour.Hex(0x0A0E16, 0.28f), Colour.Hex(0x0A0E16, 0.88f));
    }

    /// <inheritdoc/>
    private protected override void UpdateFrame(float shown)
    {
        var margin = MathF.Max(Style.Margin, (World.Current.Interface.Size.X - MaxBodyWidth) / 2);
        Body.Left = Body.Right = bar.Left = bar.Right = margin;
        Body.Offset = new(0, -18 * (1 - shown));
        closeButton.IsActive = IsDismissible;
    }
}
