using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Raises the level of a piece.</summary>
public sealed class UIUpgradeEquipmentHandler : LevelDialog
{
    /// <summary>The dialog of a piece of the bag.</summary>
    public UIUpgradeEquipmentHandler(GameItem item)
        : base(ForgeTexts.Upgrade, item)
    {
        var (lowerStone, material) = (
            GearLevels.getUpgradeStoneItemId(item) - 1,
            item is GameWeapon ? ItemType.WeaponMaterial : ItemType.EquipMaterial
        );
        if (UpgradeMaterialManager.CanCombine(lowerStone))
            Links.Add(
                new TextButton(ForgeTexts.CombineStones, Icons.Swap) { Clicked = () => new UIUpgradeMaterialHandler(lowerStone).Open() }
            );
        Links.Add(
            new TextButton(BagTexts.WhereToObtain, Icons.Info)
            {
                IsAside = true,
                Clicked = () => UIObtainingItemDetailHandler.OpenMenu(material),
            }
        );
    }

    /// <inheritdoc/>
    protected override int MostSteps => Item.maxLevelCap - Item.itemMainLevel;

    /// <inheritdoc/>
    protected override UpgradePrice PriceOf(int steps) => GearLevels.PriceOf(Item, steps);

    /// <inheritdoc/>
    protected override Refusal? WhyNot(int steps) => GearLevels.WhyNot(Item, steps);

    /// <inheritdoc/>
    protected override void Buy(int steps, bool withGems)
    {
        if (!UpgradeFeedback.Report(GearLevels.HandleUpgradeGameItemLevel(Item, steps, withGems), ForgeTexts.LevelUp))
            return;
        PlayEvents.Current.RaiseQuestStepTaken(QuestType.UnlockItem, Item);
        Close();
        // A player who has just reached the cap may not know that it can be raised.
        if (LevelCaps.CanRaise(Item))
            new UpgradeGearMaxLevel(Item).Open();
    }

    [PageSample]
    private static void Sample() => new UIUpgradeEquipmentHandler(SampleGear.Add(11352)).Open();
}
