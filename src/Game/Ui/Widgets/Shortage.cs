namespace GreyBastion.Game;

/// <summary>Tells the player what is missing for a purchase, and offers the way to get it.</summary>
public static class Shortage
{
    /// <summary>How much the player lacks for a cost; 0 when it is affordable.</summary>
    public static int Of(Cost cost) => SaveDataManager.HasProfile ? cost.Shortfall(SaveDataManager.GetProfile()) : cost.Amount;

    /// <summary>Offers more bag places and returns true when the bag is over its limit.</summary>
    public static bool ReportOverfullBag()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        var count = InventoryDataManager.GetWarriorTotalItemNumber(warrior);
        if (count <= warrior.warriorMaxItemSlot)
            return false;
        UIActionMessageManager.ActionMessage(
            $"{(Text)BasementTexts.BagOverLimit}(<color=red>{count}</color>/{warrior.warriorMaxItemSlot})",
            QP_AllInventory.Click_RequestAddSlot
        );
        return true;
    }

    /// <summary>Shows what is missing and returns true; returns false when the cost is affordable.</summary>
    /// <param name="cost">The price.</param>
    /// <param name="retry">Runs after the missing coins were bought with gems.</param>
    public static bool Report(Cost cost, Action? retry = null)
    {
        if (cost.Currency == Currency.Energy && SaveDataManager.HasProfile)
            EnergyManager.RestoreProfileEnergy(SaveDataManager.GetProfile());
        var missing = Of(cost);
        if (missing == 0 || UIMessageManager.instance is not { } messages)
            return missing > 0;
        if (cost.Currency == Currency.Gems)
            messages.MissingGemPage(missing);
        else if (cost.Currency == Currency.Coins)
            messages.BuyCoinsWithGem(missing, retry);
        else if (cost.Currency == Currency.Energy)
            GoMissionNoEnergy.ShowNotEnoughEnergy(cost.Amount);
        else if (cost.Currency == Currency.PvpPoints)
            messages.MissingPvpCashPage(missing);
        else
            messages.StartMessage(
                GameLanguageManager.Format(PageTexts.NotEnough, ("<ITEM>", CurrencyIcon.NameOf(cost.Currency)), ("<VALUE>", missing)),
                2
            );
        return true;
    }
}
