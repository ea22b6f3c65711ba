namespace GreyBastion.Ui;

/// <summary>A help page: a title and a text, and optionally an offer to watch an ad.</summary>
public sealed class QP_BasicPage : DialogPage
{
    /// <param name="title">The heading.</param>
    /// <param name="text">The explanation.</param>
    /// <param name="watchAds">Plays the rewarded ad; null for a page without that offer.</param>
    public QP_BasicPage(Text title, Text text, Action? watchAds = null)
        : base(title, 620)
    {
        Content = [new Label(text) { LineSpacing = 1.2f }];
        Buttons =
        [
            new TextButton(CommonTexts.Ok)
            {
                Width = 200,
                IsMain = watchAds == null,
                Clicked = Close,
                Sound = null,
            },
        ];
        if (watchAds != null)
            AddButton(
                new AdButton(HudTexts.ClaimBonus)
                {
                    Width = 200,
                    IsMain = true,
                    Clicked = watchAds,
                }
            );
    }

    /// <summary>Shows how many ads are left today.</summary>
    public void SetWatchNum(Func<Text> read) => Body.Add(new LiveLabel(read));

    [PageSample]
    private static void Sample() => new QP_BasicPage(PageTexts.Help, LoadingTexts.FirstTip).Open();
}
