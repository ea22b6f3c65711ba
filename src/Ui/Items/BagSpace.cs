namespace GreyBastion.Ui;

/// <summary>Leads to the bag when it is full, and offers more places.</summary>
public static class BagSpace
{
    /// <summary>
    /// Returns true when the bag is over its limit or can't take one more piece, and leads to the bag, where the player can sell or expand it.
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
            PressCost.Nothing,
            static () => HubButtons.Find(HubSlot.Bag)?.Open(),
            BagTexts.OpenBag,
            CommonTexts.Cancel
        );
        return true;
    }

    /// <summary>Offers more bag slots for gems.</summary>
    public static void Click_RequestAddSlot() =>
        QP_PopupConfirmBox.ShowConfirmBox(
            BagTexts.ExpandQuestion,
            BagTexts.AboutExpanding,
            BagExpansion.Price,
            static () => MessageManager.GetData(ActionType.RequestAddBagMaxLimit, null, static _ => PageStack.Top?.Refresh())
        );
}
