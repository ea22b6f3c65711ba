namespace GreyBastion.Game;

/// <summary>The store's page of the 28-day gift: the week around today, and today's gift.</summary>
public sealed class QP_DailyReward : Section
{
    private const int Days = PlayerEvents.GiftCalendarDays,
        DaysShown = 7;

    private readonly Group showcase = new() { Grow = 1 };
    private readonly Row dailyItems = new(10);
    private readonly TextButton claimButton;
    private readonly TimeLeftLabel nextDailyNotice = new(QuestTexts.NextGiftIn, static () => VL_TimeUtils.NextDailyReset, Style.Body);

    /// <summary>An empty page that fills its place.</summary>
    public QP_DailyReward()
    {
        claimButton = new TextButton(QuestTexts.Claim)
        {
            IsMain = true,
            Width = 280,
            Height = 52,
            DisabledReason = static () =>
                Calendar == null ? QuestTexts.NoEvents
                : Calendar.tc ? QuestTexts.ComeBackTomorrow
                : default(Text),
            Clicked = OnClickDailyReward,
        };
        Grow = 1;
        Children =
        [
            new Heading(QuestTexts.GiftCalendar, Style.Title) { Align = Align.Centre },
            new Note(QuestTexts.GiftCalendarHint, Style.Body) { Align = Align.Centre },
            showcase,
            dailyItems,
            new Column(8, across: Align.Centre) { Children = [claimButton, nextDailyNotice] },
        ];
        Attach(new MidnightRefresh(ShowPage));
        ShowPage();
    }

    private static LoginEvent? Calendar =>
        PlayerEvents.GetTargetEvent(SaveDataManager.GetProfile(), EventId.MonthlyLogin28Gift) as LoginEvent;

    /// <summary>Whether today's gift waits.</summary>
    public static bool CheckHasDailyNotCollected() => Calendar is { tc: false };

    /// <summary>Shows the current state.</summary>
    public void ShowPage()
    {
        var calendar = Calendar ?? new LoginEvent();
        var today = Math.Clamp(calendar.NextDay - (calendar.tc ? 1 : 0), 0, Days - 1);
        var first = Math.Clamp(today - DaysShown / 2, 0, Days - DaysShown);
        showcase.SetChildren([new PrizeShowcase(GiftOf(today).ID, Style.Price, 200)]);
        dailyItems.SetChildren(
            from day in Enumerable.Range(first, DaysShown)
            let state = calendar.State(day)
            select new GiftDay(RewardDisplay.DayName(day), state, new VL_SimpleItemIcon(GiftOf(day), 96, state, OnClickDailyReward))
            {
                Grow = 1,
                Height = 150,
            }
        );
        nextDailyNotice.IsShown = calendar.tc;
        claimButton.Text = calendar.tc ? QuestTexts.Claimed : QuestTexts.Claim;
    }

    /// <summary>Claims today's gift, unless it is claimed.</summary>
    public void OnClickDailyReward()
    {
        if (CheckHasDailyNotCollected())
            MessageManager.SendAction(
                new GameAction { actionType = ActionType.RequestBasementDailyReward },
                true,
                _ => this.Alive()?.ShowClaimed()
            );
    }

    /// <summary>The store then leads on to the next gift.</summary>
    private void ShowClaimed()
    {
        ShowPage();
        (Root as Page)?.Refresh();
    }

    [ReplyHandler(ActionType.RequestBasementDailyReward)]
    private static void HandleBasementReward(GameActionMultData reply)
    {
        if (Calendar is { tc: false } calendar)
            (calendar.cb, calendar.tc) = (calendar.cb.AddBit(calendar.NextDay % Days), true);
        OpenNewFunction.EnableNewFunction(NewFunctionType.DailyReward); // The player has found it, so it isn't announced.
        RewardDisplay.GrantAndShow(
            Rewards.Of(CommonFunctions.ParseIntString2Value(reply.data), CommonFunctions.ParseIntString2Value(reply.data2))
        );
    }

    private static RewardsItemClass GiftOf(int day) => PlayerEvents.CalendarGift(day);
}
