namespace GreyBastion.Ui;

/// <summary>Fades pages and overlays. A new fade cancels the previous one, whose completion callback then never runs.</summary>
public static class Fades
{
    /// <summary>Shows a page and fades it in.</summary>
    public static void FadeInAndShow(Element? page, float seconds) => FadeInAndShowDelay(page, seconds, 0);

    /// <summary>Activates a page at once and fades it in after a delay.</summary>
    public static void FadeInAndShowDelay(Element? page, float seconds, float delay)
    {
        if (page.Alive() == null)
            return;
        FadeIn(page!, seconds, delay);
        page!.IsActive = true;
    }

    /// <summary>Fades a page out, hides it, then runs the callback. It stops blocking input at once.</summary>
    public static void FadeOutAndDisable(Element? page, float seconds, Action? next = null)
    {
        if (page.Alive() == null)
            return;
        page!.BlocksTouches = false;
        Tween.Cancel(page);
        Tween
            .To(page, () => page.Opacity, 0, seconds, opacity => page.Opacity = opacity)
            .Then(() =>
            {
                page.IsActive = false;
                next?.Invoke();
            });
    }

    /// <summary>Fades a page out and destroys an object with it.</summary>
    public static void DestroyAfter_FadeOutAndDisable(Element? page, SceneObject target, float seconds) =>
        FadeOutAndDisable(page, seconds, target.Destroy);

    /// <summary>Lets a page drop into place from a larger size. An inactive one becomes active a moment into that.</summary>
    public static void FadeInFromLarge(Element? page, float seconds, float delay, float from, float to)
    {
        if (page.Alive() == null)
            return;
        FadeIn(page!, seconds, delay);
        Tween.Value(page!, from, to, seconds, size => page!.LocalScale = new(size)).After(delay);
        Tween.Delay(page!, delay + 0.1f, () => page!.IsActive = true);
    }

    private static void FadeIn(Element page, float seconds, float delay)
    {
        page.BlocksTouches = true;
        Tween.Cancel(page);
        page.Opacity = 0;
        Tween.Value(page, 0, 1, seconds, opacity => page.Opacity = opacity).After(delay);
    }
}
