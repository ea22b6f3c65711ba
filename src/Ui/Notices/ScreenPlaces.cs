namespace GreyBastion.Ui;

/// <summary>
/// Where messages stand, as distances from the upper edge. The middle has the task, a toast below it, and then one headline; health bars at
/// the top push both down. What was paid stands at the left edge, and finds at the right one. A full page has no room for them but in the
/// middle of its title bar, and shows in its purse what was paid.
/// </summary>
public static class ScreenPlaces
{
    private const float TitleBar = 10,
        BelowTask = 96,
        ToastHeight = 54,
        ToastWidth = 280,
        Gap = 12;

    /// <summary>The task, and the button that ends it.</summary>
    public const float Task = 26;

    /// <summary>One toast, and how far it stands right of the middle. It leaves a page's controls free, if its title bar has room.</summary>
    public static (float Top, float Aside) Toast =>
        PageStack.TitlePage is { TitleGap: { Width: > ToastWidth } gap } && !UIReceiveItemNotice.IsInTitleBar && !UIPowerEffect.IsInTitleBar
            ? (TitleBar, gap.Centre.X - World.Current.Interface.Size.X / 2)
            : (BelowBars, 0);

    /// <summary>One headline.</summary>
    public static float Headline => BelowBars + ToastHeight;

    private static float BelowBars => MathF.Max(BelowTask, PageStack.Fight is { } fight ? fight.BarsBottom + Gap : 0);
}
