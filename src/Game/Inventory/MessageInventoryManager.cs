namespace GreyBastion.Game;

/// <summary>Buys bag places, sells and salvages, and tells the player what came of it.</summary>
public static class MessageInventoryManager
{
    /// <summary>The levels from which a piece is worth a question. Shops sell some with a few less to gain than missions.</summary>
    private const int ManyLevels = 8;

    /// <summary>Whether items are worth a question before they are sold or salvaged.</summary>
    public static bool AreDear(IEnumerable<GameItem> items) =>
        items.Any(static item => item.Rune != null || IsRare(item) || IsUpgraded(item));

    /// <summary>Sells items, after a warning if they call for one.</summary>
    public static void AskToSell(IReadOnlyDictionary<GameItem, int> amounts, Action? sold = null) =>
        Ask(
            BagTexts.SellQuestion,
            WarningOf(amounts.Keys, BagTexts.SellRare, BagTexts.SellUpgraded),
            () => SendSellItemRequest(amounts, sold)
        );

    /// <summary>Salvages pieces, after a warning if they call for one.</summary>
    public static void AskToSalvage(IReadOnlyCollection<GameItem> pieces) =>
        Ask(BagTexts.SalvageQuestion, SalvageWarning(pieces), () => SendDecomposeItem(pieces));

    /// <summary>What speaks against salvaging pieces; empty for nothing.</summary>
    public static string SalvageWarning(IEnumerable<GameItem> pieces) => WarningOf(pieces, BagTexts.SalvageRare, BagTexts.SalvageUpgraded);

    /// <summary>What speaks against a fuse: it would use up upgrades, or a rarity that the result may not have. Empty for nothing.</summary>
    public static Text FuseWarning(IReadOnlyCollection<GameItem> pieces) =>
        pieces.Any(IsUpgraded) ? ForgeTexts.FuseUpgraded
        : pieces.Any(piece => IsRare(piece) && piece.itemRarity > pieces.Min(static other => other.itemRarity)) ? ForgeTexts.FuseRare
        : default(Text);

    /// <summary>Goes on to a fuse, after a question if it calls for one.</summary>
    public static void AskToFuse(IReadOnlyCollection<GameItem> pieces, Action fuse)
    {
        var warning = FuseWarning(pieces);
        if (warning.IsEmpty)
            fuse();
        else
            QP_PopupConfirmBox.ShowConfirmBox(ForgeTexts.Fuse, warning, PressCost.Loss, fuse);
    }

    /// <summary>Salvages pieces.</summary>
    public static void SendDecomposeItem(IReadOnlyCollection<GameItem> pieces)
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

    private static bool IsUpgraded(GameItem item) => item.IsGear && MissionItemGenerator.LevelsGained(item) >= ManyLevels;

    private static bool IsRare(GameItem item) => item.itemRarity >= RarityType.Superior;

    private static string WarningOf(IEnumerable<GameItem> items, Text rare, Text upgraded)
    {
        GameItem[] all = [.. items];
        Text[] warnings =
        [
            all.Any(static item => item.Rune != null) ? BagTexts.RunesLost : default(Text),
            all.Any(IsRare) ? rare
            : all.Any(IsUpgraded) ? upgraded
            : default,
        ];
        return string.Join('\n', warnings.Where(static warning => !warning.IsEmpty));
    }

    private static void Ask(Text title, string warning, Action act)
    {
        if (warning.Length == 0)
            act();
        else
            QP_PopupConfirmBox.ShowConfirmBox(title, warning, PressCost.Loss with { IsGrave = true }, act);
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
