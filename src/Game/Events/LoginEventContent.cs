namespace GreyBastion.Game;

/// <summary>The days of a login event, beside the next gift.</summary>
internal sealed class LoginEventContent(LoginEvent login, Action onClaimed) : EventContent
{
    public override void Refresh()
    {
        var next = Math.Min(login.NextDay, login.eventGiftList.Length - 1);
        var summary = new Section
        {
            Width = 290,
            Children =
            [
                new Heading(QuestTexts.LoginEvent) { Align = Align.Centre },
                new Note(QuestTexts.LoginEventHint) { Align = Align.Centre },
                new TimeLeftLabel(QuestTexts.EndsIn, () => new(login.ab)) { Align = Align.Centre },
                new Spacer(),
                new PrizeShowcase(GiftOf(next).itemId, Style.Price),
                new Heading($"×{GiftOf(next).carryNumber:n0}", Style.Title) { Align = Align.Centre },
                new Spacer(),
                new TextButton(login.tc ? QuestTexts.ComeBackTomorrow : QuestTexts.Claim)
                {
                    IsMain = true,
                    Height = 52,
                    DisabledReason = () => login.State(next) == RewardState.Ready ? default(Text) : QuestTexts.ComeBackTomorrow,
                    Clicked = () => Claim(next),
                },
            ],
        };
        var days = new Grid(8) { Grow = 1, Children = [.. Enumerable.Range(0, login.eventGiftList.Length).Select(Day)] };
        SetChildren([new Row(Style.Gap) { Grow = 1, Children = [days, summary] }]);
    }

    private GameItem GiftOf(int day) => RewardDisplay.ItemsOf(login.eventGiftList[day])[0];

    private GiftDay Day(int day) =>
        new(RewardDisplay.DayName(day), login.State(day), new VL_SimpleItemIcon(GiftOf(day), 88, login.State(day), () => Claim(day)))
        {
            Height = 152,
        };

    private void Claim(int day) => EventGiftHandling.SendClaim(login.evid, EventClaimType.Undefined, day, onClaimed);
}
