namespace GreyBastion.Game;

/// <summary>The choice between an invitation reward and twice as much for an ad.</summary>
public sealed class InvitationRewardDialog : PromptDialog
{
    /// <summary>The choice for one tier.</summary>
    public InvitationRewardDialog(int tier, int gems)
        : base(LinkTexts.InviteFriends, LinkTexts.DoubleOffer) =>
        Buttons = [
            new TextButton(GameLanguageManager.Format(LinkTexts.ClaimGems, ("<VALUE>", gems)))
            {
                Clicked = () => Answer(() => FriendInvitations.SendRequest_ClaimInvitationRewards(tier, isBoosted: false)),
            },
            new AdButton(GameLanguageManager.Format(LinkTexts.AdForGems, ("<VALUE>", 2 * gems)))
            {
                IsMain = true,
                Clicked = () =>
                    Answer(() => OneAdsManager.PlayAds(() => FriendInvitations.SendRequest_ClaimInvitationRewards(tier, isBoosted: true))),
            },
        ];

    [PageSample]
    private static void Sample() => new InvitationRewardDialog(1, 20).Open();
}
