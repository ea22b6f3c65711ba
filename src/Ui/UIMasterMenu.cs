namespace GreyBastion.Ui;

/// <summary>The big title that announces an area or an event, and the way to the bag from a running level.</summary>
public sealed class UIMasterMenu : Column
{
    private const float FadeTime = 0.5f,
        ShownUntil = 4,
        RuleWidth = 280,
        BandWidth = 460,
        NewsPatience = 30,
        PlacePatience = 12,
        ScenePatience = 1;

    private readonly double shownAt = Clock.Now;
    private float presence = 1;
    private bool isLeaving;

    private UIMasterMenu(string title, string subtitle)
        : base(8, across: Align.Centre)
    {
        // Over the HUD, a page that opens later covers the title; over a page, the title belongs to it.
        Tier = PageStack.Top == null ? Tier.Hud : Tier.Toast;
        Top = ScreenPlaces.Headline;
        Opacity = 0;
        BlocksTouches = false;
        Add(new Heading(title, 46) { Outline = 2, Align = Align.Centre });
        Add(new Group { Height = 2, Width = 2 * RuleWidth });
        Add(
            new Label(subtitle, 20)
            {
                Outline = 1.5f,
                Align = Align.Centre,
                IsActive = subtitle.Length > 0,
            }
        );
    }

    /// <summary>Shows a title for four seconds. One of rank <see cref="HeadlineRank.Place"/> makes way for enemies.</summary>
    public static void ShowTitleWithName(string title, HeadlineRank rank = HeadlineRank.News) => Say(title, "", rank);

    /// <summary>
    /// Says where the player is, unless an enemy is near. With the rank <see cref="HeadlineRank.Now"/> a cut-scene shows it, and the fight
    /// ends it.
    /// </summary>
    public static void ShowTitleWithNameWithSubTitle(string title, string subtitle, HeadlineRank rank = HeadlineRank.Place) =>
        Say(title, subtitle, rank);

    /// <summary>Opens the bag. As a full page it hides the HUD and pauses a mission until it closes.</summary>
    public static void ShowMasterMenu() => PageStack.Open("Prefabs/UIShare/QP_BagGear");

    /// <inheritdoc/>
    protected override bool Step()
    {
        var age = (float)(Clock.Now - shownAt);
        presence -= isLeaving ? Clock.Delta / Headlines.Pause : 0;
        Opacity = Math.Clamp(MathF.Min(age, ShownUntil + FadeTime - age) / FadeTime, 0, 1) * presence;
        if (presence <= 0)
            Destroy();
        return true;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        // A dark band keeps it readable over signs and lights.
        var (band, half) = (new Box(Size.X / 2 - BandWidth, -10, BandWidth, Size.Y + 20), Colour.Hex(0x05080D, 0.72f));
        painter.FillAcross(band, half.Fade(0), half);
        painter.FillAcross(band with { Left = Size.X / 2 }, half, half.Fade(0));
        var (y, width) = (FromCanvas(((Element)Children[1]).Bounds.Centre).Y, RuleWidth * Ease.OutQuad(Opacity));
        painter.FillAcross(new(Size.X / 2 - width, y, width, 2), Style.Accent.Fade(0), Style.Accent);
        painter.FillAcross(new(Size.X / 2, y, width, 2), Style.Accent, Style.Accent.Fade(0));
    }

    private static void Say(string title, string subtitle, HeadlineRank rank)
    {
        UIMasterMenu? shown = null;
        var scene = World.Current.Scenes.Active;
        Headlines.Say(
            new(Show, () => shown?.isLeaving = true, ShownUntil + FadeTime)
            {
                Rank = rank,
                When = rank switch
                {
                    HeadlineRank.Place => () => Headlines.IsQuiet && World.Current.Scenes.Active == scene,
                    HeadlineRank.News => null,
                    _ => static () => Headlines.IsFightHeld,
                },
                Patience = rank switch
                {
                    HeadlineRank.Place => PlacePatience,
                    HeadlineRank.News => NewsPatience,
                    _ => ScenePatience,
                },
                Subject = nameof(UIMasterMenu),
                IsLatest = true,
                IsOverPages = PageStack.Top is not (null or ScenePage),
            }
        );

        void Show()
        {
            shown = World.Current.Add(new UIMasterMenu(title, subtitle));
            shown.Animate();
            World.Current.Stage.KeepClear([.. shown.Children.OfType<Element>()]);
        }
    }
}
