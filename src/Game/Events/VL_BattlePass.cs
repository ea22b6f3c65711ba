using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The battle pass: the tier reached, and the two rows of rewards.</summary>
public sealed class VL_BattlePass : FullPage
{
    private const float TierWidth = 128,
        TierHeading = 64;

    private readonly TextButton claimAll = new(QuestTexts.ClaimAll) { IsMain = true };
    private readonly Row summary = new(28, across: Align.Centre) { Grow = 1 };
    private readonly ScrollView tiers = new()
    {
        IsHorizontal = true,
        Grow = 1,
        Layout = Layout.Row(),
        Padding = new(0, 0, 0, 16),
    };

    /// <summary>The page.</summary>
    public VL_BattlePass()
        : base(HubTexts.BattlePass)
    {
        Help = QuestTexts.PassHint;
        (claimAll.Clicked, FirstFocus) = (ClaimFreeRow, claimAll);
        BarItem = new Row(24, across: Align.Centre)
        {
            Children = [new TimeLeftLabel(QuestTexts.EndsIn, static () => BattlePass.End), claimAll],
        };
        var names = new Column(0)
        {
            Width = 110,
            Padding = new(0, TierHeading, 0, 16),
            Children = [RowName(Icons.Gift, QuestTexts.FreeRow, Style.Accent), RowName(Icons.Ticket, QuestTexts.PassRow, Style.Price)],
        };
        Content =
        [
            new Column(Style.Gap)
            {
                Grow = 1,
                Children =
                [
                    new Panel
                    {
                        Height = 180,
                        Padding = new(28, 0),
                        Layout = Layout.Row(),
                        Children = [summary],
                    },
                    new Row { Grow = 1, Children = [names, tiers] },
                ],
            },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <inheritdoc/>
    public override void Refresh()
    {
        var (kills, span) = BattlePass.TierProgress();
        claimAll.IsActive = ReadyFreeTiers().Skip(1).Any();
        summary.SetChildren([
            new PrizeShowcase(BattlePass.RewardOf(BattlePass.RewardedTiers - 1, isVip: true).ID, Style.Price, 150) { Width = 170 },
            new Column(10)
            {
                Grow = 1,
                Children =
                [
                    new Heading(TierName(BattlePass.GetCurrentTier()), 38),
                    new Bar
                    {
                        Height = 12,
                        Fill = (float)kills / span,
                        Colour = Style.Price,
                    },
                    new Label($"{kills:n0}/{span:n0} {(Text)QuestTexts.KillsInWins}"),
                ],
            },
            Profile.haveBattlePass
                ? new Heading(QuestTexts.PassHeld)
                {
                    Width = 310,
                    Align = Align.Centre,
                    Colour = Style.Price,
                }
                : new AdButton(QuestTexts.UnlockPass)
                {
                    IsMain = !ReadyFreeTiers().Any(),
                    Width = 310,
                    Height = 56,
                    Clicked = OnClickBuy,
                },
        ]);
        tiers.SetChildren(Enumerable.Range(0, BattlePass.RewardedTiers).Select(TierColumn));
    }

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        VL_DailyReset.CheckAllReset();
        var firstOpen = Enumerable
            .Range(0, BattlePass.RewardedTiers)
            .FirstOrDefault(static tier => BattlePass.State(tier, isVip: false) != RewardState.Claimed);
        Tween.Delay(this, 0.1f, () => tiers.ScrollTo((firstOpen - 2) * (TierWidth + Style.Space)));
    }

    [HubButton(HubSlot.BattlePass)]
    private static HubLink InHub() => new(static () => new VL_BattlePass().Open()) { Badge = BattlePass.CountReady };

    [PageSample]
    private static void Sample()
    {
        (Profile.battlePassKill, Profile.battlePassCurrentReward_Normal) = (320, 0b11);
        new VL_BattlePass().Open();
    }

    private static string TierName(int number) => GameLanguageManager.Format(QuestTexts.Tier, ("<VALUE>", number));

    private static Column RowName(Icon icon, Text name, Colour colour) =>
        new(8, Align.Centre, Align.Centre)
        {
            Grow = 1,
            Children = [new Image(icon, colour, 40), new Heading(name, 18) { Colour = colour }],
        };

    private Panel TierColumn(int tier)
    {
        var isReached = tier < BattlePass.GetCurrentTier();
        return new Panel
        {
            Width = TierWidth,
            Layout = Layout.Column(0),
            Line = isReached ? Style.Accent.Fade(0.7f) : Style.Line,
            Children =
            [
                new Column(0, Align.Centre, Align.Centre)
                {
                    Height = TierHeading,
                    Children =
                    [
                        new Heading(TierName(tier + 1), 18) { Colour = isReached ? Style.Accent : Style.Dim },
                        new Note($"{BattlePass.KillRequire[tier]:n0} {(Text)QuestTexts.Kills}", Style.Tiny),
                    ],
                },
                Cell(tier, isVip: false),
                Cell(tier, isVip: true),
            ],
        };
    }

    private Panel Cell(int tier, bool isVip)
    {
        var state = BattlePass.State(tier, isVip);
        var icon = new VL_SimpleItemIcon(BattlePass.RewardOf(tier, isVip), 96, state, () => Claim(tier, isVip))
        {
            HasLock = true,
            IsMain = state == RewardState.Ready && !isVip,
        };
        if (isVip && !Profile.haveBattlePass)
            icon.Clicked = () =>
                QP_PopupConfirmBox.ShowConfirmBox(QuestTexts.OfferPass, QuestTexts.PassBenefit, PressCost.Nothing, OnClickBuy);
        return new Panel
        {
            Grow = 1,
            Line = Colour.Clear,
            Colour = Colour.Clear,
            LowerColour = (isVip ? Style.Price : Style.Accent).Fade(0.14f),
            Layout = Layout.Column(8, Align.Centre, Align.Centre),
            Children =
            [
                icon,
                new Label(isVip ? QuestTexts.WatchAd : QuestTexts.Claim, Style.Small)
                {
                    IsBold = true,
                    Colour = Style.Price,
                    IsShown = state == RewardState.Ready,
                },
            ],
        };
    }

    private static IEnumerable<int> ReadyFreeTiers() =>
        Enumerable.Range(0, BattlePass.RewardedTiers).Where(static tier => BattlePass.State(tier, isVip: false) == RewardState.Ready);

    private void ClaimFreeRow()
    {
        RewardDisplay.Show(
            ReadyFreeTiers().ToArray().Select(static tier => BattlePass.Claim(tier, isVip: false)).OfType<RewardsItemClass>()
        );
        Refresh();
    }

    private void Claim(int tier, bool isVip)
    {
        if (isVip)
            OneAdsManager.PlayAds(Pay);
        else
            Pay();

        void Pay()
        {
            if (BattlePass.Claim(tier, isVip) is { } reward)
                RewardDisplay.Announce(reward);
            WhileOpen()();
        }
    }

    private void OnClickBuy() =>
        OneAdsManager.PlayAds(() =>
        {
            Profile.haveBattlePass = true;
            SaveDataManager.SaveUserProfile_Locally();
            WhileOpen()();
        });
}
