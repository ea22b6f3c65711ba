namespace GreyBastion.Game;

/// <summary>The buttons that upgrade an item of the bag, and the questions that they ask.</summary>
public static class UpgradeActions
{
    /// <inheritdoc cref="ItemActions.For"/>
    public static IEnumerable<TextButton> For(GameItem item, GearSlot? slot)
    {
        if (UpgradeMaterialManager.CanCombine(item.itemId) && item.itemRarity <= RarityType.Superior)
            yield return new(ForgeTexts.Combine)
            {
                IsMain = true,
                Clicked = () => new UIUpgradeMaterialHandler(item.itemId, closesAfterCombine: true).Open(),
            };
        if (item.itemType == ItemType.EquipRune && slot?.ItemOf(StaticHelper.GetCurrentWarrior()) is var target && slot != null)
            yield return new(ForgeTexts.InsertRune)
            {
                IsMain = true,
                DisabledReason = () => RuneStoneManager.WhyNotInsert(target, item)?.TextId ?? 0,
                Clicked = () => InsertRune(target!, item),
            };
        if (!item.IsGear || item.IsCosmetic)
            yield break;

        if (item.itemMainLevel < item.maxLevelCap)
            yield return new(ForgeTexts.Upgrade)
            {
                Clicked = () => new UIUpgradeEquipmentHandler(item).Open(),
                Children = [new Badge(() => GearLevels.CheckIfGameItemCanUpgrade(item)) { Colour = Style.Gain }],
            };
        else if (item.maxLevelCap < CommonUtil.MaxLevelWarrior)
            yield return new(ForgeTexts.RaiseCap)
            {
                Clicked = () => new UpgradeGearMaxLevel(item).Open(),
                Children = [new Badge(() => LevelCaps.CanRaise(item)) { Colour = Style.Gain }],
            };
        if (ScrubManager.CanReroll(item))
            yield return new(ForgeTexts.Reroll) { Clicked = () => new QP_ScrubProporty(item).Open() };
        if (item.AddOns.Exists(static addOn => addOn.locked))
            yield return new(ForgeTexts.UnlockAddOn)
            {
                Clicked = () =>
                    AskToUnlock(
                        ForgeTexts.UnlockAddOnQuestion,
                        ForgeTexts.AboutUnlockingAddOn,
                        withGems => ScrubManager.HandleUnlockAddon(item, withGems)
                    ),
            };
        if (item.itemResearchLv < 1)
            yield return new(ForgeTexts.OpenSocket) { Clicked = () => AskToOpenSocket(item) };
        else if (item.Rune is { } rune)
            yield return new(ForgeTexts.RemoveRune)
            {
                DisabledReason = () => RuneStoneManager.WhyNotKeep(rune)?.TextId ?? 0,
                Clicked = () => AskToRemoveRune(item),
            };
    }

    private static void AskToUnlock(Text title, Text about, Func<bool, Refusal?> unlock) =>
        QP_PopupConfirmBox.ShowConfirmBox(
            title,
            about,
            RuneStoneManager.UnlockPrice(useGem: false),
            () => UpgradeFeedback.Report(unlock(false)),
            RuneStoneManager.UnlockPrice(useGem: true).Amount,
            () => UpgradeFeedback.Report(unlock(true))
        );

    private static void AskToOpenSocket(GameItem item) =>
        AskToUnlock(
            ForgeTexts.OpenSocketQuestion,
            ForgeTexts.AboutSockets,
            withGems => RuneStoneManager.HandleAddSocketRequest(item, withGems)
        );

    private static void AskToRemoveRune(GameItem item) =>
        QP_PopupConfirmBox.ShowConfirmBox(
            ForgeTexts.RemoveRuneQuestion,
            ForgeTexts.RuneReturns,
            RuneStoneManager.KeepPrice(),
            () => UpgradeFeedback.Report(RuneStoneManager.HandleUnSocketRequest(item, keepOldRune: true))
        );

    private static void InsertRune(GameItem item, GameItem rune)
    {
        if (item.itemResearchLv < 1)
            AskToOpenSocket(item);
        else
            QP_ForgeGearWarnningPopup.Ask(
                ForgeTexts.InsertRuneQuestion,
                [item],
                keeps => UpgradeFeedback.Report(RuneStoneManager.HandleChangeRequest(item, rune, keeps))
            );
    }
}
