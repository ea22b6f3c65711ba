namespace GreyBastion.Game;

/// <summary>The achievements by tab, under the bonus that their levels earn.</summary>
[Template("Prefabs/UIShare/UI_Achievement")]
public sealed class UIAchievementHandler : FullPage
{
    private static readonly int[] tabNames =
    [
        QuestTexts.General,
        QuestTexts.Tower,
        QuestTexts.Cards,
        QuestTexts.DarkZone,
        QuestTexts.Online,
    ];
    private static readonly string[] tabPrefixes = ["General_", "NormalMission_", "Card_", "ExploreOutside_"];

    private readonly TabBar tabs = new([.. tabNames.SkipLast(SoloPlay.IsOn ? 1 : 0).Select(static name => (Text)name)]);
    private readonly Section bonus = new() { Width = 270 };
    private readonly ScrollView rows = new() { Grow = 1 };

    /// <summary>The page on its first tab.</summary>
    public UIAchievementHandler()
        : base(HubTexts.Achievements)
    {
        Subtitle = QuestTexts.CountsWhenWon;
        foreach (var tab in Enumerable.Range(0, tabs.Children.Count))
            tabs[tab]
                .Add(
                    new Badge(() => OfTab(tab).Count(static type => Achievements.State(type) == RewardState.Ready))
                    {
                        Right = -20,
                        Top = -2,
                    }
                );
        tabs.Changed = _ => Refresh();
        Content = [new Column(12) { Grow = 1, Children = [tabs, rows] }, bonus];
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        rows.SetChildren(OfTab(tabs.Selected).OrderBy(Achievements.State).Select(RowOf));
        var required = Achievements.Required(Achievements.Bonus);
        var progress = Math.Clamp(Achievements.getCurrentProgress(Achievements.Bonus), 0, required);
        bonus.SetChildren([
            new Heading(QuestTexts.Bonus) { Align = Align.Centre },
            new Note(QuestTexts.BonusHint) { Align = Align.Centre },
            new Spacer(),
            new PrizeShowcase(StaticWeaponData.GEM_ITEMID, progress < required ? Style.Accent : Style.Price),
            new Heading($"×{Achievements.ACHIEVEMENT_GEMREWARD}", Style.Title) { Align = Align.Centre },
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

    [HubButton(HubSlot.Achievements)]
    private static HubLink InHub() =>
        new(static () => new UIAchievementHandler().Open()) { Badge = Achievements.HasCompletedNumberOfAchievement };

    private static IEnumerable<AchievementType> OfTab(int tab) =>
        Enum.GetValues<AchievementType>()
            .Where(type =>
                tab < tabPrefixes.Length ? $"{type}".StartsWith(tabPrefixes[tab], StringComparison.Ordinal) : Achievements.NeedsOthers(type)
            );

    private GoalRow RowOf(AchievementType type)
    {
        var (state, required) = (Achievements.State(type), Achievements.Required(type));
        var isMax = state == RewardState.Claimed;
        Text level = isMax ? QuestTexts.Max : $"{(Text)CommonTexts.Level} {Achievements.LevelOf(type)}";
        return new GoalRow(
            QuestTexts.Achievement(type),
            level,
            isMax ? required : Achievements.getCurrentProgress(type),
            required,
            state
        ).Paying(isMax ? [] : DisplayItems.Of(Achievements.RewardOf(type)), () => Claim(type));
    }

    private void Claim(AchievementType type)
    {
        if (Achievements.Claim(type) is not { } rewards)
            return;
        SoundHandler.Play("QTE_Success");
        Refresh();
        UIItemInfoBox.ShowMultipleLoot(rewards);
    }
}
