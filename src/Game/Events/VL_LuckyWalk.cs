namespace GreyBastion.Game;

/// <summary>The lucky walk's page. A roll is paid before it is shown, so the page may close at any moment.</summary>
public sealed class VL_LuckyWalk : FullPage
{
    private readonly LuckyWalkBoard board = new() { Grow = 1 };
    private readonly Column summary = new(Style.Gap) { Grow = 1 };
    private readonly TextButton rollButton;
    private RewardsItemClass? unannounced;
    private bool rolling;

    /// <summary>The page.</summary>
    public VL_LuckyWalk()
        : base(HubTexts.LuckyWalk)
    {
        BarItem = new TimeLeftLabel(QuestTexts.ResetsIn, static () => LuckyWalk.NextReset);
        rollButton = new(QuestTexts.Roll)
        {
            IsMain = true,
            Height = 56,
            DisabledReason = static () => LuckyWalk.RollsLeft == 0 ? QuestTexts.NoRollsLeft : default(Text),
            Clicked = OnClickRoll,
        };
        Content = [board, new Section { Width = 310, Children = [summary, rollButton] }];
    }

    private static bool IsFree => LuckyWalk.FreeRollsLeft > 0;

    /// <inheritdoc/>
    public override void Refresh()
    {
        if (rolling)
            return;
        var prizes = LuckyWalk.Board(SeededRandom.Shared);
        board.Show(prizes, LuckyWalk.Step);
        ShowSummary(SaveDataManager.GetProfile().currentLuckyWalkRound, prizes[^1]!);
    }

    /// <inheritdoc/>
    protected override void OnOpen() => VL_DailyReset.CheckAllReset();

    /// <inheritdoc/>
    protected override void OnBack()
    {
        AnnouncePrize();
        Close();
    }

    [HubButton(HubSlot.LuckyWalk)]
    private static HubLink InHub() => new(static () => new VL_LuckyWalk().Open()) { Badge = static () => LuckyWalk.FreeRollsLeft };

    private void ShowSummary(int round, RewardsItemClass finalPrize)
    {
        var (left, of) = IsFree ? (LuckyWalk.FreeRollsLeft, LuckyWalk.FREEROLLTIMES) : (LuckyWalk.RollsLeft, LuckyWalk.ADSROLLTIMES);
        rollButton.Text = IsFree || left == 0 ? QuestTexts.Roll : QuestTexts.RollWithAd;
        summary.SetChildren([
            new Heading($"{(Text)QuestTexts.Round} {round}", Style.Title) { Align = Align.Centre },
            new Note(QuestTexts.WalkHint) { Align = Align.Centre },
            new Spacer(),
            new Group { Height = 200, Children = [new LightRays(Style.Price), new VL_SimpleItemIcon(finalPrize, 120)] },
            new Heading(QuestTexts.FinalPrize, 18) { Align = Align.Centre, Colour = Style.Price },
            new Spacer(),
            left == 0
                ? new TimeLeftLabel(QuestTexts.ResetsIn, static () => LuckyWalk.NextReset, Style.Body) { Align = Align.Centre }
                : new Label($"{(Text)(IsFree ? QuestTexts.RollsLeft : ShopTexts.AdsLeft)}  <b>{left}/{of}</b>") { Align = Align.Centre },
        ]);
    }

    private void OnClickRoll()
    {
        if (rolling)
            UIMessageManager.StartMessage(QuestTexts.InProgress);
        else if (IsFree)
            DoRoll();
        else
            OneAdsManager.PlayAds(DoRoll);
    }

    private void DoRoll()
    {
        var (finalPrize, round) = (LuckyWalk.Board(SeededRandom.Shared)[^1]!, SaveDataManager.GetProfile().currentLuckyWalkRound);
        if (LuckyWalk.Roll(SeededRandom.Shared) is not var (from, to, prize))
            return;
        (rolling, unannounced) = (true, prize);
        ShowSummary(round, finalPrize);
        board.Play(
            from,
            to,
            WhileOpen(() =>
            {
                rolling = false;
                AnnouncePrize();
            })
        );
    }

    private void AnnouncePrize()
    {
        if (unannounced != null)
            RewardDisplay.Announce(unannounced);
        unannounced = null;
    }
}
