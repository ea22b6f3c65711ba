using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The outcome of an invasion. The rewards appear when the server has answered.</summary>
public sealed class InvasionResultPage : DialogPage
{
    private readonly RewardRow rewards = new(cellSize: 72, align: Align.Centre) { IsActive = false };

    /// <summary>The result of the player's current invasion; without survivors it is lost.</summary>
    public InvasionResultPage(int survivors, int kills)
        : base(survivors > 0 ? HomeBaseTexts.Defended : HomeBaseTexts.DefenseFailed, width: 520)
    {
        var (profile, isWin) = (SaveDataManager.GetProfile(), survivors > 0);
        var (level, colour) = (profile.invasionLevel, isWin ? Style.Gain : Style.Error);
        var (gain, next) = (survivors * Invasions.getRewardReputationByLevel(level), Invasions.NextLevel(level, isWin));
        OpenDelay = 1;
        HasCloseButton = false;
        TitleLabel.Colour = colour;
        TitleLabel.TextSize = Style.Title;
        OpenSound = isWin ? "QTE_Success" : "MenuEffect/Warning";
        Content =
        [
            new Row(0, Align.Centre) { Children = [new Image(isWin ? Icons.Shield : Icons.Skull, colour, 84)] },
            Line(HomeBaseTexts.InvasionLevel, level, 0),
            Line(HomeBaseTexts.EnemiesDefeated, kills, 0),
            // Who falls or gives up loses with stores that still stand.
            .. isWin ? [Line(HomeBaseTexts.StoresStanding, survivors, 0)] : Array.Empty<Element>(),
            Line(BasementTexts.Reputation, profile.basementReputation + gain, gain),
            Line(HomeBaseTexts.NextLevel, next, next - level),
            rewards,
        ];
        Buttons = [new TextButton(HomeBaseTexts.BackToBasement, Icons.Home) { IsMain = true, Clicked = Close }];
    }

    [ReplyHandler(ActionType.InvasionBasementEnd)]
    private static void SuccessfulEndGame(Int12List reply)
    {
        var (profile, items) = (SaveDataManager.GetProfile(), Invasions.Counted(reply.intList));
        (profile.invasionLevel, profile.basementReputation) = (reply.int1, reply.int2);
        if (profile.defencedInv == Invasions.Started)
            profile.defencedInv = Invasions.Reported;
        profile.unpaidWin = new();
        if (items.Count > 0)
            MissionGoals.CountFight(profile);
        foreach (var item in items)
            InventoryDataManager.AddItemToInventory(profile, item.ID, item.Value);
        InvasionResultPage.instance?.rewards.Show(DisplayItems.Of(items));
        InvasionResultPage.instance?.rewards.IsActive = items.Count > 0;
    }

    private static StatRow Line(Text name, int value, int change)
    {
        var row = new StatRow(name);
        row.Show(value, change);
        return row;
    }

    [PageSample]
    private static void Sample() => new InvasionResultPage(3, 126).Open();
}
