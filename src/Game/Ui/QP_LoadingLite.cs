namespace GreyBastion.Game;

/// <summary>A small sign that something takes longer than it should. Short waits go by without it.</summary>
public sealed class QP_LoadingLite : Group
{
    private const float FadeIn = 0.4f, FadeOut = 0.2f;

    private static readonly Sole<QP_LoadingLite> sole = new();

    private QP_LoadingLite()
    {
        (Tier, IsActive, BlocksTouches) = (Tier.Toast, false, false);
        Add(new Spinner { Right = Style.Margin, Bottom = Style.Margin });
    }

    /// <summary>Shows it after a while, and for so long at most.</summary>
    public static void ShowLoading(float delayCancel, float showAfter)
    {
        var sign = sole.Value ??= World.Current.Add(new QP_LoadingLite { SurvivesScenes = true });
        CommonUtil.FadeInAndShowDelay(sign, FadeIn, showAfter);
        sign.BlocksTouches = false;
        Tween.Delay(sign, showAfter + delayCancel, () => CommonUtil.FadeOutAndDisable(sign, FadeIn));
    }

    /// <summary>The wait is over.</summary>
    public static void StopLoading() => CommonUtil.FadeOutAndDisable(sole.Value, FadeOut);
}
