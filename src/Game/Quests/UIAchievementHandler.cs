/*
 * Shows achievements by tab, with a panel for the bonus achievement beside them. Refresh fills the
 * rows of the selected tab, decides whether the button for claiming everything is shown, and
 * redraws the bonus. The row, bonus and claim-all buttons lead to the same Claim, which takes
 * levels until none is left and then refreshes the page and shows what was paid. Progress and
 * states live in Achievements; the page holds just its controls.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The achievements by tab, under the bonus that their levels earn.</summary>
[Template("Prefabs/UIShare/UI_Achievement")]
public sealed class UIAchievementHandler : FullPage
{
    /// <summary>
    /// Text ids, matched by position with tabPrefixes. The last has no prefix and is filled through
    /// NeedsOthers, so it must stay at the end, where solo play also cuts it off.
    /// </summary>
    private static readonly int[] tabNames =
    [
        QuestTexts.General,
        QuestTexts.Tower,
        QuestTexts.Cards,
        QuestTexts.DarkZone,
        QuestTexts.Online,
    ];
    private static readonly string[] tabPrefixes = ["General_", "NormalMission_", "Card_", "ExploreOutside_"];

    private readonly TabBar tabs = new([.. tabNames.SkipLast(SoloPlay.IsOn ? 1 : 0).Select(static name => (Text)name)]) { Grow = 1 };
    private readonly Section bonus = new() { Width = 270 };
    private readonly ScrollView rows = new() { Grow = 1 };
    private readonly TextButton claimAll;

    /// <summary>The page on the first tab that has something to claim.</summary>
    public UIAchievementHandler()
        : base(HubTexts.Achievements)
    {
        Subtitle = QuestTexts.CountsWhenWon;
        foreach (var tab in Enumerable.Range(0, tabs.Children.Count))
            tabs[tab].Add(new Badge(() => CountReady(tab)) { Right = -20, Top = -2 });
        // Falls back to tab 0 when nothing is ready. Changed is assigned after this, so choosing
        // the tab here cannot call Refresh before claimAll exists.
        tabs.Selected = Enumerable.Range(0, tabs.Children.Count).FirstOrDefault(static tab => CountReady(tab) > 0);
        tabs.Changed = _ => Refresh();
        FirstFocus = claimAll = new TextButton(QuestTexts.ClaimAll)
        {
            IsMain = true,
            Clicked = () => Claim(Enum.GetValues<AchievementType>()),
        };
        Content = [new Column(12) { Grow = 1, Children = [new Row { Children = [tabs, claimAll] }, rows] }, bonus];
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        // Sorts by the numeric order of RewardState; achievements in the same state keep their
        // enum order.
        rows.SetChildren(OfTab(tabs.Selected).OrderBy(Achievements.State).Select(RowOf));
        // With a single claim waiting the button stays hidden, as that row's own button does the
        // same.
        claimAll.IsActive = Achievements.HasCompletedNumberOfAchievement() > 1;
        ShowBonus();
    }

    [HubButton(HubSlot.Achievements)]
    private static HubLink InHub() =>
        new(static () => new UIAchievementHandler().Open()) { Badge = Achievements.HasCompletedNumberOfAchievement };

    /// <summary>
    /// A tab with a prefix takes the types whose enum names start with it, so renaming or adding an
    /// enum member decides its tab. The comparison is case-sensitive.
    /// </summary>
    private static IEnumerable<AchievementType> OfTab(int tab) =>
        Enum.GetValues<AchievementType>()
            .Where(type =>
                tab < tabPrefixes.Length ? $"{type}".StartsWith(tabPrefixes[tab], StringComparison.Ordinal) : Achievements.NeedsOthers(type)
            );

    private static int CountReady(int tab) => OfTab(tab).Count(static type => Achievements.State(type) == RewardState.Ready);

    private void ShowBonus()
    {
        var (state, required) = (Achievements.State(Achievements.Bonus), Achievements.Required(Achievements.Bonus));
        // Limits progress to the required value, so that 130 of 100 reads 100 / 100 and the
        // equality test for the main button holds.
        var progress = Math.Clamp(Achievements.getCurrentProgress(Achievements.Bonus), 0, required);
        // At least one level is counted, so the panel shows the gems of the coming level when none
        // is ready; with three ready it shows three times the reward.
        var ready = Math.Max(1, Achievements.ReadyLevels(Achievements.Bonus));
        if (state == RewardState.Claimed)
        {
            bonus.SetChildren([
                new Heading(QuestTexts.Bonus) { Align = Align.Centre },
                new Spacer(),
                new Image(Icons.Tick, Style.Gain, 90),
                new Note(QuestTexts.AllBonusesClaimed, Style.Body) { Align = Align.Centre },
                new Spacer(),
            ]);
            return;
        }
        bonus.SetChildren([
            new Heading(QuestTexts.Bonus) { Align = Align.Centre },
            new Note(QuestTexts.BonusHint) { Align = Align.Centre },
            new Spacer(),
            new PrizeShowcase(StaticWeaponData.GEM_ITEMID, progress < required ? Style.Accent : Style.Price),
            new Heading($"×{ready * Achievements.ACHIEVEMENT_GEMREWARD:n0}", Style.Title) { Align = Align.Centre },
            new Spacer(),
            new Label($"{progress} / {required}") { Align = Align.Centre, IsBold = true },
            new Bar { Fill = (float)progress / required, Colour = Style.Price },
            new TextButton(QuestTexts.Claim)
            {
                IsMain = progress == required,
                DisabledReason = () => progress < required ? QuestTexts.BonusHint : default(Text),
                Clicked = () => Claim(Achievements.Bonus),
            },
        ]);
    }

    private GoalRow RowOf(AchievementType type)
    {
        // Here too, no ready level counts as one, so an unfinished row shows the reward of its
        // next level.
        var (state, first, ready) = (Achievements.State(type), Achievements.LevelOf(type), Math.Max(1, Achievements.ReadyLevels(type)));
        // Asks for the requirement of the last ready level. With first at 4 and three levels
        // ready, the text names levels 4 to 6 and the offset is 2; with none or one ready it is 0.
        var (isMax, required) = (state == RewardState.Claimed, Achievements.Required(type, ready - 1));
        Text level =
            isMax ? QuestTexts.Max
            : ready > 1 ? GameLanguageManager.Format(QuestTexts.LevelsReady, ("<FROM>", first), ("<TO>", first + ready - 1))
            : $"{(Text)CommonTexts.Level} {first}";
        // At the maximum, the required value is passed as progress too, so the bar is full, and
        // the list of rewards is empty.
        return new GoalRow(
            QuestTexts.Achievement(type),
            level,
            isMax ? required : Achievements.getCurrentProgress(type),
            required,
            state
        ).Paying(isMax ? [] : DisplayItems.Of(Achievements.RewardOf(type, ready)), () => Claim(type));
    }

    /// <summary>Claims all finished levels. Those of the bonus come last, as the others fill it.</summary>
    private void Claim(params IEnumerable<AchievementType> types)
    {
        var paid = new List<RewardsItemClass>();
        // False sorts before true, which puts the bonus last. Each call to Achievements.Claim pays
        // one step and gives null when nothing is left, which ends the inner loop.
        foreach (var type in types.OrderBy(static type => type == Achievements.Bonus))
            while (Achievements.Claim(type) is { } rewards)
                paid.AddRange(rewards);
        // With nothing paid there is no sound, refresh or empty reward display.
        if (paid.Count == 0)
            return;
        SoundHandler.Play("QTE_Success");
        Refresh();
        RewardDisplay.Show(paid);
    }
}
