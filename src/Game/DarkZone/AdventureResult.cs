using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The checkpoint between the maps of a dark-zone area: the run so far, and the choice to face the boss or go home.</summary>
[Template("Prefabs/UIShare/CheckPointCanvas")]
public sealed class AdventureResult : DialogPage
{
    private const int MaxLoot = 10;

    /// <summary>The checkpoint of the current run.</summary>
    public AdventureResult()
        : base(DarkZoneTexts.Checkpoint, 640)
    {
        HasCloseButton = false;
        PausesBattle = true;
        HidesNotices = true;
        OpenSound = "MenuEffect/WeaponLevelUp";
        var run = DarkZoneRun.current;
        var loot = BattleBase
            .rewardItems.CountBy(static id => id)
            .Select(static stack => LootStacks.OfDrops(stack.Key, stack.Value))
            .OfType<GameItem>()
            .Take(MaxLoot)
            .ToList();
        var boss = run.Area.Boss.prefabId;
        Content =
        [
            new Row(24, across: Align.Centre)
            {
                Children =
                [
                    new Column(10)
                    {
                        Grow = 1,
                        Children =
                        [
                            new StatRow(DarkZoneTexts.Cleared, run.LabelOf(1)),
                            new StatRow(DarkZoneTexts.Oxygen, run.OxygenText) { ValueColour = Style.Accent },
                            new StatRow(DarkZoneTexts.Loot, $"{BattleBase.rewardItems.Count}"),
                            new StatRow(DarkZoneTexts.Coins, $"{BattleBase.rewardGold:n0}") { ValueColour = Style.Price },
                            new StatRow(CommonTexts.Experience, $"{BattleBase.rewardExp:n0}"),
                        ],
                    },
                    new Column(2, across: Align.Centre)
                    {
                        Width = 200,
                        Children =
                        [
                            new Note(DarkZoneTexts.BossAhead) { Colour = Style.Error, IsBold = true },
                            new Image
                            {
                                Picture = Sprites.GetBossIconDirectly(boss),
                                Width = 130,
                                Height = 130,
                            },
                            new Heading(GameLanguageManager.GetNPCBossName(boss), Style.Body) { Wraps = false },
                        ],
                    },
                ],
            },
            new RewardRow(loot, 50, Align.Centre) { IsActive = loot.Count > 0 },
            new Note(DarkZoneTexts.LootAfterBoss) { Align = Align.Centre },
        ];
        Buttons =
        [
            new TextButton(DarkZoneTexts.Leave, Icons.Home) { Clicked = OnBack },
            new TextButton(DarkZoneTexts.Continue, Icons.Right) { IsMain = true, Clicked = ClickYesToNextArea },
        ];
    }

    /// <summary>Going home sends no report, so the player is warned.</summary>
    protected override void OnBack() =>
        UIActionMessageManager.ActionMessage(
            DarkZoneTexts.LeaveWarning,
            PressCost.Loss,
            AckOnEndAdventure,
            DarkZoneTexts.Leave,
            DarkZoneTexts.Stay
        );

    [PageSample(Mission = 100101)]
    private static void Sample()
    {
        BattleBase.rewardItems.AddRange([8101, 8101, 8006, 7801]);
        new AdventureResult().Open();
    }

    private void ClickYesToNextArea()
    {
        Close();
        DarkZoneRun.current.GoNextAdventureArea();
    }

    private void AckOnEndAdventure()
    {
        Close();
        BattleManager.instance!.GiveUpMission();
    }
}
