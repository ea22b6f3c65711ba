namespace GreyBastion.Ui;

/// <summary>A small spinner that appears only when a wait gets long.</summary>
public sealed class QP_LoadingLite : Group
{
    private const float FadeIn = 0.4f,
        FadeOut = 0.2f;

    private static readonly Singleton<QP_LoadingLite> singleton = new();

    private QP_LoadingLite()
    {
        (Tier, IsActive, BlocksTouches) = (Tier.Toast, false, false);
        Add(new Spinner { Right = Style.Margin, Bottom = Style.Margin });
    }

    /// <summary>Shows the spinner after a delay, for a limited time.</summary>
    public static void ShowLoading(float delayCancel, float showAfter)
    {
        var spinner = singleton.Value ??= World.Current.Add(new QP_LoadingLite { SurvivesScenes = true });
        Fades.FadeInAndShowDelay(spinner, FadeIn, showAfter);
        spinner.BlocksTouches = false;
        Tween.Delay(spinner, showAfter + delayCancel, () => Fades.FadeOutAndDisable(spinner, FadeIn));
    }

    /// <summary>Hides the spinner.</summary>
    public static void StopLoading() => Fades.FadeOutAndDisable(singleton.Value, FadeOut);
}
