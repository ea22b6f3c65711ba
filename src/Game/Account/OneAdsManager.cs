namespace GreyBastion.Game;

/// <summary>Rewarded ads. This platform has no ad network, so a short pause stands in for the video. Leaving early pays nothing.</summary>
public sealed class OneAdsManager : Backdrop
{
    private const float Wait = 8,
        Fade = 0.4f;

    private static readonly Singleton<OneAdsManager> instance = new();

    private readonly Action success;
    private readonly Action? failure;
    private readonly Bar bar;

    private OneAdsManager(Action success, Action? failure)
    {
        (this.success, this.failure) = (success, failure);
        (Tier, Colour, IsActive) = (Tier.Tutorial, Colour.Hex(0x05080D, 0.96f), false);
        Add(
            new Column(26, across: Align.Centre)
            {
                Width = 620,
                Children =
                [
                    new Label(HudTexts.ReviveWithAd, Style.Small) { Colour = Style.Dim },
                    new Label(LoadingTexts.RandomTip(), 24) { Align = Align.Centre, LineSpacing = 1.25f },
                    bar = new Bar { Width = 320, Height = 4 },
                    new TextButton(HudTexts.Cancel) { Clicked = Skip },
                ],
            }
        );
    }

    /// <summary>Plays a rewarded ad. Exactly one callback runs, unless an ad is already playing.</summary>
    public static void PlayAds(Action success, Action? failure = null)
    {
        if (instance.Value != null)
            return;
        var pause = instance.Value = World.Current.Add(new OneAdsManager(success, failure));
        BackBtnScript.StaticAddExit(pause.Skip);
        CommonUtil.FadeInAndShow(pause, Fade);
        Tween.Value(pause.bar, 0, 1, Wait, part => pause.bar.Fill = part).Then(pause.Reward);
    }

    private void Reward()
    {
        Close();
        success();
    }

    private void Skip()
    {
        if (!BlocksTouches)
            return;
        Close();
        failure?.Invoke();
    }

    private void Close()
    {
        Tween.Cancel(bar);
        BackBtnScript.StaticRemoveExit(Skip);
        instance.Value = null;
        CommonUtil.DestroyAfter_FadeOutAndDisable(this, this, Fade);
    }
}
