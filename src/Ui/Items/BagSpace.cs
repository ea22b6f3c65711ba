namespace GreyBastion.Ui;

/// <summary>Offers more places when the bag is full.</summary>
public static class BagSpace
{
    /// <summary>
    /// Returns true when the bag is over its limit or can't take one more piece, and offers more places or asks to make room.
    /// </summary>
    public static bool ReportOverfullBag()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        var count = InventoryDataManager.GetWarriorTotalItemNumber(warrior);
        if (count <= warrior.warriorMaxItemSlot && InventoryDataManager.HasRoomFor(1))
            return false;
        if (BagExpansion.WhyNot(warrior) != null)
        {
            Refusal.BagFull.Show();
            return true;
        }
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
