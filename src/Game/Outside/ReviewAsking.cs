namespace GreyBastion.Game;

/// <summary>Asks once whether the player likes the game, then offers to rate it for gems or to send feedback.</summary>
public sealed class ReviewAsking : DialogPage
{
    private const int RewardGems = 20,
        PaidSetting = 5051;

    private readonly Label sentences = new() { TextSize = 20, Align = Align.Centre };
    private readonly RewardRow reward = new(
        [new RewardsItemClass { ID = StaticWeaponData.GEM_ITEMID, Value = RewardGems }],
        align: Align.Centre
    )
    {
        IsActive = false,
    };
    private readonly TextButton good,
        bad;

    /// <summary>The first question.</summary>
    public ReviewAsking()
    {
        sentences.Text = GameLanguageManager.Format(
            LinkTexts.ReviewQuestion,
            ("<NAME>", CommonUtil.GetPlayerName(SaveDataManager.GetProfile().userDisplayName))
        );
        Content = [sentences, reward];
        Buttons =
        [
            bad = new TextButton(LinkTexts.NotReally) { Clicked = OfferFeedback },
            good = new TextButton(CommonTexts.Yes) { IsMain = true, Clicked = OfferRating },
        ];
    }

    /// <summary>Whether a rating was paid; a later reminder pays nothing.</summary>
    internal static bool IsPaid => ServerCommon.GetUserSetting(SaveDataManager.GetProfile(), PaidSetting) > 0;

    /// <inheritdoc/>
    protected override void OnBack() => ExitPage();

    [HubButton(HubSlot.ReviewPrompt)]
    private static HubLink InHub() =>
        new(static () => new ReviewAsking().Open()) { IsShown = static () => ServerSettings.Current.StorePage != null };

    private static void Rate()
    {
        if (ServerSettings.Current.StorePage is not { } page)
            return;
        OutsideServices.Current.OpenLink(page.AbsoluteUri);
        AttributionAgent.SubmitClickRate();
        if (IsPaid)
            return;
        ServerCommon.SetUserSetting(SaveDataManager.GetProfile(), PaidSetting, 1);
        ServerCommon.AddGem(RewardGems);
        SaveDataManager.SaveUserProfile_Locally();
        RewardDisplay.Show(Rewards.Of(StaticWeaponData.GEM_ITEMID, RewardGems));
    }

    private static void SendEmail() =>
        OutsideServices.Current.OpenLink(
            $"mailto:{ServerSettings.Current.SupportEmail}?subject={Uri.EscapeDataString((Text)LinkTexts.FeedbackSubject)}&body={Uri.EscapeDataString((Text)LinkTexts.FeedbackBody)}"
        );

    private void OfferRating()
    {
        reward.IsActive = !IsPaid;
        Offer(LinkTexts.RateOffer, LinkTexts.RateNow, Rate);
    }

    private void OfferFeedback()
    {
        if (ServerSettings.Current.SupportEmail == "")
            ExitPage();
        else
            Offer(LinkTexts.FeedbackOffer, LinkTexts.WriteToUs, SendEmail);
    }

    private void Offer(int sentence, int accept, Action action)
    {
        (sentences.Text, good.Text, bad.Text) = (sentence, accept, LinkTexts.MaybeLater);
        (good.Clicked, bad.Clicked) = (() => ExitPage(action), () => ExitPage());
    }

    private void ExitPage(Action? answer = null)
    {
        if (!IsOpen)
            return;
        SaveDataManager.GetProfile().hasAskedReview = true;
        Close();
        answer?.Invoke();
        SaveDataManager.SaveUserProfile_Locally();
    }
}
