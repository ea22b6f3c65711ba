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
        Gap = 12;

    /// <summary>The task, and the button that ends it.</summary>
    public const float Task = 26;

    /// <summary>One toast. It leaves a page's own controls free, unless a gain has the title bar.</summary>
    public static float Toast =>
        PageStack.HasTitleBar && !UIReceiveItemNotice.IsInTitleBar && !UIPowerEffect.IsInTitleBar ? TitleBar : BelowBars;

    /// <summary>One headline.</summary>
    public static float Headline => BelowBars + ToastHeight;

    private static float BelowBars => MathF.Max(BelowTask, PageStack.Fight is { } fight ? fight.BarsBottom + Gap : 0);
}
