namespace GreyBastion.Game;

/// <summary>Breaks many pieces down into upgrade materials at once.</summary>
[Template("Prefabs/UIShare/UI_DecomposeItem")]
public sealed class SalvagePage : BulkPage
{
    private readonly PriceButton decomposeButton;

    /// <summary>The page, with nothing picked.</summary>
    public SalvagePage()
        : base(BagTexts.Salvage, [ItemTab.Weapons, ItemTab.Armour, ItemTab.Jewellery], BagTexts.YouGet) =>
        decomposeButton = Summary.Add(
            new PriceButton(BagTexts.Salvage)
            {
                IsMain = true,
                IsCostly = true,
                DisabledReason = WhyNotReady,
                Clicked = () => MessageInventoryManager.AskToSalvage([.. Picks.Keys]),
            }
        );

    /// <inheritdoc/>
    public override void Refresh()
    {
        base.Refresh();
        decomposeButton.Cost = InventoryUseManager.DecomposeCoinCost(Picks.Keys);
        decomposeButton.ShowsPrice = Picks.Count > 0;
        decomposeButton.AsksFirst = MessageInventoryManager.AreDear(Picks.Keys);
    }

    /// <inheritdoc/>
    protected override IReadOnlyList<GameItem> Preview() => DisplayItems.Of(InventoryUseManager.DecomposeMaterials(Picks.Keys));
}
