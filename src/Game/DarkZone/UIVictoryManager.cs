using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The last page of a dark-zone run: how far the player has come, and all that he takes home.</summary>
public sealed class UIVictoryManager : VictoryPage
{
    private const float IconSize = 72,
        NextFigure = 0.2f;

    private UIVictoryManager(DarkZoneArea area, List<GameItem> loot)
        : base(States.PowerUp)
    {
        OpenSound = "IvoSound/Whoosh_2";
        StatBox[] figures =
        [
            new(HudTexts.Time, new Label(CommonUtil.ConvertSecToTimeString(BattleQuestCounterManager.instance.SecondsPlayed))),
            new(HudTexts.EnemiesDefeated, new Label($"{BattleBase.killedEnemyInThisMission + BattleBase.killedBossInThisMission}")),
            new(CommonTexts.Experience, new Label($"{BattleBase.rewardExp:n0}")),
            new(DarkZoneTexts.Coins, new Label($"{BattleBase.rewardGold:n0}") { Colour = Style.Price }),
        ];
        foreach (var (index, figure) in figures.Index())
            figure.Attach(new PopIn(index * NextFigure));
        AddPanel(
            new Row(0, across: Align.End)
            {
                Children =
                [
                    new Heading(DarkZoneTexts.AreaCleared, 40) { Grow = 1 },
                    new Note($"{(Text)BattleTexts.DarkZone} {area.Number}", 18) { Wraps = false },
                ],
            },
            new Row(10)
            {
                Children =
                [
                    .. DarkZoneArea
                        .All.Skip(Math.Clamp(area.Number - 2, 0, DarkZoneArea.All.Count - 3))
                        .Take(3)
                        .Select(stop => Stop(stop, area)),
                ],
            },
            new Row(10) { Children = figures },
            new Heading(DarkZoneTexts.Loot, 18) { IsActive = loot.Count > 0 },
            new ScrollView
            {
                Children =
                [
                    new Grid(IconSize, IconSize, 10)
                    {
                        Padding = 4,
                        Children = [.. LootStacks.Of(loot).Select(static item => new QP_LiteIcon(item, IconSize))],
                    },
                ],
            },
            new Row(0, Align.End)
            {
                Children =
                [
                    new TextButton(MapManager.HomeButtonText, Icons.Home)
                    {
                        Width = 280,
                        Height = 48,
                        IsMain = true,
                        Clicked = OnBack,
                    },
                ],
            }
        );
    }

    /// <summary>Opens the page for the run that has just been paid.</summary>
    public static void ShowZombieClear(MessageMissionEnd missiondata) =>
        new UIVictoryManager(DarkZoneRun.current.Area, missiondata.loot).Open();

    /// <inheritdoc/>
    protected override void OnBack()
    {
        LeaveStage();
        MapManager.ReturnHome();
    }

    [PageSample(Mission = 100101)]
    private static void Sample()
    {
        int[] ids = [8101, 11105, 8101, 11105, 14005, 8101];
        ShowZombieClear(new() { loot = [.. ids.Select(static id => DisplayItems.Of(id)!)] });
    }

    private static DarkZoneAreaButton Stop(DarkZoneArea stop, DarkZoneArea cleared) =>
        new(stop, () => cleared)
        {
            Width = null,
            Grow = 1,
            IsFocusable = false,
            BlocksTouches = false,
        };
}
