using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The progress gifts of a goal event, and the goals of one of its days.</summary>
internal sealed class SpecialEventContent : EventContent
{
    private readonly SpecialEvent special;
    private readonly Action onClaimed;
    private readonly EventGoals goals;
    private readonly MilestoneTrack gifts = new();
    private readonly ScrollView rows = new() { Grow = 1 };
    private readonly List<Element> locks = [];
    private int day;

    public SpecialEventContent(SpecialEvent special, Action onClaimed)
    {
        (this.special, this.onClaimed, goals) = (special, onClaimed, new(special, SaveDataManager.GetProfile(), SoloPlay.IsOn));
        day = special.c.Keys.FirstOrDefault(
            index => goals.CountReady(index) > 0,
            Math.Clamp(goals.Today, 0, Math.Max(0, special.c.Count - 1))
        );
        var end = new TimeLeftLabel(QuestTexts.EndsIn, () => new(special.ab)) { Width = 190, Align = Align.End };
        Children = [gifts, new Row(across: Align.Centre) { Children = [.. special.c.Keys.Select(DayTab), end] }, rows];
    }

    public override void Refresh()
    {
        if (special.c.Count == 0)
        {
            SetChildren([new EmptyText(QuestTexts.EventOver, Icons.Star)]);
            return;
        }
        foreach (var (index, padlock) in locks.Index())
            padlock.IsActive = index > goals.Today;
        gifts.Show(special.p, goals.MaxPoints, special.pgg.Keys.Select(ProgressPrize));
        rows.SetChildren(goals.OfDay(day).OrderBy(goal => goals.State(day, goal)).Select(RowOf));
    }

    private static string Describe(EventGoal goal)
    {
        var text = goal.egt switch
        {
            EventGoalType.CharacterLevel => QuestTexts.GoalLevel,
            EventGoalType.CoinUsedTotal => QuestTexts.GoalCoins,
            EventGoalType.GemUsedTotal => QuestTexts.GoalGems,
            EventGoalType.WarriorPower => QuestTexts.GoalPower,
            EventGoalType.MainQuestFloor => QuestTexts.GoalFloor,
            EventGoalType.MainQuestFinishedTotal => QuestTexts.GoalMissions,
            EventGoalType.BossKilledTotal => QuestTexts.GoalBosses,
            EventGoalType.MinionKilledTotal => QuestTexts.GoalEnemies,
            EventGoalType.PVPLevel => QuestTexts.GoalPvpLevel,
            EventGoalType.PVPRank => QuestTexts.GoalPvpRank,
            EventGoalType.PVPOneVsOneTotal => QuestTexts.GoalDuels,
            EventGoalType.PVPWarTotal => QuestTexts.GoalWars,
            EventGoalType.PVPDeathMatchTotal => QuestTexts.GoalDeathmatches,
            EventGoalType.PVPSurvivalTotal => QuestTexts.GoalSurvival,
            EventGoalType.ThreeToOneFusionTotal => QuestTexts.GoalFusions,
            EventGoalType.UpgradeGearTotal => QuestTexts.GoalUpgrades,
            _ => QuestTexts.GoalGear,
        };
        var rank =
            text == QuestTexts.GoalGear
                ? CommonTexts.Rarity((RarityType)(goal.egt - EventGoalType.GetRarity2GearTotal + 2))
                : default(Text);
        return GameLanguageManager.Format(text, ("<VALUE>", $"{goal.cta:n0}"), ("<RANK>", rank));
    }

    private ChoiceTile DayTab(int index)
    {
        locks.Add(new Image(Icons.Lock, Style.Dim, 16));
        return new(() => day == index, () => ShowDay(index))
        {
            Height = 44,
            Layout = Layout.Row(8, Align.Centre, Align.Centre),
            Children =
            [
                locks[^1],
                new Label(RewardDisplay.DayName(index)) { IsBold = true, Wraps = false },
                new Badge(() => special.c.Count > 0 ? goals.CountReady(index) : 0),
            ],
        };
    }

    private void ShowDay(int index)
    {
        day = index;
        Refresh();
    }

    private (int, VL_SimpleItemIcon) ProgressPrize(int index)
    {
        var gift = special.pgg[index].gid;
        var items = RewardDisplay.ItemsOf(gift);
        var icon = new VL_SimpleItemIcon(items[0], 64, goals.GiftState(index), () => Claim(EventClaimType.ProgressType, index));
        if (items.Count > 1)
        {
            var texts = GiftStaticData.GetThisGiftDescription(gift);
            icon.Tooltip = texts.description;
            if (icon.IsAside)
                icon.Clicked = () => UIItemInfoBox.ShowContents(texts.name, items);
        }
        return (goals.Required(index), icon);
    }

    private GoalRow RowOf(EventGoal goal)
    {
        var points = GameLanguageManager.Format(QuestTexts.PlusPoints, ("<VALUE>", goal.rwp));
        var detail = day > goals.Today ? $"{points}  ·  {(Text)QuestTexts.NotYet}" : points;
        return new GoalRow(Describe(goal), detail, goals.Progress(goal), goal.cta, goals.State(day, goal)).Paying(
            RewardDisplay.ItemsOf(goal.rw),
            () => Claim(EventClaimType.GoalType, goal.egid)
        );
    }

    private void Claim(EventClaimType kind, int index) => EventGiftHandling.SendClaim(special.evid, kind, index, onClaimed);
}
