namespace GreyBastion.Ui;

/// <summary>Offers more places when the bag is full.</summary>
public static class BagSpace
{
    /// <summary>Offers more bag places and returns true when the bag is over its limit.</summary>
    public static bool ReportOverfullBag()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        var count = InventoryDataManager.GetWarriorTotalItemNumber(warrior);
        if (count <= warrior.warriorMaxItemSlot)
            return false;
        UIActionMessageManager.ActionMessage(
            $"{(Text)BasementTexts.BagOverLimit}(<color=red>{count}</color>/{warrior.warriorMaxItemSlot})",
            Click_RequestAddSlot
        );
        return true;
    }

    /// <summary>Offers more bag slots for gems.</summary>
    public static void Click_RequestAddSlot() =>
        QP_PopupConfirmBox.ShowConfirmBox(
            static () => MessageManager.GetData(ActionType.RequestAddBagMaxLimit, null, static _ => PageStack.Top?.Refresh()),
            BagTexts.ExpandQuestion,
            BagTexts.AboutExpanding,
            BagExpansion.Price
        );
}
