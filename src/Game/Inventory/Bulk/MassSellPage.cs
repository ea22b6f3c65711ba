namespace GreyBastion.Game;

/// <summary>Sells many pieces and amounts of stacks at once.</summary>
[Template("Prefabs/UIShare/UI_MassSell")]
public sealed class MassSellPage : BulkPage
{
    private readonly CountingLabel income = new()
    {
        TextSize = 24,
        IsBold = true,
        Wraps = false,
        Colour = Style.Price,
        Seconds = 0.3f,
    };

    private readonly TextButton sellButton = new(BagTexts.Sell) { IsMain = true, IsCostly = true };
    private readonly Note purseFull = new(BagTexts.CoinsFull) { Align = Align.End, Colour = Style.Error };

    /// <summary>The page, with nothing picked.</summary>
    public MassSellPage()
        : base(
            BagTexts.Sell,
            [ItemTab.Weapons, ItemTab.Armour, ItemTab.Jewellery, ItemTab.Runes, ItemTab.Materials, ItemTab.Items],
            BagTexts.Selected
        )
    {
        Summary.AddRange([
            new Row(across: Align.Centre)
            {
                Children = [new Note(BagTexts.YouGet, Style.Body) { Grow = 1 }, new CurrencyIcon(Currency.Coins, 22), income],
            },
            purseFull,
            sellButton,
        ]);
        sellButton.DisabledReason = WhyNotReady;
        sellButton.Clicked = Sell;
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        base.Refresh();
        var price = InventoryUseManager.SalePrice(Picks);
        income.CountTo(price);
        sellButton.AsksFirst = MessageInventoryManager.AreDear(Picks.Keys);
        purseFull.IsActive = Picks.Count > 0 && price == InventoryUseManager.RoomForCoins;
    }

    /// <inheritdoc/>
    protected override IReadOnlyList<GameItem> Preview() =>
        [.. Picks.Select(static pick => pick.Key.IsGear ? pick.Key : DisplayItems.Of(pick.Key.itemId, pick.Value) ?? pick.Key)];

    private void Sell() => MessageInventoryManager.AskToSell(Picks, sold: Picks.Clear);
}
