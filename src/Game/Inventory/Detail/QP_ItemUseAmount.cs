namespace GreyBastion.Game;

/// <summary>Asks how many of a stack to use.</summary>
public sealed class QP_ItemUseAmount(GameItem item, Action<int> confirmed) : AmountPicker(item, 1, 1, GainOf(item), BagTexts.Use, confirmed)
{
    private static Cost GainOf(GameItem item) =>
        item.itemType switch
        {
            ItemType.GoldBox => Cost.Coins(InventoryUseManager.GainOf(item)),
            ItemType.ExpBox => Cost.Item(StaticWeaponData.EXP_ITEMID, InventoryUseManager.GainOf(item)),
            ItemType.EnergyBar => Cost.Energy(InventoryUseManager.GainOf(item)),
            _ => default,
        };

    [PageSample]
    private static void Sample() => new QP_ItemUseAmount(DisplayItems.Of(9100, 5)!, static _ => { }).Open();
}
