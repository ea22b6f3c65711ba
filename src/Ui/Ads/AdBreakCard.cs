namespace GreyBastion.Ui;

/// <summary>The built-in rewarded ad: a card with a game tip that pays after three seconds. Leaving it earlier pays nothing.</summary>
public sealed class AdBreakCard : DialogPage
{
    private const float Duration = 3;
    private const float DoubleClickTime = 0.4f;

    private readonly Action<AdEvent> report;
    private readonly Label countdown;
    private readonly Bar progress;

    internal AdBreakCard(Action<AdEvent> report)
        : base(AdTexts.AdBreak, width: 560)
    {
        this.report = report;
        Tier = Tier.Dialog;
        PausesBattle = true;
        ReplacesOpenPage = true;
        HasCloseButton = false;

        Backdrop.Clicked = null;
        Content =
        [
            new Label(LoadingTexts.RandomTip(), 22) { Align = Align.Centre, LineSpacing = 1.25f },
            progress = new Bar { Height = 6 },
            countdown = new Label
            {
                Align = Align.Centre,
                TextSize = Style.Small,
                Colour = Style.Dim,
            },
        ];

        // Nobody is told to hold it, as players who only want to go on would throw their reward away.
        Buttons =
        [
            new TextButton(AdTexts.Skip)
            {
                Clicked = Skip,
                Sound = null,
                IsCostly = true,
                Tapped = PointToCountdown,
            },
        ];
    }

    /// <inheritdoc/>
    protected override void OnOpen() => report(AdEvent.Shown);

    /// <inheritdoc/>
    protected override void OnTick()
    {
        progress.Fill = Math.Min(1, Age / Duration);
        countdown.Text = RewardIn();
        if (Age < Duration)
            return;
        Close();
        report(AdEvent.Rewarded);
    }

    /// <inheritdoc/>
    protected override void OnClose() => report(AdEvent.Closed);

    private Text RewardIn() => GameLanguageManager.Format(AdTexts.RewardIn, ("<VALUE>", Math.Max(1, (int)MathF.Ceiling(Duration - Age))));

    private void PointToCountdown()
    {
        (countdown.TextSize, countdown.Colour) = (Style.Body, Style.TextColour);
        Tween.Value(countdown, 0, 1, 0.4f, time => countdown.Scale = 1 + 0.3f * Ease.Punch(time));
    }

    /// <summary>The second half of a double click on the button that opened the card must not skip it.</summary>
    private void Skip()
    {
        if (Age > DoubleClickTime)
            Close();
    }

    [PageSample]
    private static void Sample() => OneAdsManager.PlayAds(null);
}
