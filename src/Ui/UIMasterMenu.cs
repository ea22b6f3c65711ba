namespace GreyBastion.Ui;

/// <summary>The big title that announces an area or an event, and the way to the bag from a running level.</summary>
public sealed class UIMasterMenu : Column
{
    private const float FadeTime = 0.5f,
        ShownUntil = 4,
        RuleWidth = 280,
        BandWidth = 460;

    private static readonly Singleton<UIMasterMenu> singleton = new();

    private readonly double shownAt = Clock.Now;

    private UIMasterMenu(string title, string subtitle)
        : base(8, across: Align.Centre)
    {
        // Over the HUD, a page that opens later covers the title; over a page, the title belongs to it.
        (Tier, Top, Opacity, BlocksTouches) = (PageStack.Top == null ? Tier.Hud : Tier.Toast, 170, 0, false);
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

    /// <summary>Shows a title for four seconds, in place of the one that is shown.</summary>
    public static void ShowTitleWithName(string title) => ShowTitleWithNameWithSubTitle(title, "");

    public static void ShowTitleWithNameWithSubTitle(string title, string subtitle)
    {
        HideTitleImmediately();
        var shown = singleton.Value = World.Current.Add(new UIMasterMenu(title, subtitle));
        shown.Animate();
        World.Current.Stage.KeepClear([.. shown.Children.OfType<Element>()]);
    }

    /// <summary>Removes the title at once.</summary>
    public static void HideTitleImmediately() => singleton.Value?.Destroy();

    /// <summary>Opens the bag. As a full page it hides the HUD and pauses a mission until it closes.</summary>
    public static void ShowMasterMenu() => PageStack.Open("Prefabs/UIShare/QP_BagGear");

    /// <inheritdoc/>
    protected override bool Step()
    {
        var age = (float)(Clock.Now - shownAt);
        Opacity = Math.Clamp(MathF.Min(age, ShownUntil + FadeTime - age) / FadeTime, 0, 1);
        if (age > ShownUntil + FadeTime)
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
}
