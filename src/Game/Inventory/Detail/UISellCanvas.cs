namespace GreyBastion.Game;

/// <summary>Asks how many of a stack to sell. With a least amount of 0 it only marks them for a bulk sale.</summary>
public sealed class UISellCanvas(GameItem item, int amount, int least, Action<int> confirmed)
    : AmountPicker(
        item,
        amount,
        least,
        Cost.Coins(CommonUtil.CostOfSell(item)),
        least > 0 ? BagTexts.Sell : CommonTexts.Confirm,
        confirmed,
        isCostly: least > 0,
        asksFirst: MessageInventoryManager.AreDear([item])
    )
{
    [PageSample]
    private static void Sample() => new UISellCanvas(DisplayItems.Of(9912, 24)!, 3, 0, static _ => { }).Open();
}
