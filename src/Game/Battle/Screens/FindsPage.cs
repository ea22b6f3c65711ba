/*
 * The list is built once, in the constructor: Find turns each id in BattleBase.rewardItems into an
 * item, LootStacks groups them and Named draws each result, so loot added later does not appear on
 * an open page.
 */
namespace GreyBastion.Game;

/// <summary>Lists what was found so far in the running mission.</summary>
public sealed class FindsPage : DialogPage
{
    private const int Columns = 5;
    private const float CellSize = 96;

    public FindsPage()
        : base(BattleTexts.Found, 640)
    {
        var finds = LootStacks.Of(BattleBase.rewardItems.Select(Find).OfType<GameItem>()).ToArray();
        Content =
            finds.Length == 0
                ? [new Note(BasementTexts.NoLoot, Style.Body) { Align = Align.Centre }]
                : [new Grid(Columns, 12) { Children = [.. finds.Select(Named)] }];
    }

    [PageSample(Mission = 100101)]
    private static void Sample()
    {
        BattleBase.rewardItems.AddRange([8101, 8101, 8006, 7801]);
        new FindsPage().Open();
    }

    /// <summary>
    /// The index must be the position in rewardItems, as the level is read from rewardItemLevels at
    /// the same place. A missing or zero level leaves the item's own; an unknown id gives null,
    /// which OfType drops.
    /// </summary>
    private static GameItem? Find(int itemId, int index)
    {
        if (DisplayItems.Of(itemId) is not { } item)
            return null;
        item.carryNumber = MissionRules.NumberOfMaterial(item);
        if (BattleBase.rewardItemLevels.ElementAtOrDefault(index) is > 0 and var level)
            item.itemMainLevel = level;
        return item;
    }

    private static Column Named(GameItem item) =>
        new(6, across: Align.Centre)
        {
            Children = [new QP_LiteIcon(item, CellSize), new Note(ItemLabels.Name(item)) { Align = Align.Centre, Width = 110 }],
        };
}
