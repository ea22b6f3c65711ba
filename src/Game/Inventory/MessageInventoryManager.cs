namespace GreyBastion.Game;

/// <summary>Buys bag places, sells and salvages, and tells the player what came of it.</summary>
public static class MessageInventoryManager
{
    /// <summary>The levels from which a piece is worth a question. Shops sell some with a few less to gain than missions.</summary>
    private const int ManyLevels = 8;

    /// <summary>Sells items, after the warnings that they call for.</summary>
    public static void AskToSell(IReadOnlyDictionary<GameItem, int> amounts, Action? sold = null) =>
        Warn([.. amounts.Keys], BagTexts.SellQuestion, BagTexts.SellRare, BagTexts.SellUpgraded, () => SendSellItemRequest(amounts, sold));

    /// <summary>Salvages pieces, after the warnings that they call for.</summary>
    public static void AskToSalvage(IReadOnlyCollection<GameItem> pieces) =>
        Warn(pieces, BagTexts.SalvageQuestion, BagTexts.SalvageRare, BagTexts.SalvageUpgraded, () => SendDecomposeItem(pieces));

    /// <summary>Goes on to a fuse, after a question if it would use up upgrades, or a rarity that the result may not have.</summary>
    public static void AskToFuse(IReadOnlyCollection<GameItem> pieces, Action fuse)
    {
        var lowest = pieces.Min(static piece => piece.itemRarity);
        if (pieces.Any(IsUpgraded))
            QP_PopupConfirmBox.ShowConfirmBox(ForgeTexts.Fuse, ForgeTexts.FuseUpgraded, PressCost.Loss, fuse);
        else if (pieces.Any(piece => piece.itemRarity >= RarityType.Superior && piece.itemRarity > lowest))
            QP_PopupConfirmBox.ShowConfirmBox(ForgeTexts.Fuse, ForgeTexts.FuseRare, PressCost.Loss, fuse);
        else
            fuse();
    }

    private static bool IsUpgraded(GameItem item) => item.IsGear && MissionItemGenerator.LevelsGained(item) >= ManyLevels;

    private static void Warn(IReadOnlyCollection<GameItem> items, Text title, Text rareWarning, Text upgradedWarning, Action act)
    {
        var hasRare = items.Any(static item => item.itemRarity >= RarityType.Superior);
        var isDear = hasRare || items.Any(IsUpgraded);
        Unless(
            items.Any(static item => item.Rune != null),
            BagTexts.RunesLost,
            () => Unless(isDear, hasRare ? rareWarning : upgradedWarning, act)
        );

        void Unless(bool asks, Text warning, Action then)
        {
            if (asks)
                QP_PopupConfirmBox.ShowConfirmBox(title, warning, PressCost.Loss, then);
            else
                then();
        }
    }

    private static void SendSellItemRequest(IReadOnlyDictionary<GameItem, int> amounts, Action? sold)
    {
        if (InventoryUseManager.HandleSellItemRequest(amounts, out var gain) is { } refusal)
        {
            refusal.Show();
            return;
        }
        sold?.Invoke();
        SoundHandler.Play("enemy_drop_coin_1");
        UIMessageManager.StartMessage(
            GameLanguageManager.Format(GearTexts.Received, ("<ITEM>", (Text)CommonTexts.Coins), ("<NUMBER>", $"{gain:n0}")),
            2
        );
        Loadout.RefreshFromChange();
    }

    private static void SendDecomposeItem(IReadOnlyCollection<GameItem> pieces)
    {
        if (Shortage.Report(InventoryUseManager.DecomposeCoinCost(pieces), () => SendDecomposeItem(pieces)))
            return;
        if (InventoryUseManager.HandleDecomposeItem(pieces, out var materials) is { } refusal)
        {
            refusal.Show();
            return;
        }
        Loadout.RefreshFromChange();
        RewardDisplay.Show(materials);
    }

    [ReplyHandler(ActionType.RequestAddBagMaxLimit)]
    private static void HandleAddBagMaxLimit(GameActionMultData reply)
    {
        var (profile, places, gems) = (SaveDataManager.GetProfile(), int.Parse(reply.data), long.Parse(reply.data2));
        (StaticHelper.GetCurrentWarrior().warriorMaxItemSlot, profile.userGem) = (places, gems);
        profile.AddCounter(CounterType.GemUsedTotal, BagExpansion.Price.Amount);
        CloudAnalyticsManager.BuyBagCapacity(BagExpansion.Price.Amount);
        SoundHandler.Play("MenuEffect/changeRunes_sound");
        UIMessageManager.StartMessage(GameLanguageManager.Format(BagTexts.Expanded, ("<VALUE>", places)));
    }
}
