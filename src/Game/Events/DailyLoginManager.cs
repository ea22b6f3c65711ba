namespace GreyBastion.Game;

/// <summary>The monthly calendar, which opens by itself once a day.</summary>
public sealed class DailyLoginManager : DialogPage
{
    /// <summary>The setting that holds the day on which it last opened by itself.</summary>
    public const int OfferedSetting = 5022;

    private readonly Grid days = new(8);
    private readonly TextButton claimButton;

    /// <summary>The calendar of this month.</summary>
    public DailyLoginManager()
        : base(QuestTexts.MonthlyCalendar, 900)
    {
        Content = [days];
        Buttons =
        [
            claimButton = new TextButton(QuestTexts.Claim)
            {
                IsMain = true,
                Width = 280,
                Height = 48,
                DisabledReason = static () => MonthlyRewardList.IsReady(Profile) ? default(Text) : QuestTexts.ComeBackTomorrow,
                Clicked = Claim,
            },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <inheritdoc/>
    public override void Refresh()
    {
        claimButton.Text = MonthlyRewardList.IsReady(Profile) ? QuestTexts.Claim : QuestTexts.ComeBackTomorrow;
        days.SetChildren(Enumerable.Range(1, DateTime.DaysInMonth(VL_TimeUtils.Now.Year, VL_TimeUtils.Now.Month)).Select(Day));
    }

    [HubButton(HubSlot.MonthlyCalendar)]
    private static HubLink InHub() => new(static () => new DailyLoginManager().Open());

    /// <summary>The reply holds the day's pack and the month's claimed days.</summary>
    [ReplyHandler(ActionType.ClaimDailyLoginReward)]
    private static void ReturnRequest_ClaimDailyLoginReward(IntD123 reply)
    {
        Profile.dailyLoginRewardRecord = reply.int2;
        CorvinUtils.SetCountDownValue(VL_CountItem.DailyLogin_RefreshDay, VL_TimeUtils.Now.Date.Ticks);
        var item = ItemOf(reply.int1);
        Rewards.Grant([item]);
        RewardDisplay.Show([item]);
    }

    private static GameItem ItemOf(int pack)
    {
        var reward = MonthlyRewardList.DailyLoginRewardPack(pack);
        var item = DisplayItems.Of(reward.ID, reward.Value)!;
        return MonthlyRewardList.IsPuzzle(pack) ? PuzzlePacks.PiecesOf(item, reward.Value) : item;
    }

    private GiftDay Day(int day)
    {
        var now = VL_TimeUtils.Now;
        var state = Rewards.StateOf(
            MonthlyRewardList.ClaimedDays(Profile).ContainBit(day - 1),
            day == now.Day && MonthlyRewardList.IsReady(Profile)
        );
        return new($"{day}", state, new VL_SimpleItemIcon(ItemOf(MonthlyRewardList.PackOf(now.Month, day)), 68, state, Claim))
        {
            Height = 108,
            Opacity = day < now.Day && state == RewardState.Locked ? Style.DisabledOpacity : 1,
        };
    }

    private void Claim() => MessageManager.GetData(ActionType.ClaimDailyLoginReward, onEnd: _ => WhileOpen()());
}
