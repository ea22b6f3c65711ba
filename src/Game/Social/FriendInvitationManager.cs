using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The invitation page: the player's code, a field for a friend's, and a reward for each friend who came.</summary>
public sealed class FriendInvitationManager : DialogPage
{
    private const int Tiers = 6;

    private readonly TextField code = new()
    {
        Hint = LinkTexts.FriendsCode,
        MaxLength = 20,
        Grow = 1,
    };
    private readonly Label count = new() { IsBold = true };
    private readonly Bar progress = new() { Colour = Style.Gain };
    private readonly Row tiers = new();
    private readonly TextButton redeem;

    /// <summary>The page for the current profile.</summary>
    public FriendInvitationManager()
        : base(LinkTexts.InviteFriends, width: 900) =>
        Content = [
            new Row(16)
            {
                Children =
                [
                    new Section(LinkTexts.YourCode)
                    {
                        Grow = 1,
                        Children =
                        [
                            new Note(LinkTexts.InviteHint),
                            new Row
                            {
                                Children =
                                [
                                    new Label(FriendInvitations.OwnCode, 24)
                                    {
                                        IsBold = true,
                                        Colour = Style.Accent,
                                        Grow = 1,
                                    },
                                    new TextButton(SettingTexts.Copy)
                                    {
                                        Width = 130,
                                        IsMain = true,
                                        Clicked = CopySelfInvitationCodeToClipBoard,
                                    },
                                ],
                            },
                        ],
                    },
                    new Section(LinkTexts.FriendsCode)
                    {
                        Grow = 1,
                        Children =
                        [
                            new Note(LinkTexts.RedeemHint),
                            new Row
                            {
                                Children =
                                [
                                    code,
                                    redeem = new TextButton(LinkTexts.Redeem)
                                    {
                                        Width = 130,
                                        DisabledReason = static () =>
                                            FriendInvitations.HasRedeemed ? LinkTexts.AlreadyRedeemed : default(Text),
                                        Clicked = () => FriendInvitations.SendRequest_RedeemInvitationCode(code.Text),
                                    },
                                ],
                            },
                        ],
                    },
                ],
            },
            count,
            progress,
            tiers,
        ];

    /// <inheritdoc/>
    public override void Refresh()
    {
        var friends = SaveDataManager.GetProfile().beingRedeemedTimes;
        count.Text = GameLanguageManager.Format(LinkTexts.FriendsInvited, ("<VALUE>", friends));
        progress.Fill = Math.Clamp(friends / (float)Tiers, 0, 1);
        (code.TakesInput, redeem.Icon) = (!FriendInvitations.HasRedeemed, FriendInvitations.HasRedeemed ? Icons.Tick : null);
        tiers.SetChildren(Enumerable.Range(1, Tiers).Select(tier => RewardCard(tier, friends)));
    }

    private static void CopySelfInvitationCodeToClipBoard()
    {
        World.Current.Input.Clipboard = FriendInvitations.OwnCode;
        UIMessageManager.StartMessage(LinkTexts.CodeCopied);
    }

    private static Section RewardCard(int tier, int friends)
    {
        var pack = FriendInvitationRewardPack.GetTargetPackInfo(FriendInvitations.PlainPacks + tier)!;
        var isClaimed = FriendInvitations.IsClaimed(tier);
        return new()
        {
            Grow = 1,
            Padding = 10,
            Opacity = isClaimed ? Style.DisabledOpacity : 1,
            Children =
            [
                new Note(GameLanguageManager.Format(LinkTexts.FriendNumber, ("<VALUE>", tier))) { Align = Align.Centre },
                new RewardRow([new RewardsItemClass { ID = pack.itemID, Value = pack.itemQuantity }], align: Align.Centre),
                new TextButton(isClaimed ? LinkTexts.Claimed : LinkTexts.Claim)
                {
                    DisabledReason = () =>
                        isClaimed ? LinkTexts.Claimed
                        : friends < tier ? LinkTexts.InviteMore
                        : default(Text),
                    Clicked = () => new InvitationRewardDialog(tier, pack.itemQuantity).Open(),
                },
            ],
        };
    }
}
