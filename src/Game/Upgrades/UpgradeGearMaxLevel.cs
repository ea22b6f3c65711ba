namespace GreyBastion.Game;

/// <summary>Raises the level cap of a piece.</summary>
public sealed class UpgradeGearMaxLevel : LevelDialog
{
    /// <summary>The dialog of a piece of the bag.</summary>
    public UpgradeGearMaxLevel(GameItem item)
        : base(ForgeTexts.RaiseCap, item) => Body.Add(new Note(ForgeTexts.AboutLevelCaps) { Align = Align.Centre });

    /// <inheritdoc/>
    protected override int MostSteps => LevelCaps.Highest - Item.maxLevelCap;

    /// <inheritdoc/>
    protected override UpgradePrice PriceOf(int steps) => LevelCaps.PriceOf(Item, steps);

    /// <inheritdoc/>
    protected override Refusal? WhyNot(int steps) => LevelCaps.WhyNot(Item, steps);

    /// <inheritdoc/>
    protected override void Buy(int steps, bool withGems)
    {
        var price = PriceOf(steps);
        if (!UpgradeFeedback.Report(LevelCaps.HandleMaxUpGear(Item, steps, withGems), ForgeTexts.CapRaised))
            return;
        PlayEvents.Current.RaiseQuestStepTaken(QuestType.UnlockItem, Item);
        if (withGems)
            CloudAnalyticsManager.BreakMaxByGem(price.Gems.Amount);
        else
            CloudAnalyticsManager.BreakMaxByIngot(price.Coins.Amount);
        ResetSteps();
    }

    [PageSample]
    private static void Sample()
    {
        var item = SampleGear.Add(11352);
        item.setItemMainLevel(item.maxLevelCap);
        new UpgradeGearMaxLevel(item).Open();
    }
}
