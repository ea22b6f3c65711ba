using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The gifts of the running holiday, each for an ad.</summary>
public sealed class VL_EventWeek : FullPage
{
    private readonly Section summary = new() { Width = 320 };
    private readonly Grid days = new(4, 10) { Grow = 1 };
    private DateTime nextUnlock;

    /// <summary>The page.</summary>
    public VL_EventWeek()
        : base(HubTexts.WeeklyEvent) => Content = [summary, days];

    /// <inheritdoc/>
    public override void Refresh()
    {
        var gifts = EventWeekGifts.Current();
        var (theme, next) = (ThemeOf(gifts.Week), Math.Min(gifts.Taken, gifts.Days.Count - 1));
        var isDone = gifts.Taken >= gifts.Days.Count;
        (nextUnlock, summary.Colour, summary.LowerColour) = (gifts.NextUnlock, Style.Raised.Mix(theme, 0.3f), Style.Glass);
        summary.SetChildren([
            new Heading(QuestTexts.Holiday(gifts.Week), 26) { Align = Align.Centre },
            new Label($"{gifts.Start:d MMM yyyy} - {gifts.End:d MMM yyyy}", Style.Small) { Align = Align.Centre },
            new Note(QuestTexts.HolidayBlurb(gifts.Week), Style.Body) { Align = Align.Centre },
            new Spacer(),
            new PrizeShowcase(gifts.Days[next][0].ID, theme),
            new Spacer(),
            new TimeLeftLabel(QuestTexts.NextGiftIn, () => nextUnlock)
            {
                Align = Align.Centre,
                IsActive = gifts.Today + 1 < gifts.Days.Count,
            },
            new AdButton(isDone ? QuestTexts.Claimed : QuestTexts.ClaimWithAd)
            {
                IsMain = true,
                Height = 52,
                DisabledReason = () =>
                    isDone ? QuestTexts.Claimed
                    : gifts.HasReward ? default(Text)
                    : QuestTexts.ComeBackTomorrow,
                Clicked = () => OnClickGetReward(gifts, next),
            },
        ]);
        days.SetChildren(
            gifts.Days.Select(
                (rewards, day) =>
                    new GiftDay(
                        RewardDisplay.DayName(day),
                        gifts.State(day),
                        rewards.Select(reward => new VL_SimpleItemIcon(reward, 88, gifts.State(day)) { HasLock = day > gifts.Today })
                    )
                    {
                        Height = 150,
                    }
            )
        );
    }

    /// <inheritdoc/>
    protected override void OnTick()
    {
        if (VL_TimeUtils.Now >= nextUnlock)
            Refresh();
    }

    [HubButton(HubSlot.WeeklyEvent)]
    private static HubLink InHub() =>
        new(static () => new VL_EventWeek().Open())
        {
            Badge = static () => EventWeekGifts.Current().HasReward ? 1 : 0,
            IsShown = static () => EventWeekGifts.Current().IsOn,
        };

    private static Colour ThemeOf(EventWeekType week) =>
        Colour.Hex(
            (int)week switch
            {
                4 or 8 or 15 or 18 or 29 or 30 => 0x3F8FE0,
                6 or 7 or 12 or 19 or 22 or 28 => 0xF06FB0,
                9 or 13 or 16 or 20 or 21 or 24 => 0xA070F0,
                10 or 14 or 23 or 25 => 0x50C070,
                _ => 0xE5473C,
            }
        );

    private void OnClickGetReward(EventWeekGifts gifts, int day) =>
        OneAdsManager.PlayAds(() =>
        {
            RewardDisplay.Announce(gifts.Claim(day));
            WhileOpen()();
        });
}
