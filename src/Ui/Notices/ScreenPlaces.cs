namespace GreyBastion.Ui;

/// <summary>
/// Where messages stand, as distances from the upper edge. The middle has the task, a toast below it, and then one headline; health bars at
/// the top push both down. What was paid stands at the left edge, and finds at the right one. On a page, toasts and gains stand where they
/// cover neither text nor controls.
/// </summary>
public static class ScreenPlaces
{
    private const float TitleBar = 10,
        BelowTask = 96,
        Gap = 8;

    private static readonly Vector2 toastSize = new(280, 46);

    /// <summary>The task, and the button that ends it.</summary>
    public const float Task = 26;

    /// <summary>One toast of some width, and how far it stands right of the middle.</summary>
    /// <remarks>The banner of a new power lies over the whole title bar.</remarks>
    public static (float Top, float Aside) Toast(float width) =>
        PageStack.Top is { } page && !UIPowerEffect.IsInTitleBar
            ? OnPage(page, toastSize with { X = page is ScenePage ? width : MathF.Max(width, toastSize.X) }, UIReceiveItemNotice.Covered)
            : (BelowBars, 0);

    /// <summary>One headline.</summary>
    public static float Headline => BelowBars + toastSize.Y + Gap;

    private static float BelowBars => MathF.Max(BelowTask, PageStack.Fight is { } fight ? fight.BarsBottom + Gap : 0);

    /// <summary>
    /// Where a notice on a page covers neither text nor controls nor what is <paramref name="taken"/>; at the lower edge when all is full, or
    /// before the warrior of the main menu.
    /// </summary>
    internal static (float Top, float Aside) OnPage(Page page, Vector2 size, Box taken = default)
    {
        var canvas = World.Current.Interface.Size;
        var atBottom = canvas.Y - size.Y - Gap;
        ReadOnlySpan<(float Top, float Aside)> places = page switch
        {
            FullPage full => [(TitleBar, full.TitleGap.Centre.X - canvas.X / 2)],
            DialogPage { Box: var box } => [(BelowBars, 0), (box.Top - size.Y - Gap, 0), (box.Bottom + Gap, 0)],
            // The main menu has room between the player's card and his purse.
            _ => [(BelowBars, 0), (Gap, 0), (Gap, -canvas.X / 8), (atBottom, 0), (BelowBars, -canvas.X / 4)],
        };
        foreach (var place in places)
        {
            var area = new Box(canvas.X / 2 + place.Aside - size.X / 2, place.Top, size.X, size.Y);
            if (area.Top >= 0 && area.Bottom <= canvas.Y && !area.Overlaps(taken) && !page.VisibleElements().Any(Covers))
                return place;

            bool Covers(Element element) =>
                element switch
                {
                    Backdrop => false,
                    Label { Shown: not "" } label => area.Overlaps(label.TextBounds),
                    Button or Panel => area.Overlaps(element.Bounds),
                    _ => false,
                };
        }
        return (taken == default && page is not ScenePage ? atBottom : BelowBars, 0);
    }
}
